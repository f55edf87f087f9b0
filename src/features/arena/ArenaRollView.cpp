/*
 * Lays out a ladder of overlapping cards above a landscape that grows with them. `setSource` is
 * the one way in: it stores the entries, fills the list and then places the cards. The challenge
 * ladder adds scrolling to the player and a lookup for the guide.
 */
#include "features/arena/ArenaRollView.h"

#include "data/types/ResPath.h"
#include "game/state/Answer.h"

namespace features::arena {
namespace {

constexpr int LadderWidth = 610, LadderHeight = 600, CardOverlap = 130, CardsKept = 5;
// Left edges by index: cards 0 to 3 stand at 5, 207, 410 and 207, and card 4 starts again at 5.
constexpr std::array Zigzag{5, 207, 410, 207};

}  // namespace

ArenaRollView::ArenaRollView(const ClassInfo& card)
    : _landscape(make<VStretchSimpleImg>(UI_BG::JING_JI_CHANG, LadderHeight)),
      _list(make<VRollBgList>(card, -CardOverlap, CardsKept, _landscape)) {
  _list->boundaryMoveAble = false;
  _list->setSize(LadderWidth, LadderHeight);
  addChild(_list);
}

void ArenaRollView::setSource(const Ladder& entries) {
  _source = entries;
  _list->updateData(listOf(entries));
  // Comes after `updateData`, as the cards are fetched from the filled list.
  for (int i = 0; i < std::ssize(entries); ++i) getItem(i)->setX(Zigzag[i % Zigzag.size()]);
  // A short ladder still gets a landscape of the full view height.
  _landscape->setHeight(std::max<double>(_list->content()->height(), LadderHeight));
}

Ref<ArenaTargetRender> ArenaRollView::getItem(int index) const {
  return _list->getItem(index).as<ArenaTargetRender>();
}

void ArenaChallengeRollView::showOpponents() {
  const Ref<ArenaModel> model = ArenaModel::instance();
  setSource(model->arenaTarget);
  if (const std::optional<int> own = model->ownIndex()) {
    // With the player at index 4 this goes to card 3; at index 0 it stays on 0.
    _list->accessItem(std::max(*own - 1, 0), false, nullptr, true);
    initView();
  }
}

Ref<Node> ArenaChallengeRollView::switchFun(const std::string& key, const std::string&) {
  const std::optional<int> own = ArenaModel::instance()->ownIndex();
  return key == ArenaStep::ARENA_FRON && own ? getItem(*own - 1) : nullptr;
}

}  // namespace features::arena
