#pragma once

#include <string>

#include "runtime/objects/Callback.h"

namespace runtime {

class Stage;

/// The program as the system around it sees it: one window, the player's input, and a few services.
class Application : public Counted {
 public:
  static Ref<Application> standard();

  struct Window {
    std::string title;
    int width = 0, height = 0;  ///< its shape, as large as fits the screen; 0 fills the screen
  };

  /// Opens the window, has `start` fill its stage, and runs until the program ends. False
  /// when there is no screen to open it on.
  virtual bool run(const Window& window, Callback<Stage&> start) = 0;
  /// Ends the program once the present turn is over.
  virtual void exit() = 0;
  /// Asks for an upright screen; false where the screen does not turn.
  virtual bool turnUpright() { return false; }
  /// Whether the screen stays on while the player only watches.
  virtual void setKeepAwake(bool awake) = 0;
  /// Shows a page in the system's browser; false for anything but an http or https address.
  bool openAddress(const std::string& address);

 protected:
  virtual bool browse(const std::string& address) = 0;
};

}  // namespace runtime
