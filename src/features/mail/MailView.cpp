/*
 * Shows one kind of mail as a growing list. Choosing a tab empties the model and asks for the
 * first page; when the model reports new mails, `showMails` rebuilds all the rows from it.
 * `_shownCount` links the two, as both the start of the next request and the measure of whether
 * more may follow.
 */
#include "features/mail/MailView.h"

#include <set>

#include "features/mail/MailBaseItemComp.h"
#include "game/state/Pages.h"
#include "game/state/player/StateType.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/frames/HeaderBars.h"
#include "game/widgets/lists/Lists.h"
#include "net/commands/MailCmd.h"

namespace features::mail {
namespace {

constexpr std::array<int, 3> TabKinds{MailType::TOTAL, MailType::FRIEND, MailType::SYSTEM};

/// After a full page, or when a mail has just gone; never after a page that brought nothing.
bool mayHaveMore(int count, int countBefore) {
  // Going from 12 mails to 11 counts as one just gone; staying at 12 means that the last page was
  // empty.
  return count != countBefore && (count >= MailModel::LENGTH || count == countBefore - 1);
}

}  // namespace

MailView::MailView() : BackdropScene("Mail.MailView") {
  addChild(make<SceneInfoComp>());
  _content->addChild(_rows);
  _more->removeFromParent();
  keepWith(_skin, _more);
  _scroller = scrollerOver<VScroller>(_skin, "list", _content);
}

void MailView::refresh(const Value& sceneData) {
  const auto kind =
      std::ranges::find(TabKinds, pages::mail.dataOf(sceneData).value_or(MailType::TOTAL));
  // A kind without a tab falls back to the first one.
  _tabs->select(kind == TabKinds.end() ? 0 : static_cast<int>(kind - TabKinds.begin()));
}

void MailView::chooseTab(int tab) {
  MailModel::ins()->initHash();
  _kind = TabKinds.at(tab);
  // Must be zero before `askForPage`, which sends it as the start of the page.
  _shownCount = 0;
  _scroller->setPosition(0);
  askForPage();
  // Only the tab of all mails clears the unread marks, as the others show just a part.
  if (_kind != MailType::TOTAL) return;
  for (int unread : StateType::MailStateArray) UserModel::getIns()->changeState(unread, false);
}

void MailView::askForPage() {
  requestWith(_kind, MailCmd::LIST_MAIL_INFOS, _kind, _shownCount, MailModel::LENGTH);
}

void MailView::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_LIST_MAIL_INFOS)) showMails();
}

void MailView::showMails() {
  constexpr double Gap = 5;
  const std::vector<Ref<Mail>> mails = MailModel::ins()->getMailArr(_kind);
  _rows->destroy();
  double top = 0;
  std::set<double> shown;
  for (const Ref<Mail>& mail : mails) {
    // A mail that came twice gets one row, yet both copies stay in `count`, from which the next
    // page is asked.
    if (!shown.insert(mail->id).second) continue;
    const Ref<MailBaseItemComp> row = MailCompCreateFactory::CreateComp(mail);
    if (!row) continue;
    row->setY(top);
    _rows->addChild(row);
    top += row->height() + Gap;
  }
  const int count = static_cast<int>(mails.size());
  _more->removeFromParent();
  _more->setY(top);
  // The exchange hands over the old count for the comparison and stores the new one in the same
  // step.
  if (mayHaveMore(count, std::exchange(_shownCount, count))) _content->addChild(_more);
  _skin.show("empty", mails.empty());
  _scroller->contentUpdate();
}

}  // namespace features::mail
