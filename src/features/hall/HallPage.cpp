/*
 * Takes a page through its two stages: getResPath() names the files while it is unbuilt, and
 * loadResComplete() makes the skin, sets the background and calls build(). Activity pages add a
 * held record and a countdown text, and showScrollingText() serves whichever skin it is given.
 */
#include "features/hall/HallPage.h"

#include "game/state/activities/ActivityModel.h"
#include "game/state/activities/ActivityUtil.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/lists/Lists.h"

namespace features::hall {

namespace {

std::string hallBackground(int number) {
  return "resource/img/ui/bg/" + std::to_string(number) + ".img";
}

Ref<VMoveScroller> scrollerAroundText(const Skin& skin, Skin::Path path) {
  if (auto scroller = skin.find<VMoveScroller>(path)) return scroller;
  // The box is measured before the text is moved to 0, 0 and set to size itself, as the scroller
  // takes over this place and size.
  const Rect place = skin.area(path);
  const Ref<EmfontTF> text = skin.text(path);
  const auto sheet = make<View>();
  const auto scroller = skin.widget<VMoveScroller>(path);
  text->skinTF()->setAutoSize(TextField::AutoSize::Left);
  text->setPosition(0, 0);
  sheet->addChild(text);
  scroller->setSize(place.width, place.height);
  scroller->setContent(sheet);
  keepWith(skin, sheet);
  // Keeps the text under its path, where showScrollingText() fetches it.
  keepWith(skin, text, path);
  return scroller;
}

}  // namespace

Paths HallPage::getResPath() const {
  return _background == NO_BACKGROUND ? Paths() : Paths{hallBackground(_background)};
}

void HallPage::loadResComplete() {
  // From here on isBuilt() is true and skin() may be used, which build() relies on.
  _skin.emplace(*this, _skinName);
  if (_background != NO_BACKGROUND) _skin->background(hallBackground(_background));
  build();
}

Ref<ActivityDetail> HeldActivity::operator()() const {
  if (auto stored = ActivityModel::ins()->getActivityDetailByActID(_detail->activityId))
    _detail = stored;
  return _detail;
}

void ActivityPage::countDown(const std::string& part, double target, Callback<> over) {
  _countdown.start(target, {this, &ActivityPage::showTimeLeft, part, target}, std::move(over));
}

void ActivityPage::showTimeLeft(const std::string& part, double target, double left) {
  constexpr int TimeLeftText = 8505;
  // The time left only decides between words and nothing; the words are made from the target.
  skin().text(part)->setText(
      left > 0 ? textOf(TimeLeftText, ActivityUtil::getCountDownTimeString(target)) : "");
}

void showScrollingText(const Skin& skin, Skin::Path path, const std::string& html) {
  const Ref<VMoveScroller> scroller = scrollerAroundText(skin, path);
  scroller->boundaryMoveAble = false;
  keptBy(skin, path).front().as<EmfontTF>()->setHtmlText(html);
  scroller->contentUpdate();
}

}  // namespace features::hall
