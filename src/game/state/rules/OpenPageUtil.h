#pragma once

#include "game/state/Pages.h"

namespace game {

/// The ways into pages that are reached from everywhere. Each `enter…` checks its feature's gate,
/// which tells the player when it is closed, and takes its red dot away. A page that shows already
/// keeps its tab, unless `forceRefresh` asks for the one that is named.
struct OpenPageUtil {
  static void openMainScene();

  /// For a window that shows one thing after another: one that is open already, perhaps under
  /// others, gives way to the new one.
  template <class... Args>
  static void openInFront(const Page<Args...>& page, std::type_identity_t<Args>... args) {
    if (page.shown()) page.close();
    page.open(args...);
  }

  // The windows of goods. The id of goods that are not owned is not a number
  static void openTreasureInfoWin(double id, int baseId, const Callback<>& callBack = {});
  static void openEquipInfoWin(double id, int baseId);
  /// `type` is the `ItemType` of a card or of its chip.
  static void openHeroInfoView(double id, int baseId, int type);
  static void openMuhonInfoView(double id, int baseId);

  static void enterBag(int type = pages::BagTab::ITEM, bool forceRefresh = false);
  static void enterEquip(int type = pages::EquipTab::EQUIP, bool forceRefresh = false);
  static void enterTreasure(int type = pages::TreasureTab::MOUNT, bool forceRefresh = false);
  static void enterDongfu();
  /// Once the server has listed the chips.
  static void enterRob(const pages::Plunder& param = {});
  static void enterEscort();
  /// Who is in no alliance gets to the page that finds one.
  static void enterAlliance();
  /// `type` is a `BuildingType`.
  static void enterAllianceBuild(int type);
  static void openShopView(int type = pages::ShopTab::RECRUIT, bool forceRefresh = false);
};

}  // namespace game
