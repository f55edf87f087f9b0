#pragma once

#include "features/lineup/scene/BattleRenders.h"
#include "game/guide/IGuide.h"
#include "game/state/Pages.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/widgets/frames/BackdropScene.h"

namespace features::lineup {

/// The lineup: a strip of heads over two pages, the hero of a battle position and the partners.
/// Taps, swipes, topics and the guide all end in `select`, whose own moves report nothing.
class BattleView : public BackdropScene, public ICareData, public IStartGuide {
 public:
  BattleView() : BackdropScene("battle.battleView", BACKGROUND) {}

  void refresh(const Value& sceneData) override;
  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;
  void startGuideCallBack() override {}
  void destroy() override;

 private:
  static constexpr const char* BACKGROUND = "resource/img/ui/bg/22.img";
  /// Which lists glide to a selection; the others jump.
  enum class Glide { NOTHING, STRIP, ALL };

  void build();
  void buildCards();
  void redraw();
  void awaitHeroes();
  void showHeads();
  void openFormation();
  bool changesGrid(const Topics& typeStack) const;

  void select(int index, Glide glide);
  void showPartners(bool slide);
  void showPosition(int index, bool slide);
  void pagesDragged(Event& event);
  void cardSettled(int card);
  void pageSettled(int page);

  Ref<Node> headForGuide(int number);
  Ref<Node> stripForGuide();
  void watchStrip();

  int partnerEntry() const { return static_cast<int>(_heads->dataProvider()->size()) - 1; }
  Ref<BattlePropertyRender> page(int viewType) const;
  Ref<BattlePartnerView> heroPanel() const { return page(pages::Lineup::TYPE_PARTNER)->partner(); }

  const Ref<BattleModel> _model = BattleModel::instance();
  Ref<HList> _heads;
  Ref<PropertySingleList> _pages, _cards;
  int _page = pages::Lineup::TYPE_PARTNER;
  int _settledCard = 0;
  double _watchedPosition = NAN;  // of the strip, a frame ago
  bool _isWaiting = false;        // for the hero list
};

}  // namespace features::lineup
