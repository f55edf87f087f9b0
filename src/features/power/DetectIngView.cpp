/*
 * Runs the check item by item: startDetect queues the rows and sums their weights, takeNextItem
 * starts each one, tick counts it up, and finish ends the run. A result that is not there yet
 * leaves its item waiting until updateData fills it in or tick gives up. bookCurrent then moves
 * the item into the totals and, if it is to be shown, into the list. tick relies on _current being
 * set, which holds because finish detaches it once nothing is left.
 */
#include "features/power/DetectIngView.h"

#include "data/types/HabitType.h"
#include "game/state/Texts.h"
#include "game/state/goods/rules/DetectCapacityUtil.h"
#include "game/state/player/HabitMgr.h"
#include "game/state/rules/UIModelIDUtil.h"
#include "game/widgets/Touches.h"
#include "game/widgets/bars/ProcessBar.h"
#include "game/widgets/lists/Lists.h"
#include "runtime/devices/Device.h"

namespace features::power {
namespace {

class DetectResultItem : public ListRow<Ref<DetectIngResultData>> {
 public:
  DetectResultItem() : ListRow("detectCapacity.DetectResultItem") {}

 private:
  void build() override {
    skin().button("btn", {this, &DetectResultItem::jump});
    // The caption must not catch touches that are meant for the button.
    letTouchesThrough(*skin().text("btnTxt"));
  }
  void jump() { UIModelIDUtil::openViewById(row()->row->uiid, row()->row->uiParams); }

  void show(const Ref<DetectIngResultData>& item) override {
    constexpr int NeverCame = 50;
    const std::string unknown = colored(textOf(NeverCame), ColorType::RED);
    const std::string score =
        StringUtil::setHtmlString(std::to_string(item->curScore()), item->resultColor());
    skin().text("itemTxt")->setText(item->row->title);
    skin().text("statusTxt")->setHtmlText(item->waiting() ? unknown : score);
    skin().text("bestTxt")->setHtmlText(item->waiting() ? unknown
                                                        : std::to_string(item->bestScore()));
    skin().text("btnTxt")->setText(item->curResult < item->bestResult ? item->row->btnTxt : "");
    skin().show("btn", item->curResult < item->bestResult);
    // Rows alternate between two backgrounds: index 0, 1, 2 gives frame 1, 2, 1.
    skin().part("bgMC")->gotoAndStop(item->index % 2 + 1);
    setTouchChildren(item->enabled);
  }
};

}  // namespace

DetectIngView::DetectIngView() : _list(listIn<DetectResultItem>(_skin, "positionTxt", 0)) {
  constexpr int FirstColumn = 20302, Columns = 4, Result = 20306;
  for (int i = 0; i < Columns; ++i) _skin.label("txt_" + std::to_string(i + 1), FirstColumn + i);
  _skin.label("resultDescTxt", Result);
  _skin.button("reDetectBtn", {this, &DetectIngView::startDetect});
}

void DetectIngView::startDetect() {
  _listed.clear();
  _list->updateData(listOf(_listed));
  _skin.button("reDetectBtn")->setEnabled(false);
  _skin.text("warnTxt")->setText("");
  _percent = _score = _progress = 0;
  for (int id : DetectCapacityUtil::needDetectId()) {
    const auto row = LocalDataMgr::getCfg<DetectCapacityDescConfig>(id);
    // Only rows that exist are queued and weighed, so ids without a row take nothing from the
    // shares of the others.
    if (row) _percent += _remaining.emplace_back(row)->rate;
  }
  // Dividing a weight by this makes the shares add up to 100: weights 30 and 20 give 0.5, and so
  // shares of 60 and 40.
  _percent /= 100;
  showTotals(0);
  // Attached before the first item is taken: with nothing queued, takeNextItem goes straight to
  // finish, which detaches it again.
  on(Event::Frame, {this, &DetectIngView::tick});
  takeNextItem();
}

void DetectIngView::takeNextItem() {
  if (_current) bookCurrent();
  if (_remaining.empty()) return finish();
  _current = make<DetectIngResultData>(_remaining.front(), _percent);
  _remaining.erase(_remaining.begin());
  // A result of WAITING makes tick hold this item at a score of 0 until updateData supplies one.
  _current->curResult = DetectCapacityUtil::getDetectResultById(_current->row->id, true);
  _current->bestResult = referenceOf(_current->row->id);
  _currentSince = processTime();
}

void DetectIngView::bookCurrent() {
  // _current is emptied while its item is booked, so the item cannot count both in the totals and
  // as the current one.
  const Ref<DetectIngResultData> item = std::exchange(_current, nullptr);
  _score += item->curScore();
  _progress += item->progress();
  if (!item->isShow()) return;
  item->index = static_cast<int>(_listed.size());
  _listed.push_back(item);
  _list->updateData(listOf(_listed));
  _list->accessItem(item->index, true);
}

void DetectIngView::tick() {
  constexpr double Interval = 100, Patience = 5000;
  const double now = processTime(), spent = now - _currentSince;
  if (now - _lastTick < Interval) return;
  _lastTick = now;
  updateTipProgress();
  // A needTime of 0 gives a share of 1 at once, so there is no division by zero.
  const double share = spent >= _current->row->needTime ? 1 : spent / _current->row->needTime;
  showTotals(share);
  // A waiting item is given up once its patience has run out and is booked with 0; one that has
  // its result goes when it is fully counted up.
  if (_current->waiting() ? spent > Patience : share == 1) takeNextItem();
}

void DetectIngView::updateTipProgress() {
  constexpr int Checking = 20308;
  _dots = _dots % 3 + 1;
  _skin.text("warnTxt")->setHtmlText(
      textOf(Checking, _current->row->title, std::string(_dots, '.')));
}

void DetectIngView::showTotals(double share) {
  // With 40 booked and a current item worth 30, half its time shows 55. At a full share this
  // equals what bookCurrent will add, so the number does not jump.
  const int score = _score + (_current ? toInt32(_current->curScore() * share) : 0);
  const int progress = _progress + (_current ? toInt32(_current->progress() * share) : 0);
  _skin.text("resultTxt")->setText(std::to_string(std::max(score, 0)));
  barIn(_skin, "progressMC")->jumpTo(progress, 100);
}

void DetectIngView::updateData(const Topics& typeStack) {
  using U = UpdateType;
  if (!_current || !_current->waiting()) return;
  if (!typeStack.containsAny({U::UPDATE_DESTINY_INFO, U::UPDATE_ALLIANCE_SKILL_LIST,
                              U::UPDATE_HERO_LIST_HEROS, U::UPDATE_BATTLE_LIST_EQUIP,
                              U::UPDATE_TREASURE_LIST, U::UPDATE_MUHON_LIST}))
    return;
  // A result that is still missing becomes 0, which ends the wait; later topics then leave the
  // item alone.
  _current->curResult = std::max(0, DetectCapacityUtil::getDetectResultById(_current->row->id));
  // The clock starts again so that the score counts up over its full time from now, instead of
  // jumping to the end.
  _currentSince = processTime();
}

void DetectIngView::finish() {
  off(Event::Frame, {this, &DetectIngView::tick});
  // Rows take no touches while the check runs; the list is updated again so that they pick up the
  // new flag.
  for (const Ref<DetectIngResultData>& item : _listed) item->enabled = true;
  _list->updateData(listOf(_listed));
  updateTipCount();
  // The ready page shows this score the next time it is built.
  HabitMgr::instance().setHabitById(HabitType::DETECT_LAST_SCORE, _score, false);
  HabitMgr::instance().setHabitById(HabitType::DETECT_LAST_TIME, Managers::maintimes().time());
  _skin.button("reDetectBtn")->setEnabled(true);
}

void DetectIngView::updateTipCount() {
  constexpr int SoManyLag = 20307;
  int worst = DetectIngResultData::BEST_STATUS, count = 0;
  // The worst status has to be known before any are counted: statuses 1, 3, 1 give a count of 2 in
  // the colour of status 1. An empty list stays at the best status and shows no warning.
  for (const Ref<DetectIngResultData>& item : _listed) worst = std::min(worst, item->tipStatus());
  for (const Ref<DetectIngResultData>& item : _listed) count += item->tipStatus() == worst;
  const std::string warning =
      StringUtil::setHtmlString(textOf(SoManyLag, count), DetectIngResultData::COLOR_ARR[worst]);
  _skin.text("warnTxt")->setHtmlText(worst < DetectIngResultData::BEST_STATUS ? warning : "");
}

}  // namespace features::power
