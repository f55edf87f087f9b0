/*
 * Connects the campaign's page handles to the view classes that draw them. Screens go through
 * handles such as pages::chapter and need not know the class behind a page.
 */
#include "features/campaign/Register.h"

#include "features/campaign/chapter/LevelSelectView.h"
#include "features/campaign/map/LevelView2.h"
#include "features/campaign/rewards/LevelAtksRewardWin.h"
#include "features/campaign/rewards/LevelBoxRewardWin.h"
#include "features/campaign/rewards/LevelEliteExchangeView.h"
#include "features/campaign/rewards/LevelPassTipsWin.h"
#include "features/campaign/rewards/LevelRewardWin.h"
#include "features/campaign/stages/BaseLevelInfoWin.h"
#include "features/campaign/stages/LevelListWin.h"
#include "features/campaign/stages/LevelSelectEliteLevelWin.h"

namespace features::campaign {

// LevelSelectView falls back to pages::campaignMap, so the binding must exist before a chapter is
// opened. Each handle gets one class, and a new page needs its own line here.
void registerCampaign() {
  pages::campaignMap.bind<LevelView2>();
  pages::eliteMap.bind<LevelEliteView2>();
  pages::chapter.bind<LevelSelectView>();
  pages::plainStage.bind<LevelDogfaceInfoWin>();
  pages::dropStage.bind<LevelEliteInfoWin>();
  pages::eliteStageList.bind<LevelEliteListWin>();
  pages::eliteStage.bind<LevelSelectEliteLevelWin>();
  pages::eliteExchange.bind<LevelEliteExchangeView>();
  pages::bonusReward.bind<LevelRewardWin>();
  pages::chapterPassed.bind<LevelPassTipsWin>();
  pages::starBox.bind<LevelBoxRewardWin>();
}

}  // namespace features::campaign
