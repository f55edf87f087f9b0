/*
 * Makes display nodes from symbols and keeps drawn pictures within a memory limit. A PictureSymbol
 * draws its XML when a node or a copy is first wanted, gives its nodes a shared surface and enters
 * itself in one list for the whole program. When that list holds too many bytes, the pictures
 * unused for longest give up their pixels. The other symbols hold settings or parts from which
 * they build a new node on request.
 */
#include "runtime/symbols/Parts.h"

#include <algorithm>

#include "runtime/display/Picture.h"
#include "runtime/display/Shape.h"
#include "runtime/symbols/Drawing.h"

namespace runtime::symbols {
namespace {

// Each node gets a BitmapData of its own over the same surface. The added cairo reference keeps
// the pixels alive when the symbol drops its picture.
Ref<BitmapData> sharing(const BitmapData& bitmap) {
  return make<BitmapData>(cairo_surface_reference(bitmap.surface()));
}

/// A picture that keeps its corners when code gives it another size.
class FramePicture : public Picture {
 public:
  FramePicture(Ref<BitmapData> original, double corner)
      : Picture(original, true), _original(std::move(original)), _corner(corner) {}

  void setWidth(double width) override { resize(width, height()); }
  void setHeight(double height) override { resize(width(), height); }

 private:
  void resize(double width, double height) {
    auto pixels = [](double length, double scale) {
      constexpr double Most = 2048;
      // The node's scale is divided out: a width of 200 at scale 2 or -2 needs 100 pixels.
      return static_cast<int>(std::clamp(std::round(length / std::abs(scale)), 1.0, Most));
    };
    if (_original->disposed() || scaleX() == 0 || scaleY() == 0) return;
    // Stretching starts from the original each time, so repeated changes of size do not add up
    // their losses.
    setBitmapData(
        stretched(*_original, _corner, pixels(width, scaleX()), pixels(height, scaleY())));
  }

  Ref<BitmapData> _original;
  double _corner;
};

struct Drawn {
  std::vector<const PictureSymbol*> symbols;
  std::size_t bytes = 0;
  unsigned clock = 0;

  static Drawn& all() {
    static Drawn* drawn = new Drawn;  // outlives every library
    return *drawn;
  }
};

std::size_t bytesOf(const BitmapData& bitmap) {
  return std::size_t(bitmap.width()) * bitmap.height() * 4;
}

}  // namespace

PictureSymbol::PictureSymbol(std::string source, std::shared_ptr<const Palette> palette,
                             double corner)
    : _source(std::move(source)), _palette(std::move(palette)), _corner(corner) {}

PictureSymbol::~PictureSymbol() {
  // Without this the list would keep a pointer to a destroyed symbol.
  if (_drawn) drop(this);
}

Ref<Node> PictureSymbol::make() const {
  if (_corner > 0) return runtime::make<FramePicture>(sharing(drawn()), _corner);
  return runtime::make<Picture>(sharing(drawn()), true);
}

// The reference lasts only until the picture is dropped, so callers share or clone the bitmap at
// once.
const BitmapData& PictureSymbol::drawn() const {
  // The stamp is set before keep runs, so that the picture just drawn counts as the newest and is
  // not chosen to go.
  _lastWanted = ++Drawn::all().clock;
  if (!_drawn) {
    pugi::xml_document document;
    document.load_buffer(_source.data(), _source.size());
    _drawn = drawPicture(document.first_child(), *_palette);
    keep(this);
  }
  return *_drawn;
}

void PictureSymbol::keep(const PictureSymbol* symbol) {
  constexpr std::size_t MostBytes = 48 << 20;
  Drawn& drawn = Drawn::all();
  drawn.symbols.push_back(symbol);
  drawn.bytes += bytesOf(*symbol->_drawn);
  // The last picture stays even if it exceeds the limit alone, because its caller is about to use
  // it.
  while (drawn.bytes > MostBytes && drawn.symbols.size() > 1) {
    drop(
        *std::ranges::min_element(drawn.symbols, {}, [](auto* each) { return each->_lastWanted; }));
  }
}

void PictureSymbol::drop(const PictureSymbol* symbol) {
  Drawn& drawn = Drawn::all();
  std::erase(drawn.symbols, symbol);
  // The size must be read before the bitmap is let go.
  drawn.bytes -= bytesOf(*symbol->_drawn);
  symbol->_drawn = nullptr;
}

void PictureSymbol::dropAll() {
  while (!Drawn::all().symbols.empty()) drop(Drawn::all().symbols.back());
}

Ref<Node> TextSymbol::make() const {
  auto field = runtime::make<TextField>();
  field->setDefaultTextFormat(format);
  field->setEmbedFonts(embedded);
  field->setMultiline(wrap);
  field->setWordWrap(wrap);
  field->setShrinks(shrinks);
  field->setEditable(input);
  field->setSelectable(input);
  field->setDisplayAsPassword(password);
  field->setMaxChars(maxChars);
  field->setSize(width, height);
  field->setTopMargin(topMargin);
  field->setAutoSize(autoSize);
  if (!text.empty()) field->setText(text);
  if (outline) field->setFilters({Filter::glow(0, 1, 4, 4, 8)});
  return field;
}

ClipSymbol::ClipSymbol(Ref<const ClipFrames> frames) : _frames(std::move(frames)) {
  // Costs add up while levels follow the deepest part: costs 1 and 3 with levels 1 and 2 give cost
  // 5 and levels 3. A part that is no PartSymbol makes the cast throw.
  for (const ClipFrames::Part& part : _frames->parts) {
    auto& symbol = dynamic_cast<const PartSymbol&>(*part.symbol);
    cost += symbol.cost;
    levels = std::max(levels, symbol.levels + 1);
  }
}

Ref<Node> AreaSymbol::make() const {
  auto area = runtime::make<Shape>();
  area->fillRect({0, 0, _width, _height}, 0, 0);
  auto clip = runtime::make<Clip>();
  clip->addChild(area);
  clip->setTouchable(_touchable);
  return clip;
}

}  // namespace runtime::symbols
