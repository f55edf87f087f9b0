/*
 * Places canvas children in lines, each by its index and its own size.
 */
#include "game/widgets/lists/OptLayout.h"

namespace game {

void OptLayoutBase::layout(int index) {
  for (; _container && _container->childAt(index); ++index) locateItem(*_container->childAt(index));
}

void VOptLayout::locateItem(Node& item) {
  const int index = _container ? _container->indexOf(&item) : -1;
  if (index < 0) return;
  const int column = index % _rowCount, line = index / _rowCount;
  item.setPosition(column * (_vgap + item.width()), line * (_hgap + item.height()));
}

}  // namespace game
