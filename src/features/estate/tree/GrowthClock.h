#pragma once

#include "game/Words.h"
#include "game/state/Texts.h"

namespace features::estate {

/// Writes the time that is left of a fruit's period: "59:59", and from an hour on "01:30:00".
inline Countdown::Tick growthClock(const Ref<EmfontTF>& text) {
  return [text](double left) {
    const std::string time = clockText(left);
    text->setText(time.starts_with("00:") ? time.substr(3) : time);
  };
}

inline std::string ripeText() {
  constexpr int Ripe = 1552;
  return textOf(Ripe);
}

}  // namespace features::estate
