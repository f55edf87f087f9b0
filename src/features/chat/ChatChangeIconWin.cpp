/*
 * Lets the player pick a chat portrait from the heroes he owns, sorted into tabs by stars. showTab
 * fills _baseIds and the tiles together, selectTile marks one of them, and confirm sends the base
 * id found at the marked index. The default switch stands for the main hero's portrait and is
 * saved as a habit of its own.
 */
#include "features/chat/ChatChangeIconWin.h"

#include "data/types/HabitType.h"
#include "data/types/ItemType.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/player/HabitMgr.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/goods/Cells.h"
#include "game/widgets/lists/Lists.h"
#include "net/commands/UserCmd.h"

namespace features::chat {
namespace {

class ChatIconItemBox : public ListRow<int> {
 public:
  ChatIconItemBox() : ListRow("Chat.IconItem") {}

 private:
  void build() override { on(PointerEvent::Click, {this, &ChatIconItemBox::tapped}); }
  void show(const int& baseId) override {
    cellIn(skin(), "cell")->setImgSource(ItemType::CARD, baseId);
  }
  void showSelected(bool selected) override { skin().show("selection", selected); }
  // The row only reports its id; the window does the marking, so that tile, OK button and default
  // switch change together.
  void tapped() { owner<ChatChangeIconWin>()->choose(row()); }
};

// An id without a config row counts as zero stars.
int starsOf(int baseId) {
  const Ref<RoleConfig> row = LocalDataMgr::getCfg<RoleConfig>(baseId);
  return row ? row->starLevel : 0;
}

int mainPortrait() {
  const Ref<Hero> main = HeroModel::instance()->getMainRoleCard();
  return main ? main->base : 0;
}

std::vector<int> portraitsWith(int stars) {
  std::vector<int> baseIds;
  for (const Ref<Hero>& hero : HeroModel::instance()->heroHash().values()) {
    // Several heroes may share a base, and each portrait should appear once.
    if (starsOf(hero->base) == stars && std::ranges::count(baseIds, hero->base) == 0)
      baseIds.push_back(hero->base);
  }
  return baseIds;
}

}  // namespace

ChatChangeIconWin::ChatChangeIconWin()
    : BaseEquipAlertWin("Chat.ChangeIconView"),
      _tabs(tabsIn(_panel, {"star3", "star4", "star5", "star6"},
                   {this, &ChatChangeIconWin::showTab})),
      _tiles(tilesIn<ChatIconItemBox>(_panel, "tiles", 4, 29, 20)),
      _chosen(UserModel::getIns()->userIcon()) {
  constexpr int Advice = 6512;
  _panel.text("txt")->setHtmlText(textOf(Advice));
  _panel.closeButton("close");
  _panel.closeButton("cancel");
  _panel.button("ok", {this, &ChatChangeIconWin::confirm});
  _default->setTxt("默认主角头像");
  _default->setSelected(HabitMgr::instance().getHabitById(HabitType::ICON_STATE).flag());
  _default->on(RadioButton::CLICK, {this, &ChatChangeIconWin::takeDefault});
  keepWith(_panel, _default);
  showChosen();
}

void ChatChangeIconWin::showChosen() {
  // Only ever switches the default on; choose is what turns it off again.
  if (_chosen == mainPortrait()) _default->setSelected(true);
  _tabs->select(starsOf(_chosen) - FewestStars);
}

void ChatChangeIconWin::showTab(int tab) {
  // A portrait with fewer stars than the first tab gives a negative tab, which is ignored. So is
  // the tab already shown, which keeps its scroll position and selection.
  if (tab < 0 || tab + FewestStars == _shownStars) return;
  _shownStars = tab + FewestStars;
  _baseIds = portraitsWith(_shownStars);
  _tiles->setPosition(0);
  _tiles->updateData(listOf(_baseIds));
  _panel.show("empty", _baseIds.empty());
  // Marks the chosen portrait if it is in this tab; otherwise nothing is marked and OK turns pale.
  selectTile(_chosen);
}

void ChatChangeIconWin::selectTile(int baseId) {
  const auto found = std::ranges::find(_baseIds, baseId);
  const int index = found == _baseIds.end() ? -1 : static_cast<int>(found - _baseIds.begin());
  _tiles->setSelectedIndex(index);
  _panel.button("ok")->setPale(index < 0);
  if (index >= 0) _tiles->accessItem(index, false, nullptr, true, false);
}

void ChatChangeIconWin::choose(int baseId) {
  selectTile(baseId);
  // Picking the main hero's portrait by hand counts as choosing the default.
  _default->setSelected(baseId == mainPortrait());
}

void ChatChangeIconWin::takeDefault() {
  if (_default->getSelected()) return;
  _chosen = mainPortrait();
  // If the main portrait is in the tab already shown, showTab would return early, so the tile is
  // marked here.
  if (starsOf(_chosen) == _shownStars) selectTile(_chosen);
  showChosen();
}

void ChatChangeIconWin::confirm() {
  // Needed although OK is pale: an index of -1 must not reach _baseIds.
  if (_tiles->selectedIndex() < 0) return TipsView::showTips("没有选择头像");
  // Tiles and _baseIds have the same order, so the index serves both.
  const int baseId = _baseIds[_tiles->selectedIndex()];
  HabitMgr::instance().setHabitById(HabitType::ICON_STATE, _default->getSelected());
  requestWith(baseId, UserCmd::UPDATE_ICON, baseId);
  Managers::windows().close<ChatChangeIconWin>();
}

}  // namespace features::chat
