#pragma once

#include "core/models/Model.h"
#include "core/utilities/HashMap.h"
#include "data/types/ConstantType.h"
#include "data/types/UpdateType.h"
#include "game/state/player/LoginVerifyData.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/player/StateType.h"
#include "records/Login.h"

namespace game {

using core::Ref;

/// The player: the login, the attributes, and what else the server counts for the player alone.
/// Between the server's answers energy and stamina recover here, a point at a time.
class UserModel : public core::Model {
 public:
  static Ref<UserModel> getIns();

  /// The verified login, from the channel's login to its logout. A new one chooses its server too.
  const Ref<LoginVerifyData>& loginVerifyData() const { return _loginVerifyData; }
  void setLoginVerifyData(Ref<LoginVerifyData> loginVerifyData);
  /// The chosen server, or nothing.
  const Ref<ServerInfoData>& serverInfo() const { return _serverInfo; }
  void setServerInfo(Ref<ServerInfoData> serverInfo);
  // Of the verified login; "" without one
  std::string account() const { return _loginVerifyData ? _loginVerifyData->userAcc : ""; }
  std::string platformUid() const { return _loginVerifyData ? _loginVerifyData->platformUid : ""; }
  std::string platformId() const { return _loginVerifyData ? _loginVerifyData->platformId : ""; }

  /// Who plays, once the game server has let them in.
  void setLoginVO(const Ref<records::LoginVO>& loginVO);
  double playerId = 0;
  std::string playerName;
  int sex = -1;                  ///< 1 or 2, as the main card
  bool isCreateJustNow = false;  ///< the player was created since the program started
  bool levelUp = false;          ///< a rise that the level-up window has not told yet

  /// Attributes by `PlayerAttributeKeys`; 0 for what the server has not told.
  double getAttributeValue(int key) const { return _attributes.getValue(key); }
  void updateAttributeKeyByValue(int key, double value, bool sendUpdate = true);
  void updateAttributesKey(const std::vector<Ref<records::AttributeVO>>& arr,
                           bool sendUpdate = true);

  /// The periods in which a point of energy and of stamina recovers began at these server times.
  void updateTime(double energyTime, double nailiTime);
  double getRecoverTime(int key) const;

  /// What waits for the player, as `StateType`: all flags at once, bit by bit, or one.
  void updateState(int state);
  void changeState(int type, bool state);
  bool getStateByType(int type) const { return _states.getValue(type); }
  void updateGetPlayerState() { updateData({data::UpdateType::UPDATE_GET_PLAYER_STATE}); }

  /// The hero whose picture stands for the player: the main card, unless another one that is still
  /// owned was chosen.
  int userIcon();
  void setUserIcon(int base) { _userIcon = base; }
  void updatePlayerSex();
  void updateUpdatePlayerName() { updateData({data::UpdateType::UPDATE_UPDATE_PLAYER_NAME}); }

  /// Energy (1), stamina (2) and fruit (3) that can be bought back, and how often that was done.
  core::HashMap<int, int> backResNum, backResTimes;
  void updateBackResources() { updateData({data::UpdateType::UPDATE_BACK_RES}); }

  /// Another player, who is looked at. The server's answer fills the lists.
  void otherPlayerInfoRequire(double playerId, const std::string& name);
  void updateOtherPlayerInfo() { updateData({data::UpdateType::UPDATE_OTHER_PLAYER_INFO}); }
  std::string otherPlayerName, otherPlayerAllianceName;
  std::vector<Ref<records::Hero>> otherPlayerHero;
  std::vector<Ref<records::UserEquip>> otherPlayerEquip;
  std::vector<Ref<records::Treasure>> otherPlayerTreasure;
  std::vector<Ref<records::Muhon>> otherPlayerMuhon;
  Ref<records::Hero> getOtherPlayerMainRole() const;
  Ref<records::Hero> getOtherPlayerHeroByPosition(int index) const;
  // What the hero of that id wears
  std::vector<Ref<records::UserEquip>> getOtherPlayerEquipById(double id) const;
  std::vector<Ref<records::Treasure>> getOtherPlayerTreasureById(double id) const;

  void destroy() override;

 private:
  /// An attribute that recovers by itself up to the value of another.
  struct Recovery {
    int key, maxKey;
    int interval;                // the constant that holds its seconds
    double start = 0;            // of the running period
    std::uint32_t deadline = 0;  // of the server clock
  };

  void store(int key, double value);
  void levelStored(std::optional<double> before, int level);
  bool isBelowMaximum(int key) const;
  void restartRecovery(int key, double from);
  void secondPassed(double remaining, std::uint32_t deadline);
  void recovered(std::uint32_t deadline);

  Ref<LoginVerifyData> _loginVerifyData;
  Ref<ServerInfoData> _serverInfo;
  Ref<records::LoginVO> _loginVO;
  core::HashMap<int, double> _attributes;
  std::vector<Recovery> _recoveries{
      {PlayerAttributeKeys::ENERGY, PlayerAttributeKeys::MAX_ENERGY,
       data::ConstantType::ENERGY_RECOVER_TIME},
      {PlayerAttributeKeys::NAI_LI, PlayerAttributeKeys::MAX_NAI_LI,
       data::ConstantType::NAILI_RECOVER_TIME},
  };
  core::HashMap<int, bool> _states;
  int _userIcon = 0;
};

/// One of the player's attributes, by `PlayerAttributeKeys`.
int playerHas(int attribute);
int playerLevel();
/// The experience that leads on from a level: what the player has, where no level follows.
int experienceNeededAt(int level);
/// Stores what the server tells of them.
void storeTotal(int attribute, double total);
void storeTotals(const std::vector<Ref<records::AttributeVO>>& totals);

struct Sex {
  enum : int { MALE = 1, FEMALE = 2 };
};

/// What can be bought back.
struct BackResourcesType {
  enum : int { ENERGY = 1, NAI_LI = 2, FRUIT_ENERGY = 3, FRUIT_NAI_LI = 4 };
};

}  // namespace game
