/*
 * Adds up what destiny nodes give and works out whether the next one can be lit. Sums keep one
 * slot for each kind of bonus.
 */
#include "game/state/destiny/DestinyUtil.h"

#include "game/state/destiny/DestinyModel.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/OpenLevelUtil.h"

namespace game {

PropertyList DestinyUtil::destinyPropertyById(int id) {
  return withoutZeros(destinyPropertyToId(id, id));
}

PropertyList DestinyUtil::destinyPropertyToId(int toId, int fromId) {
  PropertyList sums(DESTINY_ADD_PROPERTY.size());
  for (int id = fromId; id <= toId; ++id) {
    const auto node = LocalDataMgr::getCfg<DestinyConfig>(id);
    // A missing node is skipped and does not end the outer loop.
    for (std::size_t kind = 0; node && kind < sums.size(); ++kind) {
      const auto [field, key] = DESTINY_ADD_PROPERTY[kind];
      // Nodes with addHp 10 and 20 leave {HP, 30}. The key is set only by a bonus other than 0.
      if (const int bonus = (*node).*field) sums[kind] = {key, sums[kind].value + bonus};
    }
  }
  return sums;
}

bool DestinyUtil::destinyIdIsMax(int id) {
  return id > DESTINY_MIN_ID && !LocalDataMgr::getCfg<DestinyConfig>(id + 1);
}

bool DestinyUtil::destinyTip() {
  return DestinyModel::instance()->destinyTip;
}

bool DestinyUtil::checkDestinyTip() {
  if (!OpenLevelUtil::isOpened(ConstantType::DESTINY_OPEN_ID, false)) return false;
  const Ref<DestinyModel> model = DestinyModel::instance();
  const auto next = LocalDataMgr::getCfg<DestinyConfig>(model->curDestinyId + 1);
  // With node 3 lit, row 4 is tested; holding exactly its star and silver is enough. After the
  // last node there is no row, so the answer is false.
  return next && model->curStar >= next->star &&
         playerHas(PlayerAttributeKeys::SILVER) >= next->silver;
}

}  // namespace game
