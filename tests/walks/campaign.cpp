/*
 * Names a set of campaign windows and gives each an opener with fixed ids. The openers ask
 * DungeonModel for chapters and stages when they run, not when the table is built, so the model
 * has to be filled by then.
 */
#include "game/state/campaign/DungeonUtil.h"
#include "support/walking/Samples.h"

namespace walking {
namespace {

using game::DungeonModel;
using game::DungeonUtil;

auto campaignChapter(int id) {
  return DungeonModel::ins()->getDungeonInfoVoByBaseID(id);
}

// The id is used twice: to find the point's record, and again as the window's second argument.
void openCampaignStage(int id) {
  DungeonUtil::openLevelInfoWin(DungeonModel::ins()->getPointInfoByBaseID(id), id);
}

const Samples campaignSamples{
    {"chapter", [] { DungeonUtil::openLevelSelectView(campaignChapter(2)); }},
    {"newestChapter",
     [] { DungeonUtil::openLevelSelectView(firstOf(DungeonModel::ins()->getDungeonInfoArr())); }},
    {"plainStage", [] { openCampaignStage(1); }},
    {"dropStage", [] { openCampaignStage(6); }},
    {"eliteStageList", [] { game::pages::eliteStageList.open(1); }},
    {"eliteStage", [] { game::pages::eliteStage.open(1); }},
    {"bonusReward", [] { game::pages::bonusReward.open({}, {}); }},
    {"chapterPassed", [] { game::pages::chapterPassed.open(campaignChapter(3)); }},
    {"starBox", [] { game::pages::starBox.open(campaignChapter(2), "10_1", {}); }},
};

}  // namespace
}  // namespace walking
