/*
 * Shows which heroes a kind of draw can give, one tab for each kind. The constructor selects a
 * tab, and that leads to `showTab`, which fills the tiles from `heroesOf`. Nothing is kept but the
 * tab on show; the heroes are gathered from the tables at each change.
 */
#include "features/shop/recruit/RecruitPreview.h"

#include "game/state/goods/items/AllItemUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/shop/ShopConfigs.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/inputs/TabBar.h"
#include "game/widgets/lists/Lists.h"

namespace features::shop {

namespace {

class RecruitPreviewRender : public ListRow<Ref<RoleConfig>> {
 public:
  RecruitPreviewRender() : ListRow("recruit.previewItem") {}

 private:
  void show(const Ref<RoleConfig>& role) override {
    skin().text("nameTxt")->setHtmlText(AllItemUtil::getItemName(ItemType::CARD, role->id));
    goodsIn(skin(), "cell", {ItemType::CARD, role->id});
  }
};

template <class Table>
std::vector<Ref<RoleConfig>> heroesListedIn() {
  const int level = playerLevel();
  std::vector<Ref<RoleConfig>> heroes;
  for (const Ref<Table>& row : LocalDataMgr::getAllCfgsByName<Table>()) {
    const auto role = LocalDataMgr::getCfg<RoleConfig>(row->cardId);
    // Rows without a hero or above the player's level are skipped, and a hero named by several
    // rows is taken once.
    if (role && level >= row->minLevel && std::ranges::count(heroes, role) == 0)
      heroes.push_back(role);
  }
  return heroes;
}

}  // namespace

RecruitPreview::RecruitPreview(int type) : BaseEquipAlertWin("recruit.recruitPreview") {
  _panel.closeButton("closeBtn");
  // The type doubles as the tab's index, so the order of the tabs must follow the values of the
  // types.
  tabsIn(_panel, {"tab_0", "tab_1"}, {this, &RecruitPreview::showTab})->select(type);
}

std::vector<Ref<RoleConfig>> RecruitPreview::heroesOf(int type) {
  auto heroes = type == RecruitType::TYPE_SMALL ? heroesListedIn<SmallRecruitConfig>()
                                                : heroesListedIn<GoldBigRecruitConfig>();
  // Compared from the front: 5 stars with potential 1 come before 4 stars with potential 9. The id
  // settles the rest, which keeps the order the same at each opening.
  std::ranges::sort(heroes, std::greater(), [](const Ref<RoleConfig>& role) {
    return std::tuple(role->starLevel, role->potential, role->id);
  });
  return heroes;
}

void RecruitPreview::showTab(int type) {
  constexpr int Columns = 4;
  // `_type` starts at -1, so the first tab always draws; choosing the tab on show again leaves the
  // list and its scroll position alone.
  if (std::exchange(_type, type) == type) return;
  const Ref<VRollTile> tiles = tilesIn<RecruitPreviewRender>(_panel, "list", Columns, 0, 0);
  tiles->updateData(listOf(heroesOf(type)));
  tiles->accessItem(0);
}

}  // namespace features::shop
