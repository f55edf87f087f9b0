#pragma once

#include "features/power/DetectIngResultData.h"
#include "ui/scroll/VList.h"

namespace features::power {

/// The check: it takes item after item, counts the score up, and lists what falls short.
class DetectIngView : public View, public ICareData {
 public:
  DetectIngView();
  void startDetect();
  void updateData(const Topics& typeStack) override;

 private:
  void takeNextItem();
  void bookCurrent();
  void tick();
  void updateTipProgress();
  /// With that share of the current item.
  void showTotals(double share);
  void finish();
  void updateTipCount();

  const Skin _skin{*this, "detectCapacity.DetectIngView"};
  const Ref<VList> _list;
  std::vector<Ref<DetectCapacityDescConfig>> _remaining;
  std::vector<Ref<DetectIngResultData>> _listed;
  Ref<DetectIngResultData> _current;
  double _percent = 0, _currentSince = 0, _lastTick = 0;
  int _score = 0, _progress = 0, _dots = 0;
};

}  // namespace features::power
