/*
 * Runs a series of fights whose reports are read from files. For each fight sendSwoopCMD() loads
 * the report, reportLoaded() checks it and hands it on to be played, and createMand() casts the
 * player in it and marks its place in the series. A missing or incomplete report ends the series
 * as a defeat.
 */
#include "fight/story/HavocFightMgr.h"

#include "data/ResourceMgr.h"
#include "fight/replay/FightMandUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/player/UserModel.h"

namespace fight {

namespace {

/// What a file names in the place of one of a report's own records leaves a hole in its list.
bool hasHoles(const Value& value) {
  if (const Ref<List> entries = value.list()) {
    return std::ranges::any_of(
        entries->items, [](const Value& entry) { return !entry.as<Counted>() || hasHoles(entry); });
  }
  // Only list entries count as holes; a record's empty field does not.
  const Ref<Counted> record = value.as<Counted>();
  return record && std::ranges::any_of(classOf(*record).fields, [&](const auto& field) {
           return hasHoles(field->get(*record));
         });
}

/// The files tell of no player in particular.
void castPlayer(const FightReport& report) {
  const Ref<game::UserModel> player = game::UserModel::getIns();
  for (const Ref<FightUnit>& unit : report.attackTroop) {
    if (!game::HeroUtil::isMainCard(unit->baseId)) continue;
    // The row of a main card is chosen by the player's sex.
    unit->baseId = player->sex;
    unit->name = player->playerName;
  }
}

}  // namespace

void HavocFightMgr::enter(Callback<bool> callback) {
  _callback = std::move(callback);
  enterFight(WAVES, 1);
}

void HavocFightMgr::sendSwoopCMD() {
  Managers::loaders().load({reportPath(fightIndex())}, {this, &HavocFightMgr::reportLoaded});
}

void HavocFightMgr::reportLoaded() {
  // The request may have been given up while the file was loading.
  if (!isRequesting()) return;
  const Value content = Managers::resources().getResource(reportPath(fightIndex()));
  const Ref<FightReport> report = content.as<FightReport>();
  if (report && !hasHoles(content)) return playReport(report);
  reset();
  multiFightEnd(false);
}

Ref<FightMand> HavocFightMgr::createMand(const Ref<FightReport>& report) {
  castPlayer(*report);
  const Ref<FightMand> mand = FightMandUtil::createFightMand(report);
  mand->marchBefore = true;
  mand->fightCount = totalFights();
  mand->fightIndex = fightIndex();
  return mand;
}

void HavocFightMgr::multiFightEnd(bool isWin) {
  // The callback is taken out before it runs, so it can call enter() again without its new
  // callback being wiped.
  std::exchange(_callback, {})(isWin);
}

void HavocFightMgr::cleanup() {
  reset();
  _callback = {};
}

}  // namespace fight
