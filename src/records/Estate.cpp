/*
 * Describes the records of fruits, the tree, the maze, servants, cells and friendly fighters to
 * the runtime. `registerEstate` runs one chain for each struct, giving the class name first and
 * then a field name, member and wire kind at a time. The chains do not refer to one another, and
 * no field here is a nested record.
 */
#include "records/Estate.h"

#include "records/Register.h"

namespace records {

using runtime::describe;
using runtime::Wire;

void registerEstate() {
  describe<Fruit>("com.dat.vo.Fruit")
      .field("fruitId", &Fruit::fruitId, Wire::Byte)
      .field("fruitType", &Fruit::fruitType, Wire::Byte)
      .field("level", &Fruit::level, Wire::Byte)
      .field("startTime", &Fruit::startTime, Wire::Long)
      .field("amount", &Fruit::amount, Wire::Byte);
  // This record and `DongfuRecord` have the same two fields of the same kinds, but are described
  // under separate class names and so remain distinct types.
  describe<FruitGrowRecord>("com.dat.vo.FruitGrowRecord")
      .field("templateId", &FruitGrowRecord::templateId, Wire::Byte)
      .field("info", &FruitGrowRecord::info, Wire::String);
  describe<DongfuRecord>("com.dat.vo.DongfuRecord")
      .field("templateId", &DongfuRecord::templateId, Wire::Byte)
      .field("info", &DongfuRecord::info, Wire::String);
  // Both card fields travel as text, although the other two are numbers.
  describe<PlayerTree>("com.dat.vo.PlayerTree")
      .field("rewardTimes", &PlayerTree::rewardTimes, Wire::Byte)
      .field("changes", &PlayerTree::changes, Wire::Short)
      .field("cardOrder", &PlayerTree::cardOrder, Wire::String)
      .field("lastCardType", &PlayerTree::lastCardType, Wire::String);
  describe<PlayerMaze>("com.dat.vo.PlayerMaze")
      .field("layer", &PlayerMaze::layer, Wire::Short)
      .field("step", &PlayerMaze::step, Wire::Short)
      .field("totalHunts", &PlayerMaze::totalHunts, Wire::Short)
      .field("useItems", &PlayerMaze::useItems, Wire::Short);
  // The field is spelled `baseId` here and in `CellMemberVo`, but `baseID` in the campaign
  // records; the quoted names differ in case, so one cannot stand in for the other.
  describe<ServantVO>("com.dat.vo.ServantVO")
      .field("playerId", &ServantVO::playerId, Wire::Long)
      .field("level", &ServantVO::level, Wire::Short)
      .field("name", &ServantVO::name, Wire::String)
      .field("fightCapcity", &ServantVO::fightCapcity, Wire::Int)
      .field("baseId", &ServantVO::baseId, Wire::Short);
  // The class name ends in "Vo", not "VO" as in `ServantVO`; keep the case when copying it.
  describe<CellMemberVo>("com.dat.vo.CellMemberVo")
      .field("playerId", &CellMemberVo::playerId, Wire::Long)
      .field("name", &CellMemberVo::name, Wire::String)
      .field("beInTime", &CellMemberVo::beInTime, Wire::Long)
      .field("baseId", &CellMemberVo::baseId, Wire::Short)
      .field("bleedNums", &CellMemberVo::bleedNums, Wire::Byte)
      .field("level", &CellMemberVo::level, Wire::Short)
      .field("bleedTime", &CellMemberVo::bleedTime, Wire::Long);
  describe<FriendFighter>("com.dat.vo.FriendFighter")
      .field("playerId", &FriendFighter::playerId, Wire::Long)
      .field("fightCapcity", &FriendFighter::fightCapcity, Wire::Int)
      .field("name", &FriendFighter::name, Wire::String);
}

}  // namespace records
