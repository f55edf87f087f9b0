#pragma once

#include "core/Contracts.h"
#include "runtime/objects/Value.h"

namespace ui {

/// Shows one element of a list or a grid. The list makes all its renderers at once and asks each
/// for its size, but gives it the element only when it comes into the window.
///
/// `destroy()` is declared here so that buttons and views, which are `IDestroy` already, stay so
/// only once when they become renderers.
class IListRenderer : public core::IDisplayObject {
 public:
  virtual core::Value data() const = 0;
  /// Fills the renderer.
  virtual void setData(const core::Value& data) = 0;
  virtual bool isFill() const = 0;
  /// Another element is to come: marks the renderer as not filled. What it shows may stay.
  virtual void initialize() = 0;
  /// Lets go of the element and of what shows it; the renderer is not filled then.
  virtual void clear() = 0;
  virtual void destroy() = 0;

  virtual bool selected() const = 0;
  virtual void setSelected(bool selected) = 0;
};

/// Tiles of a grid keep the same contract.
using IRollTileRenderer = IListRenderer;

}  // namespace ui
