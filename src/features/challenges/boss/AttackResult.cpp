/*
 * Reports the last attack from what the model holds, either directly through show or after a
 * replay. In the second case the result takes a detour: the replay's end sets needShowTip and goes
 * back, and the boss's scene then calls show.
 */
#include "features/challenges/boss/AttackResult.h"

#include "features/challenges/boss/ActivityBossRandomRewardView.h"
#include "fight/replay/FightMandUtil.h"
#include "fight/replay/FightMgr.h"
#include "game/state/Pages.h"
#include "game/state/activities/ActivityModel.h"
#include "game/state/activities/ActivityUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"

namespace features::challenges {

namespace {

void showKillingBonus(int prestige) {
  const Ref<BossConfig> boss = ActivityUtil::boss();
  // The killing blow is recognised by its amount. With 20 for an attack and 100 more for the kill,
  // 120 opens the bonus window and 20 does not.
  if (prestige != boss->addPrestige + boss->koAddPrestige) return;
  const auto bonus = make<AttributeVO>();
  bonus->key = PlayerAttributeKeys::PRESTIGE;
  bonus->value = boss->koAddPrestige;
  pages::goodsReceived.open({bonus}, {});
}

void bossTipStr(BossResult gained) {
  constexpr int GainsText = 2023;
  TipsView::showTips(textOf(GainsText, gained.damage, gained.silver, gained.prestige));
  showKillingBonus(gained.prestige);
}

void showRandomSilverReward() {
  // Reading the amount also sets it to 0, so one find opens the window once.
  if (std::exchange(ActivityModel::ins()->randomSilverReward, 0) > 0)
    Managers::guis().open<ActivityBossRandomRewardView>(LayerType::POP)->updateEffect();
}

}  // namespace

void AttackResult::show() {
  const Ref<ActivityModel> model = ActivityModel::ins();
  if (!model->playerBossResult) return;
  bossTipStr(*model->playerBossResult);
  showRandomSilverReward();
}

void AttackResult::replay() {
  const Ref<FightReport> report = ActivityModel::ins()->playerBossFightReport;
  if (!report) return;
  const auto ended = [] {
    // Set before going back, because the scene looks at the flag as it enters the stage.
    ActivityModel::ins()->needShowTip = true;
    SceneMgr::instance().back();
  };
  fight::FightMgr::instance().play(fight::FightMandUtil::createContestMand(report, ended));
}

}  // namespace features::challenges
