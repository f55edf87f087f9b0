#pragma once

#include "game/state/alliance/AllianceConfigs.h"
#include "game/state/alliance/AllianceTypes.h"
#include "records/Alliance.h"
#include "server/Player.h"

namespace server {

/// Beside those of `AllianceResult`.
struct AllianceRefusal {
  enum : int {
    NoAlliance = -301,
    AlreadyIn = -303,
    NoRight = -304,
    NameTaken = -305,
    CoolDown = -306,
    TooManyVices = -308,
    Fund = -309,
  };
};

/// The rows of `AllianceRecordConfig`.
enum class AllianceEvent {
  Founded = 1,
  Joined,
  Left,
  Expelled,
  Appointed,
  Upgraded,
  Incense,
  Rescued
};

struct Alliance {
  int id = 0;
  std::string name, notice, declaration;
  int fund = 0, anger = 0;
  std::map<int, int> levels;  ///< by `BuildingType`
  std::vector<Ref<AllianceMemberVO>> members;
  std::vector<Ref<AllianceMemberVO>> gone;  ///< without titles; the next member list tells of them
  std::vector<Ref<ApplyInfoVO>> applications;
  std::vector<Ref<AllianceRecord>> events;  ///< the newest first
  std::vector<Ref<AllianceServantVO>> servants;
  bool autoAgree = false;
  bool applied = false;  ///< the player has asked to join
  bool accused = false, voted = false;

  int level() const { return levels.at(BuildingType::MAIN_CITY); }
  bool isFull() const;
  /// A request that names none is refused.
  Ref<AllianceMemberVO> member(double playerId) const;
  std::vector<Ref<AllianceMemberVO>> titled(int title) const;
  void admit(const ApplyInfoVO& applicant, int title = AllianceTitleType::NORMAL);
  void remove(double playerId);
  /// Gives what is left, or throws the refusal.
  int spend(int price);
  void log(double time, AllianceEvent event, const std::string& info);
};

/// The alliances as one player meets them: nobody else plays in them. The veteran leads the first.
struct Alliances {
  explicit Alliances(Player& player);

  /// A new one, without members, with all its buildings at that level.
  Alliance& add(const std::string& name, int level);
  Alliance& byId(int id);
  void join(Player& player, Alliance& alliance, int title = AllianceTitleType::NORMAL);
  void leave(Player& player);

  std::map<int, Alliance> all;
  int ownId = 0;  ///< 0 outside of them
  double lastQuit = 0;
};

// Each refuses a player who is in no alliance
Alliance& allianceOf(Player& player);
/// Also one whose title is below that.
Alliance& allianceLedBy(Player& player, int title = AllianceTitleType::LEADER);
Ref<AllianceMemberVO> membershipOf(Player& player);
/// Gives the player contribution and the alliance fund, and counts both in the member's record.
void contribute(Player& player, int contribution, int fund);

}  // namespace server
