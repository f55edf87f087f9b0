/*
 * Connects the game's state to the layers below it. It first runs the registrations of rules,
 * skills and tables, then fills hooks in the links of `ui`, `net` and `core`, through which those
 * layers reach the player's data and the managers.
 */
#include "game/state/Register.h"

#include "core/Links.h"
#include "game/state/activities/ActivityConfigs.h"
#include "game/state/alliance/AllianceConfigs.h"
#include "game/state/arena/ArenaConfigs.h"
#include "game/state/bloodwar/BloodWarConfigs.h"
#include "game/state/campaign/CampaignConfigs.h"
#include "game/state/destiny/DestinyConfig.h"
#include "game/state/device/AnalyticsMgr.h"
#include "game/state/escort/EscortConfigs.h"
#include "game/state/estate/DongfuConfigs.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/SkillConfig.h"
#include "game/state/goods/rules/GeniusEffectConfig.h"
#include "game/state/history/RecordModel.h"
#include "game/state/notices/NoticeModel.h"
#include "game/state/player/TimeToRefreshMgr.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/Register.h"
#include "game/state/shop/ShopConfigs.h"
#include "game/state/social/MailModel.h"
#include "game/state/story/DialogueConfigs.h"
#include "game/state/tasks/DailyTaskConfigs.h"
#include "game/state/tower/TowerConfigs.h"
#include "net/Links.h"
#include "ui/Links.h"

namespace game {

void registerState() {
  registerCommonRules();
  registerSkills();
  registerGoodsConfigs();
  registerGeniusEffects();
  registerDestiny();
  registerCampaignConfigs();
  registerDialogueConfigs();
  registerShopConfigs();
  registerArenaConfigs();
  registerEscortConfigs();
  registerTowerConfigs();
  registerBloodWarConfigs();
  registerActivityConfigs();
  registerDailyTaskConfigs();
  registerAllianceConfigs();
  registerDongfuConfigs();
  registerRecordConfig();
  registerNoticeConfig();
  registerMailConfig();
  // The address of the function is stored, not an amount, so each call through the link asks for
  // the attribute anew.
  ui::links().playerHas = &playerHas;
  // The manager is looked up inside the lambda, when an outdated answer is reported, and not
  // during registration. Both arguments go on to it unchanged.
  net::links().answerOutdated = [](int cmd, bool wasSentAgain) {
    TimeToRefreshMgr::instance().catchUp(cmd, wasSentAgain);
  };
  // One flag drives two calls: true starts the analytics, false deactivates them.
  core::links().reportActivity = [](bool active) {
    AnalyticsMgr& analytics = AnalyticsMgr::instance();
    active ? analytics.onStart() : analytics.onDeactivate();
  };
}

}  // namespace game
