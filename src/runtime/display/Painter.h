#pragma once

#include <cairo.h>

#include "runtime/display/Node.h"

namespace runtime {

class BitmapData;

/// Draws a tree of nodes with Cairo. Nodes paint in their own coordinates; place, colour, blend
/// mode and clipping are the painter's business.
class Painter {
 public:
  Painter(cairo_t* context, const Matrix& matrix, const ColorTransform& color = {});

  /// Draws only nodes whose last known place on the screen meets one of these rectangles, and keeps
  /// filtered pictures for the next time. For a tree whose damage has just been collected.
  void limitTo(const std::vector<Rect>* damaged) { _damaged = damaged; }

  void draw(const Node& node);  ///< with its own place and look
  /// Without them, as if it stood at the origin; scroll rectangle, mask and filters still count.
  void drawContent(const Node& node);

  // For nodes that paint themselves
  void picture(const BitmapData& bitmap);
  void fill(const Rect& area, std::uint32_t color, double alpha = 1, const Rect& hole = {});
  /// The context with the node's coordinates and blend mode set, for drawing with Cairo directly.
  cairo_t* context();
  void setSource(std::uint32_t color, double alpha = 1);  ///< after the colour transform

  /// Where a node drawn with this matrix may leave pixels.
  static Rect reach(const Node& node, const Matrix& matrix);
  /// The whole pixels that an area stands for when it stands upright, and those around it else.
  static Rect onGrid(const Rect& area, const Matrix& matrix);

 private:
  bool isLimited(const Node& node) const;
  void trace(const Rect& area);
  void clip(const Rect& window);
  void drawLayer(const Node& node, BlendMode mode);
  void drawFiltered(const Node& node);
  void fitted(const BitmapData& pixels, double alpha);
  static std::shared_ptr<Node::Filtered> filter(const Node& node, const Matrix& matrix);

  cairo_t* _cairo;
  Matrix _matrix;
  ColorTransform _color;
  cairo_operator_t _operator = CAIRO_OPERATOR_OVER;
  const std::vector<Rect>* _damaged = nullptr;
};

}  // namespace runtime
