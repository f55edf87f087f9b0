/*
 * Lists the goods gained, one row for each, and tells the caller through a callback when the
 * player dismisses the window.
 */
#include "features/campaign/rewards/LevelRewardWin.h"

#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/Lists.h"

namespace features::campaign {

namespace {

class LevelRewardComp : public ListRow<Ref<RewardData>> {
 public:
  LevelRewardComp() : ListRow("Level.RewardComp") {}

 private:
  void build() override { cellIn(skin(), "cell")->clickToOpenView(); }
  void show(const Ref<RewardData>& gain) override {
    cellIn(skin(), "cell")->setImgSource(gain->type, gain->baseID);
    skin().text("itemName")->setHtmlText(gain->name);
    skin().text("num")->setText(numberToText(gain->changeNum));
    skin().text("desc")->setHtmlText(gain->desc);
  }
};

}  // namespace

LevelRewardWin::LevelRewardWin(const Gains& gains, Callback<> callBack)
    : _callBack(std::move(callBack)) {
  constexpr int Gap = 5;
  centreModal(*_skin.root());
  // Both buttons go through confirm, not closeButton, so that the callback runs whichever is
  // pressed.
  _skin.button("close", {this, &LevelRewardWin::confirm});
  _skin.button("ok", {this, &LevelRewardWin::confirm});
  listIn<LevelRewardComp>(_skin, "brownBorder", Gap)->updateData(listOf(gains));
}

// close() comes first, so whatever the callback opens follows this window and does not compete
// with it.
void LevelRewardWin::confirm() {
  close();
  _callBack();
}

}  // namespace features::campaign
