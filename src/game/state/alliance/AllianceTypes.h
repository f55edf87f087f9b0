#pragma once

namespace game {

struct AllianceTitleType {
  enum : int { NONE, LEADER, VICE, NORMAL };
};

/// Which applications a decision is about.
struct AuditType {
  enum : int { SINGLE_OPERATION, ALL_AGREE, ALL_REFUSE };
};

/// The last has neither a page nor a level.
struct BuildingType {
  enum : int { MAIN_CITY, ALLIANCE_SHOP, DEITY_BEAST, MAGIC_ALTAR, ALLIANCE_TASK, ALLIANCE_FIGHT };
};

/// The first costs silver, the others gold.
struct IncenseType {
  enum : int { TEN_MILE_SMELL = 1, HUNDRED_MILE_SMELL, THOUSAND_MILE_SMELL };
};

struct AllianceShopType {
  enum : int { SNAP_TAB, PERSON_TAB };  ///< the shop's tabs, and the model's lists of purchases
  enum : int { PERSON = 1, SNAP };      ///< `type` of an article
};

/// Every member learns what the leader has studied.
struct AllianceSkillType {
  enum : int { LEARN, STUDY };
};

/// How a new alliance is paid for.
struct CreateType {
  enum : int { SILVER_CREATE, GOLD_CREATE };
};

struct AllianceConstant {
  static constexpr int MAX_PAGE_VISIBLE_COUNT = 10;  ///< of alliances, applications and events
  static constexpr int DAILY_TASK_COUNT = 5;
  static constexpr int TASK_ADD_PERCENT = 1000;  ///< what `taskAdd` is a part of
  static constexpr int SEEK_TIME = 1;            ///< seeks for welfare a day
};

/// The refusals that the client acts on.
struct AllianceResult {
  enum : int { NOT_A_MEMBER = -302, NO_ROOM = -307, BEAST_IS_FULL = -355 };
};

}  // namespace game
