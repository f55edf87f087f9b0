/*
 * Fills and handles the rows of two lists, chapters and elite stages, which share one skin. Each
 * show() gathers stars, goods, lock text and enabled state in a Look and passes it to showLook,
 * which draws them. Marks of a row's own, such as the passed icon, must be added to _added after
 * that call, because showLook discards the old view and makes a new one. A click repeats the
 * checks behind the lock text before it moves the guide on and opens anything.
 */
#include "features/campaign/stages/LevelListComp.h"

#include "features/campaign/CampaignParts.h"
#include "features/campaign/stages/LevelListWin.h"
#include "game/guide/GuideMgr.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/Touches.h"
#include "ui/pictures/ImageResPathUtil.h"

namespace features::campaign {

void LevelListRewardItem::show(const RewardVO& goods) {
  constexpr double Scale = 0.6;
  constexpr int BeforeTheCell = 1;
  shrinkTo(Scale);
  setRewardVO(goods);
  setItemName("");
  clickToOpenView();
  // The higher priority puts this listener ahead of the cell's own click, so that during a guide
  // the tap is stopped before it can open the goods.
  on(
      PointerEvent::Click,
      [](Event& tap) {
        if (GuideMgr::instance().isGuideing()) tap.stopAtOnce();
      },
      BeforeTheCell);
}

template <class Config>
void LevelListBaseComp<Config>::build() {
  const Skin& skin = this->skin();
  skin.button("btn", {this, &LevelListBaseComp::onClickHandler});
}

template <class Config>
void LevelListBaseComp<Config>::showLook(const Config& config, const Look& look) {
  const Skin& skin = this->skin();
  skin.text("screenName")->setText(config.name);
  skin.text("starNum")->setHtmlText(CampaignRules::starCountText(look.stars, look.totalStars));
  skin.text("openLv")->setText(look.lockText);
  skin.part("titleMC")->gotoAndStop(look.title);
  skin.image("picture")->setSource(ImageResPathUtil::getDungeonLevelBorder(config.background));
  // Touches pass through everything but "btn", so a press on the name or picture still reaches the
  // button. The loop runs before the new _added joins the children, which leaves the goods icons
  // touchable in an enabled row.
  for (const Ref<Node>& part : skin.root()->children()) {
    if (part->name() != "btn") letTouchesThrough(*part);
  }

  discard(_added);
  skin.root()->addChild(_added = make<View>());
  updateHList(look.goods);
  if (!look.enabled) letTouchesThrough(*_added);
  // The empty list matters: it takes the grey off a row that was disabled in an earlier fill.
  skin.root()->setFilters(look.enabled ? std::vector<Filter>() : std::vector{Filter::grey()});
}

template <class Config>
void LevelListBaseComp<Config>::updateHList(const std::vector<RewardVO>& goods) {
  constexpr std::size_t MostIcons = 6;
  constexpr double FirstX = 5, IconStep = 60.6;
  const Rect strip = this->skin().area("strip");
  // Goods after the sixth are left out. With strip.x 10, the third icon (i = 2) comes to 10 + 5 +
  // 121.2, rounded to 136.
  for (std::size_t i = 0; i < std::min(goods.size(), MostIcons); ++i) {
    auto icon = make<LevelListRewardItem>();
    icon->show(goods[i]);
    icon->setPosition(std::round(strip.x + FirstX + IconStep * i), strip.y);
    _added->addChild(icon);
  }
}

// The template's bodies are in this source file, so each config type used for a row needs its
// instantiation here, or linking fails.
template class LevelListBaseComp<DungeonConfig>;
template class LevelListBaseComp<EliteDungeonConfig>;

void LevelListComp::show(const Ref<DungeonConfig>& chapter) {
  Look look{.totalStars = DungeonUtil::calDungeonStarNum(chapter->id),
            .enabled = vo() != nullptr,
            .goods = CampaignRules::goodsOf(chapter->dropReward)};
  // A chapter not yet open is grey and names the one before it by id, so chapter 7 points to 6. An
  // open chapter above the player's level keeps its colours and shows the level instead.
  if (!look.enabled) {
    look.lockText = CampaignRules::passFirstText(chapter->id - 1);
  } else {
    look.stars = vo()->starLevel;
    if (playerLevel() < chapter->openLevel)
      look.lockText = std::to_string(chapter->openLevel) + "级开放";
  }
  showLook(*chapter, look);
  skin().show("pass", CampaignRules::isPassed(chapter->id));
  if (DungeonUtil::dungeonBoxGetByDungeonID(chapter->id)) {
    // Placed in _added, the effect goes away with the next fill, when the box may have been taken.
    loopEffect(*_added, CampaignEffect::BOX_DUE, {550, 50});
  }
}

void LevelListComp::onClickHandler() {
  constexpr int OpensAtLevel = 12005;
  // Held in a local so that the last call needs nothing from this row once its window has been
  // closed.
  const Ref<DungeonInfo> chapter = vo();
  if (!chapter) return TipsView::showTips(CampaignRules::passFirstText(row()->id - 1));
  if (playerLevel() < row()->openLevel) {
    return TipsView::showTips(textOf(OpensAtLevel, row()->openLevel));
  }
  GuideMgr::instance().nextStep();
  Managers::windows().close<LevelListWin>();
  DungeonUtil::openLevelSelectView(chapter);
}

void LevelEliteListComp::show(const Ref<EliteDungeonConfig>& stage) {
  constexpr Point PassInset{40, 30};
  Look look{.totalStars = DungeonUtil::calPointStarNum(stage),
            .enabled = isReached(),
            .goods = CampaignRules::dropsOf(CampaignRules::eliteDropId(*stage))};
  if (!look.enabled) {
    look.lockText = reachFirstText();
  } else {
    // Capped at the total, so 4 recorded stars of 3 are shown as 3.
    look.stars = std::min(DungeonUtil::getEliteStar(stage->id), look.totalStars);
    if (const auto chapter = chapterInTheWay())
      look.lockText = CampaignRules::passFirstText(*chapter);
  }
  // A stage not yet reached keeps 0 stars and so gets the first-win title as well.
  look.title = look.stars == 0 ? FIRST_WIN : DROPS;
  showLook(*stage, look);
  if (!look.enabled || look.stars < look.totalStars) return;

  const Ref<Clip> passed = Skin(*_added, "BloodWar.PassIcon").root();
  // Set in from the right edge: a row 500 wide and an icon 80 wide give x 380.
  passed->setPosition(width() - passed->width() - PassInset.x, PassInset.y);
  letTouchesThrough(*passed);
}

void LevelEliteListComp::onClickHandler() {
  // A stage not reached ignores the press without a tip; its lock text already names the stage to
  // pass.
  if (!isReached()) return;
  if (const auto chapter = chapterInTheWay())
    return TipsView::showTips(CampaignRules::passFirstText(*chapter));
  GuideMgr::instance().nextStep();
  pages::eliteStage.open(id());
}

// Stages are reached in order of id: if the newest is 12, then 12 and all below it count. Without
// a newest stage none does.
bool LevelEliteListComp::isReached() const {
  const auto newest = DungeonModel::ins()->getNewestElitePointVO();
  return newest && newest->baseID >= id();
}

std::string LevelEliteListComp::reachFirstText() const {
  constexpr int PassStageFirst = 12009;
  // The first stage has no predecessor in the config, so its text stays empty.
  const auto before = LocalDataMgr::getCfg<EliteDungeonConfig>(id() - 1);
  return before ? textOf(PassStageFirst, before->name) : "";
}

std::optional<int> LevelEliteListComp::chapterInTheWay() const {
  const auto point = LocalDataMgr::getCfg<PointConfig>(row()->pointId);
  // A stage whose point has no config row is treated as having no chapter in its way.
  if (!point || CampaignRules::isPassed(point->dungeonId)) return {};
  return point->dungeonId;
}

}  // namespace features::campaign
