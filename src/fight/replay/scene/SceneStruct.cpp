/*
 * Stacks the background and four layers for figures, effects, features and flips, and empties the
 * upper three without touching the figures.
 */
#include "fight/replay/scene/SceneStruct.h"

#include "fight/replay/FightGlobals.h"
#include "fight/replay/closeups/CloseupAbs.h"
#include "fight/replay/effects/FightEffect.h"
#include "fight/replay/effects/FightFlip.h"

namespace fight {

SceneStruct::SceneStruct() {
  setCacheAble(true);
  addChild(_background);
  // Later children are drawn over earlier ones, so this order puts flips on top and figures just
  // above the background.
  for (const auto& layer : {_liveLayer, _effectLayter, _featureLayer, _flipLayter}) addChild(layer);
}

void SceneStruct::updateBackground(const Ref<ImgData>& imgData, double x, double y) {
  _background->setImgData(imgData);
  _background->setPosition(x, y);
}

void SceneStruct::onlyKeepLiving() {
  for (const Ref<Node>& effect : std::vector(_effectLayter->children()))
    FightEffectPoolVar.inject(effect.as<FightEffect>());
  // Only close-ups are cleared; any other feature is left as it is.
  for (const Ref<Node>& feature : _featureLayer->children()) {
    if (const auto closeup = feature.as<CloseupAbs>()) closeup->clear();
  }
  for (const Ref<Node>& flip : std::vector(_flipLayter->children()))
    FightFlipPoolVar.inject(flip.as<FightFlip>());
}

}  // namespace fight
