/*
 * Describes the record types of the activity tables, so that rows can be filled by field name.
 * Each description ties a class name given as text to a C++ type, and each field's text to a
 * member. `registerState` calls the one function here together with the registrations of the other
 * features.
 */
#include "game/state/activities/ActivityConfigs.h"

namespace game {

void registerActivityConfigs() {
  // The compiler checks that the member after each text exists, but not that the text fits it. A
  // misspelt text or a pair of swapped members of one type still builds, so compare both halves of
  // a line when changing it.
  describe<LevelRewardConfig>("com.dat.lo.LevelRewardConfig")
      .field("id", &LevelRewardConfig::id)
      .field("level", &LevelRewardConfig::level)
      .field("rewards", &LevelRewardConfig::rewards);
  describe<KaiFuRewardConfig>("com.dat.lo.KaiFuRewardConfig")
      .field("id", &KaiFuRewardConfig::id)
      .field("rewards", &KaiFuRewardConfig::rewards);
  describe<OnlineGiftConfig>("com.dat.lo.OnlineGiftConfig")
      .field("id", &OnlineGiftConfig::id)
      .field("onlineTime", &OnlineGiftConfig::onlineTime)
      .field("rewards", &OnlineGiftConfig::rewards);
  describe<ContinueLoginRewardConfig>("com.dat.lo.ContinueLoginRewardConfig")
      .field("id", &ContinueLoginRewardConfig::id)
      .field("rewards", &ContinueLoginRewardConfig::rewards);
  // A member added to a record also needs a `field` line here; declaring it in the struct does not
  // make it part of the description.
  describe<FundConfig>("com.dat.lo.FundConfig")
      .field("id", &FundConfig::id)
      .field("name", &FundConfig::name)
      .field("vipLevel", &FundConfig::vipLevel)
      .field("level", &FundConfig::level)
      .field("price", &FundConfig::price)
      .field("days", &FundConfig::days)
      .field("golden", &FundConfig::golden);
  // Has the same four field names as the next record, but each type needs its own description,
  // since a pointer to member belongs to its class.
  describe<SingleExchangeConfig>("com.dat.lo.SingleExchangeConfig")
      .field("id", &SingleExchangeConfig::id)
      .field("type", &SingleExchangeConfig::type)
      .field("gold", &SingleExchangeConfig::gold)
      .field("rewards", &SingleExchangeConfig::rewards);
  describe<AccumulaationExchangeConfig>("com.dat.lo.AccumulaationExchangeConfig")
      .field("id", &AccumulaationExchangeConfig::id)
      .field("type", &AccumulaationExchangeConfig::type)
      .field("gold", &AccumulaationExchangeConfig::gold)
      .field("rewards", &AccumulaationExchangeConfig::rewards);
  // Only the id is described, so a row gets nothing else through this description.
  describe<DailyLoginRewardConfig>("com.dat.lo.DailyLoginRewardConfig")
      .field("id", &DailyLoginRewardConfig::id);
  // Many names here differ only by an ending or a middle word, such as `inspireCostGold` and
  // `inspireCostGoldAdd`, or `addPrestige`, `koAddPrestige` and `winAddPrestige`. Take care that
  // text and member stay the same one.
  describe<BossConfig>("com.dat.lo.BossConfig")
      .field("id", &BossConfig::id)
      .field("monsterId", &BossConfig::monsterId)
      .field("openTime", &BossConfig::openTime)
      .field("background", &BossConfig::background)
      .field("openLevel", &BossConfig::openLevel)
      .field("initLevel", &BossConfig::initLevel)
      .field("initHp", &BossConfig::initHp)
      .field("autoCostGold", &BossConfig::autoCostGold)
      .field("addPrestige", &BossConfig::addPrestige)
      .field("koAddPrestige", &BossConfig::koAddPrestige)
      .field("inspireAddAttack", &BossConfig::inspireAddAttack)
      .field("inspireMaxAttack", &BossConfig::inspireMaxAttack)
      .field("inspireCostSilver", &BossConfig::inspireCostSilver)
      .field("inspireCoolTime", &BossConfig::inspireCoolTime)
      .field("inspireSilverRate", &BossConfig::inspireSilverRate)
      .field("inspireCostGold", &BossConfig::inspireCostGold)
      .field("inspireCostGoldAdd", &BossConfig::inspireCostGoldAdd)
      .field("inspireGoldRate", &BossConfig::inspireGoldRate)
      .field("allianceAddAttack", &BossConfig::allianceAddAttack)
      .field("allianceMaxAttack", &BossConfig::allianceMaxAttack)
      .field("rewardRate", &BossConfig::rewardRate)
      .field("winAddPrestige", &BossConfig::winAddPrestige)
      .field("initReward", &BossConfig::initReward);
  // `openLevel`, `openTime` and `background` also occur in `BossConfig`; the names are told apart
  // by the record they are described for, so the two do not clash.
  describe<DailyActivityConfig>("com.dat.lo.DailyActivityConfig")
      .field("id", &DailyActivityConfig::id)
      .field("name", &DailyActivityConfig::name)
      .field("openLevel", &DailyActivityConfig::openLevel)
      .field("npcIds", &DailyActivityConfig::npcIds)
      .field("background", &DailyActivityConfig::background)
      .field("openTime", &DailyActivityConfig::openTime)
      .field("dropIds", &DailyActivityConfig::dropIds)
      .field("dailyAmount", &DailyActivityConfig::dailyAmount)
      .field("rewardFail", &DailyActivityConfig::rewardFail)
      .field("forceGolden", &DailyActivityConfig::forceGolden)
      .field("maxRounds", &DailyActivityConfig::maxRounds)
      .field("itemId", &DailyActivityConfig::itemId);
  // `atrrKey` and `vale` are spelt the same in text and member. The text is the field's name in
  // the description, so renaming the member in C++ must leave the text as it is.
  describe<DamageRewardConfig>("com.dat.lo.DamageRewardConfig")
      .field("id", &DamageRewardConfig::id)
      .field("activityId", &DamageRewardConfig::activityId)
      .field("damage", &DamageRewardConfig::damage)
      .field("atrrKey", &DamageRewardConfig::atrrKey)
      .field("vale", &DamageRewardConfig::vale)
      .field("damageRatio", &DamageRewardConfig::damageRatio);
}

}  // namespace game
