#pragma once

#include <deque>
#include <istream>

#include "runtime/devices/Application.h"
#include "runtime/display/Stage.h"

namespace app {

/// Runs the program without a display, for tests and pictures. In the player's place it follows a
/// script, one step a line, and tells when each was done:
///
///     wait 进入游戏             until a part of that name, or with that text, shows
///     tap enterBtn              waits for it likewise, and taps its middle
///     tap 320 480               a place on the screen
///     type 剑心                 into the field that was tapped
///     key 27
///     rest 500                  milliseconds, for what moves to come to rest
///     picture /tmp/enter.png
///
/// The program ends with the script, or with a step that stays impossible.
class ScriptedPlayer : public runtime::Application {
 public:
  explicit ScriptedPlayer(std::istream& script);

  /// False also when the script was not played to its end.
  bool run(const Window& window, runtime::Callback<runtime::Stage&> start) override;
  void exit() override { _ending = true; }
  void setKeepAwake(bool) override {}

 protected:
  bool browse(const std::string& address) override;

 private:
  /// Whether the step could be done.
  bool play(const std::string& step);
  bool tap(const std::string& where);
  bool writePicture(const std::string& file) const;
  void follow();

  std::deque<std::string> _steps;
  runtime::Ref<runtime::Stage> _stage;
  std::optional<runtime::Point> _pressed;
  double _lastDone = 0;
  bool _ending = false, _failed = false;
};

}  // namespace app
