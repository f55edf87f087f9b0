/*
 * Ties each column of the destiny table to a member of its row type, so that the other destiny
 * code can look nodes up by id as typed objects.
 */
#include "game/state/destiny/DestinyConfig.h"

namespace game {

void registerDestiny() {
  using Row = DestinyConfig;
  // Every text is paired with a member pointer, so the two must stay together when a column is
  // added.
  describe<Row>("com.dat.lo.DestinyConfig")
      .field("id", &Row::id)
      .field("name", &Row::name)
      .field("star", &Row::star)
      .field("silver", &Row::silver)
      .field("addHp", &Row::addHp)
      .field("addAtk", &Row::addAtk)
      .field("addDefens", &Row::addDefens)
      .field("addSpellDef", &Row::addSpellDef)
      .field("addVitality", &Row::addVitality)
      .field("addStrength", &Row::addStrength)
      .field("addWakan", &Row::addWakan)
      .field("skillID", &Row::skillID)
      .field("skillName", &Row::skillName)
      .field("icon", &Row::icon)
      .field("skillID1", &Row::skillID1)
      .field("skillName1", &Row::skillName1)
      .field("icon1", &Row::icon1);
}

}  // namespace game
