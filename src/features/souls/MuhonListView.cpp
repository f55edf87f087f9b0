/*
 * Lists the player's souls by id and lets each row look its record up when it draws or is tapped.
 * `updateMuhon` fills the list, the count and the empty notice, both from the constructor and at
 * later changes. Row buttons lead to the strengthening or to the page of a single soul.
 */
#include "features/souls/MuhonListView.h"

#include "features/souls/SoulLook.h"
#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/goods/rules/MuhonUtil.h"
#include "game/state/goods/souls/MuhonModel.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/widgets/lists/Lists.h"

namespace features::souls {
namespace {

/// A row holds the id: the record may be replaced meanwhile.
class MuhonListRender : public ListRow<double> {
 public:
  MuhonListRender() : ListRow("muhon.muhonListItem") {}

 private:
  void build() override {
    skin().button("strengthBtn", {this, &MuhonListRender::strengthen});
    skin().onTap("iconArea", {this, &MuhonListRender::openInfo});
  }

  void show(const double&) override {
    // The id may have lost its record since the list was made; the row then keeps what it showed.
    if (!soul()) return;
    const SoulLook look(soul());
    const std::string exp = std::to_string(look.shownExp());
    const std::string bonus = colored(" + " + look.attributeText(), ColorType::GREEN);
    look.showInRow(skin());
    // A soul with `expMuhon` set shows no attribute and has no next level to reach: 30 exp reads
    // "30", where another soul that needs 100 reads "30/100".
    skin().text("attackTxt")->setHtmlText(look.row->expMuhon ? "" : look.attributeName() + bonus);
    skin().text("expTxt")->setText(look.row->expMuhon ? exp
                                                      : exp + "/" + std::to_string(look.nextExp()));
    skin().show("strengthBtn", look.canGrow());
  }

  Ref<Muhon> soul() const { return MuhonModel::instance()->getMuhonById(row()); }
  void strengthen() {
    if (soul()) MuhonModel::instance()->updateStrengthView(soul());
  }
  void openInfo() { pages::soulInfo.open(soul(), pages::SoulInfoMode::TYPE_STRENGTH); }
};

}  // namespace

void MuhonListView::updateMuhon() {
  constexpr int Souls = 5009;
  const Ids ids = MuhonModel::instance()->muhonList();
  listIn<MuhonListRender>(_skin, "list", 0)->updateData(listOf(ids));
  _skin.text("countTxt")
      ->setHtmlText(colored(textOf(Souls), ColorType::WHITE) +
                    outOf(ids.size(), MuhonUtil::muhonBagMaxCount()));
  _skin.show("empty", ids.empty());
  // The guide opens at the change from some souls to none. `_isEmpty` starts as false, so a list
  // that is empty from the start opens it too, but a second empty update does not.
  const bool wasEmpty = std::exchange(_isEmpty, ids.empty());
  if (_isEmpty && !wasEmpty)
    QuickGuideUtil::openLevelQuickGuideView(QuickGuideType::NONE_MUHON, QuickGuideType::NONE_MUHON);
}

}  // namespace features::souls
