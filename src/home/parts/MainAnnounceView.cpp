/*
 * Keeps one line after another running while the strip is on the stage. Each finished line calls
 * refreshNotice(), which fetches the next, and leaving the stage breaks this chain and ends the
 * poll.
 */
#include "home/parts/MainAnnounceView.h"

#include "game/state/notices/NoticeUtil.h"
#include "net/PollMgr.h"
#include "net/commands/NoticeCmd.h"

namespace home {

MainAnnounceView::MainAnnounceView() {
  setCacheAble(true);
  const Ref<Clip> band = _skin.part("band");
  // The line starts at the right edge of the screen: with a root 640 wide and the band at 100,
  // that is 540 within the band.
  const double visibleWidth = Mobile::rootWidth() - band->x();
  band->setScrollRect(Rect{0, 0, visibleWidth, _skin.root()->height()});
  _line = make<BroadcastContent>(_skin.part<TextField>("band.info"), visibleWidth);
  _line->setName("info");
  on(Event::AddedToStage, {this, &MainAnnounceView::start});
  on(Event::RemovedFromStage, {this, &MainAnnounceView::stop});
}

void MainAnnounceView::start() {
  PollMgr& polls = PollMgr::instance();
  if (!polls.contains(NoticeCmd::SYSTEM_BROADCAST))
    polls.registPoll(BROADCAST_TIME, NoticeCmd::SYSTEM_BROADCAST);
  refreshNotice();
}

void MainAnnounceView::stop() {
  PollMgr::instance().removePoll(NoticeCmd::SYSTEM_BROADCAST);
  _line->clear();
}

void MainAnnounceView::refreshNotice() {
  _line->update(NoticeUtil::nextLine(), {this, &MainAnnounceView::refreshNotice});
}

void MainAnnounceView::destroy() {
  stop();
  Gui::destroy();
}

}  // namespace home
