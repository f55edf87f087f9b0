/*
 * Fills the alert's look in one pass: the callback is stored, the needed parts are made or reused,
 * unwanted optional ones are dropped, and the whole is laid out and centred. Parts live in the
 * slots inherited from AlertView, and answers go to its handler(), which reads the stored
 * callback.
 */
#include "ui/alert/AlertUI.h"

#include "core/views/Align.h"
#include "ui/alert/AlertParts.h"

namespace ui {

using core::Value;

AlertUI::AlertUI() {
  _layout = {.minContentWidth = 260,
             .contentHMargin = 100,
             .contentTop = 100,
             .contentBottom = 130,
             .closeTop = 13,
             .closeRight = -45,
             .titleTop = 5,
             .cdTop = 60,
             .cdLeft = 46,
             .recoderTop = 20,
             .btnsBottom = 40};
}

/// The part, made and put on top when it is missing.
template <class Part, class Kind>
Part& AlertUI::have(core::Ref<Kind>& part) {
  if (!part) {
    auto made = core::make<Part>();
    addChild(made);
    part = made;
  }
  // The cast holds only while a slot is filled with one and the same class, as update() does.
  return static_cast<Part&>(*part);
}

void AlertUI::update(const Value& contentData, const std::string& title, const AlertFlags& flags,
                     AlertHandler closeHandler, const Value& recodeId, double remainTime,
                     bool close) {
  _closeHandler = std::move(closeHandler);
  have<AlertBG>(_bg).update(ABgType::BG1);
  if (contentData.isText()) have<StringContent>(_content).update(contentData);
  have<AlertTitle>(_title).update(title.empty() ? ATitleType::PROMPT : title);
  const AlertFlags usual = {AFlagType::SURE, AFlagType::CANCLE};
  have<AlertBtns>(_btns).update(flags.empty() ? usual : flags, {this, &AlertUI::handler});

  remainTime > 0 ? have<AlertCD>(_cd).update(remainTime) : drop(_cd);
  recodeId.flag() ? have<AlertRecoder>(_recoder).update(recodeId) : drop(_recoder);
  drop(_closeBtn);  // and made anew, so that it is on top of all
  if (close) have<AlertCloseBtn>(_closeBtn).update({this, &AlertUI::handler});
  // Positions depend on the sizes of the parts, so this comes after they are filled, and the
  // centring after that.
  layout();
  updateAlign(core::Align::CENTER_MIDDLE);
}

}  // namespace ui
