/*
 * Hands a mark to the shared `FadeinOutMgr`, which does the fading, and takes it back on stop,
 * clear or destroy. The mark is either a symbol made here and added as a child, or a node that
 * stays with its own parent.
 */
#include "game/widgets/decor/FadeComp.h"

#include "core/views/FadeinOutMgr.h"
#include "game/widgets/SkinParts.h"
#include "game/widgets/Touches.h"
#include "runtime/symbols/SymbolLibrary.h"

namespace game {

FadeComp::FadeComp(const std::string& content, bool autoFade)
    : FadeComp(SymbolLibrary::program().createNode(content), autoFade) {
  _isOwn = true;
  addChild(_mark);
}

FadeComp::FadeComp(Ref<Node> content, bool autoFade) : _mark(std::move(content)) {
  letTouchesThrough(*this);
  if (autoFade) startEffect();
}

void FadeComp::startEffect() {
  if (!_mark) return;
  if (_isOwn) _mark->setVisible(true);
  FadeinOutMgr::instance().register_(_mark);
}

void FadeComp::stopEffect() {
  if (_mark) FadeinOutMgr::instance().remove(_mark);
}

void FadeComp::clear() {
  stopEffect();
  // A mark of the caller's stays visible, and so does an own one that is a container.
  if (_isOwn && _mark && !_mark.as<Container>()) _mark->setVisible(false);
}

void FadeComp::destroy() {
  // Before `_mark` is dropped, for without it there is nothing to unregister.
  stopEffect();
  _mark = nullptr;
  View::destroy();
}

Ref<FadeComp> pulseIn(const Skin& skin, Skin::Path path) {
  return keptOrMade<FadeComp>(skin, path, [&] { return make<FadeComp>(skin.part<Node>(path)); });
}

}  // namespace game
