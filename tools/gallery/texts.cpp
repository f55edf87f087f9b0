/*
 * Shows text fields in several sizes, in the program's own font and in the device's, and one field
 * with HTML.
 */
#include "Gallery.h"
#include "ui/text/ColorStringUtil.h"
#include "ui/text/EmfontTF.h"
#include "ui/text/TextFieldUtil.h"

using namespace runtime;
using namespace ui;

namespace {

// Wraps a plain field, whose size and wrapping are set before it is handed over.
Ref<EmfontTF> text(double size, double width, double height) {
  Ref<TextField> field = TextFieldUtil::getFilterTextField(0xF4ECD8, size);
  field->setSize(width, height);
  field->setMultiline(true);
  field->setWordWrap(true);
  return make<EmfontTF>(field);
}

const Exhibition texts("texts", [](Gallery& gallery) {
  for (double size : {18, 20, 24, 30}) {
    Ref<EmfontTF> own = text(size, 480, 48), device = text(size, 480, 48);
    own->setText("战斗力 12345，等级 Lv.50");
    // Only the sign at the end differs, so the two pictures can be compared.
    device->setText("战斗力 12345，等级 Lv.50 ♞");
    gallery.newRow();
    gallery.take("own font", *own);
    gallery.take("the device's, for a sign that the own one lacks", *device);
  }
  Ref<EmfontTF> html = text(20, 400, 120);
  // setColor() takes the $6$ and $0$ marks before the field reads the tags.
  html->setHtmlText(ColorStringUtil::setColor(
      "获得$6$青龙偃月刀$0$一把，<b>粗体</b>、<i>斜体</i>和<u>下划线</u>，"
      "<font size='28' color='#5CC3A0'>大字</font><br>第二段 < 3"));
  gallery.newRow();
  gallery.take("html", *html);
});

}  // namespace
