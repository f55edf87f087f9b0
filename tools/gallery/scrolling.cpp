/*
 * Shows scrolling lists under a drag, rich text with pictures in a chat bubble, and progress bars
 * in four directions. The lists get their elements as plain texts and make Items to show them; an
 * Item builds its skin late and keeps it when it is cleared, so it can be filled again with
 * another element. Pages makes a horizontal list stop at whole pages by overriding how its speed
 * and its run after the release are worked out. The exhibitions load the skins themselves and so
 * do not depend on one another.
 */
#include "Gallery.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "ui/buttons/Button.h"
#include "ui/pictures/NineGridUtil.h"
#include "ui/pictures/ProgressBar.h"
#include "ui/richtext/RichText.h"
#include "ui/scroll/HList.h"
#include "ui/scroll/VList.h"
#include "ui/scroll/VRollTile.h"
#include "ui/text/TextFieldUtil.h"

using namespace runtime;
using namespace ui;

namespace {

constexpr const char* Skins = R"(<skins>
  <clip name="Gallery.Row">
    <row size="400 108"/>
    <cell at="8 8"/>
    <text name="label" at="116 0" size="116 108" font="24"/>
    <button name="go" at="240 22" size="144 64" tone="jade" label="前往"/>
  </clip>
  <clip name="Gallery.Tile">
    <cell size="91 91"/>
    <text name="label" at="4 62" size="83 24" font="18" align="right"/>
  </clip>
  <clip name="Gallery.Page">
    <panel size="400 240"/>
    <text name="label" size="400 240" font="30" align="center"/>
  </clip>
  <picture name="Gallery.Smile" size="32 32">
    <box radius="16" fill="#FFD75A #E8A020"/>
    <path d="M 9 12 l 3 0 M 20 12 l 3 0 M 9 20 Q 16 27 23 20" stroke="#5A3000" line="2.5"/>
  </picture>
  <groove name="Gallery.Groove" size="300 24"/>
  <bar name="Gallery.Bar" size="294 18"/>
</skins>)";

void loadSkins() {
  SymbolLibrary& library = SymbolLibrary::program();
  if (!library.load(Skins)) throw std::runtime_error(library.error());
}

/// A skin with a text that shows the element, built when it first gets one.
struct Item : Container, IListRenderer {
  Item(const char* skin, double width, double height)
      : _skinName(skin), _width(width), _height(height) {}

  double width() const override { return _width; }
  double height() const override { return _height; }
  Value data() const override { return _data; }
  void setData(const Value& data) override {
    _data = data;
    // Made once; later elements only change the label.
    if (!_skin) addChild(_skin = SymbolLibrary::program().create<Clip>(_skinName));
    _skin->child<TextField>("label")->setText(data.text());
  }
  bool isFill() const override { return !_data.isNone(); }
  // Drops the element but not the skin, so isFill() turns false until the next setData().
  void initialize() override { _data = {}; }
  void clear() override { _data = {}; }
  void destroy() override {}
  bool selected() const override { return false; }
  void setSelected(bool) override {}

 private:
  const char* _skinName;
  double _width, _height;
  Value _data;
  Ref<Clip> _skin;
};
// The sizes here and in the two types below repeat those in the skins and have to change with
// them.
struct Row : Item {
  Row() : Item("Gallery.Row", 400, 108) {}
};
struct Tile : Item {
  Tile() : Item("Gallery.Tile", 91, 91) {}
};
struct Page : Item {
  Page() : Item("Gallery.Page", 400, 240) {}
};

/// Turns one page with each swipe.
struct Pages : HList {
  Pages() : HList(classOf<Page>(), 0) {}
  double calculateSpeed() override {
    double speed = HList::calculateSpeed();
    // One page on or back whatever the speed, and anything not above 0 goes back. The clamp keeps
    // to the first and last page and needs at least one item, or its upper bound would be -1.
    _page = std::clamp(_page + (speed > 0 ? 1 : -1), 0, itemCount() - 1);
    return speed;
  }
  // Ignores the speed it is handed and halves the distance to the page's start with each call.
  // From 310 away it goes to 155, 77.5 and so on; on the tenth call less than 1 is left, so it
  // lands exactly and returns 0. Until then it returns 2.
  double autoTween(double) override {
    double way = getItem(_page)->node().x() - position();
    effectivePos(position() + (std::abs(way) < 1 ? way : way / 2));
    return std::abs(way) < 1 ? 0 : 2;
  }

 private:
  int _page = 0;
};

Ref<List> texts(int count, const std::string& before, const std::string& after) {
  auto all = make<List>();
  for (int i = 1; i <= count; ++i) all->push(before + std::to_string(i) + after);
  return all;
}

/// At rest, under a finger that drags it, and after the finger let go.
void takeDrag(Gallery& gallery, AbsScroller& scroller, double dx, double dy) {
  gallery.newRow();
  gallery.take("at rest", scroller);
  gallery.pointer.press(scroller);
  gallery.pointer.drag(dx, dy);
  gallery.take("dragged", scroller);
  gallery.pointer.release();
  // Sixty frames for the scroller to run on and settle before the last picture.
  for (int frame = 0; frame < 60; ++frame) gallery.steps.frame();
  gallery.take("let go", scroller);
  scroller.removeFromParent();
}

const Exhibition lists("lists", [](Gallery& gallery) {
  loadSkins();
  auto rows = gallery.put(make<VList>(classOf<Row>(), 8), 40, 40);
  rows->setSize(400, 420);
  rows->updateData(texts(1000, "第", "名"));
  takeDrag(gallery, *rows, 0, -150);

  auto tiles = gallery.put(make<VRollTile>(classOf<Tile>(), 4, 8, 8), 40, 40);
  // Four tiles of 91 and three gaps of 8 make 388.
  tiles->setSize(388, 300);
  tiles->updateData(texts(1000, "×", ""));
  takeDrag(gallery, *tiles, 0, 120);

  auto pages = gallery.put(make<Pages>(), 40, 40);
  pages->setSize(400, 240);
  pages->updateData(texts(5, "第", "页"));
  takeDrag(gallery, *pages, -90, 0);
});

const Exhibition richTexts("richtext", [](Gallery& gallery) {
  loadSkins();
  for (double size : {20, 26}) {
    for (int lineHeight : {0, 24}) {
      auto text = gallery.put(make<RichText>());
      text->setDefaultTextFormat({.size = size, .color = 0x99FF99});
      text->setHtml(true);
      text->setLineHeight(lineHeight);
      text->setSize(407, 30);
      auto smile = [](int index) { return RichElement{"Gallery.Smile", index}; };
      // Counted in characters from 0, index 9 is the one after the comma and 15 the A of Are.
      text->append("今晚八点世界首领，大家一起来！Are you ready?", {smile(0), smile(9), smile(15)});
      text->append("<font color=\"#FFCC66\">青龙</font>：好的 <b>&lt;3</b>",
                   {smile(3), smile(-1), smile(-1)});
      // A frame passes before the text is measured for its bubble.
      gallery.steps.frame();
      auto bubble = NineGridUtil::getChatMsgBorder("L");
      bubble->setSize(text->width() + 25, text->height() + 20);
      // The bubble is 25 wider and 20 higher than the text, so with this shift 10 is left on the
      // right and below.
      text->locatRender(15, 10);
      text->addChildAt(bubble, 0);
      std::string caption = "text " + std::to_string(int(size)) + ", pictures up to ";
      gallery.take(caption + std::to_string(lineHeight), *text);
    }
  }
});

const Exhibition bars("bars", [](Gallery& gallery) {
  loadSkins();
  SymbolLibrary& library = SymbolLibrary::program();
  const std::pair<const char*, int> kinds[] = {{"from the left", ArrowType::LEFT_RIGHT},
                                               {"from the right", ArrowType::RIGHT_LEFT},
                                               {"upwards", ArrowType::TOP_BOTTOM},
                                               {"downwards", ArrowType::BOTTOM_TOP}};
  for (auto& [name, kind] : kinds) {
    gallery.newRow();
    auto bar = make<ProgressBar>(library.createNode("Gallery.Groove"),
                                 library.createNode("Gallery.Bar"), kind);
    for (double rate : {0.0, 0.4, 1.0}) {
      bar->setProgress(rate);
      // The brackets make a string first; two character pointers cannot be added.
      gallery.take(name + (" " + Value(rate).text()), *bar);
    }
  }
});

}  // namespace
