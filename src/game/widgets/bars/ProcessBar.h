#pragma once

#include "game/widgets/SkinParts.h"
#include "game/widgets/bars/BarMask.h"

namespace game {

/// Makes a bar of a skin show a share. It grows step by step and falls at once; when the total has
/// grown, as with a new level, it fills up first and then starts from empty.
class ProcessBar : public Counted, public IDestroy {
 public:
  explicit ProcessBar(Ref<Node> mc, Ref<EmfontTF> label = nullptr)
      : _mask(std::move(mc)), _label(std::move(label)) {}

  /// A total of 0 keeps the last one. The first share is shown at once.
  void setCurrent(double current, double total = 0);
  /// Always at once: for a row that is used again for something else.
  void jumpTo(double current, double total);

  void destroy() override;

 protected:
  virtual void moveAnimation();
  void startSteps();
  void stopSteps();

  BarMask _mask;
  Ref<EmfontTF> _label;
  double _percent = NAN, _target = 0;
  int _speed = 5;  // pixels a step

 private:
  double _total = 0;
  bool _restarts = false;  // once it is full
};

/// Shows a gain: from the value before it to the one after, and then calls back.
class MovieProcessBar : public ProcessBar {
 public:
  explicit MovieProcessBar(Ref<Node> mc, Ref<EmfontTF> label = nullptr);

  void setValue(double add, double current, double total, Callback<> callBackFun = {});
  void destroy() override;

 protected:
  void moveAnimation() override;

 private:
  void finish();

  double _add = 0, _current = 0, _ofTotal = 0;
  Callback<> _callBackFun;
};

/// Over a part of a skin, perhaps with a text of it for "35/100"; asking again gives the same one.
template <class Bar = ProcessBar>
Ref<Bar> barIn(const Skin& skin, Skin::Path path, Skin::Path label = {}) {
  return keptOrMade<Bar>(skin, path, [&] {
    return make<Bar>(skin.part<Node>(path), label.empty() ? nullptr : skin.text(label));
  });
}

}  // namespace game
