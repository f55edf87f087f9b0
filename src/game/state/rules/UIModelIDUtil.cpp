/*
 * Opens screens by id behind their level gates and carries along what the player is looking for.
 * That travels as a short text: UIModelParamUtil writes it from a guide entry, and getUiParamsArr
 * takes it apart into a Sought, which then tells whether given goods match. The line-up reads its
 * text as a single number instead and turns it into a slot.
 */
#include "game/state/rules/UIModelIDUtil.h"

#include <map>

#include "core/utilities/Split.h"
#include "data/tables/Configs.h"
#include "game/state/Links.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/rules/OpenLevelUtil.h"

namespace game {
namespace {

constexpr bool WithoutTip = false;

/// Goods and their chips stand for each other.
std::string kindsSought(int kind) {
  // The joined numbers are compared with an ItemType in Sought::matches, so they must agree with
  // its values. An unknown kind gives an empty text.
  switch (kind) {
    case ItemType::ITEM:
    case ItemType::PROPERTY:
    case ItemType::BOX:
    case ItemType::MUHON:
      return std::to_string(kind);
    case ItemType::CARD:
    case ItemType::CARD_CHIP:
      return "1_6";
    case ItemType::EQUIP:
    case ItemType::EQUIP_CHIP:
      return "3_7";
    case ItemType::TREASURE:
    case ItemType::TREASURE_CHIP:
      return "4_8";
    default:
      return "";
  }
}

std::string paramsOfGoods(const GainConfig& goods) {
  constexpr int GoldByAnotherKey = 49;
  const std::string kinds = kindsSought(goods.type);
  // Gold may be listed under key 49; it is replaced by the key that the player's attributes use.
  const bool isGold = goods.type == ItemType::PROPERTY && goods.baseID == GoldByAnotherKey;
  const int id = isGold ? PlayerAttributeKeys::GOLDEN : goods.baseID;
  // A card with base id 4001 gives "1_6|4001". Without a kind the id is dropped as well.
  return kinds.empty() ? "" : kinds + "|" + std::to_string(id);
}

bool isClosedTrial(int uiId) {
  static const std::map<int, int> gates{
      {UIModelIDType::ACTIVITY_SILVER, ConstantType::ACTIVITY_SILVER},
      {UIModelIDType::ACTIVITY_WAKAN, ConstantType::ACTIVITY_WAKAN},
      {UIModelIDType::ACTIVITY_HORSE, ConstantType::ACTIVITY_HORSE},
      {UIModelIDType::ACTIVITY_TREASURE, ConstantType::ACTIVITY_TREASURE},
  };
  // A type that is not in the table has no gate here and counts as open. The check stays silent,
  // since it only decides on the text.
  return gates.contains(uiId) && !OpenLevelUtil::isOpened(gates.at(uiId), WithoutTip);
}

int slotOfLowest(int Hero::* field) {
  const std::vector<Ref<Hero>> heroes = BattleModel::instance()->getBattleHeros();
  // The minimum of an empty range is undefined, so an empty line-up returns the first slot before
  // it is taken.
  if (heroes.empty()) return 0;
  // Of several equally low heroes the first in the list wins. Their index counts from 1 and slots
  // from 0.
  return std::ranges::min(heroes, {}, [&](const auto& hero) { return *hero.*field; })->index - 1;
}

}  // namespace

void UIModelIDUtil::openViewById(int id, const Value& data, bool checkLevel) {
  const auto row = checkLevel ? LocalDataMgr::getCfg<UIIDConfig>(id) : nullptr;
  // The gate is skipped when the caller asks for no check, when the id has no row, or when the row
  // has isCheck set. In these cases the jump goes ahead.
  if (row && !row->isCheck && !OpenLevelUtil::isOpened(row->openLevel)) return;
  links().jumpToUi(id, data);
}

bool UIModelIDUtil::isOpen(int id) {
  const auto row = LocalDataMgr::getCfg<UIIDConfig>(id);
  // Unlike openViewById this treats an id without a row as closed and pays no heed to isCheck.
  return row && OpenLevelUtil::isOpened(row->openLevel, WithoutTip);
}

int UIModelIDUtil::openLevel(int id) {
  const auto row = LocalDataMgr::getCfg<UIIDConfig>(id);
  return row ? OpenLevelUtil::getOpenLevel(row->openLevel) : 0;
}

bool UIModelIDUtil::Sought::matches(int kind, int baseId) const {
  // A Sought made from an empty text has no kinds and so matches nothing, not even base id 0.
  return baseId == id && std::ranges::count(kinds, kind) > 0;
}

UIModelIDUtil::Sought UIModelIDUtil::getUiParamsArr(const std::string& value) {
  if (value.empty()) return {};
  const std::vector<std::string> parts = split(value, '|');
  // Undoes paramsOfGoods: "1_6|4001" gives the kinds 1 and 6 and the id 4001. Without a bar the id
  // is 0.
  return {splitIntegers(parts[0]), parts.size() > 1 ? Value(parts[1]).integer() : 0};
}

Ref<UIModelGuideData> UIModelGuideData::createData(int type, std::string params) {
  auto made = make<UIModelGuideData>();
  made->type = type;
  made->params = std::move(params);
  return made;
}

std::string UIModelParamUtil::getParamsFromData(const Value& data) {
  // A guide entry has its text built from its goods; a UIModelGuideData brings a ready one, which
  // is withheld while its trial is closed.
  if (const auto goods = data.as<GainConfig>()) return paramsOfGoods(*goods);
  const auto fixed = data.as<UIModelGuideData>();
  return fixed && !isClosedTrial(fixed->type) ? fixed->params : "";
}

int UIModelParamUtil::getBattleSelectIndex(const std::string& params) {
  constexpr int LastPosition = 6, LowestRank = 7, LowestLevel = 8;
  // Text without a leading number reads as 0 and ends at the first slot, as does anything above 8.
  // Positions 1 to 6 become slots 0 to 5, while 7 and 8 look for the hero with the lowest rank or
  // level.
  const long wanted = std::strtol(params.c_str(), nullptr, 10);
  if (wanted == LowestRank) return slotOfLowest(&Hero::ranks);
  if (wanted == LowestLevel) return slotOfLowest(&Hero::level);
  return wanted >= 1 && wanted <= LastPosition ? int(wanted) - 1 : 0;
}

}  // namespace game
