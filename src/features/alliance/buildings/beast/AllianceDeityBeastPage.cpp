#include "features/alliance/buildings/beast/AllianceDeityBeastPage.h"

#include "features/alliance/buildings/BuildingTexts.h"
#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/alliance/AllianceModel.h"
#include "game/widgets/bars/ProcessBar.h"

namespace features::alliance {

void AllianceDeityBeastPage::buildInside() {
  _skin.image("beast")->setSource(alliancePicture("beast"));
  _buttons = _skin.widget<AllianceDeityBeastBtnComp>("buttons");
  showGrowth();
  request(AllianceCmd::GET_DEITYBEAST_INFO);
}

void AllianceDeityBeastPage::updateData(const Topics& typeStack) {
  if (typeStack.containsAny(
          {UpdateType::UPDATE_DEITY_BEAST_INFO, UpdateType::UPDATE_ALLIANCE_MAIN_INFO}))
    showGrowth();
  _buttons->updateData(typeStack);
  BuildingPage::updateData(typeStack);
}

void AllianceDeityBeastPage::showGrowth() {
  const Skin info = _skin.in("growth");
  const Ref<DeityBeastVO> beast = AllianceModel::instance()->deityBeast();
  const auto level = beast ? LocalDataMgr::getCfg<AllianceBossRewardConfig>(beast->level) : nullptr;
  info.text("lvTF")->setText(beast ? shortLevelText(beast->level) : "");
  info.text("progressTF")->setText(level ? outOf(beast->exp, level->feedTime) : "");
  barIn(info, "exp")
      ->setCurrent(level ? std::min(beast->exp, level->feedTime) : 0, level ? level->feedTime : 1);
}

}  // namespace features::alliance
