/*
 * Lists the strengthened pieces of equipment, one row for each pair of before and after. A row
 * shows the icon, both levels and the gain of at most two properties. The window only hands the
 * pairs to the list; the rows work out the property values from level, ranks and base id.
 */
#include "features/lineup/scene/BattleStrengthView.h"

#include "features/lineup/LineupParts.h"
#include "game/state/Texts.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rules/EquipUtil.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/goods/ItemBox.h"
#include "game/widgets/lists/Lists.h"

namespace features::lineup {

namespace {

class BattleStrengthRender : public ListRow<StrengthenedEquip> {
 public:
  BattleStrengthRender() : ListRow("battle.strengthResultItem") {}

 private:
  static constexpr int LINES = 2;

  // Looks up one of the LINES property lines in the row's skin, counted from 0.
  Skin line(int index) { return skin().in(numbered("line_", index)); }

  void build() override {
    constexpr int RisesToText = 4021;
    for (int index = 0; index < LINES; ++index) line(index).label("riseTxt", RisesToText);
  }

  void show(const StrengthenedEquip& piece) override {
    const auto& [before, after] = piece;
    cellIn<ItemBox>(skin(), "icon")->setRewardVO({ItemType::EQUIP, before->baseId, 1});
    skin()
        .text("levelTxt")
        ->setText(std::to_string(after->equipLevel) + numbered("/", EquipUtil::getEquipMaxLevel()));
    skin().text("levelFromTxt")->setText(levelText(before->equipLevel));
    skin().text("levelToTxt")->setText(levelText(after->equipLevel));
    // Both lists are computed for the same base id, since showGains pairs their entries by index.
    showGains(EquipUtil::getEquipProperties(before->equipLevel, before->ranks, before->baseId),
              EquipUtil::getEquipProperties(after->equipLevel, after->ranks, before->baseId));
  }

  // Properties without a value before are skipped and take up no line. With values 0, 30, 12 and 5
  // the lines show 30 and 12, and the 5 is left out. The second list must be at least as long as
  // the first.
  void showGains(const PropertyList& from, const PropertyList& to) {
    int shown = 0;
    for (std::size_t i = 0; i < from.size() && shown < LINES; ++i) {
      if (from[i].value <= 0) continue;
      const Skin gain = line(shown++);
      gain.text("propertyTxt")->setText(from[i].label() + ":");
      gain.text("fromTxt")->setText(plus(from[i].value));
      gain.text("toTxt")->setText(plus(to[i].value));
    }
    // Visibility is set for both lines every time, so a row that is filled again with another
    // piece neither keeps an old line nor hides a new one.
    for (int index = 0; index < LINES; ++index) line(index).root()->setVisible(index < shown);
  }
};

}  // namespace

BattleStrengthView::BattleStrengthView(const pages::StrengthenedPieces& pieces)
    : BaseEquipAlertWin("battle.strengthResultView") {
  constexpr int Gap = 5;
  _panel.closeButton("closeBtn");
  listIn<BattleStrengthRender>(_panel, "list", Gap)->updateData(listOf(pieces));
}

}  // namespace features::lineup
