/*
 * Lists what may go into one gear slot of a hero and puts the chosen piece on. refresh takes hero,
 * slot and candidates from the scene data, later topics fetch the candidates anew from BattleUtil,
 * and both ways end in fill, which sorts and shows them. A tap on a row's button goes to choose,
 * which may ask first, and then to putOn, which sends the request through dress. The flag
 * showEquipGuide in BattleModel decides whether the hint on where to get more may open.
 */
#include "features/lineup/pickers/ChangeEquipView.h"

#include "features/lineup/BattleStep.h"
#include "features/lineup/pickers/GearChoice.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Texts.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/widgets/cards/HeroParts.h"
#include "game/widgets/lists/Lists.h"

namespace features::lineup {

namespace {

class ChangeEquipRender : public ListRow<GearCandidate> {
 public:
  ChangeEquipRender() : ListRow("battle.changeEquipItem") {}

  Ref<Node> equipBtn() { return skin().part<Node>("equipBtn"); }

 private:
  void build() override {
    skin().button("equipBtn", {this, &ChangeEquipRender::choose});
    skin().onTap("cardMC", {this, &ChangeEquipRender::openInfo});
  }

  void show(const GearCandidate& candidate) override {
    // detailsOf needs the table row of the piece and does not check for it, so a piece without a
    // look ends here.
    const std::optional<WornGoods> look = lookOf(candidate.gear);
    if (!look) return;
    const GearDetails details = detailsOf(candidate.gear);
    skin().part("cardMC.bgMC")->gotoAndStop(look->star);
    skin().part("cardMC.typeMC")->gotoAndStop(details.mainType);
    skin().image("cardMC.picture")->setSource(details.picture);
    skin().text("cardMC.levelTxt")->setText(levelText(look->level));
    skin().text("nameTxt")->setHtmlText(withRanks(look->name, details.bonus));
    skin().text("propertyTxt")->setHtmlText(details.properties);
    showPotential(skin(), details.potential);
    showRemarks(candidate);
  }

  /// Who wears it, and under that the fates, which move up when nobody does.
  void showRemarks(const GearCandidate& candidate) {
    constexpr int WornByText = 6;
    const Ref<Hero> wearer = wearerOf(candidate.gear);
    const std::string fates = fateCountLabel(candidate.fateCount);
    skin()
        .text("describeTxt")
        ->setHtmlText(wearer ? textOf(WornByText, shownRow(wearer)->name) : fates);
    skin().text("fateTxt")->setHtmlText(wearer ? fates : "");
  }

  // The row leaves this to its window, which knows the hero and the slot to fill.
  void choose() { owner<ChangeEquipView>()->choose(row().gear); }
  void openInfo() { openGearInfo(row().gear); }
};

}  // namespace

ChangeEquipView::ChangeEquipView()
    : BackdropScene("battle.changeEquipView"),
      _list(tilesIn<ChangeEquipRender>(_skin, "list", 2, 0, 0)) {
  _skin.backButton("closeBtn");
}

void ChangeEquipView::refresh(const Value& sceneData) {
  // Frames of titleMC, counted from 1. Every main type that is neither mount nor treasure gets the
  // equipment title.
  enum Title { EQUIP = 1, TREASURE, MOUNT };
  _change = pages::changeEquip.dataOf(sceneData).value_or(pages::ChangeEquip{});
  const int type = _change.mainType;
  _skin.part("titleMC")->gotoAndStop(type == EquipType::MAIN_MOUNT      ? MOUNT
                                     : type == EquipType::MAIN_TREASURE ? TREASURE
                                                                        : EQUIP);
  // Runs before the flag is raised below, so it still heeds a flag that putOn has lowered. An
  // opening after a change thus stays quiet once, while later list topics may open the hint again.
  tellWhereToGet();
  fill();
  BattleModel::instance()->showEquipGuide = true;
}

void ChangeEquipView::updateData(const Topics& typeStack) {
  const bool isNewList = typeStack.containsAny(
      {UpdateType::UPDATE_BATTLE_LIST_EQUIP, UpdateType::UPDATE_TREASURE_LIST});
  // UPDATE_USER_EQUIP alone refreshes the rows but never opens the hint, which needs one of the
  // two list topics.
  if (!isNewList && !typeStack.contains(UpdateType::UPDATE_USER_EQUIP)) return;
  _change.candidates = BattleUtil::getChangeEquipList(_change.hero, _change.mainType);
  if (isNewList) tellWhereToGet();
  fill();
}

void ChangeEquipView::fill() {
  sortCandidates(_change.candidates);
  _list->updateData(listOf(_change.candidates));
  initView();
}

void ChangeEquipView::tellWhereToGet() const {
  // Pieces worn by other heroes do not count as free, so even a long list can lead to the hint.
  const bool isAnyFree = std::ranges::any_of(_change.candidates, isFree, &GearCandidate::gear);
  if (isAnyFree || !BattleModel::instance()->showEquipGuide) return;
  // A worn piece shows by its kind what to look for; for an empty slot there is only the main type
  // to go by.
  if (_change.worn) {
    const int kind =
        _change.worn.equip ? QuickGuideType::NONE_EQUIP : QuickGuideType::NONE_TREASURE;
    QuickGuideUtil::openLevelQuickGuideView(kind, kind);
  } else {
    QuickGuideUtil::openLevelQuickGuideViewByEquipType(_change.mainType);
  }
}

// Dressing

void ChangeEquipView::choose(const Gear& gear) {
  constexpr int TakeFromText = 4000;
  const Ref<Hero> wearer = wearerOf(gear);
  const std::optional<WornGoods> look = lookOf(gear);
  // The question needs both names, so without a known wearer or a look the piece goes on at once.
  if (!wearer || !look) return putOn(gear);
  Managers::alerts().ask(textOf(TakeFromText, look->name, shownRow(wearer)->name),
                         {this, &ChangeEquipView::putOn, gear});
}

void ChangeEquipView::putOn(const Gear& gear) {
  GuideMgr::instance().nextStep();
  // Lowered before the request, so that list topics arriving after it do not open the hint when
  // the last free piece has just been used. It stays down until the next refresh.
  BattleModel::instance()->showEquipGuide = false;
  dress(_change.hero->id, _change.mainType, gear);
}

// The guide

Ref<Node> ChangeEquipView::switchFun(const std::string& key, const std::string& compValue) {
  constexpr int AnyToRefine = -1;
  if (key != BattleStep::EQUIP) return nullptr;
  // A row counted from 0, or -1 for the first free piece that can be refined.
  const int asked = Value(compValue).integer();
  const int index = asked == AnyToRefine ? firstFreeToRefine() : asked;
  const auto row = _list->getItem(index).as<ChangeEquipRender>();
  if (!row) return nullptr;
  _list->accessItem(index, false, nullptr, true, false);
  return row->equipBtn();
}

/// Beyond the last row when there is none.
int ChangeEquipView::firstFreeToRefine() const {
  // The index fits the rows because fill sorts this same vector before listing it. With 5
  // candidates and no match, found is the end and the result is 5, for which there is no row, so
  // switchFun returns nothing.
  const auto fits = [](const Gear& gear) { return isFree(gear) && canBeRefined(gear); };
  const auto found = std::ranges::find_if(_change.candidates, fits, &GearCandidate::gear);
  return static_cast<int>(found - _change.candidates.begin());
}

}  // namespace features::lineup
