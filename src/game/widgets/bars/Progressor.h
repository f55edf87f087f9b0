#pragma once

#include <optional>

#include "game/widgets/bars/BarMask.h"

namespace game {

/// A share, and beneath it a blinking preview of what an addition would make of it. The clip holds
/// the preview's bar and then the bar itself; `barIn<Progressor>` makes one over a part of a skin.
class Progressor : public Counted, public IDestroy {
 public:
  explicit Progressor(const Ref<Node>& mc, Ref<EmfontTF> label = nullptr);

  /// A total of 0 keeps the last one.
  void setAdd(double current, double add = 0, double total = 0);
  /// Takes the clip off the display.
  void destroy() override;

 private:
  Ref<Container> _mc;
  Ref<EmfontTF> _label;
  std::optional<BarMask> _preview, _current;
  double _total = 0;
};

}  // namespace game
