#pragma once

#include <cmath>

#include "core/views/View.h"

namespace core {

/// Base of every view that `GuiMgr` opens and closes: scenes, windows, parts of the main screen.
class Gui : public View {
 public:
  /// Given when the view is first opened; 0 before, and again once it was destroyed.
  int id() const { return _id; }

  /// Whether the view survives its closing, to be shown again by the next opening.
  bool cacheAble() const { return _cacheAble; }
  void setCacheAble(bool cacheAble) { _cacheAble = cacheAble; }

  /// Places the view in the design surface by a code of `Align`, by its own size unless another one
  /// is given. 0 leaves it where it is.
  void updateAlign(int align, double realWidth = NAN, double realHeight = NAN);

  void destroy() override;

 private:
  friend class GuiMgr;
  void setID(int id) { _id = id; }

  int _id = 0;
  bool _cacheAble = false;
};

}  // namespace core
