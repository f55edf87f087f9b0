/*
 * Shows the rewards for the bands of places on the ranking. The window requests nothing from the
 * server: its constructor lists the EscortRankConfig entries from LocalDataMgr once. Each row
 * colours its title by place and puts its goods into a strip inside a sideways scroller.
 */
#include "features/escort/EscortRewardPrePWin.h"

#include "game/state/escort/EscortUtil.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/Lists.h"

namespace features::escort {
namespace {

class EscortRewardComp : public ListRow<Ref<EscortRankConfig>> {
 public:
  EscortRewardComp() : ListRow("Escort.RewardComp") {}

 private:
  static constexpr std::size_t ROLL_COUNT = 5;  // from so many goods on they scroll

  void build() override {
    _goods = rewardsIn(skin(), "goods");
    _scroller = scrollerOver<HMoveScroller>(skin(), "roll", _goods);
  }
  void show(const Ref<EscortRankConfig>& band) override {
    const EscortUtil::RankInfo info = EscortUtil::getEscortRankinfo(band);
    skin()
        .text("rankingTF")
        ->setHtmlText(
            StringUtil::setHtmlString(info.desc, colourOf(EscortUtil::getEscortRank(band))));
    _goods->show(band->rewards);
    // The strip has just been refilled, so the scroller has to be told that its content changed.
    _scroller->contentUpdate();
    // Four goods keep the strip still, five let it scroll. It is set either way, so a row given
    // another band does not keep the former state.
    _scroller->setRollTriggleAble(info.rewards.size() >= ROLL_COUNT);
  }
  static std::uint32_t colourOf(int place) {
    constexpr std::uint32_t Third = 0x33FFFF;
    // This colour is a plain number rather than a ColorType, so it returns before the conversion.
    // Place 1 gives RED, 2 PURPLE, 3 this value, and any other GREEN.
    if (place == 3) return Third;
    return ColorType::colorIntValue(place == 1   ? ColorType::RED
                                    : place == 2 ? ColorType::PURPLE
                                                 : ColorType::GREEN);
  }

  Ref<RewardStrip> _goods;
  Ref<HMoveScroller> _scroller;
};

}  // namespace

EscortRewardPrePWin::EscortRewardPrePWin() : BaseEquipAlertWin("Escort.RewardPrePanel") {
  constexpr int Rules = 16027;
  _panel.closeButton("closeBtn");
  _panel.label("descTF", Rules);
  listIn<EscortRewardComp>(_panel, "list", 0)
      ->updateData(listOf(LocalDataMgr::getAllCfgsByName<EscortRankConfig>()));
}

}  // namespace features::escort
