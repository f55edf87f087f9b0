/*
 * Builds the windows from which a daily challenge is entered, with tickets, cost and either the
 * damage tiers or the three difficulties. The base class keeps whether entry is free and a
 * countdown to the next change; at each turn it reads the time windows again and has the derived
 * class redraw its costs. Entering itself is left to the callback that was passed in.
 */
#include "features/challenges/daily/ChallengeEntryViews.h"

#include "data/tables/Configs.h"
#include "game/state/Answer.h"
#include "game/state/Texts.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/activities/ActivityUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/Lists.h"

namespace features::challenges {

namespace {

/// As html.
std::string modeDescription(int activityId, int mode) {
  constexpr int FirstHorseRow = 19, FirstTreasureRow = 22;
  const int first =
      activityId == ActivityType::ACTIVITY_TREASURE ? FirstTreasureRow : FirstHorseRow;
  // Modes count from 1: treasure at mode 2 reads row 23, and horse at mode 3 reads row 21, the
  // last before treasure's rows.
  return rulesText(first + mode - 1);
}

}  // namespace

ChallengeEntryView::ChallengeEntryView(const std::string& skinName, int activityId, int openFlag)
    : _skin(*this, skinName), _activityId(activityId), _isFree(openFlag == 0) {
  centreModal(*_skin.root());
  _skin.closeButton("closeBtn");
  _skin.part("titleMC")->gotoAndStop(activityId);
  // Activity ids start at 1, the list of ticket items at 0.
  goodsIn(_skin, "itemMC.iconMC", {ItemType::ITEM, ActivityType::ITEM_IDS.at(activityId - 1), 0});
  _skin.text("itemMC.countTxt")->setText(std::to_string(ActivityUtil::ticketCount(activityId)));
}

// Derived constructors must call this themselves. The base constructor cannot, because showCosts
// is still pure virtual while it runs.
void ChallengeEntryView::followCosts() {
  showCosts();
  const double turn = phaseOf(ActivityUtil::dailyWindows(_activityId)).end;
  // Without a coming turn no countdown starts, and the costs stay as they are.
  if (turn > 0)
    _freeTime.start(turn, Countdown::Tick(), {this, &ChallengeEntryView::freeTimeTurned});
}

// Goes back through followCosts, which also sets the countdown for the turn after this one.
void ChallengeEntryView::freeTimeTurned() {
  _isFree = phaseOf(ActivityUtil::dailyWindows(_activityId)).isOpen;
  followCosts();
}

// Without a record nothing counts as won, which leaves just the first difficulty open.
int ChallengeEntryView::modesWon() const {
  const auto info = ActivityModel::ins()->getDailyActilityById(_activityId);
  return info ? info->mode : 0;
}

// An offered entry shows either the price or the free label, and one not offered shows neither.
// Without a config row the price reads 0.
void ChallengeEntryView::showCost(const std::string& suffix, bool offered) const {
  const auto row = LocalDataMgr::getCfg<DailyActivityConfig>(_activityId);
  priceIn(_skin, "goldMC" + suffix, PlayerAttributeKeys::GOLDEN, row ? row->forceGolden : 0);
  _skin.show("goldMC" + suffix, offered && !_isFree);
  _skin.show("freeTxt" + suffix, offered && _isFree);
}

// activityType is passed on as the base's openFlag, so here 0 means that entering is free.
ActivityDamageRewardView::ActivityDamageRewardView(int activityId, Callback<> enterFunction,
                                                   int activityType)
    : ChallengeEntryView("acitvity.activityRewardView", activityId, activityType) {
  followCosts();
  _skin.button("enterBtn", std::move(enterFunction))
      ->setPale(ActivityUtil::entriesLeft(activityId) == 0);
  std::vector<DamageTier> tiers;
  for (const auto& config : ActivityUtil::damageTiers(activityId)) {
    // The size before the push is the tier's index, which show uses to give every other row a
    // background.
    tiers.push_back({static_cast<int>(tiers.size()), config});
  }
  listIn<ActivityDamageRewardRender>(_skin, "list", 0)->updateData(listOf(tiers));
}

void ActivityDamageRewardRender::show(const DamageTier& tier) {
  const auto attribute = LocalDataMgr::getCfg<AttributeConfig>(tier.config->atrrKey);
  skin().text("attrTxt")->setText(std::to_string(tier.config->damage));
  skin()
      .text("valueTxt")
      ->setText(std::to_string(tier.config->vale) + (attribute ? attribute->name : ""));
  skin().show("bgMC", tier.index % 2 == 0);
}

ActivityPatternView::ActivityPatternView(int activityId, const Callback<int>& enterFunction,
                                         int activityType)
    : ChallengeEntryView("activity.activityPatternView", activityId, activityType) {
  constexpr int UnwonFrame = 1, WonFrame = 2;
  // Already reaches this class's showCosts, as the base part is complete by now.
  followCosts();
  for (int mode = 1; mode <= PATTERN_COUNT; ++mode) {
    const std::string suffix = "_" + std::to_string(mode);
    _skin.text("descMC.descTxt" + suffix)->setHtmlText(modeDescription(activityId, mode));
    _skin.part("starMC" + suffix)->gotoAndStop(modesWon() >= mode ? WonFrame : UnwonFrame);
    // With one difficulty won, modes 1 and 2 are open and 3 is closed. showCosts repeats this
    // condition, so both must change together or a closed mode would show a price.
    const bool isOpen = mode <= modesWon() + 1;
    // The callback is captured by value, because the button outlives the reference passed in.
    const Ref<Button> enter =
        _skin.button("patternBtn" + suffix, [enterFunction, mode] { enterFunction(mode); });
    enter->setVisible(isOpen);
    enter->setPale(ActivityUtil::entriesLeft(activityId) == 0);
    _skin.show("closedTxt" + suffix, !isOpen);
  }
}

void ActivityPatternView::showCosts() const {
  for (int mode = 1; mode <= PATTERN_COUNT; ++mode)
    showCost("_" + std::to_string(mode), mode <= modesWon() + 1);
}

}  // namespace features::challenges
