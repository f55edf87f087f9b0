#pragma once

#include <algorithm>
#include <cmath>

namespace runtime {

struct Point {
  double x = 0, y = 0;
  friend bool operator==(const Point&, const Point&) = default;
};

struct Rect {
  double x = 0, y = 0, width = 0, height = 0;

  double right() const { return x + width; }
  double bottom() const { return y + height; }
  double size() const { return width * height; }
  bool empty() const { return width <= 0 || height <= 0; }
  bool contains(Point p) const { return p.x >= x && p.y >= y && p.x < right() && p.y < bottom(); }
  Rect united(const Rect& other) const {
    if (other.empty()) return *this;
    if (empty()) return other;
    double left = std::min(x, other.x), top = std::min(y, other.y);
    return {left, top, std::max(right(), other.right()) - left,
            std::max(bottom(), other.bottom()) - top};
  }
  /// What both cover; an empty rectangle where they do not meet.
  Rect shared(const Rect& other) const {
    double left = std::max(x, other.x), top = std::max(y, other.y);
    double w = std::min(right(), other.right()) - left;
    double h = std::min(bottom(), other.bottom()) - top;
    return w > 0 && h > 0 ? Rect{left, top, w, h} : Rect{};
  }
  bool meets(const Rect& other) const {
    return x < other.right() && other.x < right() && y < other.bottom() && other.y < bottom();
  }
  Rect grown(double by) const { return {x - by, y - by, width + 2 * by, height + 2 * by}; }
  /// The smallest rectangle of whole pixels around it.
  Rect wholePixels() const {
    if (empty()) return {};
    double left = std::floor(x), top = std::floor(y);
    return {left, top, std::ceil(right()) - left, std::ceil(bottom()) - top};
  }
  friend bool operator==(const Rect&, const Rect&) = default;
};

/// An affine map: x' = a x + c y + tx, y' = b x + d y + ty.
struct Matrix {
  double a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

  Point apply(Point p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
  Rect apply(const Rect& r) const {
    if (b == 0 && c == 0) {
      double w = a * r.width, h = d * r.height, x = a * r.x + tx, y = d * r.y + ty;
      return {w < 0 ? x + w : x, h < 0 ? y + h : y, std::abs(w), std::abs(h)};
    }
    Point p = apply(Point{r.x, r.y}), u{a * r.width, b * r.width}, v{c * r.height, d * r.height};
    double left = p.x + std::min(u.x, 0.0) + std::min(v.x, 0.0);
    double top = p.y + std::min(u.y, 0.0) + std::min(v.y, 0.0);
    return {left, top, std::abs(u.x) + std::abs(v.x), std::abs(u.y) + std::abs(v.y)};
  }
  /// This map first, then `outer`.
  Matrix then(const Matrix& outer) const {
    return {outer.a * a + outer.c * b,
            outer.b * a + outer.d * b,
            outer.a * c + outer.c * d,
            outer.b * c + outer.d * d,
            outer.a * tx + outer.c * ty + outer.tx,
            outer.b * tx + outer.d * ty + outer.ty};
  }
  double determinant() const { return a * d - b * c; }
  double scale() const { return std::sqrt(std::abs(determinant())); }  ///< on average
  /// Whether it makes everything too thin to be seen, so that there is no useful way back.
  bool isFlat() const {
    constexpr double Most = 30000;  // of the way back, which Cairo keeps in 16 bits
    double size = std::abs(determinant());
    double longest = std::max({std::abs(a), std::abs(b), std::abs(c), std::abs(d)});
    return size == 0 || longest > size * Most;
  }
  /// The way back; without a determinant one that maps everything to the origin.
  Matrix inverse() const {
    double det = determinant();
    if (det == 0) return {0, 0, 0, 0, 0, 0};
    Matrix back{d / det, -b / det, -c / det, a / det, 0, 0};
    back.tx = -(back.a * tx + back.c * ty);
    back.ty = -(back.b * tx + back.d * ty);
    return back;
  }
  friend bool operator==(const Matrix&, const Matrix&) = default;
};

/// Each colour channel (0 to 255) times its multiplier plus its offset.
struct ColorTransform {
  double redMultiplier = 1, redOffset = 0;
  double greenMultiplier = 1, greenOffset = 0;
  double blueMultiplier = 1, blueOffset = 0;
  double alphaMultiplier = 1, alphaOffset = 0;

  /// Whether it changes nothing but the opacity, by a factor.
  bool onlyFades() const {
    return redMultiplier == 1 && greenMultiplier == 1 && blueMultiplier == 1 && redOffset == 0 &&
           greenOffset == 0 && blueOffset == 0 && alphaOffset == 0;
  }
  bool invisible() const { return alphaMultiplier * 255 + alphaOffset <= 0; }
  /// This transform first, then `outer`.
  ColorTransform then(const ColorTransform& outer) const {
    return {redMultiplier * outer.redMultiplier,
            redOffset * outer.redMultiplier + outer.redOffset,
            greenMultiplier * outer.greenMultiplier,
            greenOffset * outer.greenMultiplier + outer.greenOffset,
            blueMultiplier * outer.blueMultiplier,
            blueOffset * outer.blueMultiplier + outer.blueOffset,
            alphaMultiplier * outer.alphaMultiplier,
            alphaOffset * outer.alphaMultiplier + outer.alphaOffset};
  }
  friend bool operator==(const ColorTransform&, const ColorTransform&) = default;
};

/// A node's place and colour together, as one node hands them to another.
struct Transform {
  Matrix matrix;
  ColorTransform color;
};

}  // namespace runtime
