/*
 * Describes the row types of the configuration tables to the runtime: a full class name for each
 * type, and for each field a column name with the member that belongs to it. The compiler checks
 * the member but not the text, so a misspelt column name still compiles. A member added to a row
 * type needs its own `field` call here, or the description does not know it.
 */
#include "data/tables/Configs.h"

namespace data {
namespace {

// Adds the common prefix, so "KeyConfig" becomes "com.dat.lo.KeyConfig". Nothing ties the text to
// `T`; both have to be changed together.
template <class T>
runtime::Description<T> config(const std::string& name) {
  return runtime::describe<T>("com.dat.lo." + name);
}

}  // namespace

void registerConfigs() {
  config<KeyConfig>("KeyConfig").field("id", &KeyConfig::id).field("val", &KeyConfig::val);
  config<LanguageConfig>("LanguageConfig")
      .field("id", &LanguageConfig::id)
      .field("desc", &LanguageConfig::desc);
  config<FormulaConfig>("FormulaConfig")
      .field("id", &FormulaConfig::id)
      .field("expression", &FormulaConfig::expression);
  config<DeclareTemplateConfig>("DeclareTemplateConfig")
      .field("id", &DeclareTemplateConfig::id)
      .field("content", &DeclareTemplateConfig::content);
  // The one type here with a single column and without an id.
  config<ForbidWordConfig>("ForbidWordConfig").field("word", &ForbidWordConfig::word);
  config<LoadingDescConfig>("LoadingDescConfig")
      .field("id", &LoadingDescConfig::id)
      .field("content", &LoadingDescConfig::content)
      .field("level", &LoadingDescConfig::level);
  // `userDIY` and `preset` answer yes or no but are whole numbers, unlike the `bool` members of
  // other rows.
  config<PushNotificationConfig>("PushNotificationConfig")
      .field("id", &PushNotificationConfig::id)
      .field("type", &PushNotificationConfig::type)
      .field("openTime", &PushNotificationConfig::openTime)
      .field("conversation", &PushNotificationConfig::conversation)
      .field("name", &PushNotificationConfig::name)
      .field("userDIY", &PushNotificationConfig::userDIY)
      .field("preset", &PushNotificationConfig::preset);
  config<ExpConfig>("ExpConfig")
      .field("id", &ExpConfig::id)
      .field("exp", &ExpConfig::exp)
      .field("cardExp", &ExpConfig::cardExp)
      .field("treasureExp", &ExpConfig::treasureExp)
      .field("weaponSilver", &ExpConfig::weaponSilver)
      .field("equipSilver", &ExpConfig::equipSilver)
      .field("jewelrySilver", &ExpConfig::jewelrySilver);
  // The level takes two steps: if `id` is 12 and the `KeyConfig` with id 12 has the `val` 30, the
  // feature opens at level 30, not at 12.
  config<OpenLevelConfig>("OpenLevelConfig")
      .field("id", &OpenLevelConfig::id)
      .field("desc", &OpenLevelConfig::desc)
      .field("show", &OpenLevelConfig::show)
      .field("btn", &OpenLevelConfig::btn);
  // `openLevel` is the id of a constant here too, not a level to compare with the player's.
  config<UIIDConfig>("UIIDConfig")
      .field("id", &UIIDConfig::id)
      .field("openLevel", &UIIDConfig::openLevel)
      .field("desc", &UIIDConfig::desc)
      .field("isCheck", &UIIDConfig::isCheck)
      .field("sysName", &UIIDConfig::sysName);
  // `nextID` links the steps, so the order of the rows need not be that of the guide. `rotaion`
  // and `XY` are column names as they stand; a new spelling here has to be made in the table as
  // well.
  config<GuideConfig>("GuideConfig")
      .field("id", &GuideConfig::id)
      .field("nextID", &GuideConfig::nextID)
      .field("condition", &GuideConfig::condition)
      .field("cValue", &GuideConfig::cValue)
      .field("cValue2", &GuideConfig::cValue2)
      .field("cView", &GuideConfig::cView)
      .field("compName", &GuideConfig::compName)
      .field("viewName", &GuideConfig::viewName)
      .field("compValue", &GuideConfig::compValue)
      .field("resetID", &GuideConfig::resetID)
      .field("conversation", &GuideConfig::conversation)
      .field("arrowType", &GuideConfig::arrowType)
      .field("arrowOffset", &GuideConfig::arrowOffset)
      .field("XY", &GuideConfig::XY)
      .field("rotaion", &GuideConfig::rotaion);
  // A `rate` of 2500 is a weight of 25 percent.
  config<DetectCapacityDescConfig>("DetectCapacityDescConfig")
      .field("id", &DetectCapacityDescConfig::id)
      .field("title", &DetectCapacityDescConfig::title)
      .field("uiid", &DetectCapacityDescConfig::uiid)
      .field("uiParams", &DetectCapacityDescConfig::uiParams)
      .field("btnTxt", &DetectCapacityDescConfig::btnTxt)
      .field("openLevel", &DetectCapacityDescConfig::openLevel)
      .field("needTime", &DetectCapacityDescConfig::needTime)
      .field("rate", &DetectCapacityDescConfig::rate)
      .field("fullShow", &DetectCapacityDescConfig::fullShow);
  // `icon` is a number here and a text in `ItemConfig`; the same column name may have another type
  // in each table, since the member decides it.
  config<AttributeConfig>("AttributeConfig")
      .field("id", &AttributeConfig::id)
      .field("name", &AttributeConfig::name)
      .field("icon", &AttributeConfig::icon);
  config<ItemConfig>("ItemConfig")
      .field("id", &ItemConfig::id)
      .field("name", &ItemConfig::name)
      .field("desc", &ItemConfig::desc)
      .field("quality", &ItemConfig::quality)
      .field("mainType", &ItemConfig::mainType)
      .field("childType", &ItemConfig::childType)
      .field("actionValue", &ItemConfig::actionValue)
      .field("matchesId", &ItemConfig::matchesId)
      .field("level", &ItemConfig::level)
      .field("maxAmount", &ItemConfig::maxAmount)
      .field("icon", &ItemConfig::icon)
      .field("canUse", &ItemConfig::canUse)
      .field("canSell", &ItemConfig::canSell)
      .field("canDrop", &ItemConfig::canDrop)
      .field("sellPrice", &ItemConfig::sellPrice);
  // `rewards` stays one text that its readers split: "1_20_3|1_21_1" means three of id 20 and one
  // of id 21, both of kind 1.
  config<DropConfig>("DropConfig")
      .field("id", &DropConfig::id)
      .field("rewards", &DropConfig::rewards);
  // The key is `baseID` and not `id`. The three columns of places are texts, because each may hold
  // several ids, as "101_102" does.
  config<GainConfig>("GainConfig")
      .field("baseID", &GainConfig::baseID)
      .field("type", &GainConfig::type)
      .field("name", &GainConfig::name)
      .field("dungeonID", &GainConfig::dungeonID)
      .field("eliteID", &GainConfig::eliteID)
      .field("gainFromID", &GainConfig::gainFromID);
  // `img` is apart from `id`, so several heroes may name the same pictures. The names of the two
  // skills stand beside their ids and have to be kept in step with them in the table.
  config<RoleConfig>("RoleConfig")
      .field("id", &RoleConfig::id)
      .field("name", &RoleConfig::name)
      .field("img", &RoleConfig::img)
      .field("job", &RoleConfig::job)
      .field("starLevel", &RoleConfig::starLevel)
      .field("potential", &RoleConfig::potential)
      .field("vitality", &RoleConfig::vitality)
      .field("strength", &RoleConfig::strength)
      .field("wakan", &RoleConfig::wakan)
      .field("skillName", &RoleConfig::skillName)
      .field("skillId", &RoleConfig::skillId)
      .field("angerName", &RoleConfig::angerName)
      .field("angerId", &RoleConfig::angerId)
      .field("exp", &RoleConfig::exp)
      .field("xianHun", &RoleConfig::xianHun)
      .field("jingHua", &RoleConfig::jingHua)
      .field("talent", &RoleConfig::talent)
      .field("fate", &RoleConfig::fate)
      .field("chips", &RoleConfig::chips)
      .field("pveRate", &RoleConfig::pveRate)
      .field("expCard", &RoleConfig::expCard)
      .field("desc", &RoleConfig::desc);
  // With a hero's value of 1000, a ratio of 150 gives 1500, and both 100 and 0 give 1000, so a
  // ratio left at its default changes nothing. `baseId` ends in a small d, unlike `baseID` above.
  config<MonsterConfig>("MonsterConfig")
      .field("id", &MonsterConfig::id)
      .field("name", &MonsterConfig::name)
      .field("baseId", &MonsterConfig::baseId)
      .field("hpRatio", &MonsterConfig::hpRatio)
      .field("attackRatio", &MonsterConfig::attackRatio)
      .field("defenseRatio", &MonsterConfig::defenseRatio)
      .field("spellDefenseRatio", &MonsterConfig::spellDefenseRatio)
      .field("talent", &MonsterConfig::talent);
  // The place in `monsterIds` is the position: "12_0_15" puts cards on the first and third and
  // leaves the second empty, so a 0 must not be left out.
  config<RobotConfig>("RobotConfig")
      .field("id", &RobotConfig::id)
      .field("level", &RobotConfig::level)
      .field("type", &RobotConfig::type)
      .field("dynamicLevel", &RobotConfig::dynamicLevel)
      .field("name", &RobotConfig::name)
      .field("monsterIds", &RobotConfig::monsterIds);
}

}  // namespace data
