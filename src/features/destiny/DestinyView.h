#pragma once

#include "features/destiny/DestinyActivateEffect.h"
#include "game/guide/IGuide.h"
#include "game/state/destiny/DestinyConfig.h"
#include "game/state/destiny/DestinyModel.h"
#include "game/state/rules/MenuParts.h"

namespace features::destiny {

/// The main card amid its chain of stars: what the next one costs and brings, what all lit ones
/// give together, and the anger skills that they unlock.
class DestinyView : public Scene, public ICareData, public IGuide {
 public:
  DestinyView();

  std::vector<int> getMenuProxy(const Value&) override {
    return {MenuParts::POST, MenuParts::MENU};
  }
  std::vector<std::string> getPreloads(const Value&) override;
  void refresh(const Value&) override;
  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string&) override;

 private:
  static constexpr const char* BACKGROUND = "resource/img/ui/bg/14.img";

  void show();
  void showStars();
  void showProgress();
  void letLight(bool may);
  void showTotals();
  void showNextNode();
  void showSkills();

  Ref<DestinyConfig> nextNode() const;
  void lightNext();
  void tellNewSkill();
  void playLighting();

  const Ref<DestinyModel> _model = DestinyModel::instance();
  const Skin _skin{*this, "destiny.destinyView"};
  Ref<DestinyActivateEffect> _chain;
  bool _waitsForHeroes = false;
};

}  // namespace features::destiny
