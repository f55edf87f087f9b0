#pragma once

#include "core/Contracts.h"
#include "runtime/display/Picture.h"

namespace app {

/// The first thing to be seen: a picture that comes up over the whole screen, has the program start
/// under its cover, and goes.
class GeneralSplash : public runtime::Counted, public core::IDestroy {
 public:
  /// Calls back once, when nothing behind it can be seen.
  void start(core::Callback<> callback);
  /// Takes it away at once; then it no longer calls back.
  void destroy() override;

 protected:
  virtual std::uint32_t getBgColor() const { return 0xFFFFFFFF; }

 private:
  enum class State { Idle, FadingIn, FadingOut };

  runtime::Ref<runtime::BitmapData> draw(int width, int height) const;
  void frame();

  runtime::Ref<runtime::Picture> _picture;
  State _state = State::Idle;
  core::Callback<> _callback;
};

}  // namespace app
