/*
 * Shows another player's or a robot's lineup: a row of heads and a set of card pages that choose a
 * position, and a panel about the hero there. A robot's heroes are put into `UserModel` at once, a
 * player's are requested and shown when the topic arrives; both ways end in `showLineup`. The
 * chosen position is shared through `BattleModel`, and `showPosition` brings heads, pages and
 * panel in line with it.
 */
#include "features/lineup/other/OtherPlayerBattleView.h"

#include "data/types/ColorType.h"
#include "game/state/Texts.h"
#include "game/state/arena/ArenaUtil.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/goods/rules/FateUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/OpenPageUtil.h"
#include "game/widgets/cards/HeroParts.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/Lists.h"

namespace features::lineup {

namespace {

Ref<Hero> otherHeroAt(int position) {
  // Positions count from 0 in this window and from 1 in `UserModel`.
  return UserModel::getIns()->getOtherPlayerHeroByPosition(position + 1);
}

class OtherBattleHeadRender : public ListRow<int> {
 public:
  OtherBattleHeadRender() : ListRow("battle.otherHeadItem") {}

 private:
  void build() override { on(PointerEvent::Click, {this, &OtherBattleHeadRender::tapped}); }
  void show(const int& position) override {
    const Ref<RoleConfig> role = owner<OtherPlayerBattleView>()->roleAt(position);
    const Ref<Grid> cell = cellIn(skin(), "icon");
    // An empty position is cleared explicitly, so the row cannot keep the picture of an earlier
    // hero.
    role ? cell->setImgSource(ItemType::CARD, role->id) : cell->clear();
  }
  void showSelected(bool selected) override { skin().show("selectedMC", selected); }
  void tapped() {
    const Ref<BattleModel> model = BattleModel::instance();
    // The exchange stores the new position and returns the old one, so tapping the selected head
    // again announces nothing.
    if (std::exchange(model->battleSelectIndex, row()) != row()) model->battleSelectChange();
  }
};

class OtherBattleHeroCardRender : public ListRow<int> {
 public:
  OtherBattleHeroCardRender() : ListRow("battle.otherCardItem") {}

 private:
  void build() override { skin().onTap("cardMC", {this, &OtherBattleHeroCardRender::tapped}); }
  void show(const int& position) override {
    const Ref<RoleConfig> role = owner<OtherPlayerBattleView>()->roleAt(position);
    // An empty position is drawn from a blank role, as `showFigure` is given a reference and not a
    // pointer.
    showFigure(skin().in("cardMC"), role ? *role : *make<RoleConfig>());
  }
  void tapped() { owner<OtherPlayerBattleView>()->openHeroAt(row()); }
};

}  // namespace

OtherPlayerBattleView::OtherPlayerBattleView(pages::OtherPlayer player)
    : BaseEquipAlertWin("battle.otherBattleView"), _player(std::move(player)) {
  _panel.closeButton("closeBtn");
  _heads = hListIn<OtherBattleHeadRender>(_panel, "heads", 0);
  _cards = pagesIn<OtherBattleHeroCardRender>(_hero.panel(), "cards",
                                              {this, &OtherPlayerBattleView::cardSettled});
  showTitle(_player.alliance);
  // The index lives in a shared model and may hold another window's choice, so it is reset before
  // `showLineup` reads it.
  BattleModel::instance()->battleSelectIndex = 0;
  if (isRobot()) {
    takeRobot();
    showLineup();
  } else {
    UserModel::getIns()->otherPlayerInfoRequire(_player.playerId, _player.name);
  }
}

void OtherPlayerBattleView::updateData(const Topics& typeStack) {
  // `UserModel` has one set of data for the other player, so a robot's heroes are put back before
  // the lineup is drawn again.
  if (typeStack.contains(UpdateType::UPDATE_OTHER_PLAYER_INFO)) {
    // A robot's window hears of it only by a late answer about somebody else.
    isRobot() ? takeRobot() : showTitle(UserModel::getIns()->otherPlayerAllianceName);
    showLineup();
  }
  if (typeStack.contains(UpdateType::UPDATE_BATTLE_SELECT_CHANGE))
    showPosition(BattleModel::instance()->battleSelectIndex, true);
}

// Who it is

bool OtherPlayerBattleView::isRobot() const {
  return _player.type == HeroUtil::MONSTER;
}

// Stores the robot's name and heroes in the fields that the rest of the window reads, so drawing
// needs no separate path. The robot's id travels as text and is turned into a number here. The
// fates are worked out last, on the heroes just stored.
void OtherPlayerBattleView::takeRobot() const {
  const Ref<UserModel> user = UserModel::getIns();
  user->otherPlayerName = _player.name;
  user->otherPlayerHero = ArenaUtil::robArenaHeros(toInt32(_player.playerId));
  FateUtil::updateHeroFate(user->otherPlayerHero);
}

// Null both for an empty position and for a hero whose row is not found; the callers treat the two
// alike.
Ref<RoleConfig> OtherPlayerBattleView::roleAt(int position) const {
  const Ref<Hero> hero = otherHeroAt(position);
  return hero ? HeroUtil::getRoleConfigByTypeBaseId(hero->base, _player.type, _player.name)
              : nullptr;
}

void OtherPlayerBattleView::openHeroAt(int position) const {
  if (!roleAt(position)) return;
  OpenPageUtil::openInFront(
      pages::heroInfo,
      {otherHeroAt(position), pages::HeroInfoMode::OTHER_PLAYER, _player.type, _player.name});
}

/// The open positions and the next one.
int OtherPlayerBattleView::headCount() const {
  constexpr int LevelWithoutMainCard = 6;
  if (isRobot()) return BattleUtil::battleArrangeCount;
  const Ref<Hero> mainCard = UserModel::getIns()->getOtherPlayerMainRole();
  const int open = BattleUtil::battleOpenCount(mainCard ? mainCard->level : LevelWithoutMainCard);
  // With 3 positions open there are 4 heads; once all are open, the limit keeps a further one from
  // being added.
  return std::min(open + 1, BattleUtil::battleArrangeCount);
}

// Showing

void OtherPlayerBattleView::showTitle(const std::string& alliance) {
  // The text is set as HTML, so the names are escaped first and the color is added after. Escaping
  // the finished string would show the markup as text.
  const std::string bracketed =
      colored("【" + StringUtil::escapeHTML(alliance) + "】", ColorType::LIGHT_YELLOW);
  _panel.text("nameTxt")->setHtmlText(StringUtil::escapeHTML(_player.name) +
                                      (alliance.empty() ? "" : bracketed));
}

void OtherPlayerBattleView::showLineup() {
  _hero.panel().root()->setVisible(true);
  _heads->updateData(positionsUpTo(headCount()));
  _cards->updateData(positionsUpTo(BattleUtil::battleArrangeCount));
  // Keeps the position chosen before the data came, and goes there without a tween.
  showPosition(BattleModel::instance()->battleSelectIndex, false);
}

void OtherPlayerBattleView::showPosition(int position, bool tween) {
  // A position outside the lineup, such as -1, falls back to 0. The corrected value is written to
  // the model too, so the two agree.
  _shown = position >= 0 && position < BattleUtil::battleArrangeCount ? position : 0;
  BattleModel::instance()->battleSelectIndex = _shown;
  _heads->accessItem(_shown, tween, nullptr, false, false);
  _heads->setSelectedIndex(_shown);
  // After a swipe the pages are already there and are not moved again.
  if (_cards->currentIndex() != _shown) _cards->accessItem(_shown, tween);
  _hero.setInfo(otherHeroAt(_shown), roleAt(_shown));
}

void OtherPlayerBattleView::cardSettled(int position) {
  // Ends the circle between pages and heads: a move started by `showPosition` settles on `_shown`
  // and stops here. A swipe from 0 to 1 arrives with 1 while `_shown` is still 0, and so moves the
  // heads and the panel along.
  if (position != _shown) showPosition(position, true);
}

}  // namespace features::lineup
