/*
 * Checks how the game's records are read from the wire and written to it, by passing hand-written
 * hexadecimal bytes through the named layouts and comparing the fields that come out. Several
 * tests decode single records, the login test reads a whole answer, and the last one goes the
 * other way, from filled-in objects to request bytes. Spaces in the hexadecimal text merely group
 * the fields for the reader. Numbers stand high byte first, and a list or text follows a two-byte
 * count.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "ProtocolTest.h"
#include "net/Cmd.h"
#include "records/FightReport.h"
#include "records/Login.h"

namespace net {
namespace {

using namespace records;
using runtime::list;
using runtime::make;
using testing::ElementsAre;
using testing::IsEmpty;

class PlayerRecords : public ProtocolTest {};

TEST_F(PlayerRecords, HaveTheWidthsOfTheProtocol) {
  // A width covers the fixed fields and two bytes for the count of a list or text, but none of the
  // content. HeroVOD is 25: 19 bytes from id to index, then three counts. ChangeVOD is 16 because
  // it consists of eight counts.
  expectWidths({
      {"AttributeVOD", 5},     {"AttributeVOE", 5},    {"BattleInfoVOD", 0},
      {"byteVOD", 1},          {"ChangeVOD", 16},      {"EquipChipVOD", 12},
      {"FightReportVOD", 39},  {"GoodsChangeVOD", 10}, {"GrantRewardVOE", 12},
      {"HeroChipVOD", 12},     {"HeroVOD", 25},        {"LettoryVOD", 20},
      {"LoginMsgVOD", 77},     {"LoginVOD", 12},       {"MallItemVOE", 4},
      {"MuhonVOD", 25},        {"PlayerInfoVOD", 0},   {"PlayerStateVOD", 0},
      {"RewardEntityVOD", 17}, {"RewardsVOD", 18},     {"shortVOD", 2},
      {"TreasureChipVOD", 12}, {"TreasureVOD", 26},    {"UserBattleVOD", 0},
      {"UserEquipVOD", 25},    {"UserItemVOD", 20},    {"WuXingInfoVOD", 7},
  });
}

TEST_F(PlayerRecords, HoldGoods) {
  // The first eight bytes are one number, high half first: 1 × 4294967296 + 5 = 4294967301. An
  // attribute's key is a signed byte, so 65 reads as 101 but 80 as -128. The groups 0002, 0001 and
  // 0001 are the counts of the three lists that close the record.
  auto hero = decode<Hero>("HeroVOD", hex("00000001 00000005  0002 00000007 0032 03 04 01"
                                          "0002  65 0000012C  80 FFFFFFFF  0001 0009"
                                          "0001  05 0006 00000008"));
  EXPECT_EQ(hero->id, 4294967301.0);
  EXPECT_EQ(hero->base, 2);
  EXPECT_EQ(hero->exp, 7);
  EXPECT_EQ(hero->level, 50);
  EXPECT_EQ(hero->ranks, 3);
  EXPECT_EQ(hero->position, 4);
  EXPECT_EQ(hero->index, 1);
  ASSERT_EQ(hero->attrs.size(), 2u);
  EXPECT_EQ(hero->attrs[0]->key, 101);
  EXPECT_EQ(hero->attrs[0]->value, 300);
  EXPECT_EQ(hero->attrs[1]->key, -128);
  EXPECT_THAT(hero->fates, ElementsAre(9));
  ASSERT_EQ(hero->wuXing.size(), 1u);
  EXPECT_EQ(hero->wuXing[0]->level, 6);

  // The text is added as plain characters behind the hexadecimal part, whose last group, 0005, is
  // its length; the two must change together.
  auto piece = decode<UserEquip>("UserEquipVOD", hex("00000000 00000001  0002  00000000 00000003"
                                                     "0004 0005 06 0005") +
                                                     "102_7");
  EXPECT_EQ(piece->heroId, 3);
  EXPECT_EQ(piece->equipLevel, 4);
  EXPECT_EQ(piece->successRate, 5);
  EXPECT_EQ(piece->ranks, 6);
  EXPECT_EQ(piece->refineAttrs, "102_7");

  // The 0000 after the exp of 3 belongs to a field that is not checked, but without it heroId and
  // baseId would be read from the wrong bytes.
  auto treasure = decode<Treasure>("TreasureVOD", hex("00000000 00000001  0002 00000003 0000"
                                                      "00000000 00000009  0007"));
  EXPECT_EQ(treasure->level, 2);
  EXPECT_EQ(treasure->exp, 3);
  EXPECT_EQ(treasure->heroId, 9);
  EXPECT_EQ(treasure->baseId, 7);

  auto soul = decode<Muhon>("MuhonVOD", hex("00000000 00000001  0002 0003  00000000 00000004"
                                            "05 00000006"));
  EXPECT_EQ(soul->baseId, 2);
  EXPECT_EQ(soul->level, 3);
  EXPECT_EQ(soul->heroId, 4);
  EXPECT_EQ(soul->position, 5);
  EXPECT_EQ(soul->exp, 6);
}

TEST_F(PlayerRecords, AreWholeWhenTheirBytesEnd) {
  // The bytes stop right after the level. Fields that were not reached are zero or an empty list,
  // and the decoder still returns a record.
  auto hero = decode<Hero>("HeroVOD", hex("00000000 00000001  0002 00000003 0004"));
  EXPECT_EQ(hero->level, 4);
  EXPECT_EQ(hero->index, 0);
  EXPECT_THAT(hero->attrs, IsEmpty());

  // Two attributes are announced but the bytes of one follow, so the list holds one.
  auto announced = decode<Hero>("HeroVOD", hex("00000000 00000001  0002 00000003 0004 00 00 00"
                                               "0002  65 00000007"));
  ASSERT_EQ(announced->attrs.size(), 1u);
  EXPECT_EQ(announced->attrs[0]->value, 7);
}

// A list in a record ends with its bytes; one of a layout is as long as announced, and has nothing
// where no record was.
TEST_F(PlayerRecords, AreNotMadeUpWhenFewBytesAnnounceMany) {
  // 7FFF is 32767, the largest count that fits a signed two-byte number. It is tried with nothing
  // behind it and with a single byte.
  const std::string count = hex("7FFF"), stray = hex("01");
  for (const std::string& end : {std::string(), stray}) {
    // Nineteen zero bytes fill the hero up to index, so the count lands on attrs. The 21 used
    // further down add an empty attrs list and move the count on to fates.
    runtime::Bytes hero(std::string(19, '\0') + count + end);
    auto decoded = RecordCoder::find("HeroVOD")->decode(hero).as<Hero>();
    EXPECT_EQ(decoded->attrs.size(), end.size());  // its key takes the byte

    runtime::Bytes fates(std::string(21, '\0') + count + end);
    // A fate takes two bytes, so the stray one cannot make an entry here, whereas it was enough to
    // begin an attribute.
    EXPECT_THAT(RecordCoder::find("HeroVOD")->decode(fates).as<Hero>()->fates, IsEmpty());

    runtime::Bytes bytes(count + end);
    // Here the list stands in a pact and not inside a record, so it keeps all 32767 places. The
    // stray byte makes a record in the first place; places that no bytes were left for are None,
    // and readers have to test for that.
    auto changes = PactDecoder().decode(bytes, readPact("[GoodsChangeVOD]"))->at(0).list();
    EXPECT_EQ(changes->size(), 32767u);
    EXPECT_EQ(changes->at(0).isNone(), end.empty());
    EXPECT_TRUE(changes->at(1).isNone());
  }
}

TEST_F(PlayerRecords, HoldBundlesOfGoods) {
  // The content of a list comes right behind its count: one attribute of 02 and 1388 (5000), one
  // item of ten bytes, two empty lists, two hero numbers of eight bytes, three empty lists.
  auto change = decode<ChangeVO>("ChangeVOD",
                                 hex("0001 02 00001388  0001 00000000 00000007 0003  0000 0000"
                                     "0002 00000000 00000008 00000001 00000000  0000 0000 0000"));
  EXPECT_EQ(change->attrVOList[0]->value, 5000);
  EXPECT_EQ(change->userItemList[0]->id, 7);
  EXPECT_EQ(change->userItemList[0]->num, 3);
  EXPECT_THAT(change->heroList, ElementsAre(8, 4294967296.0));

  // The bundle in reward has no count of its own: its nine lists follow directly on the rewards
  // list. The first is empty and the second holds one item of twenty bytes.
  auto draw = decode<LettoryVO>("LettoryVOD", hex("0001 08 00000001 04B3"
                                                  "0000 0001 00000000 00000002 000F 0004"
                                                  "00000000 00000000  0000 0000 0000 0000 0000"
                                                  "0000 0000"));
  ASSERT_EQ(draw->rewards.size(), 1u);
  EXPECT_EQ(draw->rewards[0]->type, 8);
  EXPECT_EQ(draw->rewards[0]->num, 1);
  EXPECT_EQ(draw->rewards[0]->rewardID, 1203);
  ASSERT_EQ(draw->reward->items.size(), 1u);
  EXPECT_EQ(draw->reward->items[0]->itemID, 2);
  EXPECT_EQ(draw->reward->items[0]->baseID, 15);
  EXPECT_EQ(draw->reward->items[0]->num, 4);
}

// Attacker 1 hits defender 51, who gains a buff and sets off a talent; then an aid and a team
// skill.
TEST_F(PlayerRecords, HoldAFight) {
  // The counts show the nesting: 0001 0001 opens one round with one action, then 01 is the
  // attacker and 0011 the skill, 17. Within the action, each group on a line of its own starts
  // with its count, apart from the gauges, which are two plain numbers.
  auto report = decode<FightReport>(
      "FightReportVOD",
      hex("01 0102"
          "0001  0007 0001 61 01 02 03  0002 64 00000064 65 00000032  00000009"
          "0001  0008 0000 33 01 05  0000  0000000A"
          "0001 0001  01 0011"                                                  // one round
          "0001 02 0004 00 0001 65 0000001F"                                    // prefixBuffers
          "0001 33 0012 0001 65 0000001E  0001 65 0000001D"                     // damageInfos
          "0001 33 0040 0001 03 0004  0000"                                     // effectInfos
          "0001 76 00000002"                                                    // attrChanges
          "0001 01 34 0100 0001 05 0006  0001 65 00000001"                      // geniusEffectInfos
          "00000005 00000006"                                                   // gauges
          "0001 0004 0001  0009 0000 02 02 00  0000"                            // foreignAidInfos
          "03 01 05 00000064 000000C8"                                          // elements
          "0001 0002 33 0021 0001 01 0002 0001 65 00000003  00000007 00000008"  // teamSkillInfos
          "0000000B  0002 01 00000032 33 FFFFFFFF  02"));
  EXPECT_EQ(report->version, 1);
  EXPECT_EQ(report->background, 0x102);
  EXPECT_EQ(report->attackTroop[0]->name, "a");
  EXPECT_EQ(report->attackTroop[0]->attrs[1]->value, 50);
  EXPECT_EQ(report->attackFightingCapacity, 9);
  // Hexadecimal 33 is 51, the number by which damageInfos and effectInfos name the defender too.
  EXPECT_EQ(report->defenseTroop[0]->position, 51);
  EXPECT_EQ(report->defenseFightingCapacity, 10);

  // Refers into the decoded report, so it is valid only while report is.
  const FightInfo& action = *report->roundInfos[0]->fightInfos[0];
  EXPECT_EQ(action.skillId, 17);
  EXPECT_EQ(action.prefixBuffers[0]->attrChanges[0]->value, 31);
  EXPECT_EQ(action.damageInfos[0]->state, 0x12);
  // A damage entry has two attribute lists in a row, with the values 1E (30) and 1D (29).
  // Expecting 29 proves that the second one, the fight-back list, was read.
  EXPECT_EQ(action.damageInfos[0]->fightBackAttrChanges[0]->value, 29);
  EXPECT_EQ(action.effectInfos[0]->buffers[0]->effectId, 4);
  EXPECT_EQ(action.attrChanges[0]->key, 118);
  EXPECT_EQ(action.geniusEffectInfos[0]->targetIndex, 52);
  EXPECT_EQ(action.geniusEffectInfos[0]->buffers[0]->effectId, 6);
  EXPECT_EQ(action.defenseTeamPower, 6);

  EXPECT_EQ(report->foreignAidInfos[0]->attacks, 4);
  EXPECT_EQ(report->foreignAidInfos[0]->troop[0]->baseId, 9);
  EXPECT_EQ(report->defenseWuxing, 5);
  EXPECT_EQ(report->maxDefenseTeamPower, 200);
  EXPECT_EQ(report->teamSkillInfos[0]->skillId, 33);
  EXPECT_EQ(report->teamSkillInfos[0]->damageInfos[0]->attrChanges[0]->value, 3);
  EXPECT_EQ(report->teamSkillInfos[0]->attackTeamPower, 7);
  EXPECT_EQ(report->attackTotalDamage, 11);
  EXPECT_EQ(report->finalResults[1]->hp, -1);
  // The last byte is 02, not 01, and must still count as a win.
  EXPECT_TRUE(report->win);
}

TEST_F(PlayerRecords, ArriveTogetherAtLogin) {
  std::string emptyLists(100, '\0');
  // The answer holds six values back to back. Two zero bytes come first, then LoginMsg with 77
  // fixed bytes and the content of its lists, up to 0000000A. The fourteen zero bytes are the
  // third value, and 0001 0003 0002 is the fourth, a list with one row. A missing byte would shift
  // what follows, so the checks on the last values guard the whole.
  auto values =
      answer(UserCmd::GET_LOGINMGR,
             hex("0000"
                 "0000 0000 0001 02 00000000 00000009 01 03 04 05"  // heroes, chips, recruiting
                 "0002 01 FF  0001 07  0006 000C 0003"              // formation, destiny
                 "0000 0000 0000 0000 0000 0000"                    // bags
                 "0004 0001 02 0001 0102 0001 03 0001 62 00000005 00000000 00000006"  // blood war
                 "0001 01 00000032"                                                   // attributes
                 "0001 00000007 02 0001 61 00000000 00000008 0000"  // reward centre
                 "00000000 0000000A 00000000 0000000B 0014 0015"    // recovery
                 "0001 0001 74 0001 63 00000000 00000001"           // notices
                 "0001 03 02 01  0001 0004 0005 01"                 // daily challenges, funds
                 "06 0007 0008 0009 0000000A") +
                 emptyLists.substr(0, 14) + hex("0001 0003 0002  0065 00000011"));
  ASSERT_EQ(values->size(), 6u);
  auto bundle = values->at(1).as<LoginMsg>();
  EXPECT_EQ(bundle->recruitInfoList[0]->rounds, 5);
  // This list has one signed byte for an entry, so FF is -1; rewardIdSet has two, so 0102 is a
  // single entry.
  EXPECT_THAT(bundle->zhenfaList, ElementsAre(1, -1));
  EXPECT_THAT(bundle->zhenfaCardList, ElementsAre(7));
  EXPECT_EQ(bundle->destinySkillId, 3);
  EXPECT_EQ(bundle->layer, 4);
  EXPECT_THAT(bundle->beatSet, ElementsAre(2));
  EXPECT_THAT(bundle->rewardIdSet, ElementsAre(0x102));
  EXPECT_EQ(bundle->bloodWarReportList[0]->playerName, "b");
  EXPECT_EQ(bundle->attrVOList[0]->value, 50);
  EXPECT_EQ(bundle->rewardCenterInfo[0]->sendTime, 8);
  EXPECT_EQ(bundle->naiLiRecoverTime, 11);
  // Two numbers of eight bytes, 10 and 11, stand before the energy, which takes two: 0014 is 20.
  EXPECT_EQ(bundle->energy, 20);
  EXPECT_EQ(bundle->noticeList[0]->content, "c");
  EXPECT_EQ(bundle->dailyActivityInfos[0]->amount, 2);
  EXPECT_TRUE(bundle->fundInfos[0]->received);
  EXPECT_EQ(bundle->conDays, 6);
  EXPECT_EQ(bundle->onlineTimes, 10);
  // The row arrives as a plain list, so its numbers are reached by position: 3 at 0 and 2 at 1.
  EXPECT_EQ(values->at(3).list()->at(0).list()->at(1).integer(), 2);
  EXPECT_EQ(values->at(4).integer(), 101);
  EXPECT_EQ(values->at(5).integer(), 17);
}

TEST_F(PlayerRecords, TravelInRequests) {
  // The key is written in one byte, so 300 (012C) goes out as its low byte, 2C, and the value
  // still starts where it should.
  auto essence = make<AttributeVO>();
  essence->key = 300;
  essence->value = 7;
  EXPECT_EQ(request(HeroCmd::HERO_WUXING_STRENG, list(9, list(essence))),
            hex("00000000 00000009  0001 2C 00000007"));

  auto grant = make<GrantRewardVO>();
  grant->playerId = 4294967296.0;
  grant->golden = 5;
  // The outer list holds the arguments, the inner one the records, whose number is written first.
  // Then come eight bytes of playerId and four of golden, the width of GrantRewardVOE.
  EXPECT_EQ(request(AllianceCmd::GETANDGRANT_GOLDEN, list(list(grant))),
            hex("0001 00000001 00000000 00000005"));

  // Something else in a record's place must not shift what follows.
  auto row = make<MallItemVO>();
  row->mallId = 3;
  row->amount = 2;
  // A MallItemVOE takes four bytes, so the grant is counted but written as four zero bytes: 0002,
  // then 0000 0000, then the row's 3 and 2.
  EXPECT_EQ(request(ShopCmd::QUICK_BUY, list(list(grant, row))), hex("0002 0000 0000 0003 0002"));
}

}  // namespace
}  // namespace net
