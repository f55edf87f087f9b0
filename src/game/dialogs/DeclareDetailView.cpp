/*
 * Shows a long text in a modal window. The frame goes in behind the skin first, then the text is
 * measured, and only one taller than its place is moved into a scroller.
 */
#include "game/dialogs/DeclareDetailView.h"

#include "data/ResourceMgr.h"
#include "game/widgets/lists/Lists.h"
#include "ui/pictures/BitmapScale9Grid.h"

namespace game {

DeclareDetailView::DeclareDetailView(const std::string& html) {
  addFrame();
  showText(html);
  _skin.closeButton("closeBtn");
}

void DeclareDetailView::addFrame() {
  constexpr int Top = 60, Side = 30;
  const auto source =
      Managers::resources().getSymbolResource<BitmapData>("declare.declareDetailBg");
  if (!source) return centreModal(*_skin.root());
  // The cuts leave the borders unstretched: a source 400 wide and 300 high is cut at 60 and 270
  // down, 30 and 370 across.
  const auto frame =
      make<BitmapScale9Grid>(*source, Top, source->height() - Side, Side, source->width() - Side);
  addChildAt(frame, 0);
  centreModal(*frame);
}

void DeclareDetailView::showText(const std::string& html) {
  const Rect place = _skin.area("descTxt");
  const Ref<EmfontTF> text = _skin.text("descTxt");
  text->skinTF()->setAutoSize(TextField::AutoSize::Left);
  text->setHtmlText(html);
  // The field has grown to its text by now, while place was read before that.
  if (text->skinTF()->height() <= place.height) return;

  const auto sheet = make<View>();
  const Ref<VMoveScroller> scroller = scrollerOver(_skin, "descTxt", sheet);
  text->setPosition(0, 0);
  sheet->addChild(text);
  scroller->setSize(place.width, place.height);
  scroller->contentUpdate();
}

}  // namespace game
