/*
 * Names openers for the windows after a fight and for story dialogues. Stage results open directly
 * with made-up figures. Robberies and escorts instead fill a battle object with a short report, a
 * callback for the result and one for leaving, and then play it, so their windows come up through
 * the callback. The dialogue samples play one paragraph each.
 */
#include "fight/results/EscortBattleWin.h"
#include "fight/results/LevelBattleLoseWin.h"
#include "fight/results/RobBattleLoseWin.h"
#include "fight/results/RobBattleWin.h"
#include "game/state/campaign/DungeonUtil.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/story/DialogueUtil.h"
#include "server/fights/Fight.h"
#include "support/walking/Samples.h"

namespace {

using namespace fight;

// Sets the same troop of one fighter with 1000 hp against itself, so the sides are equal and the
// win option is what differs between the two outcomes.
Ref<FightReport> shortFight(bool win) {
  const server::Troop one{{301, "谢孤鸿", 1, {.hp = 1000}}};
  const Ref<FightReport> report = server::fightOut(one, one, {.win = win});
  report->defenseFightingCapacity = 48210;
  return report;
}

// Makes four heroes that carry only a base id, wraps them in one rewards object and converts that
// into the gains the page takes.
Gains stageGoods() {
  auto goods = make<RewardsVO>();
  for (int baseId : {101, 206, 307, 401}) {
    goods->heros.push_back(make<Hero>());
    goods->heros.back()->base = baseId;
  }
  return RewardsUtil::getChangesRewardVO({goods});
}

Ref<GoodsVO> cardOf(int type, int id, int num) {
  auto card = make<GoodsVO>();
  card->type = type;
  card->rewardID = id;
  card->num = num;
  return card;
}

// Has the form of a fight callback, so the data arrives as a general Value. It must hold a
// RobBattleVO, which both windows take.
void openRobResult(bool win, const Value& data) {
  if (win) {
    Managers::windows().open<RobBattleWin>(data.as<RobBattleVO>());
  } else {
    Managers::windows().open<RobBattleLoseWin>(data.as<RobBattleVO>());
  }
}

// Everything is filled in before play(), the last step, as the callbacks and the result window
// work from this object. The chip and the three rewards are set for a lost robbery too.
void playRobbery(bool win) {
  auto fight = make<RobBattleVO>();
  fight->targetVO = {"白马啸西风"};
  fight->fightReport = shortFight(win);
  fight->fightCallBack = &openRobResult;
  fight->callBack = [] { SceneMgr::instance().back(); };
  fight->chips = {make<TreasureChip>()};
  fight->chips.front()->baseId = 5111;
  fight->lettory = make<LettoryVO>();
  fight->lettory->rewards = {cardOf(ItemType::PROPERTY, 1, 50), cardOf(ItemType::CARD, 307, 1),
                             cardOf(ItemType::PROPERTY, 2, 8000)};
  fight->play();
}

// The caller chooses the message to suit the outcome: the won sample has four parts between
// underscores, the lost one only two.
void playEscort(bool win, const std::string& message) {
  auto fight = make<EscortBattleVO>();
  fight->message = message;
  fight->fightReport = shortFight(win);
  fight->fightCallBack = &openEscortResult;
  fight->callback = [] { SceneMgr::instance().back(); };
  fight->play();
}

// Looks up a single paragraph and plays it as a list of one.
void tell(int paragraph) {
  DialogueUtil::PlayDialogue({DialogueUtil::getDialogueByParagraph(paragraph)});
}

const walking::Samples resultSamples{
    {"stageWon", [] { pages::stageWon.open({12, DungeonType::NORMAL, 3, 2, 2, stageGoods()}); }},
    {"stageWonNoRewards",
     [] { DungeonUtil::openLevelBattleWin({1, DungeonType::ELITE, 3, 3, 1}); }},
    {"stageLost",
     [] {
       Managers::windows().open<LevelBattleLoseWin>(StageDefeat{3, 3, 12, DungeonType::NORMAL});
     }},
    {"eliteLost",
     [] {
       // Gives a fifth value, which the plain defeat above leaves at its default.
       Managers::windows().open<LevelBattleLoseWin>(StageDefeat{3, 1, 1, DungeonType::ELITE, 2});
     }},
    {"robberyWon", [] { playRobbery(true); }},
    {"robberyLost", [] { playRobbery(false); }},
    {"escortWon", [] { playEscort(true, "白马_啸西风_12_3400"); }},
    {"escortLost", [] { playEscort(false, "白马_啸西风"); }},
    {"dialogue", [] { tell(15); }},
    {"dialogueWithEffect", [] { tell(11); }},
    {"storyEffect", [] { tell(30); }},
};

}  // namespace
