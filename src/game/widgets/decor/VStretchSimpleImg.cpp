/*
 * Covers a height with copies of one picture, which is loaded on first need. `setHeight` stores
 * the height and `cover` reads it, so a change during loading counts once the file is there.
 */
#include "game/widgets/decor/VStretchSimpleImg.h"

#include "data/ResourceMgr.h"

namespace game {

VStretchSimpleImg::VStretchSimpleImg(std::string source, double height)
    : _source(std::move(source)), _height(height) {
  VStretchSimpleImg::setHeight(height);
}

void VStretchSimpleImg::setHeight(double height) {
  _height = height;
  if (_source.empty() || _isRequested) return;
  if (Managers::resources().contains(_source)) return cover();
  _isRequested = true;
  Managers::loaders().load({_source}, {this, &VStretchSimpleImg::cover});
}

void VStretchSimpleImg::cover() {
  if (!Managers::resources().contains(_source)) return;  // it failed, and is not asked for again
  _isRequested = false;
  if (!std::isfinite(_height) || _height <= 0) return setSize(0, 0);
  if (numChildren() == 0) addTile();
  // Tiles of 100 and a height of 250 make 3 tiles and a size of 250. A lower height later keeps
  // the tiles and changes just the size. Tiles without a height would never fill the space, so
  // none are added then.
  const Node& first = *childAt(0);
  while (first.height() > 0 && first.height() * numChildren() < _height) addTile();
  setSize(first.width(), _height);
}

void VStretchSimpleImg::addTile() {
  auto tile = make<SimpleImg>();
  tile->setSource(_source);
  // The count is taken before the tile is added, so the first one lies at 0.
  tile->setY(numChildren() * tile->height());
  addChild(tile);
}

void VStretchSimpleImg::destroy() {
  dropWatchers();
  // With no source, later calls of `setHeight` load nothing.
  _source.clear();
  DisplayRemover::clearContainer(this);
}

}  // namespace game
