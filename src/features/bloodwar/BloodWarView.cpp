#include "features/bloodwar/BloodWarView.h"

#include "data/types/EffectType.h"
#include "features/bloodwar/BloodWarWins.h"
#include "game/state/bloodwar/BloodwarUtil.h"
#include "game/widgets/decor/LoopingEffect.h"
#include "game/widgets/frames/Backdrop.h"

namespace features::bloodwar {
namespace {

constexpr ChestState ChestStates[] = {ChestState::Unearned, ChestState::Earned,
                                      ChestState::Claimed};

std::string chestPart(int chest, ChestState state) {
  return "box" + std::to_string(chest) + "_" + std::to_string(static_cast<int>(state));
}

void openStage(int stage) {
  constexpr int Passed = 3500;
  if (!BloodwarUtil::canFight()) return;
  if (BloodWarModel::ins()->hasBeaten(stage)) return TipsView::showTips(textOf(Passed));
  Managers::windows().open<BloodWarFormationView>(stage);
}

void openChest(int chest, ChestState state) {
  if (BloodwarUtil::canFight())
    Managers::windows().open<BloodWarCheckBoxWin>(chest, state == ChestState::Earned);
}

}  // namespace

BloodWarView::BloodWarView() : BackdropScene("BloodWar.MainView", UI_BG::XUE_ZHAN) {
  addChild(_header);
  _skin.backButton("back");
  for (int stage = 1; stage <= BloodwarUtil::STAGES; ++stage) buildStage(stage);
  for (int chest = 1; chest <= BloodwarUtil::CHESTS; ++chest) buildChest(chest);
}

std::vector<std::string> BloodWarView::getPreloads(const Value&) {
  return backdropFiles(UI_BG::XUE_ZHAN, {EffectType::GET_EFFECT});
}

void BloodWarView::buildStage(int stage) {
  constexpr double MarkOffset = -20;
  const std::string number = std::to_string(stage);
  _skin.image("art" + number)->setSource("resource/img/ui/bloodwar/stage" + number + ".img");
  const Ref<Button> button = _skin.button("btn" + number, [stage] { openStage(stage); });
  const Ref<Node> mark = _passMarks.emplace_back(Skin(*button, "BloodWar.PassIcon").root());
  mark->setName("passed");
  mark->setPosition(MarkOffset, MarkOffset);
}

void BloodWarView::buildChest(int chest) {
  for (ChestState state : ChestStates)
    _chests.button(chestPart(chest, state), [=] { openChest(chest, state); });
  const Ref<Button> earned = _chests.button(chestPart(chest, ChestState::Earned));
  _glows.push_back(
      loopEffect(*earned, EffectType::GET_EFFECT, {earned->width() / 2, earned->height() / 2}));
}

void BloodWarView::updateData(const Topics& typeStack) {
  _header->updateData(typeStack);
  if (typeStack.contains(UpdateType::UPDATE_GET_BLOODWAR_INFO)) update();
}

void BloodWarView::update() {
  constexpr int Layer = 3502;
  const Ref<BloodWarModel> model = BloodWarModel::ins();
  _skin.text("rank")->setText(textOf(Layer, model->rank));
  for (int stage = 1; stage <= BloodwarUtil::STAGES; ++stage)
    _passMarks[stage - 1]->setVisible(model->hasBeaten(stage));
  for (int chest = 1; chest <= BloodwarUtil::CHESTS; ++chest) showChest(chest);
  _chests.part("processBar")->gotoAndStop(static_cast<int>(model->monsterArr.size()) + 1);
}

void BloodWarView::showChest(int chest) {
  const ChestState shown = BloodwarUtil::chestState(chest);
  for (ChestState state : ChestStates) _chests.show(chestPart(chest, state), state == shown);
  shown == ChestState::Earned ? _glows[chest - 1]->play() : _glows[chest - 1]->stop();
}

}  // namespace features::bloodwar
