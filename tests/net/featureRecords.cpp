/*
 * Checks the records of single features, such as activities, arena and ranks, against bytes
 * written out by hand. One test compares sizes, which catches a field that was dropped or given
 * the wrong type; the others decode samples with telling values and look at the fields one by one.
 * The helpers decode and answer also demand that no byte is left over, so a field that is read too
 * short shows even where its value happens to fit.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "ProtocolTest.h"
#include "net/Cmd.h"
#include "records/Activities.h"
#include "records/Arena.h"
#include "records/Campaign.h"
#include "records/Journey.h"
#include "records/Recharge.h"
#include "records/Social.h"

namespace net {
namespace {

using namespace records;
using runtime::Value;
using testing::ElementsAre;
using testing::IsEmpty;

class FeatureRecords : public ProtocolTest {};

TEST_F(FeatureRecords, HaveTheWidthsOfTheProtocol) {
  // A text or a list counts with the two bytes of its length, as the input is zeros.
  // PlayerActivityVOD, for example, has three lists and a LONG: 3 * 2 + 8 = 14. A record inside a
  // record counts in full: PointInfoVOD has 4 bytes of its own and the 18 of PointReferenceVOD,
  // which makes 22.
  expectWidths({
      {"ActivityDetailVOD", 49},     {"ActivityInfoVOD", 27},   {"AllianceMainInfoVOD", 13},
      {"AllianceMemberVOD", 37},     {"AllianceRankVOD", 17},   {"AllianceRecordVOD", 11},
      {"AllianceServantVOD", 27},    {"AllianceTaskVOD", 9},    {"AllianceVOD", 16},
      {"ApplyInfoVOD", 24},          {"ArenaTargetVOD", 28},    {"BloodWarRankVOD", 24},
      {"BloodWarReportVOD", 15},     {"BossDamageInfoVOD", 6},  {"BossRankPlayerVOD", 22},
      {"BroadcastVOD", 3},           {"CellMemberVOD", 31},     {"ChatVOD", 33},
      {"DailyActivityInfoVOD", 3},   {"DamageRankInfoVOD", 14}, {"DonateRankVOD", 6},
      {"DongfuRecordVOD", 3},        {"DungeonInfoVOD", 6},     {"DungeonRankVOD", 25},
      {"EscortInviteeVOD", 16},      {"EscortPlayerVOD", 41},   {"EscortRankVOD", 24},
      {"FriendFighterVOD", 14},      {"FriendNailiVOD", 36},    {"FriendVOD", 22},
      {"FruitGrowRecordVOD", 3},     {"FruitVOD", 12},          {"FundInfoVOD", 5},
      {"LuckRankPlayerVOD", 14},     {"MailVOD", 31},           {"NoticeVOD", 12},
      {"PlayerActivityInfoVOD", 12},
  });
  expectWidths({
      {"PlayerActivityRankVOD", 18}, {"PlayerActivityVOD", 14},  {"PlayerArenaVOD", 14},
      {"PlayerBossVOD", 41},         {"PlayerDungeonVOD", 20},   {"PlayerEscortVOD", 28},
      {"PlayerMazeVOD", 8},          {"PlayerRankVOD", 25},      {"PlayerRechargeVOD", 19},
      {"PlayerTowerVOD", 23},        {"PlayerTreeVOD", 7},       {"PointInfoVOD", 22},
      {"PointReferenceVOD", 18},     {"RechargeConfigVOD", 14},  {"RecordInfoVOD", 15},
      {"RecruitInfoVOD", 13},        {"RobTargetVOD", 16},       {"ServantVOD", 18},
      {"TowerAttributeVOD", 7},      {"TowerRankPlayerVOD", 18}, {"TowerTargetVOD", 8},
  });
}

TEST_F(FeatureRecords, HoldListsOfNumbers) {
  // The first list holds signed bytes, so FF is -1, and the third holds shorts. The date is a LONG
  // of two words, high one first: 1 * 4294967296 + 2.
  auto gifts = decode<PlayerActivity>("PlayerActivityVOD",
                                      hex("0002 01 FF  0000  0001 0102  00000001 00000002"));
  EXPECT_THAT(gifts->kaifuReward, ElementsAre(1, -1));
  EXPECT_THAT(gifts->dailyReward, IsEmpty());
  EXPECT_THAT(gifts->levelRewards, ElementsAre(0x102));
  EXPECT_EQ(gifts->eatDate, 4294967298.0);

  // The texts are spliced in between the hex parts, each behind its length in bytes, not in
  // characters: the two characters of the name take 6.
  auto target = decode<ArenaTarget>(
      "ArenaTargetVOD", hex("01  00000000 00000007  0006") + "林冲" +
                            hex("0020 00000003 03  0002 0065 0066  00010000 0065 0002") + "hi");
  EXPECT_EQ(target->type, 1);
  EXPECT_EQ(target->id, 7);
  EXPECT_EQ(target->name, "林冲");
  EXPECT_EQ(target->level, 32);
  EXPECT_EQ(target->rank, 3);
  EXPECT_EQ(target->status, 3);
  EXPECT_THAT(target->heros, ElementsAre(101, 102));
  EXPECT_EQ(target->fightCapcity, 65536);
  EXPECT_EQ(target->icon, 101);
  EXPECT_EQ(target->announce, "hi");
}

TEST_F(FeatureRecords, HoldListsOfSmallerRecords) {
  // The count 0002 is followed by two elements of three bytes, 000C 03 and 000D 00. Had an element
  // the wrong width, the text behind the list would be read from the wrong place.
  auto dungeon = decode<PlayerDungeon>(
      "PlayerDungeonVOD", hex("0009  00000000 00000064  0008 0007  0002 000C 03 000D 00  0005") +
                              "12_2|" + hex("0001"));
  EXPECT_EQ(dungeon->stars, 9);
  EXPECT_EQ(dungeon->autoCoolTime, 100);
  EXPECT_EQ(dungeon->eliteStars, 8);
  EXPECT_EQ(dungeon->eliteAttacks, 7);
  ASSERT_EQ(dungeon->elitePointInfos.size(), 2u);
  EXPECT_EQ(dungeon->elitePointInfos[0]->baseID, 12);
  EXPECT_EQ(dungeon->elitePointInfos[0]->starLevel, 3);
  EXPECT_EQ(dungeon->elitePointInfos[1]->baseID, 13);
  EXPECT_EQ(dungeon->eliteAttacksInfo, "12_2|");
  EXPECT_EQ(dungeon->vipBuyEliteAmount, 1);

  // One element of five bytes, 02 0003 04 05, then two LONGs. Eight bytes of FF are -1, so the
  // sign must survive the way through two words.
  auto recharge = decode<PlayerRecharge>(
      "PlayerRechargeVOD", hex("01  0001 02 0003 04 05  00000000 00000006  FFFFFFFF FFFFFFFF"));
  EXPECT_TRUE(recharge->firstRecharge);
  ASSERT_EQ(recharge->infos.size(), 1u);
  EXPECT_EQ(recharge->infos[0]->type, 2);
  EXPECT_EQ(recharge->infos[0]->rewardId, 3);
  EXPECT_EQ(recharge->infos[0]->rewarded, 4);
  EXPECT_EQ(recharge->infos[0]->dailyAmount, 5);
  EXPECT_EQ(recharge->endTime, 6);
  EXPECT_EQ(recharge->receiveTime, -1);
}

TEST_F(FeatureRecords, AreWholeWhenTheirBytesEnd) {
  // Four bytes fill the point's own fields, and nothing is left for the record inside it. That one
  // must be there all the same, with empty texts and zeros, so that its fields can be read without
  // a check for null.
  auto point = decode<PointInfo>("PointInfoVOD", hex("0005 03 02"));
  EXPECT_EQ(point->acttackTimes, 2);
  ASSERT_TRUE(point->referenceInfo);
  EXPECT_EQ(point->referenceInfo->mode1Name, "");
  EXPECT_EQ(point->referenceInfo->mode3Id, 0);

  // Cut behind the second field: the INT 5 and the type 9 are read, the numbers behind them become
  // 0 and the texts empty.
  auto detail = decode<ActivityDetail>("ActivityDetailVOD", hex("00000005 09"));
  EXPECT_EQ(detail->type, 9);
  EXPECT_EQ(detail->endTime, 0);
  EXPECT_EQ(detail->received, "");
}

TEST_F(FeatureRecords, StandInAnswersBesideOtherFields) {
  // Two numbers, a list of bytes, a list of shorts and a list with one report. The report is 02,
  // the text "a", the INT 9 and the LONG 8.
  auto bloodWar =
      answer(BloodWarCmd::GET_BLOODWAR_INFO, hex("0000 0004  0002 01 03  0001 0102  0001 02 0001") +
                                                 "a" + hex("00000009  00000000 00000008"));
  ASSERT_EQ(bloodWar->size(), 5u);
  EXPECT_EQ(bloodWar->at(1).integer(), 4);
  EXPECT_THAT(bloodWar->at(2).list()->items, ElementsAre(1, 3));
  EXPECT_THAT(bloodWar->at(3).list()->items, ElementsAre(0x102));
  auto report = bloodWar->at(4).list()->at(0).as<BloodWarReport>();
  ASSERT_TRUE(report);
  EXPECT_EQ(report->playerName, "a");
  EXPECT_EQ(report->fightRecordId, 8);

  // No rows, then the player's own.
  auto board = answer(RankCmd::LIST_BLOODWAR_RANK,
                      hex("0000  0000  00000000 00000007 0000 00000002 0032 0003 C8 01 0000 0065"));
  EXPECT_THAT(board->at(1).list()->items, IsEmpty());
  auto own = board->at(2).as<BloodWarRankVO>();
  ASSERT_TRUE(own);
  EXPECT_EQ(own->id, 7);
  EXPECT_EQ(own->rank, 2);
  EXPECT_EQ(own->level, 50);
  EXPECT_EQ(own->layer, 3);
  EXPECT_EQ(own->amount, -56);
  EXPECT_EQ(own->vipLevel, 1);
  EXPECT_EQ(own->icon, 101);

  auto chat = answer(ChatCmd::PUSH_CHAT_MESSAGE,
                     hex("02  00000000 00000000  0000  00000000 00000001  0000 00 0001") + "x" +
                         hex("00000000 00 0000 0000"));
  EXPECT_EQ(chat->at(0).as<ChatVO>()->message, "x");

  // Nobody knows what these records hold: three elements of no bytes.
  auto mountains = answer(2401, hex("0000  0003  00000000 00000009"));
  EXPECT_THAT(mountains->at(1).list()->items, ElementsAre(Value(), Value(), Value()));
  EXPECT_EQ(mountains->at(2).number(), 9);
}

}  // namespace
}  // namespace net
