#pragma once

#include "features/lineup/formation/ChangeDragClient.h"
#include "features/lineup/formation/Formation.h"
#include "game/guide/IGuide.h"

namespace features::lineup {

/// The formation's editor: six places to drag heroes over, and the cards of their three columns.
/// Nothing is saved until `onSureBattle`.
class BattleChangeView : public View, public IGuide {
 public:
  /// The files of the cards of the saved lineup.
  static std::vector<std::string> figurePaths();

  BattleChangeView();
  void onMade() { initView(); }
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

  /// Takes the saved cards, and the first time also the saved heroes.
  void resetElementsIds();
  /// Takes the picker's choice.
  void elementsSetting();
  /// Takes the saved heroes, and so drops the moves made here.
  void updateInfo();

  // Both let a card that is still flying land first
  bool isBattleChange();
  void onSureBattle();

 private:
  void addPlace(int index);
  void showHeroes();
  void updateElementsStatus();
  void tapped(int index);
  void changeCard(int column);

  void onPrepared(Event& event);
  void onGiveup(Event& event);
  void onDragEnd(Event& event);
  void slidePreview(Point from, Point to, Callback<> arrived = {});
  void endPreview();

  const Skin _skin{*this, "battle.battleElementsView"};
  const Ref<FormationCard> _preview = _skin.widget<FormationCard>("preview");
  const bool _hasElements;
  std::vector<Ref<ChangeDragClient>> _places;
  Ref<ChangeDragClient> _previewed;  // whose card the preview stands in for
  Formation _formation;
  std::optional<int> _shownBonus;
  bool _isFilled = false, _guiding = false;
};

}  // namespace features::lineup
