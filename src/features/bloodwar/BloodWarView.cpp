/*
 * Shows the current layer with its stage buttons and chests. The stages are built once in the
 * constructor; after that both refresh and the info topic lead to update, which repaints
 * everything from BloodWarModel.
 */
#include "features/bloodwar/BloodWarView.h"

#include "data/types/EffectType.h"
#include "game/state/bloodwar/BloodwarUtil.h"
#include "game/widgets/frames/Backdrop.h"
#include "game/widgets/frames/HeaderBars.h"

namespace features::bloodwar {
BloodWarView::BloodWarView() : BackdropScene("BloodWar.MainView", UI_BG::XUE_ZHAN) {
  addChild(make<PlayerAttackInfo>());
  _skin.backButton("back");
  for (int stage = 1; stage <= BloodwarUtil::STAGES; ++stage) buildStage(stage);
}

std::vector<std::string> BloodWarView::getPreloads(const Value&) {
  // The glow's files are asked for ahead, since the chest bar loops that effect on earned chests.
  return backdropFiles(UI_BG::XUE_ZHAN, {EffectType::GET_EFFECT});
}

void BloodWarView::buildStage(int stage) {
  const std::string number = std::to_string(stage);
  _skin.image("art" + number)->setSource("resource/img/ui/bloodwar/stage" + number + ".img");
  // Built from stage 1 upwards, so that stage n is at index n - 1, as update expects. Stage 3 uses
  // the parts "art3" and "btn3".
  _stages.push_back(_skin.button<BloodWarLvButton>("btn" + number, {}, stage));
}

void BloodWarView::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_GET_BLOODWAR_INFO)) update();
}

void BloodWarView::update() {
  constexpr int Layer = 3502;
  const Ref<BloodWarModel> model = BloodWarModel::ins();
  _skin.text("rank")->setText(textOf(Layer, model->rank));
  for (int stage = 1; stage <= BloodwarUtil::STAGES; ++stage)
    _stages[stage - 1]->pass(model->hasBeaten(stage));
  _chests.update();
}

}  // namespace features::bloodwar
