#pragma once

#include "game/state/Answer.h"
#include "game/widgets/lists/ContentDataList.h"
#include "game/widgets/lists/HLimitSingleList.h"
#include "game/widgets/lists/ListRow.h"
#include "game/widgets/lists/RollingDataList.h"
#include "game/widgets/lists/VOptExpandRoller.h"
#include "ui/scroll/VList.h"
#include "ui/scroll/VRollTile.h"

namespace game {

// Lists in the place and the size of a skin's placeholder. README.md has an example of each.

/// Any scroller, made with these arguments.
template <class Scroller, class... P>
Ref<Scroller> scrollerIn(const Skin& skin, Skin::Path path, P&&... args) {
  if (Ref<Scroller> made = skin.find<Scroller>(path)) return made;
  const Rect place = skin.area(path);
  Ref<Scroller> made = skin.widget<Scroller>(path, std::forward<P>(args)...);
  if constexpr (std::is_base_of_v<RollingDataList, Scroller>) {
    made->visionResize(place.width, place.height);
  } else {
    made->setSize(place.width, place.height);
  }
  return made;
}

/// A plain scroller over a view, which is destroyed with the skin's.
template <class Scroller = VMoveScroller>
Ref<Scroller> scrollerOver(const Skin& skin, Skin::Path path, const Ref<View>& content) {
  Ref<Scroller> made = scrollerIn<Scroller>(skin, path);
  made->setContent(content);
  made->contentUpdate();
  keepWith(skin, content);
  return made;
}

/// Brings a row into view at once, for a mark to point at it.
template <class Row = Node, class Scroller>
Ref<Row> revealRow(const Ref<Scroller>& list, int index) {
  list->accessItem(index, /*tween*/ false, nullptr, /*immediateRefresh*/ true);
  return list->getItem(index).template as<Row>();
}

// Of `ListRow<T>`

template <class Row>
Ref<VList> listIn(const Skin& skin, Skin::Path path, int gap = 8) {
  return scrollerIn<VList>(skin, path, classOf<Row>(), gap);
}

template <class Row>
Ref<HList> hListIn(const Skin& skin, Skin::Path path, int gap = 8) {
  return scrollerIn<HList>(skin, path, classOf<Row>(), gap);
}

template <class Row>
Ref<VRollTile> tilesIn(const Skin& skin, Skin::Path path, int columns, int gapX = 8, int gapY = 8) {
  return scrollerIn<VRollTile>(skin, path, classOf<Row>(), columns, gapX, gapY);
}

/// `turned` is told the page on which a swipe has ended.
template <class Row, class Paged = HSingleList>
Ref<Paged> pagesIn(const Skin& skin, Skin::Path path, Callback<int> turned = {}) {
  Ref<Paged> made = scrollerIn<Paged>(skin, path, classOf<Row>(), 0);
  if (!turned) return made;
  made->on(SelectEvent::SELECTED, [turned, list = made.get()](Event& event) {
    if (event.target() == list) turned(list->currentIndex());
  });
  return made;
}

/// A row in the place of each of these parts.
template <class Row>
Ref<ContentDataList> slotsIn(const Skin& skin, const std::vector<std::string>& paths) {
  auto slots = make<ContentDataList>();
  for (const std::string& path : paths) slots->addRender(skin.widget<Row>(path));
  return slots;
}

// Of `ListRow<T, RenderBase>`

/// A few rows that do not scroll.
template <class Row>
Ref<DataList> stripIn(const Skin& skin, Skin::Path path, int gap = 8,
                      std::string_view direction = Direction::HORIZONTAL) {
  if (Ref<DataList> made = skin.find<DataList>(path)) return made;
  return skin.widget<DataList>(path, classOf<Row>(), gap, direction);
}

// Of `ListRow<T, VOptRenderBase>`

template <class Row>
Ref<VOptExpandRoller> canvasIn(const Skin& skin, Skin::Path path, Ref<OptLayoutBase> strategy) {
  return scrollerIn<VOptExpandRoller>(skin, path, make<VOptExpandCanvas>(classOf<Row>(), strategy));
}

}  // namespace game
