/*
 * Works out what the escort screens show and allow from the model's own record, the caravans and
 * the tables. Nothing is stored here: each call reads the current state again, and a missing
 * record or row gives an empty, zero or false answer.
 */
#include "game/state/escort/EscortUtil.h"

#include "core/utilities/Split.h"
#include "game/state/player/UserModel.h"

namespace game {
namespace {

// The member pointer picks which of today's counters is subtracted. With a limit of 3, a count of
// 1 leaves 2 and a count of 5 leaves 0, not -2.
int leftOf(int limitId, int PlayerEscort::* used) {
  const Ref<PlayerEscort> own = EscortModel::instance()->myInfo();
  return own ? std::max(0, constant(limitId) - (*own).*used) : 0;
}

}  // namespace

EscortUtil::RankInfo EscortUtil::getEscortRankinfo(const Ref<EscortRankConfig>& band) {
  constexpr int Places = 16000;
  const std::vector<std::string> bounds = band ? split(band->ranks) : std::vector<std::string>();
  if (bounds.empty()) return {};
  // Bounds 4 and 10 are shown as "4~10", while equal bounds or a lone one are shown as one number.
  const bool isSingle = bounds.front() == bounds.back();
  return {textOf(Places, isSingle ? bounds.front() : bounds.front() + "~" + bounds.back()),
          split(band->rewards, '|')};
}

int EscortUtil::getEscortRank(const Ref<EscortRankConfig>& band) {
  const std::vector<int> bounds = band ? splitIntegers(band->ranks) : std::vector<int>();
  // The smaller bound is the better place, so 4 and 10 give 4; 0 means that there is no band.
  return bounds.empty() ? 0 : std::ranges::min(bounds);
}

Ref<EscortPlayer> EscortUtil::getSelfEscortPlayer() {
  const Ref<PlayerEscort> own = EscortModel::instance()->myInfo();
  if (!own) return nullptr;
  const Ref<UserModel> user = UserModel::getIns();
  // A fresh record is built on each call, so later changes to the own record do not reach a
  // caravan handed out earlier.
  auto caravan = make<EscortPlayer>();
  caravan->playerId = user->playerId;
  caravan->name = user->playerName;
  caravan->level = toInt32(user->getAttributeValue(PlayerAttributeKeys::PLAYER_LEVEL));
  caravan->type = own->baseId;
  caravan->robbeds = own->robbeds;
  caravan->endTime = own->endTime;
  caravan->flag = own->speed > 0 ? EscortFlag::SPED_UP : 0;
  return caravan;
}

bool EscortUtil::isUnderWay() {
  const Ref<PlayerEscort> own = EscortModel::instance()->myInfo();
  // At the very moment of `endTime` the trip is already over.
  return own && own->endTime > Managers::maintimes().time();
}

std::string EscortUtil::getEscortTypeDesc(int kind) {
  constexpr int FirstKind = 16002;
  // Kind 3 gives text 16002 + 3 - 1 = 16004; a kind outside 1 to 4 has no text.
  return kind >= EscortType::SHA && kind <= EscortType::TANG ? textOf(FirstKind + kind - 1) : "";
}

bool EscortUtil::isCanRob(const EscortPlayer& caravan) {
  const Ref<EscortConfig> kind = LocalDataMgr::getCfg<EscortConfig>(caravan.type);
  // A caravan robbed 2 times of 2 can't be robbed again, nor can one whose kind has no row.
  return kind && caravan.robbeds < kind->robbeds;
}

EscortUtil::Loot EscortUtil::lootOf(const EscortPlayer& caravan, const EscortConfig& kind) {
  // The divisor is a double, so fractions survive: a ratio of 2000 gives 0.2. With score 50,
  // silver 300 and level 40 the loot is 10 score and 2400 silver, since only silver grows with the
  // level.
  const double share = kind.robRatio / EscortConstant::ESCORT_PRESENT;
  return {kind.score * share, kind.silver * share * caravan.level};
}

int EscortUtil::escortsLeft() {
  return leftOf(ConstantType::ESCORT_TIME, &PlayerEscort::amount);
}

int EscortUtil::robsLeft() {
  return leftOf(ConstantType::ROB_TIME, &PlayerEscort::robs);
}

int EscortUtil::protectsLeft() {
  return leftOf(ConstantType::PROTECT_TIME, &PlayerEscort::protects);
}

}  // namespace game
