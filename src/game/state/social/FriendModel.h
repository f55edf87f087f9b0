#pragma once

#include "game/Words.h"
#include "records/Social.h"

namespace game {

struct FriendType {
  enum : int { FRIENDLY = 1, ENEMY = 2, RECOMMEND_FRIENDS = 3, SEARCH_FRIENDS = 4 };
};

struct HandleType {
  enum : int { ADD_FRIEND = 1, DEL_FRIEND = 2 };
};

using Friends = std::vector<Ref<FriendVO>>;

/// The player's friends, those who might become some, and the stamina that friends have sent.
class FriendModel : public Model {
 public:
  static constexpr int NAILI_LENGTH = 30;  ///< gifts that one request asks for
  static Ref<FriendModel> ins();

  bool hasLists() const { return !_lists.empty(); }  ///< from the first one on
  /// Those online first, then by level.
  Friends getFriendListByType(int type) const;
  void updateFriendHash(int type, Friends list);
  void delFriendByID(double playerId);

  /// Nothing until the server has listed them.
  const std::optional<std::vector<Ref<FriendNaili>>>& friendNailiArr() const { return _gifts; }
  void setFriendNailiArr(std::vector<Ref<FriendNaili>> gifts);
  void delNailArr(const std::vector<double>& ids);
  /// The server's day has ended: stamina can be sent to every friend again, and taken.
  void nextDay();

  int getNailiRemainTimes = 0;     ///< despite its name, the stamina that gifts have given
  bool delRequestArrTips = false;  ///< a request has shortened a list: its empty page is no news

 private:
  std::map<int, Friends> _lists;
  std::optional<std::vector<Ref<FriendNaili>>> _gifts;
};

struct FriendUtil {
  static std::string stateOnline(bool online);  ///< html
  /// The stamina that gifts can still give.
  static int nailiLeft();

  // Red dots: a gift can be taken; the list has room
  static bool handlerNaili();
  static bool handlerFriendNum();

  /// Asks a player to become a friend. One who stands in a list of that kind leaves it.
  struct Application {
    Ref<FriendVO> player;
    int listKind = 0;
  };
  static void apply(double playerId, const Application& from);
  static void apply(double playerId) { apply(playerId, {}); }
};

}  // namespace game
