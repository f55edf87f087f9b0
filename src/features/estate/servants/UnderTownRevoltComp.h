#pragma once

#include "game/Words.h"

namespace features::estate {

/// Whom the player serves and until when, and the two ways out.
class UnderTownRevoltComp : public View {
 public:
  UnderTownRevoltComp();
  void update();

 private:
  void showTimeLeft(double left);
  void showFree(const std::string& html);
  void servitudeOver();
  void showWaysOut(bool serves);

  const Skin _skin{*this, "Dongfu.RevoltComp"};
  Countdown _countdown;
};

}  // namespace features::estate
