#pragma once

#include "runtime/display/BitmapData.h"
#include "runtime/display/Clip.h"
#include "runtime/symbols/Element.h"
#include "runtime/text/TextField.h"

namespace runtime::symbols {

/// What a library makes, with its cost: one for each node and for each 64 × 64 pixels.
class PartSymbol : public Symbol {
 public:
  double cost = 1;
  int levels = 1;
};

/// A picture drawn from its description when it is first wanted. All its nodes show the same
/// pixels, and each may let go of them by itself.
class PictureSymbol : public PartSymbol {
 public:
  PictureSymbol(std::string source, std::shared_ptr<const Palette> palette, double corner);
  ~PictureSymbol() override;

  Ref<Node> make() const override;
  Ref<BitmapData> copy() const { return drawn().clone(); }
  /// Lets go of all drawn pictures; each is drawn again when it is wanted.
  static void dropAll();

 private:
  const BitmapData& drawn() const;

  const std::string _source;
  const std::shared_ptr<const Palette> _palette;
  const double _corner;  // 0 for a picture that scales as a whole

  /// Drawn pictures are kept until they are too many; then the ones not wanted for longest go.
  static void keep(const PictureSymbol* symbol);
  static void drop(const PictureSymbol* symbol);
  mutable Ref<BitmapData> _drawn;
  mutable unsigned _lastWanted = 0;
};

class TextSymbol : public PartSymbol {
 public:
  Ref<Node> make() const override;

  TextFormat format;
  std::string text;
  double top = 0;  // how far below its place it begins, to stand in the middle of its room
  double width = 0, height = 0, topMargin = 0;
  TextField::AutoSize autoSize = TextField::AutoSize::None;
  bool embedded = false, wrap = false, shrinks = false, input = false, password = false,
       outline = false;
  int maxChars = 0;
};

class ClipSymbol : public PartSymbol {
 public:
  explicit ClipSymbol(Ref<const ClipFrames> frames);
  Ref<Node> make() const override { return runtime::make<Clip>(_frames); }

 private:
  Ref<const ClipFrames> _frames;
};

/// An area that shows nothing: it marks a place, or takes touches for what it stands in.
class AreaSymbol : public PartSymbol {
 public:
  AreaSymbol(double width, double height, bool touchable)
      : _width(width), _height(height), _touchable(touchable) {}
  Ref<Node> make() const override;

 private:
  double _width, _height;
  bool _touchable;
};

}  // namespace runtime::symbols
