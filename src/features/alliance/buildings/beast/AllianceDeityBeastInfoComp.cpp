/*
 * Writes the beast's level and its experience towards the next one, as text and as a bar. It reads
 * the model at each relevant update and copes with a beast or a config row that is not there.
 */
#include "features/alliance/buildings/beast/AllianceDeityBeastInfoComp.h"

#include "game/state/Texts.h"
#include "game/state/alliance/AllianceConfigs.h"
#include "game/state/alliance/AllianceModel.h"
#include "game/widgets/bars/ProcessBar.h"

namespace features::alliance {

void AllianceDeityBeastInfoComp::updateData(const Topics& typeStack) {
  if (typeStack.containsAny(
          {UpdateType::UPDATE_DEITY_BEAST_INFO, UpdateType::UPDATE_ALLIANCE_MAIN_INFO}))
    update();
}

void AllianceDeityBeastInfoComp::update() {
  const Ref<DeityBeastVO> beast = AllianceModel::instance()->deityBeast();
  const auto level = beast ? LocalDataMgr::getCfg<AllianceBossRewardConfig>(beast->level) : nullptr;
  _skin.text("lvTF")->setText(beast ? shortLevelText(beast->level) : "");
  // The text gives the experience as it is, while the bar stops at its end: 120 of 100 reads as
  // such beside a full bar.
  _skin.text("progressTF")->setText(level ? outOf(beast->exp, level->feedTime) : "");
  // Without a row the bar is set to 0 of 1, which is empty and keeps its maximum above 0.
  barIn(_skin, "exp")
      ->setCurrent(level ? std::min(beast->exp, level->feedTime) : 0, level ? level->feedTime : 1);
}

}  // namespace features::alliance
