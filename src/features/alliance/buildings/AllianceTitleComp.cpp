/*
 * Fills the head of a building's page. The kind given at construction fixes the name, the rules
 * and the upgrade window, and also decides which currency is shown. Afterwards updateData redraws
 * the level or the currencies according to the topics that arrive.
 */
#include "features/alliance/buildings/AllianceTitleComp.h"

#include "features/alliance/buildings/AllianceUpgradeWin.h"
#include "features/alliance/buildings/BuildingRules.h"
#include "features/alliance/buildings/BuildingTexts.h"
#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/player/PlayerAttributeKeys.h"

namespace features::alliance {

AllianceTitleComp::AllianceTitleComp(int kind) : _kind(kind) {
  // Kinds count from 0 and frames from 1, so kind 2 shows frame 3.
  _skin.part("nameMC")->gotoAndStop(kind + 1);
  _skin.button("declare", {this, &AllianceTitleComp::openRules});
  _skin.button("upBtn", [kind] { Managers::windows().open<AllianceUpgradeWin>(kind); });
  _skin.show("info", kind != BuildingType::MAIN_CITY);
  showLevel();
  showCurrencies();
}

// Main info refreshes both parts. The member list touches only the level, whose button depends on
// isLeader, and the other two topics touch only the currencies.
void AllianceTitleComp::updateData(const Topics& typeStack) {
  const bool allChanged = typeStack.contains(UpdateType::UPDATE_ALLIANCE_MAIN_INFO);
  if (allChanged || typeStack.contains(UpdateType::UPDATE_ALLIANCE_MEMBER_LIST)) showLevel();
  if (allChanged || typeStack.containsAny({UpdateType::UPDATE_PLAYER_ATTRIBUTES,
                                           UpdateType::UPDATE_ALLIANCE_MAIN_KEY}))
    showCurrencies();
}

void AllianceTitleComp::showLevel() {
  _skin.text("lvTF")->setText(shortLevelText(levelOf(_kind)));
  _skin.show("upBtn", isLeader());
}

void AllianceTitleComp::showCurrencies() {
  using Keys = PlayerAttributeKeys;
  // The altar shows the alliance's fund from the model, the beast the player's silver, and other
  // kinds gold. Exactly one of the three icons is visible.
  const bool takesFund = _kind == BuildingType::MAGIC_ALTAR;
  const bool takesSilver = _kind == BuildingType::DEITY_BEAST;
  const Skin info = _skin.in("info");
  info.text("contributeTF")->setText(heldText(Keys::CONTRIBUTION));
  info.text("goldTF")->setText(takesFund ? std::to_string(AllianceModel::instance()->fund())
                                         : heldText(takesSilver ? Keys::SILVER : Keys::GOLDEN));
  info.show("aGoldMC", takesFund);
  info.show("silverMC", takesSilver);
  info.show("goldMC", !takesFund && !takesSilver);
}

void AllianceTitleComp::openRules() {
  // Indexed by kind, and the last two are not in sequence: kind 3 reads rules 18, kind 4 rules 17.
  // A kind outside 0 to 4 makes at() throw.
  constexpr std::array RulesByKind{14, 15, 16, 18, 17};
  if (const std::string rules = rulesText(RulesByKind.at(_kind)); !rules.empty())
    pages::rules.open(rules);
}

}  // namespace features::alliance
