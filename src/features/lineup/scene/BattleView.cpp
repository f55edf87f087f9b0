/*
 * Keeps the strip of heads, the two pages and the cards inside the first page on one selection,
 * which BattleModel holds as battleSelectIndex. The lists are built on the first refresh, then
 * filled by redraw, which hides the scene until the hero list has arrived. A tapped head changes
 * the model and comes back as a topic, while swipes arrive through cardSettled and pageSettled.
 * _page and _settledCard record where the scene's own moves lead, so that these are told apart
 * from swipes.
 */
#include "features/lineup/scene/BattleView.h"

#include "features/lineup/BattleStep.h"
#include "features/lineup/LineupParts.h"
#include "game/guide/GuideMgr.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/widgets/lists/Lists.h"
#include "net/commands/HeroCmd.h"

namespace features::lineup {

using pages::Lineup;

void BattleView::refresh(const Value& sceneData) {
  const Lineup wanted = pages::lineup.dataOf(sceneData).value_or(Lineup{});
  _page = wanted.viewType;
  _model->battleGridType = wanted.gridType;
  if (!_heads) build();
  // select derives the page from the index, so a selection left on the partners would override the
  // wanted hero page. It goes back to the first position.
  const bool onPartners = _model->battleSelectIndex >= BattleUtil::getMaxBattleHero();
  if (_page == Lineup::TYPE_PARTNER && onPartners) _model->battleSelectIndex = 0;
  redraw();
}

void BattleView::destroy() {
  // Emptying _heads makes a second call save nothing, and neither does a scene that was never
  // built.
  if (std::exchange(_heads, nullptr)) pages::lineup.refreshHistory({_page, _model->battleGridType});
  Scene::destroy();
}

// Building

void BattleView::build() {
  _skin.button("battleBtn", {this, &BattleView::openFormation});
  _heads = hListIn<BattleHeadRender>(_skin, "heads", 0);
  _pages = pagesIn<BattlePropertyRender, PropertySingleList>(_skin, "pages",
                                                             {this, &BattleView::pageSettled});
  _pages->leftMoveAble = _pages->rightMoveAble = false;
  // page() and turnTo use the view type as the place in this list, so its order must agree with
  // the two constants.
  _pages->updateData(listOf(std::vector<int>{Lineup::TYPE_PARTNER, Lineup::TYPE_FATE}));
  // The cards lie in the panel that the first page makes when it is shown, so the pages need their
  // data before this.
  buildCards();
}

/// The cards lie within the first page, and rest while that is dragged.
void BattleView::buildCards() {
  _cards = pagesIn<BattleHeroCardRender, PropertySingleList>(heroPanel()->panel(), "cards",
                                                             {this, &BattleView::cardSettled});
  _cards->rightMoveAble = false;
  _pages->on(HSingleMoveEvent::START_MOVE, {this, &BattleView::pagesDragged});
  _pages->on(HSingleMoveEvent::END_MOVE, {this, &BattleView::pagesDragged});
}

// The heads and cards get their data before select, which scrolls both, and partnerEntry counts
// the heads.
void BattleView::redraw() {
  if (!HeroModel::instance()->getMainRoleCard()) return awaitHeroes();
  _isWaiting = false;
  _skin.root()->setVisible(true);
  showHeads();
  _cards->updateData(positionsUpTo(BattleUtil::getMaxBattleHero()));
  select(_page == Lineup::TYPE_FATE ? partnerEntry() : _model->battleSelectIndex, Glide::NOTHING);
  initView();
}

void BattleView::awaitHeroes() {
  _skin.root()->setVisible(false);
  // The flag lets only one request go out, however often redraw runs while the list is on its way.
  if (!std::exchange(_isWaiting, true)) request(HeroCmd::LIST_HEROS);
}

void BattleView::showHeads() {
  _heads->updateData(listOf(headEntries()));
}

void BattleView::openFormation() {
  GuideMgr::instance().nextStep();
  BattleUtil::openChangeBattleView();
}

Ref<BattlePropertyRender> BattleView::page(int viewType) const {
  return _pages->getItem(viewType).as<BattlePropertyRender>();
}

// Topics

void BattleView::updateData(const Topics& typeStack) {
  using Topic = UpdateType;
  // Other topics are ignored while waiting, as redraw will read everything afresh. If the main
  // role card is still absent then, the scene goes on waiting.
  if (_isWaiting) {
    if (typeStack.contains(Topic::UPDATE_HERO_LIST_HEROS)) redraw();
    return;
  }
  const bool heroesChanged = typeStack.containsAny(
      {Topic::UPDATE_BATTLE_LIST_HEROS, Topic::UPDATE_HERO_LIST_HEROS,
       Topic::UPDATE_HERO_STRENGTH_WAKAN_RESP, Topic::UPDATE_HERO_STRENGTH_ROLE_RESP});
  if (heroesChanged) showHeads();
  // A new selection comes first, because it alone glides all lists. Changed heroes select the same
  // index again, which refills the panel, and a change of the grid alone needs no selection.
  if (typeStack.contains(Topic::UPDATE_BATTLE_SELECT_CHANGE)) {
    select(_model->battleSelectIndex, Glide::ALL);
  } else if (heroesChanged || typeStack.contains(Topic::UPDATE_HERO_PHASE_UP_RESP)) {
    select(_model->battleSelectIndex, Glide::STRIP);
  } else if (_page == Lineup::TYPE_PARTNER && changesGrid(typeStack)) {
    heroPanel()->updateGrid();
  }
}

// The grid shows one kind of goods at a time, so only the topics of that kind matter, besides the
// one that concerns the grid itself.
bool BattleView::changesGrid(const Topics& typeStack) const {
  using Topic = UpdateType;
  if (typeStack.contains(Topic::UPDATE_BATTLE_GRID)) return true;
  if (_model->battleGridType == Lineup::GRID_TYPE_MUHON)
    return typeStack.contains(Topic::UPDATE_MUHON_LIST);
  return typeStack.containsAny({Topic::UPDATE_USER_EQUIP, Topic::UPDATE_TREASURE_LIST,
                                Topic::UPDATE_HERO_ONE_EQUIP, Topic::UPDATE_BATTLE_LIST_EQUIP});
}

// Selection

void BattleView::select(int index, Glide glide) {
  // battleArrangeCount itself is allowed, because the partners have that index once all positions
  // are open. Anything outside the range selects the first position.
  if (index < 0 || index > BattleUtil::battleArrangeCount) index = 0;
  _model->battleSelectIndex = index;
  _heads->accessItem(index, glide != Glide::NOTHING, nullptr, false, false);
  _heads->setSelectedIndex(index);

  const int lastPosition = BattleUtil::getMaxBattleHero() - 1;
  const bool slide = glide == Glide::ALL;
  // With 3 open positions, indices 0 to 2 show a card and higher ones the partners.
  index > lastPosition ? showPartners(slide) : showPosition(index, slide);
  // Read after the turn, so that cardSettled does not take the card reached here for a swipe.
  _settledCard = _cards->currentIndex();
  _cards->setMoveAbled(true);
  // Before the last position a swipe should turn the cards only. With 3 open positions the pages
  // are held at 0 and 1, and can be swiped from 2 on.
  _pages->setMoveAbled(index >= lastPosition);
}

void BattleView::showPartners(bool slide) {
  // The panel is null until the page has first been in view, and then there is nothing to refresh.
  if (const auto partners = page(Lineup::TYPE_FATE)->fate()) partners->updateRefineHero();
  _page = Lineup::TYPE_FATE;
  _pages->turnTo(_page, slide);
}

void BattleView::showPosition(int index, bool slide) {
  heroPanel()->setInfo(_model->getBattleHeroByIndex(index));
  // _page changes before the turn, so that pageSettled ignores it. Coming from the partners, the
  // page itself slides and the cards jump beneath it; they slide only if their page was already in
  // view.
  const bool wasInView = std::exchange(_page, Lineup::TYPE_PARTNER) == Lineup::TYPE_PARTNER;
  _pages->turnTo(_page, slide);
  _cards->turnTo(index, slide && wasInView);
}

void BattleView::pagesDragged(Event& event) {
  // The cards lie inside the pages, so their own move events can pass through here too and must
  // not switch them off.
  if (event.target() == _pages.get())
    _cards->setMoveAbled(event.type == HSingleMoveEvent::END_MOVE);
}

void BattleView::cardSettled(int card) {
  if (card != _settledCard) select(card, Glide::STRIP);
}

// A swipe back from the partners lands on the last open position, index 2 when 3 are open, which
// is the card next to them.
void BattleView::pageSettled(int page) {
  if (page == _page) return;
  select(page == Lineup::TYPE_FATE ? partnerEntry() : BattleUtil::getMaxBattleHero() - 1,
         Glide::STRIP);
}

// The guide

Ref<Node> BattleView::switchFun(const std::string& key, const std::string& compValue) {
  // Before the lists exist and the heroes have arrived there is nothing to point at.
  if (!_heads || _isWaiting) return nullptr;
  if (key == BattleStep::CLICK_ROLE) return _skin.part<Node>("guideArea");
  if (key == BattleStep::BATTLE_BTN) return _skin.part<Node>("battleBtn");
  if (key == BattleStep::SECOND_GRID) return headForGuide(Value(compValue).integer());
  return key == BattleStep::MOUSE_MOVE ? stripForGuide() : nullptr;
}

Ref<Node> BattleView::headForGuide(int number) {
  // The guide counts heads from 1. In a strip of 5 entries, 2 gives index 1, while 0 or 9 gives
  // the partners at index 4.
  const int entry = number >= 1 && number <= partnerEntry() ? number - 1 : partnerEntry();
  _heads->accessItem(entry, false, nullptr, true, false);
  return _heads->getItem(entry).as<Node>();
}

Ref<Node> BattleView::stripForGuide() {
  // NAN equals nothing, so the first frame never counts as rest.
  _watchedPosition = NAN;
  _heads->setPosition(_heads->position());
  on(Event::Frame, {this, &BattleView::watchStrip});
  return _heads;
}

/// The heads take no taps until the player has dragged the last one into view.
void BattleView::watchStrip() {
  // The strip rests when two frames in a row find it at the same position; passing over the last
  // head in motion is not enough.
  const bool rests = std::exchange(_watchedPosition, _heads->position()) == _heads->position();
  const bool arrived = rests && _heads->checkItemVisible(partnerEntry());
  _heads->setInteractState(arrived);
  if (!arrived) return;
  // Taken off before the guide moves on, so that this step is finished only once.
  off(Event::Frame, {this, &BattleView::watchStrip});
  _heads->setRollTriggleAble(false);  // ends the drag
  _heads->contentUpdate();            // back from beyond its edge
  _heads->setRollTriggleAble(true);
  GuideMgr::instance().nextStep();
}

}  // namespace features::lineup
