/*
 * Opens, finds, closes and informs views. Every opening passes through `openMade`, which enters
 * the view in `_views` under its id; closing either leaves it there for reuse or destroys it, and
 * `Gui::destroy` takes it out again. Changed topics are gathered in `_topics` and sent together by
 * `sendTopics`.
 */
#include "core/views/GuiMgr.h"

#include "core/time/EnterFrameMgr.h"
#include "core/views/LayerMgr.h"
#include "runtime/objects/Report.h"

namespace core {

GuiMgr& Managers::guis() {
  return getInstance<GuiMgr>();
}

namespace {

/// Only once: a destroyed view has no id any more.
void destroyView(Gui& view) {
  if (view.id() == 0) return;
  runtime::guard([&] { view.destroy(); });
  view.Gui::destroy();  // so that one that failed is not shown again
}

/// All that want to know in a tree, a view after its parts.
void findCaring(runtime::Node& node, std::vector<Ref<runtime::Node>>& found) {
  if (const auto container = dynamic_cast<runtime::Container*>(&node))
    for (const Ref<runtime::Node>& child : container->children()) findCaring(*child, found);
  if (dynamic_cast<ICareData*>(&node)) found.push_back(&node);
}

}  // namespace

Ref<Gui> GuiMgr::open(const GuiInfo& guiInfo, LayerType layerType, bool plural,
                      const std::vector<Value>& params) {
  return openMade(guiInfo, layerType, plural,
                  [&](Ref<Gui>& made) { made = guiInfo.create(params); });
}

Ref<Gui> GuiMgr::openMade(const GuiInfo& guiInfo, LayerType layerType, bool plural,
                          const Maker& maker) {
  if (!guiInfo) return nullptr;
  Ref<Gui> view = getGuiByClass(guiInfo);
  if (view && view->stage()) {
    if (!plural) return view;
    // The shown view stays open, and the steps below provide another.
    view = nullptr;
  }
  // Looked up before a view is made: a layer that does not exist throws here, with nothing created
  // yet.
  Ref<runtime::Container> layer = &Managers::layers().getLayer(layerType);
  if (!view) view = guiInfo.view();
  if (!view) maker(view);
  if (!view) return nullptr;

  // A view that was closed and kept still has its id and goes back under the same key.
  if (view->id() == 0) view->setID(_ids.getSn());
  _views.put(view->id(), view);
  layer->addChild(view);
  return view;
}

GuiMgr::Views GuiMgr::close(const GuiInfo& guiInfo) {
  // A list of its own, because destroying a view erases it from `_views`.
  Views closed = getGuiListByClass(guiInfo);
  for (const Ref<Gui>& view : closed) closeView(view);
  return closed;
}

void GuiMgr::closeView(const Ref<Gui>& view) {
  // A cacheable view only leaves the display. It stays registered, which is how the next opening
  // finds it.
  if (!view->cacheAble()) destroyView(*view);
  view->removeFromParent();
}

Ref<Gui> GuiMgr::getGuiByClass(const GuiInfo& guiInfo, bool testStage) const {
  Views views = getGuiListByClass(guiInfo, true);
  if (views.empty() && !testStage) views = getGuiListByClass(guiInfo);
  return views.empty() ? nullptr : views.front();
}

GuiMgr::Views GuiMgr::getGuiListByClass(const GuiInfo& guiInfo, bool testStage) const {
  Views found;
  for (const auto& [id, view] : _views) {
    if (guiInfo.matches(*view) && (view->stage() || !testStage)) found.push_back(view);
  }
  return found;
}

void GuiMgr::guisUpdateData(LibInternal, const Topics& typeStack) {
  // Walks backwards and inserts at the front, so the new topics keep their order: B, C arriving
  // while A waits gives B, C, A. A topic that waits already keeps its place.
  for (auto topic = typeStack.rbegin(); topic != typeStack.rend(); ++topic) {
    if (!_topics.contains(*topic)) _topics.insert(_topics.begin(), *topic);
  }
  Managers::enterframes().callLater({this, &GuiMgr::sendTopics});
}

void GuiMgr::sendTopics() {
  if (_topics.empty()) return;
  // Taken out before anyone is told, so topics that a view reports in reaction gather for another
  // round.
  const Topics topics = std::exchange(_topics, {});
  for (const Ref<Gui>& view : _views.values()) {
    std::vector<Ref<runtime::Node>> caring;
    // An id of 0 marks a view that was destroyed, perhaps by one told before it.
    if (view->id() != 0 && view->stage()) findCaring(*view, caring);
    for (const Ref<runtime::Node>& part : caring) {
      if (!part->stage()) continue;  // one that reacted before has closed it
      runtime::guard([&] { part.as<ICareData>()->updateData(topics); });
    }
  }
}

void GuiMgr::cleanup() {
  _topics.clear();
  for (const Ref<Gui>& view : _views.values()) {
    // Cacheable views are destroyed here as well, unlike in `closeView`.
    destroyView(*view);
    view->removeFromParent();
  }
  _views.clear();
  _ids.reset();
}

}  // namespace core
