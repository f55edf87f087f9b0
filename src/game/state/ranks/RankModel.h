#pragma once

#include "game/Words.h"
#include "records/Arena.h"

namespace game {

/// The boards that the server keeps.
struct RankSystemType {
  enum : int { LEVEL = 1, FIGHT, ALLIANCE_ACTIVE, DUNGEON, BLOODWAR };
};

/// The latest answer of each board.
class RankModel : public Model {
 public:
  using Players = std::vector<Ref<RankedPlayer>>;
  using Alliances = std::vector<Ref<AllianceRankVO>>;

  static Ref<RankModel> instance();

  int crtType = 0;  ///< the board on the screen

  void updateRank(int type, Players list, const Ref<RankedPlayer>& myRank);
  /// Only the place; an own row that is missing is made from what the client knows.
  void updateMyRank(int type, int myRank);
  Ref<RankedPlayer> getMyRank(int type) const { return _myRankHash.getValue(type); }
  Players getRankList(int type) const { return _rankListHash.getValue(type); }

  void updateAllianceRank(Alliances list, Ref<AllianceRankVO> vo);
  /// Of the player's alliance, or nothing.
  const Ref<AllianceRankVO>& allianceVo() const { return _allianceRankVo; }
  const Alliances& allianceRankList() const { return _allianceRankList; }

  void destroy() override;

 private:
  HashMap<int, Players> _rankListHash;
  HashMap<int, Ref<RankedPlayer>> _myRankHash;
  Alliances _allianceRankList;
  Ref<AllianceRankVO> _allianceRankVo;
};

struct RankRequests {
  struct OwnPlace {
    int type;
  };

  static void loadBoard(int type);
  /// The player's place on a board, without its rows.
  static void loadOwnPlace(int type);
};

}  // namespace game
