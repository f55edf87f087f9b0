/*
 * Draws a share as two bars, the lower one for the value after an addition and the upper one for
 * the present value. Both are measured against the last total that was not 0.
 */
#include "game/widgets/bars/Progressor.h"

#include "core/views/FadeinOutMgr.h"

namespace game {

Progressor::Progressor(const Ref<Node>& mc, Ref<EmfontTF> label)
    : _mc(mc.as<Container>()), _label(std::move(label)) {
  if (!_mc || _mc->numChildren() < 2) return;
  _preview.emplace(_mc->childAt(0));
  _current.emplace(_mc->childAt(1));
}

void Progressor::setAdd(double current, double add, double total) {
  if (!_preview || !_current) return;
  if (total != 0) _total = total;
  // With 30 of 100 and an addition of 20, the bar stands for 30 and the preview for 50. Without an
  // addition this is 0, and the pulse ends.
  const double previewed = std::trunc(add > 0 ? current + add : add);
  _current->setWidth(shareOf(current, _total) * _current->fullWidth());
  _preview->setWidth(shareOf(previewed, _total) * _preview->fullWidth());
  FadeinOutMgr& pulse = FadeinOutMgr::instance();
  previewed > 0 ? pulse.register_(&_preview->bar()) : pulse.remove(&_preview->bar());
  showShare(_label, current, _total);
}

void Progressor::destroy() {
  // The pulse was given the address of a bar inside `_preview`, so this comes before the reset.
  if (_preview) FadeinOutMgr::instance().remove(&_preview->bar());
  _preview.reset();
  _current.reset();
  DisplayRemover::removeMC(std::exchange(_mc, nullptr));
}

}  // namespace game
