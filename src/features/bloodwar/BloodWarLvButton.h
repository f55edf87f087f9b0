#pragma once

#include "game/Words.h"

namespace features::bloodwar {

/// A stage of the layer, marked once it is beaten.
class BloodWarLvButton : public Button {
 public:
  explicit BloodWarLvButton(int stage);

  void setSkinByMovie(const Ref<Clip>& movie, bool replace = true) override;
  void pass(bool isPassed) {
    _mark->setVisible(isPassed);
    setPale(isPassed);
  }

 private:
  void openStage();

  const int _stage;
  const Ref<Clip> _mark = Skin("BloodWar.PassIcon").root();
};

}  // namespace features::bloodwar
