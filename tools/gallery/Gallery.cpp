// Draws the controls of the toolkit in their states into a picture file.

#include "Gallery.h"

#include <cmath>
#include <iostream>
#include <map>

#include "Files.h"
#include "Skins.h"
#include "core/time/EnterFrameMgr.h"
#include "runtime/devices/Sound.h"
#include "runtime/display/BitmapData.h"
#include "runtime/display/Picture.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "ui/Register.h"
#include "ui/text/FontEmbed.h"
#include "ui/text/TextFieldUtil.h"

using namespace runtime;

namespace {

// Draws one registered group of controls and saves it as a picture. Exhibition objects enter their
// functions in a shared map while they are constructed, and main picks one by name. The skins,
// fonts and frame manager are then set up before the chosen function hands its nodes to the
// gallery. The gallery sets them in rows with captions, and everything is written out at the end.
constexpr double Width = 1280, Gap = 16, Caption = 22;

// The map is made on first use, so an Exhibition built during static initialisation finds it
// ready, whichever source file comes first.
std::map<std::string, Exhibition::Show>& exhibitions() {
  static std::map<std::string, Exhibition::Show> all;
  return all;
}

int usage() {
  std::cerr << "gallery GROUP OUT.png\nGroups:";
  for (auto& [name, show] : exhibitions()) std::cerr << ' ' << name;
  std::cerr << '\n';
  return 2;
}

// The setup comes before show(), which may build controls that need skins and fonts.
void draw(const Exhibition::Show& show, const std::string& file) {
  device<SoundOutput>() = make<SoundOutput>();  // silent
  auto isBuiltIn = [](const std::string& file) { return file == "builtin.xml"; };
  std::string skins = joinedSkins(projectSkins(), isBuiltIn);
  SymbolLibrary::program().loadPacked(SymbolLibrary::packed(skins));
  ui::registerUi();
  ui::FontEmbed::init();
  core::Managers::enterframes().init();
  Gallery gallery;
  show(gallery);
  gallery.save(file);
}

}  // namespace

// A second group of the same name replaces the first.
Exhibition::Exhibition(std::string name, Show show) {
  exhibitions()[std::move(name)] = std::move(show);
}

void Gallery::take(const std::string& caption, const Node& node) {
  Rect area = node.getBounds(&node).wholePixels();
  if (node.scrollRect()) area.x = area.y = 0;  // its window is drawn from its origin on
  auto pixels = make<BitmapData>(int(area.width), int(area.height));
  // Shifts the node so that its area starts at the picture's corner: an area from -5 is moved by
  // 5.
  pixels->draw(node, {1, 0, 0, 1, -area.x, -area.y});
  auto picture = make<Picture>(pixels);
  Ref<TextField> title = ui::TextFieldUtil::getTextField(0xFFFFFF, 14);
  title->setAutoSize(TextField::AutoSize::Left);
  title->setText(caption);

  double width = std::max(area.width, title->width());
  // At 1000 a width of 300 would reach 1300, past 1280, so it moves to a new row. An item wider
  // than the row stays put when it is first, as a new row would not help.
  if (_x > 0 && _x + width > Width) newRow();
  title->setPosition(_x, _y);
  picture->setPosition(_x, _y + Caption);
  _pictures->addChild(title);
  _pictures->addChild(picture);
  _x += std::ceil(width) + Gap;
  // Keeps the lowest edge of the row, so the next row clears its tallest item.
  _below = std::max(_below, _y + Caption + area.height + Gap);
}

void Gallery::newRow() {
  _x = 0;
  _y = _below;
}

void Gallery::save(const std::string& file) const {
  savePicture(*_pictures, file);
}

int main(int argc, char** argv) {
  // argv[1] is read only when both arguments are given.
  auto chosen = exhibitions().find(argc == 3 ? argv[1] : "");
  if (chosen == exhibitions().end()) return usage();
  try {
    draw(chosen->second, argv[2]);
  } catch (const std::exception& error) {
    std::cerr << error.what() << '\n';
    // 1 means that drawing or saving failed, while usage() returns 2.
    return 1;
  }
}
