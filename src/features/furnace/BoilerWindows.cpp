/*
 * Builds the windows that tell what the furnace gave and what its rules are. Both result windows
 * put their gains in one row of cells inside a horizontal scroller, and differ in their skin and
 * in what their ok button does.
 */
#include "features/furnace/BoilerWindows.h"

#include "data/tables/Configs.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Texts.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/Lists.h"

namespace features::furnace {
namespace {

class BoilerResComp : public RewardItemBox {
 public:
  BoilerResComp() : RewardItemBox(Align::RIGHT_BOTTOM) {}
  void show(const RewardData& line) {
    setImgSource(line.type, line.baseID);
    setItemName(line.name);
    setNum(StringUtil::formatWithChinese(line.changeNum));
  }
};

Ref<View> rowOfGains(const Gains& gains) {
  constexpr double First = 10, Gap = 30;
  const auto cells = make<View>();
  for (const Ref<RewardData>& line : gains) {
    const auto cell = make<BoilerResComp>();
    cell->show(*line);
    // The cell is not yet a child, so the count is its own place: the first stands at 10, the
    // second at 40 plus one cell width, the third at 70 plus two.
    cell->setX(First + cells->numChildren() * (Grid::WIDTH + Gap));
    cells->addChild(cell);
  }
  return cells;
}

}  // namespace

BoilerBaseWin::BoilerBaseWin(const std::string& skinName, const Gains& gains)
    : BaseEquipAlertWin(skinName) {
  _panel.closeButton("close");
  scrollerOver<HScroller>(_panel, "gains", rowOfGains(gains));
}

BoilerRefinWin::BoilerRefinWin(const Gains& gains) : BoilerBaseWin("Boiler.RefinSuccView", gains) {
  _panel.button("ok", [] {
    // The guide moves on before the window that its step pointed at is closed.
    GuideMgr::instance().nextStep();
    Managers::windows().close<BoilerRefinWin>();
  });
}

void BoilerRefinWin::enteredStage() {
  BoilerBaseWin::enteredStage();
  // Runs through callLater, so initView is not called in the middle of entering the stage.
  Managers::enterframes().callLater({this, &BoilerRefinWin::initView});
}

Ref<Node> BoilerRefinWin::switchFun(const std::string& key, const std::string&) {
  return key == "okBtn" ? _panel.button("ok") : nullptr;
}

BoilerDeclareWin::BoilerDeclareWin(int id) : BaseEquipAlertWin("Boiler.DeclareView") {
  _panel.text("desc")->setHtmlText(rulesText(id));
  _panel.closeButton("close");
}

}  // namespace features::furnace
