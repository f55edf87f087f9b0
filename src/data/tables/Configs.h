#pragma once

#include <string>

#include "runtime/objects/Classes.h"

/// The rows of the configuration tables that many features read. Field names are the columns of
/// assets/tables/<class>.csv. Several ids or values in one text are joined by "_", entries by "|";
/// goods are entries of kind_id_count.
namespace data {

using runtime::Counted;

/// A constant of the game; `ConstantType` names the ids.
struct KeyConfig : Counted {
  int id = 0;
  int val = 0;
};

/// A text; `LanguageMgr` fills its marks #1, #2 …
struct LanguageConfig : Counted {
  int id = 0;
  std::string desc;
};

/// A formula of the formula language, with the arguments n1, n2 …
struct FormulaConfig : Counted {
  int id = 0;
  std::string expression;
};

/// A text of a rule, declaration or privilege window; may be html.
struct DeclareTemplateConfig : Counted {
  int id = 0;
  std::string content;
};

/// Only the first row counts; it holds every forbidden word.
struct ForbidWordConfig : Counted {
  std::string word;
};

/// A tip for loading screens and the broadcast strip.
struct LoadingDescConfig : Counted {
  int id = 0;
  std::string content;
  std::string level;  ///< lowest and highest player level that see it
};

/// A notification of the device.
struct PushNotificationConfig : Counted {
  int id = 0;
  int type = 0;          ///< 1: daily at `openTime`
  std::string openTime;  ///< hour and minute of the server's clock
  std::string conversation;
  std::string name;
  int userDIY = 0;  ///< whether the player can switch it
  int preset = 0;   ///< whether it is on until the player chooses
};

/// What a level costs: the player's and the cards' experience, and the silver for strengthening.
struct ExpConfig : Counted {
  int id = 0;  ///< the level
  int exp = 0;
  int cardExp = 0;        ///< scaled by formula 1 with the card's star level
  int treasureExp = 0;    ///< scaled by formula 1 with the treasure's star level
  int weaponSilver = 0;   ///< equipment of main type 1; scaled by formula 2 like the next two
  int equipSilver = 0;    ///< main types 2 and 3
  int jewelrySilver = 0;  ///< main type 4
};

/// A feature that opens at a level.
struct OpenLevelConfig : Counted {
  int id = 0;  ///< the constant that holds the level
  std::string desc;
  int show = 0;     ///< 1: the main screen announces it
  std::string btn;  ///< ending of its skin in the level-up window
};

/// A page that links open.
struct UIIDConfig : Counted {
  int id = 0;
  int openLevel = 0;  ///< the constant that holds its opening level
  std::string desc;
  bool isCheck = false;  ///< opens below its level too
  std::string sysName;
};

/// A step of the guide for new players.
struct GuideConfig : Counted {
  int id = 0;
  int nextID = 0;
  int condition = 0;  ///< kind of the condition, with its values in `cValue`
  std::string cValue;
  std::string cValue2;  ///< a player level that is needed too
  std::string cView;    ///< where the guide goes once the condition holds
  std::string compName;
  std::string viewName;
  std::string compValue;
  int resetID = 0;           ///< the step that a later login begins with; 0 saves nothing
  std::string conversation;  ///< several joined by "|"
  int arrowType = 0;         ///< animation in the space "ui"
  std::string arrowOffset;
  std::string XY;   ///< places of the dialogue box
  int rotaion = 0;  ///< -1 mirrors the speaker
};

/// An item of the check of the player's power.
struct DetectCapacityDescConfig : Counted {
  int id = 0;  ///< of `DetectCapacityType`
  std::string title;
  int uiid = 0;  ///< page that improves it, opened with `uiParams`
  std::string uiParams;
  std::string btnTxt;
  int openLevel = 0;  ///< the constant that holds its level
  int needTime = 0;   ///< milliseconds of its step on the screen
  int rate = 0;       ///< weight in ten-thousandths
  bool fullShow = false;
};

/// An attribute of players and cards.
struct AttributeConfig : Counted {
  int id = 0;
  std::string name;
  int icon = 0;
};

struct ItemConfig : Counted {
  int id = 0;
  std::string name;
  std::string desc;
  int quality = 0;    ///< of `ColorType`
  int mainType = 0;   ///< 3: a box, opened with the item `matchesId`
  int childType = 0;  ///< 400 to 499: can be used in the bag
  int actionValue = 0;
  int matchesId = 0;
  int level = 0;
  int maxAmount = 0;
  std::string icon;
  bool canUse = false;
  bool canSell = false;
  bool canDrop = false;
  int sellPrice = 0;
};

/// A bundle of goods.
struct DropConfig : Counted {
  int id = 0;
  std::string rewards;
};

/// Where goods come from.
struct GainConfig : Counted {
  int baseID = 0;
  int type = 0;  ///< of `ItemType`
  std::string name;
  std::string dungeonID;   ///< campaign stages
  std::string eliteID;     ///< elite stages
  std::string gainFromID;  ///< other pages
};

/// A hero.
struct RoleConfig : Counted {
  int id = 0;
  std::string name;
  int img = 0;  ///< of its pictures, see `RolePathUtil`
  int job = 0;
  int starLevel = 0;
  int potential = 0;
  int vitality = 0;
  int strength = 0;
  int wakan = 0;
  std::string skillName;
  int skillId = 0;
  std::string angerName;
  int angerId = 0;
  int exp = 0;
  int xianHun = 0;
  int jingHua = 0;
  std::string talent;
  std::string fate;
  int chips = 0;
  int pveRate = 0;
  bool expCard = false;  ///< only good for strengthening others
  std::string desc;
};

/// An enemy. The ratios are percentages of its hero's values; 0 counts as 100.
struct MonsterConfig : Counted {
  int id = 0;
  std::string name;
  int baseId = 0;  ///< the hero whose figure and values it has
  int hpRatio = 0;
  int attackRatio = 0;
  int defenseRatio = 0;
  int spellDefenseRatio = 0;
  std::string talent;
};

/// A player whom the computer plays.
struct RobotConfig : Counted {
  int id = 0;
  int level = 0;
  int type = 0;
  int dynamicLevel = 0;  ///< 1: its cards are one level above the player instead
  std::string name;
  std::string monsterIds;  ///< cards by position, 0 for none
};

/// Describes them all.
void registerConfigs();

}  // namespace data
