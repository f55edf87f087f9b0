#pragma once

#include <cmath>

#include "core/Links.h"
#include "core/Managers.h"

namespace core {

/// Places the view port on the device's screen and turns all input on and off.
class SystemMgr : public runtime::Counted, public IManager {
 public:
  /// Keeps the view port that the program starts with, to be reverted to.
  void init(double initRootScale, double initRootWidth, double initRootHeight);
  void revertViewPort();
  /// Scales, centres and clips the root. What is not given stays as it is; without arguments the
  /// root goes back to the middle.
  void setViewPort(double scale = NAN, double width = NAN, double height = NAN, double x = NAN,
                   double y = NAN);

  void interactive(bool interact = true);

  /// A good moment to free memory, `imminence` (0 to 1) telling how pressing it is. Memory is freed
  /// here as it falls idle, so the hint is only logged, once in 100 ms at most.
  void attemptGC(double imminence = 0.75);
  /// Frees these cached files, or all of them, where nothing refers to them.
  void forceGC(const Links::Paths* collectRes = nullptr);

  void cleanup() override;

 private:
  void allowHints() { _hinted = false; }

  double _initScale = 1, _initWidth = 640, _initHeight = 960;
  bool _hinted = false;
};

}  // namespace core
