/*
 * Runs the reveal of goods: it loads the files, builds the stage once, then plays each reveal
 * through start. The effect plays for all goods, while a content is made only for cards. While a
 * reveal plays the frame with its buttons is hidden; effectEnded brings it back and tells the
 * owner, who may then name the next goods through updateItem.
 */
#include "game/dialogs/GetItemView.h"

#include "data/types/MenuConsts.h"
#include "game/dialogs/GetItemHeroView.h"
#include "game/widgets/Discard.h"

namespace game {

void GetItemView::onMade() {
  // The content must exist before getPreloads(), which asks it for its files.
  takeContent();
  Managers::loaders().load(getPreloads(), {this, &GetItemView::build},
                           {.errorCall = {this, &GetItemView::loadFailed}});
}

int GetItemView::quality() const {
  // Other goods, and cards without a row, play the effect at quality 0.
  if (_reveal.itemType != ItemType::CARD) return 0;
  const Ref<RoleConfig> role = LocalDataMgr::getCfg<RoleConfig>(_reveal.itemId);
  return role ? role->starLevel : 0;
}

Paths GetItemView::getPreloads() const {
  Paths paths = RecruitOneEffectView::files(quality());
  if (_content) std::ranges::copy(_content->resourcePath(), std::back_inserter(paths));
  return paths;
}

void GetItemView::takeContent() {
  // A content is kept for further goods of its own type and replaced only when the type changes.
  if (_content && _content->itemType() != _reveal.itemType) discard(_content);
  if (!_content && _reveal.itemType == ItemType::CARD) _content = make<GetItemHeroView>();
  if (_content) _content->updateItem(_reveal.itemType, _reveal.itemId);
}

// However many files fail, it counts as one press: more would pass over further heroes.
void GetItemView::loadFailed() {
  if (!std::exchange(_loadFailed, true)) dismiss();
}

void GetItemView::build() {
  constexpr double Top = MenuConsts::ANNOUNCE_HEIGHT;  // the broadcast strip stays in view
  const auto stage = make<Container>();
  stage->setY(Top);
  stage->setScrollRect(Rect{0, 0, Mobile::rootWidth(), Mobile::rootHeight() - Top});
  stage->addChild(_effect = make<RecruitOneEffectView>(Callback<>(), quality()));
  addChild(stage);

  _skin.emplace(*this, "getItem.getItemView");
  _skin->root()->setY(Top);
  _skin->button("closeBtn", {this, &GetItemView::dismiss});
  _skin->button("bottomMC.okBtn", {this, &GetItemView::dismiss});
  start();
}

void GetItemView::updateItem(int itemType, int itemId) {
  _reveal.itemType = itemType;
  _reveal.itemId = itemId;
  // The skin exists only after build(). Until then the new goods are just noted, and build()
  // starts with them.
  if (_skin) start();
}

void GetItemView::start() {
  // The reset has to come before takeContent(), as it would wipe out the id set there.
  if (_content) _content->resetView();
  takeContent();
  showFrame(false);
  _playing = true;
  _effect->updateQuality(quality());
  _effect->play();
  // Goods without a content have no entrance to wait for, so the frame comes back at once.
  if (!_content) return effectEnded();
  _skin->part("content")->addChild(_content);
  _content->showEffect({this, &GetItemView::effectEnded});
}

void GetItemView::effectEnded() {
  showFrame(true);
  // Cleared before the callback: if that starts the next reveal, its own flag must stand.
  _playing = false;
  _reveal.showEffectEnd();
}

void GetItemView::showFrame(bool shown) {
  _skin->show("titleMC", shown);
  _skin->show("bottomMC", shown);
}

void GetItemView::dismiss() {
  // When a click does not close the window, closeCall alone decides what follows.
  if (_reveal.clickToClose) close();
  _reveal.closeCall();
}

void GetItemView::destroy() {
  if (_content) _content->destroy();  // it is not on the display while the files load
  Window::destroy();
}

}  // namespace game
