/*
 * Offers souls in exchange for chips. The constructor and each chip topic run `showOffers`, which
 * writes the count and makes the list of offers again, so the buttons follow what the player can
 * pay. A row's button only sends the request; nothing on the window changes until the chip topic
 * arrives.
 */
#include "features/souls/MuhonMoreView.h"

#include "game/state/Texts.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/souls/MuhonModel.h"
#include "game/state/goods/souls/MuhonRequests.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/goods/MuhonIconItemBox.h"
#include "game/widgets/lists/Lists.h"

namespace features::souls {
namespace {

class MuhonMoreRender : public ListRow<Ref<MuhonConfig>> {
 public:
  MuhonMoreRender() : ListRow("muhon.convertItem") {}

 private:
  void build() override { skin().button("convertBtn", {this, &MuhonMoreRender::convert}); }
  void convert() { MuhonRequests::exchange(row()->id); }

  void show(const Ref<MuhonConfig>& offer) override {
    constexpr int Chips = 16, FromLevel = 5012;
    // The level decides what the row shows, the chips whether its button works. With
    // `exchangeLevel` 30, a player of level 29 sees the needed level and no button; at 30 the
    // price and the button appear, the latter disabled while the chips fall short.
    const bool isOpen = playerLevel() >= offer->exchangeLevel;
    cellIn<MuhonIconItemBox>(skin(), "icon")->setImgSource(ItemType::MUHON, offer->id);
    skin().text("nameTxt")->setHtmlText(colored("【" + offer->name + "】", offer->quality));
    skin().text("descTxt")->setText(offer->desc);
    skin().text("numTxt")->setText(isOpen ? std::to_string(offer->chips) + textOf(Chips) : "");
    skin().text("chargeTxt")->setText(isOpen ? "" : textOf(FromLevel, offer->exchangeLevel));
    skin()
        .button("convertBtn")
        ->setEnabled(MuhonModel::instance()->muhonChipCount() >= offer->chips);
    skin().show("convertBtn", isOpen);
  }
};

std::vector<Ref<MuhonConfig>> exchangeOffers() {
  std::vector<Ref<MuhonConfig>> offers = LocalDataMgr::getAllCfgsByName<MuhonConfig>();
  // Rows whose `slotting` is zero are not on offer. The vector is a local one, so neither this nor
  // the sort disturbs the table.
  std::erase_if(offers, [](const Ref<MuhonConfig>& row) { return !row->slotting; });
  // Highest first, each later field deciding only between equals: potential 3, quality 4, level 20
  // stands before potential 3, quality 4, level 10. The id at the end keeps the order the same at
  // each refresh.
  std::ranges::sort(offers, std::greater(), [](const Ref<MuhonConfig>& row) {
    return std::tuple(row->potential, row->quality, row->exchangeLevel, row->id);
  });
  return offers;
}

}  // namespace

MuhonMoreView::MuhonMoreView() : BaseEquipAlertWin("muhon.muhonMoreView") {
  _panel.closeButton("closeBtn");
  showOffers();
}

void MuhonMoreView::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_MUHON_CHIP_COUNT)) showOffers();
}

void MuhonMoreView::showOffers() {
  _panel.text("numTxt")->setText(std::to_string(MuhonModel::instance()->muhonChipCount()));
  listIn<MuhonMoreRender>(_panel, "positionTxt", 0)->updateData(listOf(exchangeOffers()));
}

}  // namespace features::souls
