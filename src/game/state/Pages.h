#pragma once

#include <optional>

#include "data/tables/Configs.h"
#include "game/Words.h"
#include "game/state/goods/rules/Candidates.h"
#include "records/Activities.h"
#include "records/Campaign.h"
#include "records/Goods.h"
#include "records/Rewards.h"
#include "records/Social.h"

namespace game {
struct BoilerData;
struct FullEffect;
struct PropertyChangeData;
struct RewardData;
/// Records of any kind of goods: `UserItem`, `Hero`, `AttributeVO` …
using GoodsList = std::vector<Ref<Counted>>;
using Gains = std::vector<Ref<RewardData>>;
}  // namespace game

/// Every screen that is opened from outside its own folder, with what it is given. A handle checks
/// no level; the openers that do are in `OpenPageUtil` and beside each feature's state. Who must
/// speak to an open screen declares an interface for it, and asks `view().as<…>()`.
namespace game::pages {

// Login

inline ScenePage<> roleCreation{"roleCreation"};  // LoginSelectHeroView

// Home

inline ScenePage<> mainScene{"mainScene"};       // MainScene; see `OpenPageUtil::openMainScene`
inline Page<> playerInfo{"playerInfo"};          // PlayerInfoView
inline Page<bool /*sendCmd*/> notice{"notice"};  // NoticeView, in the layer POP

// The guide; both in the layer GUIDE

inline Page<> guideOverlay{"guideOverlay"};  // GuideView
inline Page<> guideTalk{"guideTalk"};        // GuideConverStation

// Dialogs

struct Reveal {
  int itemType = 0;
  int itemId = 0;
  Callback<> closeCall = {};
  Callback<> showEffectEnd = {};
  bool clickToClose = true;
};

inline Page<> goldShortage{"goldShortage"};                                       // ErrorGoldView
inline Page<int /*attribute*/> energyShortage{"energyShortage"};                  // ErrorEnergyView
inline Page<Ref<GainConfig>, double /*list position*/> whereToGet{"whereToGet"};  // QuickGuideWin
inline Page<GoodsList, Callback<> /*confirmed*/> goodsReceived{"goodsReceived"};  // GetItemPage
inline Page<Reveal> heroReveal{"heroReveal"};                                     // GetItemView
// PropertyChangeView, in the layer POP
inline Page<std::vector<PropertyChangeData>> propertyChange{"propertyChange"};
inline Page<double /*stack id*/, int /*baseId*/> itemInfo{"itemInfo"};  // ItemInfoPage
inline Page<std::string /*html*/> rules{"rules"};                       // DeclareDetailView

// Bag

struct BagTab {
  enum : int { ITEM, COUPON };
};

inline ScenePage<int /*BagTab*/> bag{"bag"};  // ItemBagPage

// Heroes and destiny

struct HeroTab {
  enum : int { PARTNER, CHIP };
};
struct HeroInfoMode {
  enum : int { DEFAULT, RECRUIT, HEROCHIP, NO_CHANGE, OTHER_PLAYER };
};
struct HeroInfo {
  Ref<Hero> hero;
  int type = HeroInfoMode::DEFAULT;
  int playerType = 0;                          ///< 1: the hero's `base` is a monster's row
  std::optional<std::string> playerName = {};  ///< the owner, in another player's lineup
};

inline ScenePage<int /*HeroTab*/> heroes{"heroes"};         // HeroView
inline Page<HeroInfo> heroInfo{"heroInfo"};                 // PartnerInfoView
inline Page<Ref<Hero>> heroRankUp{"heroRankUp"};            // HeroPhaseView
inline ScenePage<> destiny{"destiny"};                      // DestinyView
inline Page<Value /*skill*/> destinySkill{"destinySkill"};  // DestinyChangeSkillView

// Equipment and treasures. The id of goods that are not owned is not a number

struct EquipTab {
  enum : int { EQUIP, CHIP };
};
struct TreasureTab {
  enum : int { MOUNT, TREASURE };
};

inline ScenePage<int /*EquipTab*/> equipBag{"equipBag"};                  // EquipBagPage
inline ScenePage<int /*TreasureTab*/> treasureBag{"treasureBag"};         // TreasureBagPage
inline Page<double /*id*/, int /*baseId*/> equipInfo{"equipInfo"};        // EquipSuitWin
inline Page<double /*id*/, int /*baseId*/> treasureInfo{"treasureInfo"};  // TreasureFateInfoPage

// Lineup

struct Lineup {
  enum : int { TYPE_PARTNER, TYPE_FATE };  ///< a battle position's hero; the partner slots
  enum : int { GRID_TYPE_EQUIP, GRID_TYPE_MUHON };
  int viewType = TYPE_PARTNER;
  int gridType = GRID_TYPE_EQUIP;
};
struct ChangeEquip {
  Ref<Hero> hero;
  int mainType = 0;
  std::vector<GearCandidate> candidates = {};
  Gear worn = {};
};
using StrengthenedPieces =
    std::vector<std::pair<Ref<UserEquip>, Ref<UserEquip>>>;  ///< before, after
struct OtherPlayer {
  double playerId = 0;  ///< of a robot: its row
  std::string name = {};
  std::string alliance = {};
  int type = 0;  ///< 1 for a robot
};

inline ScenePage<Lineup> lineup{"lineup"};                              // BattleView
inline ScenePage<std::vector<HeroCandidate>> heroPicker{"heroPicker"};  // BattleSelectHeroView
inline ScenePage<ChangeEquip> changeEquip{"changeEquip"};               // ChangeEquipView
inline Page<> formation{"formation"};                                   // ChangeBattleView
inline Page<StrengthenedPieces> strengthResult{"strengthResult"};       // BattleStrengthView
inline Page<OtherPlayer> otherLineup{"otherLineup"};                    // OtherPlayerBattleView

// History; each is given its `RecordInfoType`

inline Page<int> arenaRecords{"arenaRecords"};              // ArenaRecordWin
inline Page<int> plunderRecords{"plunderRecords"};          // RobRecordWin
inline Page<int> escortRecords{"escortRecords"};            // EscortRecordWin
inline Page<int> servantRecords{"servantRecords"};          // DungeonRecordWin
inline Page<int> recruitRecords{"recruitRecords"};          // ShopRecordWin
inline Page<int> secretStoreRecords{"secretStoreRecords"};  // MysteryShopRecordWin

// Campaign

struct Chapter {
  Ref<DungeonInfo> dungeon;
  std::string tips = {};  ///< shown once, as a toast
};

inline ScenePage<> campaignMap{"campaignMap"};                          // LevelView2
inline ScenePage<> eliteMap{"eliteMap"};                                // LevelEliteView2
inline ScenePage<Chapter> chapter{"chapter"};                           // LevelSelectView
inline Page<Ref<PointInfo>, int /*pointID*/> plainStage{"plainStage"};  // LevelDogfaceInfoWin
inline Page<Ref<PointInfo>, int /*pointID*/> dropStage{"dropStage"};    // LevelEliteInfoWin
inline Page<int /*building*/> eliteStageList{"eliteStageList"};         // LevelEliteListWin
inline Page<int /*elite stage*/> eliteStage{"eliteStage"};              // LevelSelectEliteLevelWin
inline Page<> eliteExchange{"eliteExchange"};                           // LevelEliteExchangeView
inline Page<Gains, Callback<> /*closed*/> bonusReward{"bonusReward"};   // LevelRewardWin
inline Page<Ref<DungeonInfo>> chapterPassed{"chapterPassed"};           // LevelPassTipsWin
// LevelBoxRewardWin; the box is its stars and its place, joined by "_"
inline Page<Ref<DungeonInfo>, std::string /*box*/, Callback<> /*closed*/> starBox{"starBox"};

// Fights: their story and their results

struct StageResult {
  int baseID = 0;
  int type = 0;
  int totalStar = 0;
  int currentStar = 0;
  int mode = 0;
  Gains gains = {};
  Gains bonus = {};       ///< shown after it
  bool hasRisen = false;  ///< the fight has brought the player's new level
};

inline Page<> dialogue{"dialogue"};  // DialogueWin2; it reads the `DialogueModel`
inline ScenePage<FullEffect> storyEffect{"storyEffect"};          // DialogueFullEffectPage
inline Page<StageResult> stageWon{"stageWon"};                    // LevelBattleWin
inline Page<StageResult> stageWonNoRewards{"stageWonNoRewards"};  // LevelBattleWinNoRewardsWin

// War souls

struct SoulTab {
  enum : int { HUNT, LIST };
};
/// The buttons that the info window offers.
struct SoulInfoMode {
  enum : int { TYPE_STRENGTH, TYPE_CHANGE, TYPE_CLOSE, TYPE_ALL };
};
struct ChangeSoul {
  Ref<Hero> hero;
  int position = 0;
  std::vector<Ref<Muhon>> candidates;
};

inline ScenePage<int /*SoulTab*/> souls{"souls"};                     // MuhonView
inline Page<Ref<Muhon>, int /*SoulInfoMode*/> soulInfo{"soulInfo"};   // MuhonSoulInfoView
inline ScenePage<Ref<Muhon>> soulStrength{"soulStrength"};            // MuhonStrengthView
inline ScenePage<ChangeSoul> changeSoul{"changeSoul"};                // ChangeMuhonView
inline Page<std::vector<Ref<Muhon>>> soulTenResult{"soulTenResult"};  // MuhonTenResultView

// Furnace and power check

struct Furnace {
  int boilerType = 1;   ///< 1 smelting, 2 rebirth
  int operateType = 1;  ///< 1 heroes, 2 equipment, 3 treasures
  std::vector<Ref<BoilerData>> selectArr;
};

inline ScenePage<Furnace> furnace{"furnace"};                       // BoilerView
inline ScenePage<Furnace> furnacePicker{"furnacePicker"};           // BoilerSelectMaterialTabView
inline Page<Gains> smeltResult{"smeltResult"};                      // BoilerRefinWin
inline Page<Gains> rebirthResult{"rebirthResult"};                  // BoilerRebirthWin
inline ScenePage<bool /*check at once*/> powerCheck{"powerCheck"};  // DetectCapacityView

// Shop and recharge

struct ShopTab {
  enum : int { RECRUIT = 1, MALL, VIP };
};

inline ScenePage<int /*ShopTab*/> shop{"shop"};    // ShopPage
inline Page<int /*mall row*/> shopBuy{"shopBuy"};  // ShopBuyWin
inline Page<> vipPrivileges{"vipPrivileges"};      // VipPrivilegeView
inline ScenePage<> recharge{"recharge"};           // ChargeMainView

// Trials and challenges. The open flag of a challenge is 0 while entering it is free

inline ScenePage<> trials{"trials"};             // LilianView
inline Page<> resourceTrials{"resourceTrials"};  // LilianResWin
inline Page<> treasureTrials{"treasureTrials"};  // LilianTreWin
inline ScenePage<> worldBoss{"worldBoss"};       // ActivityBossView
// ActivityDamageRewardView
inline Page<int /*challenge*/, Callback<> /*enter*/, int /*open flag*/> damageChallenge{
    "damageChallenge"};
// ActivityPatternView; `enter` receives the mode
inline Page<int /*challenge*/, Callback<int> /*enter*/, int /*open flag*/> modeChallenge{
    "modeChallenge"};

// Activities hall, tasks and gifts

struct HallTab {
  enum : int { ENERGY = 100, FUND, MYSTERY_SHOP, MONTH_CARD, BAI_GU_JING = 106 };
  int kind = ENERGY;
  Ref<ActivityDetail> detail = {};  ///< for the tab of an activity that the server runs
};

inline ScenePage<HallTab> hall{"hall"};                     // DailyActView
inline ScenePage<> hallRecruitResult{"hallRecruitResult"};  // the hero of a limited-time draw
inline ScenePage<> dailyTasks{"dailyTasks"};                // DailyTaskView
inline ScenePage<> welfareGifts{"welfareGifts"};            // GiftGroupView
inline Page<> rewardCentre{"rewardCentre"};                 // GiftView
inline Page<> loginGift{"loginGift"};                       // LoginGiftWin

// Arena, rankings and plunder

struct ArenaTab {
  enum : int { TYPE_CHALLENGE, TYPE_RANK, TYPE_CONVERT };
};
struct RankTab {
  enum : int { LEVEL = 1, POWER, ALLIANCE };
};
struct Plunder {
  std::optional<int> chipBaseId = {};  ///< to select, 0 for the first; without one the last stays
  std::optional<int> tab = {};         ///< a `TreasureTab`; without one the last stays
};

inline ScenePage<int /*ArenaTab*/> arena{"arena"};                 // ArenaView
inline ScenePage<int /*RankTab*/> ranks{"ranks"};                  // RankSystemPage
inline ScenePage<Plunder> plunder{"plunder"};                      // RobPage
inline Page<int /*chipBaseId*/> plunderTargets{"plunderTargets"};  // RobListPage

// Escort, tower and blood war

inline ScenePage<> escort{"escort"};                                    // EscortPage
inline ScenePage<> tower{"tower"};                                      // TowerMainView
inline ScenePage<> towerFight{"towerFight"};                            // TowerFightView
inline ScenePage<> towerBonus{"towerBonus"};                            // TowerTemporaryView
inline ScenePage<Callback<> /*collected*/> towerReward{"towerReward"};  // TowerRewardView
inline ScenePage<> bloodWar{"bloodWar"};                                // BloodWarView

// Alliance

inline ScenePage<> allianceFinder{"allianceFinder"};  // AllianceCreatePage
inline ScenePage<> alliance{"alliance"};              // AllianceMainPage
inline ScenePage<> allianceCity{"allianceCity"};      // AllianceMainCityPage
inline ScenePage<> allianceShop{"allianceShop"};      // AllianceShopPage
inline ScenePage<> allianceBeast{"allianceBeast"};    // AllianceDeityBeastPage
inline ScenePage<> allianceAltar{"allianceAltar"};    // AllianceAltarPage
inline ScenePage<> allianceTasks{"allianceTasks"};    // AllianceTaskPage

// Estate

inline ScenePage<> estate{"estate"};            // DongfuFruitPage
inline ScenePage<> estateCards{"estateCards"};  // DongfuCardPage
inline ScenePage<> maze{"maze"};                // MazePage
inline ScenePage<> servantTown{"servantTown"};  // UnderTownPage

// Chat, friends and mail

struct FriendTab {
  enum : int { LIST, SEARCH, NAILI };
};
struct MailTab {
  enum : int { ALL, FIGHT, FRIEND, SYSTEM };
};

// ChatWin; the partner's name is for the private tab
inline Page<int /*tab*/, std::string /*partner*/> chat{"chat"};
inline Page<Ref<ChatVO>> chatCard{"chatCard"};                    // ChatAddFriendView
inline ScenePage<int /*FriendTab*/> friends{"friends"};           // FriendView
inline Page<double /*playerId*/> friendMessage{"friendMessage"};  // FriendMessageWin
inline ScenePage<int /*MailTab*/> mail{"mail"};                   // MailView

}  // namespace game::pages
