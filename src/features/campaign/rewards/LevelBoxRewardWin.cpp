/*
 * Shows one star box of a chapter with its goods and the state of its claim. The box arrives as a
 * text, and its drop is looked up by chapter and number. Both ways out advance the guide and close
 * the window, but claim hands the callback on with the request, while dismiss calls it directly. A
 * hero joins the window only for the chapter's featured box, and only while isNews holds.
 */
#include "features/campaign/rewards/LevelBoxRewardWin.h"

#include "core/utilities/Split.h"
#include "data/RolePathUtil.h"
#include "features/campaign/DungeonRequests.h"
#include "game/guide/GuideMgr.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/Lists.h"
#include "game/widgets/lists/RowParts.h"

namespace features::campaign {

namespace {

class LevelBoxRewardItemBox : public ListRow<RewardVO> {
 public:
  LevelBoxRewardItemBox() : ListRow("Level.GoodsCell") {}

 private:
  Ref<RewardItemBox> cell() { return cellIn<RewardItemBox>(skin(), "cell", Align::RIGHT_BOTTOM); }
  void build() override { cell()->clickToOpenView(); }
  void show(const RewardVO& goods) override {
    cell()->setRewardVO(goods);
    cell()->setNum(goods.num);
  }
};

StarBox boxNamed(const std::string& boxInfo, int dungeonId) {
  std::vector<int> fields = splitIntegers(boxInfo);
  // Pads a short text with zeros, so that both reads below stay in range: a lone 5 becomes 5 stars
  // and box number 0.
  fields.resize(2);
  const auto inTable = StarBox::of(dungeonId, fields[1]);
  // The text gives the stars first and then the number; the table adds only the drop, which is 0
  // for a box it does not list.
  return {.number = fields[1], .stars = fields[0], .dropId = inTable ? inTable->dropId : 0};
}

}  // namespace

// _chapter is declared before _box, so vo has already been moved into it when boxNamed reads the
// baseID. Swapping the two members would break this.
LevelBoxRewardWin::LevelBoxRewardWin(Ref<DungeonInfo> vo, const std::string& boxInfo,
                                     Callback<> fun)
    : _chapter(std::move(vo)), _box(boxNamed(boxInfo, _chapter->baseID)), _fun(std::move(fun)) {
  centreModal(*_skin.root());
  _skin.button("close", {this, &LevelBoxRewardWin::dismiss});
  showState();
  showGoods();
  const auto hero = FeaturedHero::of(_chapter->baseID);
  if (hero && hero->box == _box.number && FeaturedHero::isNews(*_chapter)) showHero(*hero);
}

void LevelBoxRewardWin::showState() {
  const bool isReached = _box.isReached(*_chapter);
  _skin.button("reward", {this, &LevelBoxRewardWin::claim});
  // Taken counts only together with reached, so a box short of its stars is passed on as neither.
  showClaim(_skin, "reward", "giftState", isReached, isReached && _box.isTaken(*_chapter));
  _skin.text("stars")->setText(std::to_string(_box.stars));
}

void LevelBoxRewardWin::showGoods() {
  constexpr int Gap = 25;
  hListIn<LevelBoxRewardItemBox>(_skin, "goods", Gap)
      ->updateData(listOf(CampaignRules::dropsOf(_box.dropId)));
}

void LevelBoxRewardWin::showHero(const FeaturedHero& hero) {
  const Skin speech("Level.ConverstationBorder");
  speech.text("info")->setHtmlText(textOf(hero.textId));
  speech.root()->setPosition(hero.speechPlace.x, hero.speechPlace.y);
  addChildAt(speech.root(), 0);

  auto picture = make<SimpleImg>();
  picture->setSource(RolePathUtil::roleCard3URL(hero.img));
  picture->setPosition(hero.place.x, hero.place.y);
  // Inserted at index 0 after the speech, so the picture lies beneath the speech, and both lie
  // beneath the window's skin.
  addChildAt(picture, 0);
}

void LevelBoxRewardWin::claim() {
  constexpr const char* ClaimSound = "1013";
  GuideMgr::instance().nextStep();
  // The callback travels with the request and is not called here, so it does not run merely
  // because the window closes.
  DungeonRequests::claimStarBox({_chapter, _box.number, _fun});
  close();
  SoundManager::instance().normalPlay(ClaimSound);
}

void LevelBoxRewardWin::dismiss() {
  GuideMgr::instance().nextStep();
  close();
  _fun();
}

Ref<Node> LevelBoxRewardWin::switchFun(const std::string& key, const std::string&) {
  if (key == "rewardBtn") return _skin.part<Node>("reward");
  return key == "closeBtn" ? _skin.part<Node>("close") : nullptr;
}

}  // namespace features::campaign
