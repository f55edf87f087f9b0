/*
 * Runs the scene of one chapter: its map, star boxes, extra reward and the buttons to the
 * neighbouring chapters. refresh takes the chapter from the scene's data and either draws it or
 * asks for its stages, in which case updateData draws it once they arrive. After drawing, windows
 * that are due wait for the dialogue to end. The chapter and its config row are set together, and
 * the other methods rely on both.
 */
#include "features/campaign/chapter/LevelSelectView.h"

#include "features/campaign/CampaignParts.h"
#include "game/dialogs/DungeonOpenUtil.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Texts.h"
#include "game/state/player/UserModel.h"
#include "game/state/story/DialogueMgr.h"
#include "game/state/story/DialogueUtil.h"
#include "game/widgets/frames/Backdrop.h"
#include "game/widgets/numbers/RollingNumber.h"
#include "runtime/display/Shape.h"
#include "ui/pictures/ImageResPathUtil.h"

namespace features::campaign {

namespace {

void announcePassedChapter(int dungeonId) {
  const Ref<DungeonModel> model = DungeonModel::ins();
  // Acts only for the chapter that was just passed. The mark is then cleared even if there is no
  // next chapter to announce, so this happens once.
  if (model->passDungeonID != dungeonId) return;
  if (auto next = CampaignRules::chapter(dungeonId + 1))
    DungeonOpenUtil::openLevelPassTipsWin(next);
  model->passDungeonID = 0;
}

void turnToChapter(const Ref<DungeonInfo>& chapter, const DungeonConfig& row) {
  DungeonUtil::openLevelSelectView(chapter, row.name + "副本");
}

}  // namespace

LevelSelectView::LevelSelectView() {
  addChildAt(_map, 0);
  // Read once, when the view is built. Below this level the buttons for turning chapters stay
  // hidden.
  const bool turnsChapters = playerLevel() >= constant(ConstantType::OPEN_PASS_LV_TIPS);
  _skin.image("energyIcon")
      ->setSource(ImageResPathUtil::getAttributeSImageByBaseID(PlayerAttributeKeys::ENERGY));
  _skin.button("back", {this, &LevelSelectView::goBack});
  _skin.button("prev", {this, &LevelSelectView::goToPrevious})->setVisible(turnsChapters);
  _skin.button("next", {this, &LevelSelectView::goToNext})->setVisible(turnsChapters);
}

std::vector<std::string> LevelSelectView::getPreloads(const Value& sceneData) {
  // Keeps updateData from drawing when stages arrive while files are still loading; refresh sets
  // it again.
  _isPreloaded = false;
  std::vector<std::string> paths = effectFiles({CampaignEffect::BOX_GLOW});
  const Ref<DungeonInfo> chapter =
      pages::chapter.dataOf(sceneData).value_or(pages::Chapter{}).dungeon;
  // Data without a chapter, or a chapter without a config row, adds no picture; refresh then goes
  // to the map.
  if (const auto row = chapter ? LocalDataMgr::getCfg<DungeonConfig>(chapter->baseID) : nullptr) {
    paths.push_back(ImageResPathUtil::getPointBgByID(row->background));
  }
  if (DungeonModel::ins()->pointsMovieID != DungeonModel::NO_MOVIE) {
    std::ranges::copy(effectFiles({CampaignEffect::FIGHT_MARKER}), std::back_inserter(paths));
  }
  return paths;
}

void LevelSelectView::refresh(const Value& sceneData) {
  const pages::Chapter shown = pages::chapter.dataOf(sceneData).value_or(pages::Chapter{});
  const auto row =
      shown.dungeon ? LocalDataMgr::getCfg<DungeonConfig>(shown.dungeon->baseID) : nullptr;
  if (!row) return pages::campaignMap.visit();
  _chapter = shown.dungeon;
  _row = row;
  _isPreloaded = true;
  if (!shown.tips.empty()) {
    TipsView::showTips(shown.tips);
    // Replaces the history entry with one that has no tips, so coming back does not show them
    // again.
    pages::chapter.refreshHistory({_chapter});
  }
  // Stages already in the model are drawn at once. Otherwise the request's answer raises the topic
  // that makes updateData call update.
  DungeonModel::ins()->getPointInfoArrByBaseID(_row->id) ? update()
                                                         : DungeonUtil::loadPointInfo(_row->id);
  showExtraReward();
  showSpecialReward();
  initView();
}

void LevelSelectView::updateData(const Topics& typeStack) {
  // Topics can come before the first refresh, when there is nothing to draw.
  if (!_chapter) return;
  if (typeStack.contains(UpdateType::UPDATE_LOAD_POINT_INFO) && _isPreloaded) update();
  if (typeStack.contains(UpdateType::UPDATE_RECEIVE_STAR_REWARDS)) _bar->showBoxes(*_chapter);
  // A change of level, gold or energy can also lift the obstacle to the next chapter, which
  // showTexts checks again.
  if (typeStack.contains(UpdateType::UPDATE_PLAYER_ATTRIBUTES)) showTexts();
  if (typeStack.contains(UpdateType::UPDATE_DUNGEON_ATK_TIMES)) showExtraReward();
}

void LevelSelectView::update() {
  DialogueModel::instance()->enterDungeon(_chapter);
  DialogueMgr::instance().checkTrrigger(
      {DialogueTriggerType::TRIGGER_FRIST_ENTER_DUNGEON, _row->id});
  _map->update(*_chapter);
  showTexts();
  _skin.button("prev")->setEnabled(CampaignRules::chapter(_row->id - 1) != nullptr);
  _bar->showProgress(*_chapter);
  _bar->showBoxes(*_chapter);
  // Star box and chapter windows must not cover a dialogue that the trigger above may have
  // started.
  DialogueUtil::afterDialogue({this, &LevelSelectView::openDueWindows});
}

void LevelSelectView::showTexts() {
  using Keys = PlayerAttributeKeys;
  showPlayerLevel(_skin);
  _skin.text("levelName")->setText(_row->name);
  _bar->showStars(*_chapter);
  _skin.button("next")->setPale(!obstacleToNext().empty());  // a sweep may bring its level
  rollingNumberIn(_skin, "goldTxt")->rollToValue(playerHas(Keys::GOLDEN));
  _skin.text("energyTxt")->setText(outOf(playerHas(Keys::ENERGY), playerHas(Keys::MAX_ENERGY)));
}

void LevelSelectView::showExtraReward() {
  constexpr Point Place{50, 780};
  // Three things are needed: the chapter has an extra reward, all its stars are won, and the
  // reward is not yet taken. Once one fails, an existing badge is removed.
  const bool isOffered = _row->extraAmount != 0 &&
                         _chapter->starLevel == DungeonUtil::calDungeonStarNum(_row->id) &&
                         !BitUtil::getNumberByIndex(_chapter->rewardStatus, StarBox::EXTRA_REWARD);
  if (!isOffered) return discard(_badge);
  if (!_badge) addChild(_badge = make<PassLevelAnt>());
  _badge->setPosition(Place.x, Place.y);
  _badge->update(_chapter->extraAmount, _row->extraAmount, _row->id);
}

void LevelSelectView::showSpecialReward() {
  // The old cover goes first, since refresh can run again for another chapter that needs none.
  discard(_cover);
  const Ref<Node> box = _bar->showFeatured(*_chapter);
  if (!box || !FeaturedHero::isNews(*_chapter)) return;

  // Measured in this view's coordinates, because the cover is added here and not to the bar.
  const Rect hole = box->getBounds(this);
  auto glass = make<Shape>();
  glass->fillFrame({0, 0, Mobile::rootWidth(), Mobile::rootHeight()}, hole, 0, 0);
  addChild(_cover = make<View>());
  _cover->addChild(glass);
  // The effect sits at the middle of the box: one at x 300 and 80 wide gives 340.
  loopEffect(*_cover, CampaignEffect::CIRCLE, {hole.x + hole.width / 2, hole.y + hole.height / 2});
}

void LevelSelectView::openDueWindows() {
  if (playerLevel() <= constant(ConstantType::OPEN_PASS_LV_TIPS)) return;
  // Copies the id and does not hold the view, so the window can call it later whatever chapter is
  // shown by then.
  const auto announce = [dungeonId = _row->id] { announcePassedChapter(dungeonId); };
  const auto box = StarBox::firstDue(*_chapter);
  // A star box that is due comes first and takes the announcement along as its callback; without
  // one the announcement is made directly.
  box ? DungeonOpenUtil::openLevelBoxRewardWin(_chapter, box->text(), announce) : announce();
}

void LevelSelectView::goBack() {
  GuideMgr::instance().nextStep();
  // With no scene to return to, the campaign map is opened so that the player is not stuck here.
  if (!SceneMgr::instance().back()) pages::campaignMap.visit();
}

void LevelSelectView::goToPrevious() {
  const auto previous = CampaignRules::chapter(_row->id - 1);
  const auto row = LocalDataMgr::getCfg<DungeonConfig>(_row->id - 1);
  // Does nothing when either the chapter's record or its config row is missing.
  if (previous && row) turnToChapter(previous, *row);
}

std::string LevelSelectView::obstacleToNext() const {
  // The checks run from the most basic: no further chapter, then one not yet unlocked, then the
  // level. If the next chapter opens at 40, a player of 35 is told that number and one of 40 gets
  // the empty text.
  const auto row = LocalDataMgr::getCfg<DungeonConfig>(_row->id + 1);
  if (!row) return "已是最后一章";
  if (!CampaignRules::chapter(row->id)) return "激活下一章必须先打败本关boss";
  return playerLevel() < row->openLevel ? std::to_string(row->openLevel) + "等级,才可进入" : "";
}

void LevelSelectView::goToNext() {
  if (const std::string told = obstacleToNext(); !told.empty()) return TipsView::showTips(told);
  // Both lookups can be used unchecked, as an empty obstacle means that the row and the chapter
  // exist.
  turnToChapter(CampaignRules::chapter(_row->id + 1),
                *LocalDataMgr::getCfg<DungeonConfig>(_row->id + 1));
}

void LevelSelectView::openBox(int number) {
  const auto box = StarBox::of(_row->id, number);
  if (!box) return;
  GuideMgr::instance().nextStep();
  // The cover has done its work once a box is opened, and would otherwise keep blocking the rest
  // of the scene.
  discard(_cover);
  DungeonOpenUtil::openLevelBoxRewardWin(_chapter, box->text(), {});
  DungeonModel::ins()->openSpecialID.put(_row->id, true);  // after the window has asked for it
}

Ref<Node> LevelSelectView::switchFun(const std::string& key, const std::string& compValue) {
  // The guide asks for parts by its own keys; a star box is picked by the number in the second
  // argument, and an unknown key gives null.
  if (key == "backBtn") return _skin.part<Node>("back");
  return key == "rewardBox" ? _bar->box(Value(compValue).integer()) : nullptr;
}

}  // namespace features::campaign
