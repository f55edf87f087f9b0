/*
 * Builds the pieces of an alert from symbols in the program's own library and from text fields.
 * Each piece that changes is filled through update(), which for the background, title and answers
 * does nothing when its input is the same as before. Clicks on an answer or on the close button
 * end in the AlertAnswer handed to update(), with the button's flag or 0.
 */
#include "ui/alert/AlertParts.h"

#include <algorithm>

#include "core/time/TimeFormater.h"
#include "core/utilities/StringUtil.h"
#include "core/views/DisplayRemover.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "ui/text/FontEmbed.h"

namespace ui {

using core::DisplayRemover;
using core::Value;
using runtime::BitmapData;
using runtime::Clip;
using runtime::make;
using runtime::PointerEvent;
using runtime::SymbolLibrary;
using runtime::TextField;

// Background

/// It takes the touches that miss the buttons: under it may lie one that asks in the same words.
AlertBG::AlertBG() {
  setTouchChildren(false);
}

void AlertBG::update(int bg) {
  if (_bg == bg) return;
  _bg = bg;
  DisplayRemover::removeFromParent(std::exchange(_panel, nullptr));
  auto picture = SymbolLibrary::program().create<BitmapData>("BG");
  _panel = make<BitmapScale9Grid>(*picture, 65, 295, 40, 485, 2);
  addChild(_panel);
}

void AlertBG::setWidth(double width) {
  _panel ? _panel->setWidth(width) : Container::setWidth(width);
}
void AlertBG::setHeight(double height) {
  _panel ? _panel->setHeight(height) : Container::setHeight(height);
}

void AlertBG::destroy() {
  DisplayRemover::removeFromParent(std::exchange(_panel, nullptr));
}

// Title

void AlertTitle::update(const std::string& title) {
  // _title starts empty, so an empty title would add no graphic; AlertUI passes PROMPT in its
  // place.
  if (_title == title) return;
  _title = title;
  removeChildren();
  addChild(SymbolLibrary::program().createNode("Title_prompt"));
}

// Message

StringContent::StringContent() : _text(make<TextField>()), _measure(make<TextField>()) {
  setTouchable(false);
  setTouchChildren(false);
  for (TextField* field : {_text.get(), _measure.get()}) {
    field->setDefaultTextFormat({.size = 24, .color = 0xFFFFFF});
    field->setAutoSize(TextField::AutoSize::Left);
  }
  _text->setMultiline(true);
  _text->setWordWrap(true);
  addChild(_text);
}

void StringContent::update(const Value& contentData) {
  if (!_text) return;
  std::string content = contentData.text();
  // Tags are stripped for the glyph test, so that markup has no say in the choice of font.
  bool hasGly = FontEmbed::hasGlyphs(core::StringUtil::removeHTML(content));
  std::string html = FontEmbed::getHtml(content, hasGly);
  for (TextField* field : {_measure.get(), _text.get()}) {
    FontEmbed::setFont(hasGly, *field);
    field->setHtmlText(html);
  }
  constexpr double Spare = 5;
  // The measuring field is not set to wrap, so it gives the natural width: 200 becomes 205, while
  // 400 is held to 380 and the shown field wraps.
  _text->setWidth(std::min(_measure->textWidth() + Spare, MaxWidth));
}

void StringContent::destroy() {
  removeChildren();
  _text = _measure = nullptr;
}

// Countdown

AlertCD::AlertCD() : _text(make<TextField>()) {
  _text->setAutoSize(TextField::AutoSize::Left);
  addChild(_text);
}

void AlertCD::update(double remainTime) {
  _text->setText(core::TimeFormater::getStopwatchString(remainTime / 1000));
}

// Not to be asked again

AlertRecoder::AlertRecoder() : _box(make<ECheckBox>()) {
  _box->setLabel("不在弹出此提示？");
  addChild(_box);
}

// Answers

void AlertBtns::update(const AlertFlags& flags, AlertAnswer handler) {
  // With the same flags both the buttons and the earlier handler stay. This suits AlertUI, which
  // passes the same handler() each time and swaps _closeHandler behind it.
  if (_flags == flags) return;
  removeButtons();
  _flags = flags;
  _handler = std::move(handler);
  double x = 0;
  for (int flag : flags) {
    auto button = make<AlertButton>(flag);
    if (flag >= AFlagType::SURE && flag <= AFlagType::RETRY) {
      std::string skin = "Btn" + std::to_string(flag);
      button->setSkinByMovie(SymbolLibrary::program().create<Clip>(skin));
    }
    button->setX(x);
    button->on(PointerEvent::Click, {this, &AlertBtns::clicked});
    // Buttons 100 wide stand at 0, 160, 320.
    x += button->width() + interval;
    addChild(button);
  }
}

void AlertBtns::clicked(runtime::Event& event) {
  // currentTarget() is the button that was listened to, even if the click fell on something inside
  // it.
  _handler(dynamic_cast<AlertButton&>(*event.currentTarget()).flag);
}

void AlertBtns::removeButtons() {
  DisplayRemover::clearContainer(this);
}

void AlertBtns::destroy() {
  removeButtons();
  // Without this, an update with the same flags would return early and leave the row empty.
  _flags.clear();
  _handler = nullptr;
}

// Close button

AlertCloseBtn::AlertCloseBtn() : _button(make<Button>()) {
  _button->setSkinByMovie(SymbolLibrary::program().create<Clip>("Close"));
  _button->on(PointerEvent::Click, {this, &AlertCloseBtn::clicked});
  addChild(_button);
}

void AlertCloseBtn::destroy() {
  _button->destroy();
  _handler = nullptr;
}

}  // namespace ui
