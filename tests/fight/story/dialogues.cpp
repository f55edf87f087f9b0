/*
 * Plays story dialogues in and around campaign fights and checks which lines come up, in what
 * order, and when the end callback runs. A test usually holds a stage in the dialogue model first,
 * because moments are judged against the held stage. It then asks paragraphAt() what a trigger
 * requests, or starts lines with tell() and reads them back with listen(). Both helpers pass a
 * callback that counts in `ended`, which shows whether a dialogue ended, was passed over or was
 * dropped.
 */
#include "fight/results/CampaignFightTest.h"
#include "game/state/Links.h"
#include "game/state/story/DialogueMgr.h"
#include "game/state/story/DialogueUtil.h"

namespace support {
namespace {

using When = DialogueTriggerType;

class Story : public CampaignFightTest {
 protected:
  static void hold(int stageId) { DialogueModel::instance()->updatePointInfo(stage(stageId)); }

  // Spoken lines carry their text in val2; other types carry their value, such as an effect's
  // number, in val1.
  static Ref<DialogueConfig> lineOf(int type, const std::string& value, const std::string& place) {
    auto line = make<DialogueConfig>();
    line->type = type;
    (type == DialogueType::DIALOGUE ? line->val2 : line->val1) = value;
    line->val3 = "1";
    line->val5 = place;
    return line;
  }
  static Ref<DialogueConfig> said(const std::string& text, const std::string& place = "0_8_200") {
    return lineOf(DialogueType::DIALOGUE, text, place);
  }
  void tell(const DialogueLines& lines) {
    DialogueUtil::PlayDialogue({lines, [this] { ++ended; }});
  }

  /// Taps through a dialogue, and returns its lines.
  std::string listen() {
    std::string heard;
    // The page can be on show without text while an effect runs, so each turn waits for the text
    // field before it reads and taps. Dialogues queued behind the first are heard in the same
    // loop.
    while (pages::dialogue.shown()) {
      play("wait contentTF");
      heard += textAt("contentTF");
      play("tap 320 480");
    }
    return heard;
  }
  /// The paragraph that a moment plays, or 0.
  int paragraphAt(const DialogueTrigger& moment) {
    DialogueMgr::instance().checkTrrigger(moment, [this] { ++ended; });
    // Taking the request out leaves an empty one behind. Otherwise a moment that plays nothing
    // would return the paragraph of the moment before it.
    const DialogueLines lines = std::exchange(DialogueModel::instance()->request, {}).dialogueList;
    pages::dialogue.close();
    return lines.empty() ? 0 : lines.front()->paragraph;
  }

  int ended = 0;
};

TEST_F(Story, AMomentPlaysItsParagraphOnceWhileTheStageStaysTheSame) {
  // The rows share state and depend on their order. Paragraph 8 plays in the first row and not in
  // the second, but plays again near the end, because ThreeWaves was held in between. The last row
  // holds no stage and gets nothing.
  const struct {
    int held;
    DialogueTrigger moment;
    int paragraph;
  } moments[] = {
      {TwoWaves, {When::TRIGGER_ENTER_FIGHT_BEFORE, TwoWaves}, 8},
      {TwoWaves, {When::TRIGGER_ENTER_FIGHT_BEFORE, TwoWaves}, 0},
      {TwoWaves, {When::TRIGGER_FIGHT_ROUND, 0, 2, 1}, 0},
      {TwoWaves, {When::TRIGGER_FIGHT_ROUND, 0, 1, 0}, 0},
      {TwoWaves, {When::TRIGGER_FIGHT_ROUND, 0, 1, 1}, 9},
      {TwoWaves, {When::TRIGGER_FIGHT_BEFORE, 0, 2, 5, 5}, 11},
      {TwoWaves, {When::TRIGGER_FIGHT_AFTER, 0, 1, -1, -1, false}, 14},
      {TwoWaves, {When::TRIGGER_FIGHT_LOSE, 0, 1}, 10},
      {ThreeWaves, {When::TRIGGER_FOREIGN_AID, -1, 3, 0, 2}, 0},
      {ThreeWaves, {When::TRIGGER_FOREIGN_AID, -1, 3, 0, 1}, 16},
      {TwoWaves, {When::TRIGGER_ENTER_FIGHT_BEFORE, TwoWaves}, 8},
      {0, {When::TRIGGER_FIGHT_BEFORE, TwoWaves, 2}, 0},
  };
  for (const auto& each : moments) {
    SCOPED_TRACE(&each - moments);
    hold(each.held);
    ended = 0;
    EXPECT_EQ(paragraphAt(each.moment), each.paragraph);
    // A moment without a paragraph calls back at once, so that the fight goes on. One with a
    // paragraph does not, since paragraphAt() closes the page before its end.
    EXPECT_EQ(ended, each.paragraph == 0);
  }

  UserModel::getIns()->updateAttributeKeyByValue(Keys::PLAYER_LEVEL, 1, false);
  EXPECT_EQ(paragraphAt({When::TRIGGER_FIGHT_BEFORE, 0, 2}), 2) << "the prologue";
  // The player's level is still 1 here, yet a held stage that already has a star plays nothing.
  stage(TwoWaves)->starLevel = 1;
  hold(TwoWaves);
  EXPECT_EQ(paragraphAt({When::TRIGGER_FIGHT_BEFORE, 0, 2}), 0) << "won before";
}

TEST_F(Story, TheChapterSpeaksAtItsFirstEntryAndAfterAFirstStar) {
  DialogueModel::instance()->enterDungeon(campaign()->getDungeonInfoVoByBaseID(Chapter));
  EXPECT_EQ(paragraphAt({When::TRIGGER_FRIST_ENTER_DUNGEON}), 5);
  const DialogueTrigger back{.triggerType = When::TRIGGER_FIGHT_COMPLETE, .dungeonId = Chapter};
  hold(1);
  EXPECT_EQ(paragraphAt(back), 0);
  stage(1)->starLevel = 1;
  // The star came after stage 1 was held without one, which makes it a first star. Letting go of
  // the stage must not lose that.
  hold(0);  // as the result window does
  // Asking for another chapter must not use up the paragraph that the next check expects.
  EXPECT_EQ(paragraphAt({.triggerType = When::TRIGGER_FIGHT_COMPLETE, .dungeonId = Chapter + 1}),
            0);
  EXPECT_EQ(paragraphAt(back), 7);
  EXPECT_EQ(paragraphAt(back), 0);
  EXPECT_EQ(paragraphAt({When::TRIGGER_FRIST_ENTER_DUNGEON}), 0);
  // Unlike the fight moments above, these do not call back when they have nothing to play.
  EXPECT_EQ(ended, 0);
}

TEST_F(Story, TwoDialoguesInARowDoNotHangTheFight) {
  hold(TwoWaves);
  waves().enter(TwoWaves, DungeonMode::EASY, DungeonType::NORMAL);
  // Takes away what entering the stage sent, so that the last check sees just the message that
  // follows the dialogues.
  sent();
  fightWave(true);  // its one action is the last
  const std::string heard = listen();
  EXPECT_THAT(heard, testing::ContainsRegex("从土里出来.*殿后还有动静"));
  EXPECT_EQ(sent(), "701 6 1 2");
}

TEST_F(Story, AFollowUpPlaysOnceARun) {
  // The second time the follow-up is left out, but the end callback still comes, hence two ends.
  for (bool first : {true, false}) {
    tell(DialogueUtil::getDialogueByParagraph(12));
    EXPECT_EQ(listen().find("一定是灵脉碎片") != std::string::npos, first);
  }
  EXPECT_EQ(ended, 2);
}

TEST_F(Story, WhatIsAskedForDuringADialogueFollowsIt) {
  std::string order;
  auto note = [&](const char* what) { return [&order, what] { order += what; }; };
  DialogueUtil::PlayDialogue({{said("一"), said("二")}, note("first ")});
  // The page is open, so this waits its turn: after the first dialogue's callback and before the
  // second dialogue.
  DialogueUtil::afterDialogue(note("between "));
  DialogueUtil::PlayDialogue({{said("三")}, note("second")});
  EXPECT_EQ(listen(), "一二三");
  EXPECT_EQ(order, "first between second");

  tell({said("一")});
  tell({said("二")});
  pages::dialogue.close();  // whoever leaves takes the rest along
  tell({said("三")});
  EXPECT_EQ(listen(), "三");
  // Closing drops both waiting dialogues together with their callbacks, so the third one alone
  // counts.
  EXPECT_EQ(ended, 1);
}

TEST_F(Story, BrokenLinesHoldNobodyUpAndNamesAreNoMarkup) {
  // The name holds a tag and the placeholder itself. It must go in as plain text, once for each $1
  // of the line, without being replaced again.
  UserModel::getIns()->playerName = "<b>$1";
  tell({said("nowhere", ""), lineOf(DialogueType::EFFECT, "9999", ""), said("$1，$1")});
  play("rest 500 \n tap 320 480");
  EXPECT_EQ(listen(), "<b>$1，<b>$1");

  tell({lineOf(DialogueType::FULL_SCREEN_EFFECT, "9999", "")});
  run(500);
  // One end from the dialogue above and one from an effect that cannot be played.
  EXPECT_EQ(ended, 2);
  EXPECT_TRUE(atHome());
}

TEST_F(Story, ATapDuringAnEffectDoesNothing) {
  tell({said("一"), lineOf(DialogueType::EFFECT, "301", ""), said("二")});
  // The first tap leaves the line for the effect, and the second falls into the effect. It must
  // not skip the line that follows.
  play("wait 一 \n tap 320 480 \n tap 320 480");
  EXPECT_FALSE(shows("contentTF"));
  EXPECT_EQ(listen(), "二");
}

TEST_F(Story, AHeroineStandsInHerOwnPlace) {
  // From the place 0_8_200_100_200 a male player's figure takes x from the second number, 8, and a
  // female player's from the fourth, 100.
  for (const auto& [sex, x] : {std::pair{Sex::MALE, 8}, {Sex::FEMALE, 100}}) {
    UserModel::getIns()->sex = sex;
    tell({said("一", "0_8_200_100_200")});
    play("wait 一");
    EXPECT_EQ(sight().find("DialogueRoleComp2").at(0)->x(), x);
    // Ends the dialogue, as the next round's line would otherwise queue behind it.
    listen();
  }
}

TEST_F(Story, AFullScreenEffectInAFightEndsItAsIfSkipped) {
  waves().enter(1, DungeonMode::EASY, DungeonType::NORMAL);
  waves().playReport(oneBlow(true));
  await(onFightScene);
  tell({lineOf(DialogueType::FULL_SCREEN_EFFECT, "303", ""), said("dropped")});
  // No tap is made for the line after the effect: the result window follows directly, and the
  // callback still comes once.
  play("wait storyEffect \n tap LevelBattleWin/ok \n wait mainScene");
  EXPECT_EQ(stage(1)->starLevel, 1);
  EXPECT_EQ(ended, 1);
}

TEST_F(Story, TheProloguesLastEffectLeadsIntoTheCampaign) {
  int entered = 0;
  game::links().handlerAtkPointHandler = [&] { ++entered; };
  tell(DialogueUtil::getDialogueByParagraph(4));
  listen();
  play("wait storyEffect \n wait 醒醒");
  EXPECT_EQ(entered, 0);
  listen();
  EXPECT_EQ(entered, 1);
  // The way into the campaign takes the place of the end callback given to tell().
  EXPECT_EQ(ended, 0);
}

}  // namespace
}  // namespace support
