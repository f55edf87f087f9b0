/*
 * Loads a picture by path and holds it in the cache while it is shown. setSource lets go of the
 * old file and asks for the new one, loadComplete takes the reference and passes the data to
 * updateData, and release gives back both request and reference.
 */
#include "ui/pictures/SimpleImg.h"

#include "data/LoaderMgr.h"
#include "data/ResourceMgr.h"
#include "ui/Events.h"

namespace ui {

using core::Managers;

SimpleImg::SimpleImg() {
  setTouchChildren(false);
  addChild(_img);
}

void SimpleImg::setSource(const std::string& source) {
  if (source == _source) return;
  std::string path = source;  // it may be the very text that goes now
  clear();
  // Set before the request, since loadComplete reads it and may run before hideload returns.
  _source = path;
  Managers::loaders().hideload(path, {this, &SimpleImg::loadComplete});
}

void SimpleImg::loadComplete() {
  data::ResourceMgr& resources = Managers::resources();
  // After a failed load nothing is held, so release will not give back a reference that was never
  // taken.
  if (!resources.contains(_source)) return;
  _isHeld = true;
  updateData(resources.getResource(_source, false).as<data::ImgData>());
}

void SimpleImg::updateData(const core::Ref<data::ImgData>& imgData) {
  _img->setImgData(imgData);
  if (_launchResizeAble) {
    dispatch(core::make<ResizeEvent>(ResizeEvent::RESIZE, width(), height(), true));
  }
}

void SimpleImg::clear() {
  // The view drops the picture before release may free it.
  _img->setImgData(nullptr);
  release();
}

void SimpleImg::release() {
  // Emptying the path first makes a second release do nothing.
  std::string path = std::exchange(_source, {});
  if (path.empty()) return;
  Managers::loaders().hidestop(path, {this, &SimpleImg::loadComplete});
  if (std::exchange(_isHeld, false)) Managers::resources().restoreResource(path, _autoCollect);
}

void SimpleImg::destroy() {
  _img->destroy();
  removeChild(_img.get());
  release();
}

}  // namespace ui
