/*
 * Turns the fate text of a treasure into a titled column with one block for each pair. The text
 * goes through parseProperties(), whose key and value are read here as role id and fate id.
 */
#include "features/equipment/info/TreasureFateContainer.h"

#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/goods/rules/Properties.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/goods/Cells.h"

namespace features::equipment {

namespace {

/// Either main role stands for the player's own.
class TreasureFateListComp : public InfoBlock {
 public:
  // Role and fate are looked up separately, so if one row is missing the other half is still
  // filled.
  TreasureFateListComp(int roleId, int fateId) : InfoBlock("Treasure.FateComp") {
    if (const auto role = LocalDataMgr::getCfg<RoleConfig>(roleId)) {
      const Ref<UserModel> user = UserModel::getIns();
      const bool isPlayer = HeroUtil::isMainCard(roleId);
      // For a main role the player's sex serves as the card id, so the picture and name are the
      // player's own, whichever main role the pair names.
      cellIn(_skin, "img")->setImgSource(ItemType::CARD, isPlayer ? user->sex : roleId);
      _skin.text("nameTF")->setText(isPlayer ? user->playerName : role->name);
    }
    if (const auto fate = LocalDataMgr::getCfg<FateConfig>(fateId)) {
      _skin.text("fateTF")->setText(fate->name);
      _skin.text("descTF")->setHtmlText(fate->desc);
    }
  }
};

}  // namespace

TreasureFateContainer::TreasureFateContainer(const std::string& fates) {
  constexpr double Gap = 30;
  add("Treasure.FateTitle");
  // The list is declared inside the loop's head so that it lives as long as the references to its
  // entries.
  for (const PropertyList pairs = parseProperties(fates); const auto& [roleId, fateId] : pairs)
    add(make<TreasureFateListComp>(roleId, fateId), Gap);
}

}  // namespace features::equipment
