/*
 * Draws the chests and the bar of beaten stages from BloodWarModel. For each chest the constructor
 * prepares one button per state and a glow on the earned one, and update then leaves only the
 * button of the present state visible.
 */
#include "features/bloodwar/BloodWarDownView.h"

#include "data/types/EffectType.h"
#include "features/bloodwar/BloodWarWins.h"
#include "game/state/bloodwar/BloodwarUtil.h"
#include "game/widgets/decor/LoopingEffect.h"

namespace features::bloodwar {

namespace {

constexpr ChestState ChestStates[] = {ChestState::Unearned, ChestState::Earned,
                                      ChestState::Claimed};

std::string chestPart(int chest, ChestState state) {
  // Chest 2 in a state with the value 1 is the part "box2_1".
  return "box" + std::to_string(chest) + "_" + std::to_string(static_cast<int>(state));
}

void openChest(int chest, ChestState state) {
  if (BloodwarUtil::canFight())
    Managers::windows().open<BloodWarCheckBoxWin>(chest, state == ChestState::Earned);
}

}  // namespace

BloodWarDownView::BloodWarDownView(Skin skin) : _skin(std::move(skin)) {
  for (int chest = 1; chest <= BloodwarUtil::CHESTS; ++chest) buildChest(chest);
}

void BloodWarDownView::buildChest(int chest) {
  // Each button keeps its own chest and state, so a click needs no new lookup of the state.
  for (ChestState state : ChestStates)
    _skin.button(chestPart(chest, state), [=] { openChest(chest, state); });
  const Ref<Button> earned = _skin.button(chestPart(chest, ChestState::Earned));
  // Pushed in the order of the chests, so that the glow of chest n is at n - 1, where showChest
  // looks for it.
  _glows.push_back(
      loopEffect(*earned, EffectType::GET_EFFECT, {earned->width() / 2, earned->height() / 2}));
}

void BloodWarDownView::update() const {
  const int beaten = static_cast<int>(BloodWarModel::ins()->monsterArr.size());
  for (int chest = 1; chest <= BloodwarUtil::CHESTS; ++chest) showChest(chest);
  // Frames count from 1: no stage beaten is frame 1, four beaten are frame 5.
  _skin.part("processBar")->gotoAndStop(beaten + 1);
}

void BloodWarDownView::showChest(int chest) const {
  const ChestState shown = BloodwarUtil::chestState(chest);
  for (ChestState state : ChestStates) _skin.show(chestPart(chest, state), state == shown);
  shown == ChestState::Earned ? _glows[chest - 1]->play() : _glows[chest - 1]->stop();
}

}  // namespace features::bloodwar
