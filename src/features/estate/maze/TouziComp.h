#pragma once

#include "game/Words.h"

namespace features::estate {

/// The dice: a clip whose frames 1 to 6 are its faces. It spins until it has its number, and for
/// `PLAY_TIMES` turns at least.
class TouziComp : public View {
 public:
  static constexpr int PLAY_TIMES = 5;

  /// `callback` tells that a spin has stopped on its number.
  explicit TouziComp(Callback<> callback) : _callback(std::move(callback)) {}
  /// Takes the clip's place, and the clip into itself.
  void setSkinByMovie(const Ref<Clip>& clip);

  void play();
  void setNum(int value);
  /// Ends a spin without the callback.
  void stop();
  int value() const { return _value; }
  void setValue(int value);

 private:
  void spin();
  void landIfReady();

  const Callback<> _callback;
  Ref<Clip> _clip;
  int _value = 0, _turns = 0;
  bool _hasNumber = false;
};

}  // namespace features::estate
