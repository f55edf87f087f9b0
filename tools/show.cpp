// Draws skins into a picture file, for looking at one's work without a display.

#include <algorithm>
#include <filesystem>
#include <iostream>
#include <pugixml.hpp>

#include "Files.h"
#include "Skins.h"
#include "runtime/display/Clip.h"
#include "runtime/display/Shape.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "runtime/text/TextField.h"

using namespace runtime;

namespace {

constexpr const char* Usage =
    "show NAME OUT.png            a skin of assets/skins by its name, in all its frames\n"
    "show --sheet FILE OUT.png    every skin of a file\n"
    "--bare                       without the names that stand in empty texts and places\n";
constexpr double Gap = 16;

/// What can be shown by name: the skins of assets/skins.
class Subjects {
 public:
  /// With a file, `names` are the skins in it, and its looks that can stand alone.
  explicit Subjects(const std::string& file) {
    std::string sheet = std::filesystem::path(file).filename();
    auto isSheet = [&](const std::string& other) { return other == sheet; };
    if (!_library->loadPacked(SymbolLibrary::packed(joinedSkins(projectSkins(), isSheet)))) {
      throw std::runtime_error(_library->error());
    }
    if (file.empty()) return;
    std::size_t others = _library->names().size();
    std::string xml = readFile(file);
    if (!_library->load(xml)) throw std::runtime_error(_library->error());
    pugi::xml_document document;
    document.load_string(xml.c_str());
    for (pugi::xml_node look : document.child("skins").children("look")) {
      std::string name = look.attribute("name").value();
      _library->load("<skins><" + name + " name='" + name + "'/></skins>");  // but not a mere shape
    }
    names = _library->names();
    names.erase(names.begin(), names.begin() + static_cast<std::ptrdiff_t>(others));
  }

  /// A new one each time; nothing for an unknown name.
  Ref<Node> make(const std::string& name) const { return _library->createNode(name); }

  std::vector<std::string> names;

 private:
  Ref<SymbolLibrary> _library = runtime::make<SymbolLibrary>();
};

Ref<TextField> note(const std::string& text, std::uint32_t color, double size) {
  auto field = make<TextField>();
  field->setDefaultTextFormat({.size = size, .color = color});
  field->setAutoSize(TextField::AutoSize::Left);
  field->setText(text);
  return field;
}

/// Puts their names into empty texts and draws the outlines of places.
void mark(Node& node) {
  if (auto* text = dynamic_cast<TextField*>(&node)) {
    if (text->length() == 0) text->setText(node.name().empty() ? "label" : node.name());
  }
  auto* container = dynamic_cast<Container*>(&node);
  if (!container) return;
  for (const Ref<Node>& child : std::vector(container->children())) mark(*child);
  bool isPlace = container->numChildren() == 1 && dynamic_cast<Shape*>(container->childAt(0));
  if (!isPlace || node.name().empty()) return;
  Rect area = node.bounds();
  auto outline = make<Shape>();
  outline->fillFrame(area, area.grown(-1), 0xFFFFFF, 0.4);
  container->addChild(outline);
  container->addChild(note(node.name(), 0xB0C0D0, 14));
}

/// All frames of a skin side by side; of many, a dozen.
Ref<Container> row(const Subjects& subjects, const std::string& name, bool bare) {
  auto all = make<Container>();
  double x = 0;
  for (int frame = 1, last = 1, step = 1; frame <= last; frame += step) {
    Ref<Node> node = subjects.make(name);
    if (!node) throw std::runtime_error("There is no skin \"" + name + "\"");
    if (Ref<Clip> clip = node.as<Clip>()) {
      last = clip->totalFrames();
      step = (last + 11) / 12;
      clip->gotoAndStop(frame);
    }
    if (!bare) mark(*node);
    Rect bounds = node->bounds();
    node->setPosition(std::round(x - bounds.x), std::round(-bounds.y));
    all->addChild(node);
    x += std::ceil(bounds.width) + Gap;
  }
  return all;
}

/// Rows from left to right, each under its name, and on below when the sheet is full.
Ref<Container> sheet(const Subjects& subjects, bool bare) {
  constexpr double Width = 1280, Label = 22;
  auto all = make<Container>();
  double x = 0, y = 0, below = 0;
  for (const std::string& name : subjects.names) {
    Ref<Container> skin = row(subjects, name, bare);
    Ref<TextField> label = note(name, 0xFFFFFF, 14);
    double width = std::max(skin->width(), label->width());
    if (x > 0 && x + width > Width) x = 0, y = below;
    label->setPosition(x, y);
    skin->setPosition(x, y + Label);
    all->addChild(label);
    all->addChild(skin);
    below = std::max(below, y + Label + skin->height() + Gap);
    x += width + 2 * Gap;
  }
  return all;
}

}  // namespace

int main(int argc, char** argv) {
  std::vector<std::string> words(argv + 1, argv + argc);
  bool bare = std::erase(words, "--bare") > 0, isSheet = std::erase(words, "--sheet") > 0;
  if (words.size() != 2) {
    std::cerr << Usage;
    return 2;
  }
  try {
    Subjects subjects(isSheet ? words[0] : "");
    savePicture(isSheet ? *sheet(subjects, bare) : *row(subjects, words[0], bare), words[1]);
  } catch (const std::exception& error) {
    std::cerr << error.what() << '\n';
    return 1;
  }
}
