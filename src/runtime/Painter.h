#pragma once

#include <cairo.h>

#include "runtime/Node.h"

namespace runtime {

class BitmapData;

/// Draws a tree of nodes with Cairo. Nodes paint in their own coordinates; place, colour, blend mode
/// and clipping are the painter's business.
class Painter {
 public:
  /// `area` limits the drawing to what lies in it, in pixels of the target.
  Painter(cairo_t* context, const Matrix& matrix, const ColorTransform& color = {});

  /// Draws only nodes whose last known place on the screen meets one of these rectangles.
  void limitTo(const std::vector<Rect>* damaged) { _damaged = damaged; }

  void draw(const Node& node);         ///< with its own place and look
  void drawContent(const Node& node);  ///< as if it stood at the origin, with the default look

  // For nodes that paint themselves
  void picture(const BitmapData& bitmap, bool smooth);
  void fill(const Rect& area, std::uint32_t color, double alpha = 1);
  /// The context with the node's coordinates and blend mode set, for drawing with Cairo directly.
  cairo_t* context();
  const ColorTransform& color() const { return _color; }
  void setSource(std::uint32_t color, double alpha = 1);  ///< after the colour transform
  double scale() const;                                   ///< pixels for one unit

 private:
  void clipTo(const Node& node);
  void drawBlended(const Node& node);
  void drawFiltered(const Node& node);

  cairo_t* _cairo;
  Matrix _matrix;
  ColorTransform _color;
  cairo_operator_t _operator = CAIRO_OPERATOR_OVER;
  const std::vector<Rect>* _damaged = nullptr;
};

}  // namespace runtime
