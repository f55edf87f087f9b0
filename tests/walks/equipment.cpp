/*
 * Names openers for the equipment and treasure pages, for pieces the player wears and for base ids
 * given without an owned piece. The latter pass Unset in place of the piece's own id.
 */
#include "game/state/goods/equipment/EquipModel.h"
#include "game/state/goods/treasures/TreasureModel.h"
#include "support/walking/Samples.h"

namespace walking::equipment {
using namespace game;

// Serves both kinds of gear, as the two pages take the same arguments. With nothing worn, no page
// opens.
template <class Gear>
void openWorn(const Page<double, int>& page, const ById<Gear>& owned) {
  for (const Ref<Gear>& gear : owned.values()) {
    if (isWorn(*gear)) page.open(gear->id, gear->baseId);  // the first stays
  }
}

const Samples samples{
    {"equipInfo", [] { openWorn(pages::equipInfo, EquipModel::getInstance()->equipHash()); }},
    {"treasureInfo",
     [] { openWorn(pages::treasureInfo, TreasureModel::getInstance()->treasureHash()); }},
    {"equipNotOwned", [] { pages::equipInfo.open(Unset, 604); }},
    {"treasureNotOwned", [] { pages::treasureInfo.open(Unset, 5201); }},
    {"treasureUnknown", [] { pages::treasureInfo.open(Unset, 5999); }},
};

}  // namespace walking::equipment
