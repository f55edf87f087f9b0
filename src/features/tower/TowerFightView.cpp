/*
 * Shows the next layer of the tower with the teams that can be fought there, and offers to revive
 * or reset a run that has stopped. The scene draws what TowerModel holds, asks for targets or
 * offers if those are empty, and draws again through fill() when answers arrive. An attack leaves
 * through challenge(); its outcome is booked by the controller, not here.
 */
#include "features/tower/TowerFightView.h"

#include "features/tower/TowerFormationWin.h"
#include "features/tower/TowerRequests.h"
#include "game/formula/ExpressionUtil.h"
#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/widgets/goods/Cells.h"
#include "net/commands/TowerCmd.h"
#include "runtime/symbols/SymbolLibrary.h"

namespace features::tower {
namespace {

/// One team. The later it stands in the list, the more stars it pays.
class TowerFightComp : public ListRow<Ref<TowerTarget>> {
 public:
  TowerFightComp() : ListRow("Tower.FightComp") {}

 private:
  static constexpr int Multiples = 3;
  static std::string buttonOf(int multiple) { return "fight" + std::to_string(multiple); }
  static bool isLost() {
    return TowerModel::instance()->playerTower()->status == TowerStatus::LOST;
  }

  void build() override {
    for (int multiple = 1; multiple <= Multiples; ++multiple)
      skin().button(buttonOf(multiple), {this, &TowerFightComp::attack, multiple});
    cellIn(skin(), "leader")->on(PointerEvent::Click, {this, &TowerFightComp::showFormation});
  }

  void show(const Ref<TowerTarget>& team) override {
    const auto& teams = TowerModel::instance()->towerTargetArr;
    // The multiple is the team's position in the model's list, counted from 1. The third team thus
    // pays 3, 6 or 9 stars for the grades 1, 2 and 3.
    const int multiple = static_cast<int>(std::ranges::find(teams, team) - teams.begin()) + 1;
    const auto stars = [=](int grade) { return std::to_string(grade * multiple); };
    setVisible(true);
    skin()
        .text("starMultiple")
        ->setHtmlText("得星倍数：" + StringUtil::setHtmlString(stars(1), 0xFFFF99));
    skin().text("starNum")->setText("胜利可获得" + stars(1) + "," + stars(2) + "," + stars(3) +
                                    "星");
    // The skin has one fight button per multiple, and only the one that fits the team stays
    // visible.
    for (int each = 1; each <= Multiples; ++each) skin().show(buttonOf(each), each == multiple);
    skin().button(buttonOf(multiple))->setEnabled(!isLost());
    showLeader(team->heroBaseIds.empty() ? 0 : team->heroBaseIds.front());
  }

  void showNothing() override { setVisible(false); }

  void showLeader(int monsterId) {
    const Ref<Grid> cell = cellIn(skin(), "leader");
    const auto monster = LocalDataMgr::getCfg<MonsterConfig>(monsterId);
    // A team without heroes comes in as id 0. Whenever the table has no such monster the cell is
    // cleared, so a reused card does not keep the last leader.
    monster ? cell->setImgSource(ItemType::CARD, monster->baseId) : cell->clear();
  }

  void attack(int multiple) {
    // Asked again at the click, because the status may have changed since the card was drawn.
    if (!isLost()) challenge(*row(), multiple);
  }

  void showFormation() { Managers::windows().open<TowerFormationWin>(row()); }
};

}  // namespace

void TowerFightView::build(const Value&) {
  constexpr int Stars = 19019, Unspent = 19020, Reward = 19021, Choose = 19022;
  labelTexts(_skin, 1, {Stars, Unspent, Reward, Choose});
  _cards = slotsIn<TowerFightComp>(_skin, {"team1", "team2", "team3"});
  // Before the first layer is passed the way back leads to the tower's own page, afterwards to the
  // trials.
  _skin.button("back", [] { (run().layer == 0 ? pages::tower : pages::trials).visit(); });
  _skin.button("formation", [] { BattleUtil::openChangeBattleView(); });
  _skin.button("reFight", [] { request(TowerCmd::RESET_CHANENGE); });
  _skin.button("revive", [] { request(TowerCmd::REVIVE); });
  // Draws first with what the model already has, so the scene is not blank while the requests
  // below are under way.
  fill();
  if (TowerModel::instance()->towerTargetArr.empty()) request(TowerCmd::LIST_TARGET);
  if (TowerModel::instance()->towerAttributeArr.empty()) TowerUtil::enter();
}

void TowerFightView::updateData(const Topics& typeStack) {
  TowerRunScene::updateData(typeStack);
  if (typeStack.containsAny({UpdateType::UPDATE_LIST_TARGET, UpdateType::UPDATE_ENTER_TOWER,
                             UpdateType::UPDATE_GET_TOWER_INFO}))
    fill();
}

void TowerFightView::fill() {
  // The record counts passed layers; the one to fight is the next, both here and for its reward.
  showLayer(run().layer + 1);
  showRun();
  _skin.text("lvReward")->setHtmlText(TowerUtil::rewardLayerStr(run().layer + 1));
  _cards->setDataProvider(listOf(TowerModel::instance()->towerTargetArr));
  showStatus();
}

/// In the red digits of the fights, between its two words and with them in the middle.
void TowerFightView::showLayer(int layer) {
  constexpr double Gap = 10, Overlap = 16, ScreenWidth = 640;
  // The digits of the last call have to go first, or the new ones would be added behind them.
  const Ref<Clip> number = _skin.part("layer");
  while (!number->children().empty()) number->children().back()->removeFromParent();
  // A number below 0 is drawn as 0, so no minus sign is looked up as a glyph.
  for (char digit : std::to_string(std::max(layer, 0))) {
    const Ref<Node> glyph = SymbolLibrary::program().createNode(std::string("fight.N1") + digit);
    if (!glyph) continue;
    // Each digit starts 16 before the end of the number so far, and the first at 0. With digits 40
    // wide the second stands at 24 and the third at 48.
    glyph->setX(std::max(0.0, number->width() - Overlap));
    number->addChild(glyph);
  }
  const Ref<Node> before = _skin.part<Node>("mc1"), after = _skin.part<Node>("mc2");
  // Centres the three parts and then moves the first left by one gap, to make room for the two
  // gaps between them. With widths of 100, 80 and 100 they start at 170, 280 and 370, and the last
  // ends at 470, which leaves 170 on either side.
  before->setX(std::floor((ScreenWidth - before->width() - number->width() - after->width()) / 2) -
               Gap);
  number->setPosition(before->x() + before->width() + Gap,
                      before->y() + std::floor((before->height() - number->height()) / 2));
  after->setX(number->x() + number->width() + Gap);
}

void TowerFightView::showStatus() {
  using formula::ExpressionUtil;
  constexpr int StoppedAt = 19044;
  const bool isLost = run().status != TowerStatus::CLIMBING;
  if (isLost) {
    // The price follows from how often this run has been revived, so it is worked out anew each
    // time.
    const int price = ExpressionUtil::expression(ExpressionUtil::TOWER_REVIVE, run().revives);
    _skin.text("loseTxt")->setHtmlText(
        textOf(StoppedAt, run().layer + 1, priceText(PlayerAttributeKeys::GOLDEN, price)));
  }
  _skin.show("txt4", !isLost);
  // These parts belong to a stopped run and swap places with the text shown while climbing.
  for (const char* part : {"reFight", "revive", "loseTxt", "stateMC"}) _skin.show(part, isLost);
}

}  // namespace features::tower
