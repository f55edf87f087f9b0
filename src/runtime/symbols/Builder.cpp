/*
 * Turns XML elements into shared symbols. A call of build sets the problem list and hands the
 * element to symbol, which looks its source text up among the symbols already made and otherwise
 * picks a maker by the element's name. A clip takes its children back through parts and symbol,
 * then arranged lays the results out frame by frame. Place attributes have to come off an element
 * before symbol sees it, since what remains is the key under which equal parts are shared.
 */
#include "runtime/symbols/Builder.h"

#include <algorithm>
#include <numbers>

#include "runtime/symbols/Drawing.h"
#include "runtime/text/Fonts.h"

namespace runtime::symbols {
namespace {

constexpr std::size_t MostFrames = 1000;
constexpr std::size_t MostPlaces = 20000;  // on all frames of a clip together
constexpr double MostCost = 20000;
constexpr int MostLevels = 40;

/// Takes the attributes that tell the place out of the element; what is left tells the part.
ClipFrames::Place takePlace(const Element& element) {
  Point at = element.pair("at"), scale = element.pair("scale", {1, 1});
  double turn = element.number("turn") * std::numbers::pi / 180;
  ClipFrames::Place place;
  // Scale comes first, then turn, then the move. With scale 2 1, turn 90 and at 10 5, the point 1,
  // 0 goes to 2, 0, then to 0, 2, and ends at 10, 7.
  place.matrix = Matrix{scale.x, 0, 0, scale.y, 0, 0}.then(
      {std::cos(turn), std::sin(turn), -std::sin(turn), std::cos(turn), at.x, at.y});
  place.alpha = element.number("alpha", 1);
  place.visible = element.flag("visible", true);
  pugi::xml_node node = element.node;
  // The node is a handle, so this changes the document itself even though the element is const.
  for (std::string_view name : PlaceAttributes) node.remove_attribute(std::string(name).c_str());
  return place;
}

/// Gathers what stands on the frames of a clip.
class Stand {
 public:
  explicit Stand(ClipFrames& frames) : _frames(frames) {}

  void beginFrame() { _met.clear(); }
  /// The number of the part; the same on every frame for the same symbol and name.
  int part(const ClipFrames::Part& part) {
    // Equal parts are told apart by their order on the frame: the first twin takes the first
    // match, the second skips one. Where no match is left, the part gets a new number.
    auto before = std::ranges::count(_met, part);  // twins on one frame are two parts
    _met.push_back(part);
    for (std::size_t i = 0; i < _frames.parts.size(); ++i) {
      if (_frames.parts[i] == part && before-- == 0) return static_cast<int>(i);
    }
    _frames.parts.push_back(part);
    return static_cast<int>(_frames.parts.size()) - 1;
  }

 private:
  ClipFrames& _frames;
  std::vector<ClipFrames::Part> _met;
};

}  // namespace

Ref<const Symbol> Builder::build(pugi::xml_node element, Problems& problems) {
  Problems* outer = std::exchange(_problems, &problems);  // one symbol may use another
  Element root(element, problems);
  takePlace(root);
  Ref<const Symbol> made = symbol(root);
  _problems = outer;
  return problems.empty() ? made : nullptr;
}

Ref<const Symbol> Builder::symbol(const Element& element) {
  static constexpr std::pair<std::string_view, Make> Kinds[] = {
      {"clip", &Builder::clip}, {"text", &Builder::text}, {"picture", &Builder::picture},
      {"area", &Builder::area}, {"use", &Builder::use},
  };
  // Read before the maker runs: parts strips the place attributes from the children, so afterwards
  // two clips that differ only in where their children stand would have the same key.
  std::string source = sourceOf(element.node);
  if (auto made = _made.find(source); made != _made.end()) return made->second;
  auto kind = std::ranges::find(Kinds, std::string_view(element.node.name()),
                                [](auto& k) { return k.first; });
  if (kind == std::end(Kinds)) {
    element.complain("is no part and no look");
    return nullptr;
  }
  Ref<const Symbol> made = (this->*kind->second)(element);
  // While any problem is listed nothing is kept, so a faulty symbol is not handed out again from
  // here.
  if (made && _problems->empty()) _made.emplace(std::move(source), made);
  return made;
}

Ref<const Symbol> Builder::clip(const Element& element) {
  element.expect("plays");
  std::vector<Layer> layers;
  std::vector<pugi::xml_node> shown;  // the <frame> of each frame
  for (pugi::xml_node child : element.node.children()) {
    if (std::string_view(child.name()) != "frame") {
      layers.push_back({{}, parts({child})});
      continue;
    }
    Element frame(child, *_problems);
    frame.expect("stop hold");
    // A hold of 3 lists the same node three times. As one hold adds at most 1000 and the loop ends
    // above 1000, the list stays within 2000 entries.
    shown.insert(shown.end(), std::clamp(frame.number("hold", 1), 1.0, double(MostFrames)), child);
    layers.push_back({child, parts({child.children().begin(), child.children().end()})});
    if (shown.size() > MostFrames) break;
  }
  // A clip without frames gets one empty node, which shows just the layers that stand on every
  // frame.
  if (shown.empty()) shown.resize(1);

  Ref<ClipFrames> frames = shown.size() > MostFrames ? nullptr : arranged(layers, shown);
  if (!frames) {
    element.complain("has too many frames");
    return nullptr;
  }
  frames->plays = element.flag("plays");
  auto made = make<ClipSymbol>(frames);
  if (made->cost > MostCost || made->levels > MostLevels) element.complain("holds too much");
  return made;
}

/// Nothing when there are too many places.
Ref<ClipFrames> Builder::arranged(const std::vector<Layer>& layers,
                                  const std::vector<pugi::xml_node>& shown) {
  auto frames = make<ClipFrames>();
  Stand stand(*frames);
  std::size_t places = 0;
  for (pugi::xml_node frame : shown) {
    ClipFrames::Frame& made = frames->frames.emplace_back();
    made.stop = frame && Element(frame, *_problems).flag("stop");
    stand.beginFrame();
    for (const Layer& layer : layers) {
      if (layer.frame && layer.frame != frame) continue;
      for (const Part& part : layer.parts) {
        made.places.push_back(part.place);
        made.places.back().part = stand.part(part.kind);
      }
    }
    places += made.places.size();
    // With 21 parts standing on every frame, the count reaches 20013 at the 953rd frame and the
    // work stops there.
    if (places > MostPlaces) return nullptr;
  }
  return frames;
}

std::vector<Builder::Part> Builder::parts(const std::vector<pugi::xml_node>& elements) {
  std::vector<Part> all;
  for (pugi::xml_node node : elements) {
    Element element(node, *_problems);
    std::string name(element.text("name"));
    ClipFrames::Place place = takePlace(element);
    Ref<const Symbol> made = symbol(element);
    if (!made) continue;
    // The text's own offset is applied before the place, so it scales and turns along: a top of 5
    // at scale 2 moves the text 10 down.
    if (auto* text = dynamic_cast<const TextSymbol*>(made.get())) {
      place.matrix = Matrix{1, 0, 0, 1, 0, text->top}.then(place.matrix);
    }
    all.push_back({{made, std::move(name)}, place});
  }
  return all;
}

Ref<const Symbol> Builder::text(const Element& element) {
  element.expect(
      "size font face color bold italic underline align spacing leading outline "
      "wrap above shrink grow input password max text");
  auto text = make<TextSymbol>();
  text->format = format(element);
  text->text = element.text("text");
  text->embedded = element.has("face");
  text->wrap = element.flag("wrap");
  text->shrinks = element.flag("shrink");
  text->input = element.flag("input");
  text->password = element.flag("password");
  text->outline = element.flag("outline");
  text->maxChars = static_cast<int>(element.number("max"));
  using AutoSize = TextField::AutoSize;
  // The attribute names the side that moves, AutoSize the one that stays. Both lists must keep the
  // same order.
  constexpr AutoSize Grow[] = {AutoSize::None, AutoSize::Left, AutoSize::Right, AutoSize::Center};
  text->autoSize = Grow[element.choice("grow", {"no", "right", "left", "both"})];

  const fonts::Face& face = fonts::face(text->format, text->embedded);
  double line = face.ascent + face.descent + 2 * TextField::Gutter;
  Point size = element.pair("size", {100, line});
  // Two numbers in size without wrap mean one line centred in that height: for 40 and a line of
  // 24, above is 8.
  bool single = !text->wrap && splitWords(element.text("size")).size() > 1;
  text->width = size.x;
  const double above = single ? std::round((size.y - line) / 2) : element.number("above");
  // What the player writes in is touched anywhere in its room.
  const bool fillsRoom = text->wrap || (text->input && single);
  // A field that fills its room keeps the full height and moves its text down by a margin.
  // Otherwise the field is one line high and is itself moved, through top, when parts places it.
  text->height = fillsRoom ? size.y : line;
  (fillsRoom ? text->topMargin : text->top) = above;
  return text;
}

TextFormat Builder::format(const Element& element) const {
  TextFormat format;
  format.font = element.has("face") ? std::string(element.text("face")) : "SimHei";
  format.size = element.number("font", 20);
  std::vector<Palette::Color> colors = element.colors("color", *_palette);
  format.color = colors.empty() ? _palette->find("text").value_or(Palette::Color{0xFFFFFF}).rgb
                                : colors[0].rgb;
  if (element.flag("bold")) format.bold = true;
  if (element.flag("italic")) format.italic = true;
  if (element.flag("underline")) format.underline = true;
  if (element.has("spacing")) format.letterSpacing = element.number("spacing");
  if (element.has("leading")) format.leading = element.number("leading");
  // The cast takes the index of the word, so this list has to follow the order of TextAlign.
  format.align = TextAlign(element.choice("align", {"left", "center", "right"}));
  return format;
}

Ref<const Symbol> Builder::picture(const Element& element) {
  element.expect("size edge");
  checkPicture(element.node, *_palette, *_problems);
  auto made = make<PictureSymbol>(sourceOf(element.node), _palette, element.number("edge"));
  Point size = element.pair("size");
  // Each 64 by 64 pixels cost 1, so a picture of 256 by 128 adds 8.
  made->cost += size.x * size.y / (64 * 64);
  return made;
}

Ref<const Symbol> Builder::area(const Element& element) {
  element.expect("size touch");
  Point size = element.pair("size");
  return make<AreaSymbol>(size.x, size.y, element.flag("touch"));
}

Ref<const Symbol> Builder::use(const Element& element) {
  element.expect("skin");
  // A skin still being built is not found either, so one that uses itself ends in this complaint
  // and not in endless recursion.
  Ref<const Symbol> found = _find(element.text("skin"));
  if (!found) element.complain("finds no skin \"" + std::string(element.text("skin")) + "\"");
  return found;
}

}  // namespace runtime::symbols
