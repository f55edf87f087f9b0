/*
 * Draws each frame of an animation with one `BitAnt` per layer. `_layers` holds the views in use
 * by layer id, and `_idle` those that wait, still children but hidden, to be used again. Drawing a
 * frame stamps its number on the views it needs; `retireLayers` then moves those with another
 * number to `_idle`.
 */
#include "ui/players/SequenceAnt.h"

namespace ui {

using core::Ref;

SequenceAnt::SequenceAnt() {
  setTouchable(false);
  setTouchChildren(false);
}

void SequenceAnt::update(Ref<data::AntData> antData, MaterialPool materialPool) {
  _antData = std::move(antData);
  _materialPool = std::move(materialPool);
  setTotalFrames(_antData ? static_cast<int>(_antData->frames.size()) : 0);
  constexpr int None = -1;
  // Views in use carry a frame from 0 up, so -1 matches none and all of them retire, letting go of
  // the old materials.
  retireLayers(None);
}

void SequenceAnt::frameHandler() {
  Ref<SequenceAnt> kept(this);
  if (!prepareStep()) return;
  enterFrame(_currentFrame);
  // With 5 frames at speed 2, the steps show 0, 2 and 4; then 6 is past the end.
  _currentFrame += _speed;
}

void SequenceAnt::render(int frame) {
  if (frame < 0 || frame >= totalFrames()) return;
  int depth = 0;
  for (const data::AntChildData& layer : _antData->frames[frame].childs) {
    showLayer(layer, frame, depth++);
  }
  retireLayers(frame);
}

void SequenceAnt::showLayer(const data::AntChildData& layer, int frame, int depth) {
  const Ref<BitAnt>* present = _layers.find(layer.id);
  Ref<BitAnt> view = present ? *present : takeView(layer.id);
  // Layers take the depths 0, 1, 2 in the order of the frame, which keeps idle views above them. A
  // view that is in place already is not moved.
  if (childAt(depth) != view.get()) addChildAt(view, depth);
  view->enterFrame(frame, layer);
}

Ref<BitAnt> SequenceAnt::takeView(int layer) {
  Ref<BitAnt> view;
  if (_idle.empty()) {
    view = core::make<BitAnt>();
  } else {
    view = std::move(_idle.back());
    _idle.pop_back();
  }
  view->begin(materialOf(layer), _smoothEnable);
  _layers.put(layer, view);
  return view;
}

Ref<data::AntMaterialDataSet> SequenceAnt::materialOf(int layer) const {
  const std::string* name = _antData->materials.find(layer);
  const Ref<data::AntMaterialDataSet>* material = name ? _materialPool.find(*name) : nullptr;
  // A layer whose material is not in the pool still gets a view, which shows nothing.
  return material ? *material : nullptr;
}

void SequenceAnt::retireLayers(int shownFrame) {
  for (auto next = _layers.begin(); next != _layers.end();) {
    // Steps to the next entry first, because this one may be removed below.
    auto [layer, view] = *next++;
    if (view->rootFrame() == shownFrame) continue;
    view->clear();
    _idle.push_back(view);
    _layers.remove(layer);
  }
}

void SequenceAnt::destroy() {
  PlayHead::destroy();
  // Retires the views into `_idle`, so it must come before that list is emptied.
  update(nullptr, {});
  _idle.clear();
  removeChildren();
}

}  // namespace ui
