/*
 * Draws the two kinds of ranking board: players for one RankSystemType, and alliances. Each
 * constructor sets the fixed captions and requests the rows; the answer goes into RankModel, and
 * updateData reads the model when the matching topic arrives. Both boards fill their scroller
 * through showRows, and their row classes share showHeadline. A player's figure is picked by the
 * class of the record, its caption by the type of the board.
 */
#include "features/ranks/RankBoards.h"

#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/ranks/RankModel.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/Lists.h"
#include "game/widgets/lists/RowParts.h"

namespace features::ranks {
namespace {

// Text numbers that count up by one, so NotListed is 17007 and StarsCaption 17008; the count
// starts again at 17010. An entry put in the middle would shift those behind it to other texts.
enum Text : int {
  OwnPlace = 17000,
  OwnAlliancePlace,
  OwnAllianceFund,
  AllianceCaption,
  LeaderCaption,
  FundCaption,
  PowerCaption,
  NotListed,
  StarsCaption,
  OwnLayerCaption = 17010,
  LayerAndStars,
  BloodWarCaption,
};

std::string ownCaptionOf(int type) {
  if (type == RankSystemType::LEVEL) return "LV.";
  if (type == RankSystemType::FIGHT) return textOf(PowerCaption);
  return textOf(type == RankSystemType::DUNGEON ? StarsCaption : OwnLayerCaption);
}

// The level board falls through to the power caption here, while ownCaptionOf gives it "LV.": its
// rows show power, but the player's own line shows the level.
std::string rowCaptionOf(int type) {
  if (type == RankSystemType::DUNGEON) return textOf(StarsCaption);
  return textOf(type == RankSystemType::BLOODWAR ? BloodWarCaption : PowerCaption);
}

/// What stands in the value column.
std::string figureOf(const Ref<RankedPlayer>& player) {
  // The class of the record decides, not the type of the board; a record of none of these three
  // classes gives an empty figure.
  if (const auto row = player.as<PlayerRankVO>()) return std::to_string(row->fightCapcity);
  if (const auto row = player.as<DungeonRankVO>()) return std::to_string(row->amount);
  const auto row = player.as<BloodWarRankVO>();
  return row ? textOf(LayerAndStars, row->layer, row->amount) : "";
}

void showHeadline(const Skin& row, int place, const std::string& name, int level) {
  showPlace(row, "bg", "rankTF", place);
  row.text("nameTF")->setText(name);
  row.text("lvTF")->setText(levelText(level));
}

class RankSysRender : public ListRow<Ref<RankedPlayer>> {
 public:
  RankSysRender() : ListRow("RankSys.RankComp") {}

 private:
  void build() override { skin().onTap("touch", {this, &RankSysRender::viewLineup}); }
  void viewLineup() { pages::otherLineup.open({row()->id, row()->name, row()->allianceName}); }

  void show(const Ref<RankedPlayer>& player) override {
    const std::string& alliance = player->allianceName;
    showHeadline(skin(), player->rank, player->name, player->level);
    skin().show("vip", player->vipLevel > 0);
    // Frames are one ahead of the level: VIP 3 stops at frame 4. Level 0 has its badge hidden
    // above and needs no frame.
    if (player->vipLevel > 0) skin().part("vip")->gotoAndStop(player->vipLevel + 1);
    skin().text("allianceTF")->setText(alliance.empty() ? "" : "【" + alliance + "】");
    cellIn(skin(), "box")->setImgSource(ItemType::CARD, player->icon);
    // A row does not know its board, so the caption follows crtType, which
    // RankSystemPage::showBoard sets before it makes the board.
    skin().text("descTF")->setText(rowCaptionOf(RankModel::instance()->crtType));
    skin().text("valueTF")->setText(figureOf(player));
  }
};

class RankAllianceRender : public ListRow<Ref<AllianceRankVO>> {
 public:
  RankAllianceRender() : ListRow("RankSys.AllianceRankComp") {}

 private:
  void build() override {
    skin().label("allDescTF", AllianceCaption);
    skin().label("onwerDescTF", LeaderCaption);
    skin().label("descTF", FundCaption);
  }
  void show(const Ref<AllianceRankVO>& alliance) override {
    showHeadline(skin(), alliance->rank, alliance->name, alliance->level);
    skin().text("ownerTF")->setText(alliance->leaderName);
    skin().text("valueTF")->setText(std::to_string(alliance->todayFund));
  }
};

template <class Row, class Rows>
void showRows(const Skin& board, const Rows& rows) {
  constexpr int Gap = 0, RowsKept = 3;
  scrollerIn<VList>(board, "roll", classOf<Row>(), Gap, RowsKept)->updateData(listOf(rows));
  board.show("empty", rows.empty());
}

}  // namespace

RankSysView::RankSysView(int type) : _type(type) {
  _skin.label("rankDescTF", OwnPlace);
  _skin.text("lvDescTF")->setText(ownCaptionOf(type));
  RankRequests::loadBoard(type);
}

// The topic does not say which board has changed, so the view reads the rows of its own type
// again.
void RankSysView::updateData(const Topics& typeStack) {
  if (!typeStack.contains(UpdateType::UPDATE_RANK_LIST)) return;
  showRows<RankSysRender>(_skin, RankModel::instance()->getRankList(_type));
  const Ref<RankedPlayer> own = RankModel::instance()->getMyRank(_type);
  // Without a record of the player, the place and figure stay as they were; a record with rank 0
  // or below shows the text for not listed instead.
  if (!own) return;
  _skin.text("rankTF")->setText(own->rank > 0 ? std::to_string(own->rank) : textOf(NotListed));
  _skin.text("lvTF")->setText(_type == RankSystemType::LEVEL ? std::to_string(own->level)
                                                             : figureOf(own));
}

RankSysAllianceView::RankSysAllianceView() {
  _skin.label("rankDescTF", OwnAlliancePlace);
  _skin.label("descTF", OwnAllianceFund);
  RankRequests::loadBoard(RankSystemType::ALLIANCE_ACTIVE);
}

void RankSysAllianceView::updateData(const Topics& typeStack) {
  if (!typeStack.contains(UpdateType::UPDATE_RANK_ALLIANCE_LIST)) return;
  showRows<RankAllianceRender>(_skin, RankModel::instance()->allianceRankList());
  const Ref<AllianceRankVO> own = RankModel::instance()->allianceVo();
  // Here a missing record itself means that the alliance is not listed, and the fund is then
  // cleared.
  _skin.text("rankTF")->setText(own ? std::to_string(own->rank) : textOf(NotListed));
  _skin.text("valueTF")->setText(own ? std::to_string(own->todayFund) : "");
}

}  // namespace features::ranks
