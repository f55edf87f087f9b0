/*
 * Takes a row of pictures of several buttons and a check box: normal, pressed, selected and
 * disabled. A control is put on the screen first, because the press goes through the pointer, and
 * it is removed at the end, because the next one stands in the same place.
 */
#include "Gallery.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "ui/buttons/Button.h"
#include "ui/buttons/CheckBox.h"
#include "ui/text/FontEmbed.h"

using namespace runtime;
using namespace ui;

namespace {

void takeStates(Gallery& gallery, ButtonBase& button) {
  gallery.newRow();
  gallery.take("normal", button);
  gallery.pointer.press(button);
  for (int frame = 0; frame < 4; ++frame) gallery.steps.frame();
  gallery.take("pressed", button);
  // Off the control, which stands at (40, 40), so that the release does not end as a click on it.
  gallery.pointer.moveTo({630, 950});
  gallery.pointer.release();
  button.setSelected(true);
  gallery.take("selected", button);
  // Unselected again, so that the last picture shows the disabled state alone.
  button.setSelected(false);
  button.setEnabled(false);
  gallery.take("disabled", button);
  button.removeFromParent();
}

const Exhibition buttons("buttons", [](Gallery& gallery) {
  SymbolLibrary& library = SymbolLibrary::program();
  for (const char* skin : {"Btn3", "Btn4", "Close"}) {
    auto button = make<Button>();
    button->setSkinByMovie(library.create<Clip>(skin));
    takeStates(gallery, *gallery.put(button, 40, 40));
  }
  auto labelled = make<Button>();
  labelled->setSkinByMovie(library.create<Clip>("Btn4"));
  labelled->embedFont(FontEmbed::fontName());
  labelled->setLabel("青龙 1区");
  takeStates(gallery, *gallery.put(labelled, 40, 40));

  auto box = make<ECheckBox>();
  box->setLabel("不再提示");
  takeStates(gallery, *gallery.put(box, 40, 40));
});

}  // namespace
