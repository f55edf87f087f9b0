/*
 * Applies a choice to the running game and then stores it as a habit, from which the slider is
 * placed when the window opens. The sound button shows what SoundManager says, not the stored
 * habit. A press on the knob starts a drag that follows the pointer frame by frame; only letting
 * go turns the position into a frame rate.
 */
#include "home/settings/SettingView.h"

#include "data/types/HabitType.h"
#include "game/state/Links.h"
#include "game/state/notices/NoticeUtil.h"
#include "game/state/player/HabitMgr.h"
#include "game/widgets/lists/Lists.h"
#include "home/settings/LocalNotifyRender.h"
#include "home/settings/SettingConvertView.h"
#include "runtime/devices/Loop.h"
#include "runtime/display/Stage.h"

namespace home {
namespace {

constexpr double KnobLeft = 108, KnobRight = 495;
using Rate = data::FrameRate;

}  // namespace

SettingView::SettingView() {
  _skin.closeButton("closeBtn");
  _skin.button("soundBtn", {this, &SettingView::toggleSound});
  _skin.button("accountBtn", [] { game::links().manageAccount(); });
  _skin.button("noticeBtn", [] { NoticeUtil::showNotice(true); });
  _skin.button("convertBtn", [] { Managers::windows().open<SettingConvertView>(); });
  _knob->on(PointerEvent::Down, {this, &SettingView::beginDrag});
  centreModal(*_skin.root());
  showSound();
  placeKnob();
  listReminders();
}

void SettingView::toggleSound() {
  SoundManager::instance().setMuted(!SoundManager::instance().muted());
  showSound();
}

void SettingView::showSound() {
  const bool muted = SoundManager::instance().muted();
  _skin.button("soundBtn")->setSelected(muted);
  // Writes only when nothing is kept yet or the kept value differs, so merely opening the window
  // does not store the same state again.
  const Value kept = HabitMgr::instance().getHabitById(HabitType::SOUND_STATE);
  if (kept.isNone() || kept.flag() != muted)
    HabitMgr::instance().setHabitById(HabitType::SOUND_STATE, muted);
}

void SettingView::listReminders() {
  std::vector<Ref<PushNotificationConfig>> rows =
      LocalDataMgr::getAllCfgsByName<PushNotificationConfig>();
  std::erase_if(rows, [](const auto& row) { return row->userDIY == 0 || row->name.empty(); });
  tilesIn<LocalNotifyRender>(_skin, "positionTxt", 2, 0, 0)->updateData(listOf(rows));
}

void SettingView::placeKnob() {
  const Value kept = HabitMgr::instance().getHabitById(HabitType::FRAME_RATE);
  const double rate = kept.isNone() ? Rate::USUAL : kept.number();
  // The share of the way from slowest to fastest; halfway puts the knob at 301.5. A kept rate
  // outside the range is held at the nearer end by the clamp.
  const double part = (rate - Rate::SLOWEST) / (Rate::FASTEST - Rate::SLOWEST);
  _knob->setX(std::lerp(KnobLeft, KnobRight, std::clamp(part, 0.0, 1.0)));
}

void SettingView::beginDrag() {
  on(Event::Frame, {this, &SettingView::drag});
  // Listens on the stage, since the pointer may have left the knob when it is released.
  stage()->on(PointerEvent::Up, {this, &SettingView::endDrag});
}

void SettingView::drag() {
  _knob->setX(std::clamp(_skin.root()->pointer().x, KnobLeft, KnobRight));
}

void SettingView::endDrag() {
  off(Event::Frame, {this, &SettingView::drag});
  stage()->off(PointerEvent::Up, {this, &SettingView::endDrag});
  const double part = (_knob->x() - KnobLeft) / (KnobRight - KnobLeft);
  // The cast cuts the fraction off, so the rate set and kept is a whole number.
  const int rate = static_cast<int>(std::lerp(Rate::SLOWEST, Rate::FASTEST, part));
  Loop::instance().setFrameRate(rate);
  HabitMgr::instance().setHabitById(HabitType::FRAME_RATE, rate);
}

}  // namespace home
