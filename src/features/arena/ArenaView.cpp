/*
 * Runs the arena scene: the tab bar calls `changeTab`, which swaps the single page, and
 * `updateData` passes model changes on to whichever page is shown. One speech bubble is shared by
 * all ladder cards; `startBubble` hangs it on a card, and `nextBubble` moves it on. Since it lives
 * inside a page's card, it has to be stopped before that page goes.
 */
#include "features/arena/ArenaView.h"

#include "features/arena/ArenaConvertView.h"
#include "game/state/Pages.h"
#include "game/state/history/RecordUtil.h"
#include "game/widgets/Discard.h"
#include "game/widgets/frames/HeaderBars.h"
#include "game/widgets/highlight/UIModelGuideMgr.h"
#include "net/commands/ArenaCmd.h"
#include "runtime/devices/Device.h"

namespace features::arena {
namespace {

Ref<View> makePage(int tab) {
  if (tab == pages::ArenaTab::TYPE_RANK) return make<ArenaRankView>();
  if (tab == pages::ArenaTab::TYPE_CONVERT) return make<ArenaConvertView>();
  return make<ArenaChallengeView>();
}

/// Any but the last one, where there is a choice.
int pickSpeaker(int count, int last) {
  // Needs a count above 0. With 3 entries and last 1, picking 1 again gives 2; a lone entry can
  // only repeat itself.
  const int picked = int(randomNumber() * 100) % count;
  return picked == last ? (last + 1) % count : picked;
}

}  // namespace

ArenaView::ArenaView() : BackdropScene("arena.arenaView") {
  addChild(make<PlayerAttackNailiInfo>());
  _skin.backButton("backBtn");
  _skin.button("recordBtn", [] { RecordUtil::openRecordView(RecordInfoType::ARENA); });
}

std::vector<int> ArenaView::getMenuProxy(const Value& sceneData) {
  UIModelGuideMgr::instance().startGuide(page<IUIModelGuide>());
  return BackdropScene::getMenuProxy(sceneData);
}

void ArenaView::refresh(const Value& sceneData) {
  // Asked for only while there is no record; later visits use the one held.
  if (!ArenaModel::instance()->playerArena) request(ArenaCmd::LOAD_ARENA_INFO);
  _tabs->select(pages::arena.dataOf(sceneData).value_or(pages::ArenaTab::TYPE_CHALLENGE));
  UIModelGuideMgr::instance().startGuide(page<IUIModelGuide>());  // from within the arena
}

void ArenaView::changeTab(int tab) {
  // The new tab is stored even when nothing else happens. The page check lets the first call
  // through, when tab 0 equals the initial value but nothing is built yet.
  if (std::exchange(_tab, tab) == tab && _page) return;
  // Before the discard, as the bubble may hang on a card of the old page.
  _bubble->stopFade();
  discard(_page);
  _page = makePage(tab);
  _skin.part("page")->addChild(_page);
  _skin.show("recordBtn", tab != pages::ArenaTab::TYPE_CONVERT);
  startBubble();
}

void ArenaView::updateData(const Topics& typeStack) {
  using U = UpdateType;
  // `page` yields nothing for another class, so this chain finds the page by its type and each
  // page answers only to its own topics.
  if (const auto opponents = page<ArenaChallengeView>()) {
    if (typeStack.containsAny(
            {U::UPDATE_ARENA_INFO, U::UPDATE_ARENA_TARGET, U::UPDATE_ARENA_LUCK_RANK_PLAYER}))
      opponents->updateView();
  } else if (const auto top = page<ArenaRankView>()) {
    if (typeStack.contains(U::UPDATE_ARENA_RANK_TARGET)) top->updateView();
  } else if (const auto shop = page<ArenaConvertView>()) {
    if (typeStack.contains(U::UPDATE_ARENA_INFO)) shop->updateView();
    if (typeStack.contains(U::UPDATE_ARENA_SWOP_GOODS)) shop->swopGoodUpdate();
  }
  if (typeStack.contains(U::UPDATE_ARENA_ANNOUNCE) && _bubble->parent())
    _bubble->updateWord(bubbleWord(), false);
  startBubble();
}

void ArenaView::startBubble() {
  const auto ladder = page<ArenaLadderView>();
  // The shop has no ladder, and a bubble that already hangs on a card is left to finish.
  if (!ladder || _bubble->parent()) return;
  // At most one try per entry; an empty ladder makes none, which also keeps 0 out of
  // `pickSpeaker`.
  for (int tries = ladder->getDataCount(); tries > 0; --tries) {
    // Stored before `bubbleWord`, which reads the speaker from the field.
    _speaker = pickSpeaker(ladder->getDataCount(), _speaker);
    const std::string word = bubbleWord();
    if (word.empty()) continue;
    _bubble->updateParent(ladder->getItem(_speaker));
    return _bubble->updateWord(word);
  }
}

void ArenaView::nextBubble() {
  // Detached first, because `startBubble` returns while the bubble has a parent.
  _bubble->updateParent(nullptr);
  startBubble();
}

std::string ArenaView::bubbleWord() const {
  constexpr int Greeting = 3010;
  // Needs a ladder page, since the result of `page` is used unchecked.
  const std::string word = page<ArenaLadderView>()->getWordByIndex(_speaker);
  return word.empty() ? textOf(Greeting) : word;
}

void ArenaView::destroy() {
  // Hands over the current tab before anything is torn down.
  pages::arena.refreshHistory(_tab);
  _bubble->stopFade();
  _bubble->destroy();
  _page = nullptr;
  Scene::destroy();
}

}  // namespace features::arena
