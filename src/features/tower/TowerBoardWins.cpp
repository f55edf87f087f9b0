/*
 * Builds the two windows that have a tab for each kind of tower: the ranking of the climbers and
 * the score that each place earns. A click on a tab goes to TowerKindsWin::tabClicked(), which
 * selects the tab and calls the window's own showKind(). For the ranking that only sends a
 * request, and updateData() fills the window from TowerModel later; the rules are read at once
 * from the local tables.
 */
#include "features/tower/TowerBoardWins.h"

#include "features/tower/TowerScene.h"
#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/widgets/icons/IconItem.h"
#include "game/widgets/lists/RowParts.h"
#include "net/commands/TowerCmd.h"
#include "ui/utilities/LayoutUtil.h"

namespace features::tower {
namespace {

constexpr int PlacesOnBoard = 10;

template <class Config>
Ref<List> rowsById(int value, std::string_view column) {
  // The order by id matters beyond looks: the window picks its first tab by position.
  auto rows = LocalDataMgr::getAlikeCfg<Config>(value, column);
  std::ranges::sort(rows, {}, &Config::id);
  return listOf(rows);
}

class TowerRewardTabButton : public ListRow<Ref<TowerConfig>> {
 public:
  TowerRewardTabButton() : ListRow("Tower.tabBtn") {}

 private:
  void build() override {
    skin().button("mc", {this, &TowerRewardTabButton::clicked});
    // Neither the label nor the unit takes touches, so a click on them is left to the button.
    skin().text("label")->setTouchable(false);
    skin().part<Node>("unit")->setTouchable(false);
  }
  void show(const Ref<TowerConfig>& kind) override {
    skin().text("label")->setHtmlText(kind->levels);
    // Comes after the text is set, because the centring depends on how wide the label has become.
    LayoutUtil::layoutCenter({skin().text("label"), skin().part<Node>("unit")},
                             skin().button("mc")->width(), 2);
  }
  void showSelected(bool selected) override { skin().button("mc")->setSelected(selected); }
  void clicked() { owner<TowerKindsWin>()->tabClicked(row()); }
};

class TowerRankComp : public ListRow<Ref<TowerRankPlayer>> {
 public:
  TowerRankComp() : ListRow("Tower.RankComp") {}

 private:
  void build() override { skin().button("formation", {this, &TowerRankComp::showLineup}); }
  void showLineup() { pages::otherLineup.open({row()->playerId, row()->name}); }

  void show(const Ref<TowerRankPlayer>& climber) override {
    // The place is not read from the climber but counted from the position in the model's board,
    // where index 0 is place 1. This works because updateData() fills the list from that same
    // board.
    const auto& board = TowerModel::instance()->towerRankPlayerArr;
    showPlace(skin(), "icon", "num",
              static_cast<int>(std::ranges::find(board, climber) - board.begin()) + 1);
    skin().text("playerName")->setText(climber->name);
    skin().text("lv")->setText("等级:" + std::to_string(climber->level));
    skin().text("passLv")->setText("闯过" + std::to_string(climber->maxLayers) + "关");
    skin().text("starNum")->setText("得星" + std::to_string(climber->maxStars));
  }
};

class TowerRewardRuleComp : public ListRow<Ref<TowerRankConfig>> {
 public:
  TowerRewardRuleComp() : ListRow("Tower.RewardRuleComp") {}

 private:
  void build() override {
    skin()
        .widget<SmallItemImg>("scoreIcon")
        ->updateImg(ItemType::PROPERTY, PlayerAttributeKeys::TOWER_SCORE);
  }

  void show(const Ref<TowerRankConfig>& rule) override {
    // Takes the place from the last digit of the id, which needs the ids of each kind to run in
    // blocks of ten: 23 gives place 3, and 20 gives 0, which stands for place 10.
    const int lastDigit = rule->id % PlacesOnBoard;
    showPlace(skin(), "icon", "num", lastDigit == 0 ? PlacesOnBoard : lastDigit);
    std::string amount;
    // Goods of other types are passed over. Of several properties the last one counts, and with
    // none the text is empty.
    for (const RewardVO& goods : RewardsUtil::handlerRewards(rule->rewards)) {
      if (goods.type == ItemType::PROPERTY) amount = std::to_string(goods.num);
    }
    skin().text("gold")->setText(amount);
  }
};

}  // namespace

TowerKindsWin::TowerKindsWin(const std::string& skinName, int type)
    : BaseEquipAlertWin(skinName), _tabs(hListIn<TowerRewardTabButton>(_panel, "tabs", -10)) {
  _panel.closeButton("close");
  _tabs->updateData(rowsById<TowerConfig>(1, "mode"));
  // Kinds count from 1 and tabs from 0. Only the tab is marked here; showKind() is still pure
  // virtual while the base is being built, so each derived constructor calls its own.
  _tabs->setSelectedIndex(type - 1);
}

void TowerKindsWin::tabClicked(const Ref<TowerConfig>& kind) {
  _tabs->setSelectedItem(kind);
  showKind(kind->type);
}

TowerRankWin::TowerRankWin() : TowerKindsWin("Tower.RankView", TowerUtil::ownType()) {
  constexpr int About = 19007, OwnRank = 19008, Predicted = 19009;
  labelTexts(_panel, 1, {About, OwnRank, Predicted});
  showKind(TowerUtil::ownType());
}

void TowerRankWin::showKind(int type) {
  request(TowerCmd::LIST_RANK, type);
}

void TowerRankWin::updateData(const Topics& typeStack) {
  constexpr int Unranked = 19010, BelowBoard = 19011;
  if (!typeStack.contains(UpdateType::UPDATE_LIST_RANK)) return;
  const Ref<TowerModel> model = TowerModel::instance();
  // A rank of 0 means that the player has none. The forecast has one more case: 10 is shown as a
  // number, while 11 is already below the board.
  const auto words = [](int rank) { return rank == 0 ? textOf(Unranked) : std::to_string(rank); };
  _panel.text("rank")->setText(words(model->rank));
  _panel.text("predictRank")
      ->setText(model->predictRank > PlacesOnBoard ? textOf(BelowBoard)
                                                   : words(model->predictRank));
  listIn<TowerRankComp>(_panel, "list", 5)->updateData(listOf(model->towerRankPlayerArr));
  _panel.show("empty", model->towerRankPlayerArr.empty());
}

TowerRewardRuleWin::TowerRewardRuleWin() : TowerKindsWin("Tower.RewardRuleView", FirstKind) {
  constexpr int About = 19006;
  _panel.label("txt1", About);
  showKind(FirstKind);
}

void TowerRewardRuleWin::showKind(int type) {
  listIn<TowerRewardRuleComp>(_panel, "list", 5)
      ->updateData(rowsById<TowerRankConfig>(type, "type"));
}

}  // namespace features::tower
