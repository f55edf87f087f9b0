#pragma once

#include "features/trials/TrialCard.h"

namespace features::trials {

/// The button of one daily challenge, which counts down to its next free window.
class LilianBaseButtton : public Button, public ICareData {
 public:
  /// `card` is the clip that it stands in.
  LilianBaseButtton(const Skin& card, int challenge);

  int challenge() const { return _challenge; }
  /// 1 outside the challenge's free windows, 0 inside one.
  int getIsOpening() const { return _isFree ? 0 : 1; }
  void update();
  void updateData(const Topics& typeStack) override;
  void destroy() override;

 private:
  void countDown();
  void tick(double left);

  std::optional<TrialCard> _card;  // let go of by `destroy`: it holds this button
  const int _challenge;
  int _entries = 0;  // attempts and tickets
  bool _isFree = false;
  Countdown _countdown;
};

}  // namespace features::trials
