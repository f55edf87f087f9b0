/*
 * Shows the game's lists, a carousel and a drag between two slots, some of them in motion. The
 * scrollers share one window skin and one numbered row class; takeDragged() builds a window, lets
 * the caller fill it, and removes it again. The drag works on the root itself and leaves its slots
 * and its scroll rectangle there, so it comes last.
 */
#include <numeric>

#include "Gallery.h"
#include "game/widgets/gestures/BendMoveComp.h"
#include "game/widgets/gestures/DragManager.h"
#include "game/widgets/lists/Lists.h"
#include "runtime/symbols/SymbolLibrary.h"

using namespace game;

namespace {

constexpr const char* Skins = R"(<skins>
  <clip name="Gallery.Window"><panel size="400 336"/><area name="list" at="16 16" size="368 304"/></clip>
  <clip name="Gallery.Row">
    <row size="368 88"/>
    <rim name="mark" size="368 88"/>
    <text name="label" at="24 0" size="176 88" font="24"/>
    <button name="go" at="224 12" size="128 64" tone="jade" label="前往"/>
  </clip>
  <clip name="Gallery.Tile">
    <cell size="86 86"/>
    <rim name="mark" size="86 86"/>
    <text name="label" size="86 86" font="20" align="center"/>
  </clip>
  <clip name="Gallery.Page">
    <well size="368 304"/>
    <rim name="mark" size="368 304"/>
    <text name="label" size="368 304" font="30" align="center"/>
  </clip>
  <clip name="Gallery.Slots">
    <panel size="400 136"/>
    <each n="1..3"><clip name="slot{n}" at="{n*120-88} 22"><well size="91 91"/></clip></each>
  </clip>
</skins>)";

enum Form { Wide, Tile, Page };

// One row class for three skins. Base is what differs between the kinds of list, and shape picks
// the skin, so Form has to keep the order of the names in the array.
template <Form shape, class Base = ListRenderBase>
class Numbered : public ListRow<int, Base> {
 public:
  Numbered()
      : ListRow<int, Base>(std::array{"Gallery.Row", "Gallery.Tile", "Gallery.Page"}[shape]) {}

 private:
  void show(const int& number) override {
    // The base depends on a template parameter, so its members need this-> to be found.
    this->skin().text("label")->setText("第" + std::to_string(number) + "项");
  }
  void showSelected(bool selected) override { this->skin().show("mark", selected); }
};

Ref<List> upTo(int count) {
  std::vector<int> numbers(count);
  std::iota(numbers.begin(), numbers.end(), 1);
  return listOf(numbers);
}

/// Takes a window at rest, and then with the finger drawn so far.
void takeDragged(Gallery& gallery, const std::string& caption, Point way, auto fill) {
  const Ref<View> view = gallery.put(make<View>());
  fill(Skin(*view, "Gallery.Window"));
  gallery.steps.run(100);
  gallery.take(caption, *view);
  // Inside the list area, which reaches from (16, 16) to (384, 320) in the window.
  gallery.pointer.press({200, 200});
  gallery.pointer.drag(way.x, way.y);
  // With no way to go, the press and release still happen, but a second picture would show nothing
  // new.
  if (way != Point{}) gallery.take("dragged", *view);
  gallery.pointer.release();
  DisplayRemover::removeFromParent(view);
}

void takeScrollers(Gallery& gallery) {
  takeDragged(gallery, "list, the second selected", {0, -140}, [](const Skin& skin) {
    const auto list = listIn<Numbered<Wide>>(skin, "list");
    list->updateData(upTo(20));
    list->setSelectedIndex(1);
  });
  takeDragged(gallery, "tiles", {}, [](const Skin& skin) {
    tilesIn<Numbered<Tile>>(skin, "list", 4)->updateData(upTo(30));
  });
  takeDragged(gallery, "pages", {-150, 0},
              [](const Skin& skin) { pagesIn<Numbered<Page>>(skin, "list")->updateData(upTo(3)); });
  takeDragged(gallery, "canvas, expanded by two", {}, [](const Skin& skin) {
    using Row = Numbered<Tile, VOptRenderBase>;
    const auto canvas = canvasIn<Row>(skin, "list", make<VOptLayout>(4, 8, 8));
    canvas->setDataProvider(upTo(4));
    // Added to the four from above, so that the canvas holds 1 to 6.
    canvas->expandData({5, 6});
  });
  takeDragged(gallery, "rolling grid", {0, -140}, [](const Skin& skin) {
    const ClassInfo& cell = classOf<Numbered<Tile, RenderBase>>();
    scrollerIn<RollItemGridDataList>(skin, "list", 4, cell, 4, 8, 8)->setSource(upTo(50));
  });
  takeDragged(gallery, "strip", {}, [](const Skin& skin) {
    stripIn<Numbered<Tile, RenderBase>>(skin, "list")->setDataProvider(upTo(3));
  });
}

Ref<Node> card(int quality) {
  const Skin skin("Gallery.Tile");
  // The cell is the first child of the tile skin, and its frames are two ahead of the qualities:
  // quality 4 goes to frame 6.
  dynamic_cast<Clip&>(*skin.root()->childAt(0)).gotoAndStop(quality + 2);
  skin.show("mark", false);
  // Touches then land on the card as a whole, not on a part of it.
  skin.root()->setTouchChildren(false);
  return skin.root();
}

void takeCarousel(Gallery& gallery) {
  const auto carousel = gallery.put(make<BendMoveComp>(5, card, 50, 400, 100, 0.1));
  carousel->gotoItemIndex(2);
  gallery.take("carousel", *carousel);
  // Unlike the jump above, this one takes time: it is caught after 150 and again 500 later.
  carousel->moveToItemIndex(3);
  gallery.steps.run(150);
  gallery.take("turning", *carousel);
  gallery.steps.run(500);
  gallery.take("turned", *carousel);
  DisplayRemover::removeFromParent(carousel);
}

void takeDrag(Gallery& gallery) {
  const Skin skin(*gallery.screen.root, "Gallery.Slots");
  gallery.screen.root->setScrollRect(skin.root()->bounds());  // a drag is carried in the root
  const Ref<Node> figure = card(4);
  skin.part("slot1")->addChild(figure);
  const std::vector<std::string> kinds{"card"};
  const auto from = make<DragClient>(skin.part("slot1"), figure, "card", kinds);
  const auto to = make<DragClient>(skin.part("slot3"), nullptr, "card", kinds);
  DragManager::instance().addToDrag(from);
  DragManager::instance().addToDrop(to);
  // The handler uses from and to by reference, so it must not run after this function has
  // returned.
  skin.part("slot1")->on(DragEvent::DRAG_END, [&] { DragClient::replaceDragDisplay(*from, *to); });
  gallery.pointer.press(*figure);
  // The card, 86 wide, moves from 32 to 237 and so reaches to 323, well into slot 3, which begins
  // at 272.
  gallery.pointer.drag(205, 12);
  gallery.take("carried", *gallery.screen.root);
  gallery.pointer.release();
  gallery.steps.run(400);
  gallery.take("dropped", *gallery.screen.root);
}

const Exhibition rows("rows", [](Gallery& gallery) {
  SymbolLibrary::program().load(Skins);
  takeScrollers(gallery);
  takeCarousel(gallery);
  takeDrag(gallery);
});

}  // namespace
