/*
 * Edits one of the alliance's texts in a shared window whose subclasses supply the skin, the hint,
 * the length limit and the function that sends the result. confirm() checks the words, sends the
 * text and closes.
 */
#include "features/alliance/manage/AllianceTextWin.h"

#include "data/tables/ForbidWordMgr.h"
#include "features/alliance/AllianceRequests.h"

namespace features::alliance {

namespace {

constexpr int DeclarationHint = 2527, NoticeHint = 2530;

}  // namespace

AllianceTextWin::AllianceTextWin(const std::string& skinName, int hintId, int maxChars, Send send)
    : BaseEquipAlertWin(skinName), _send(send) {
  // The hint is both registered and entered as text; confirm() later relies on isInDefaultDesc()
  // to tell it from something typed.
  _input->setDefaultDesc(textOf(hintId));
  _input->setText(_input->defaultDesc());
  _input->setMaxChars(maxChars);
  _panel.part<TextField>("noticTF")->setMultiline(false);  // the board and the list have no room
  _panel.button("okBtn", {this, &AllianceTextWin::confirm});
  _panel.closeButton("cancelBtn");
  _panel.closeButton("closeBtn");
}

void AllianceTextWin::confirm() {
  constexpr int ForbiddenWords = 2526;
  // Forbidden words keep the window open, so the player can correct the text without losing it.
  if (ForbidWordMgr::instance().hasForbid(_input->text()))
    return TipsView::showTips(textOf(ForbiddenWords));
  // An untouched hint closes the window without a request, which leaves the alliance's text as it
  // is.
  if (!_input->isInDefaultDesc()) _send(_input->text());
  close();
}

AllianceNoticeWin::AllianceNoticeWin()
    : AllianceTextWin("Alliance.AllianceNoticePanel", NoticeHint, MAX_CHARS, requestNotice) {}

AllianceDeclarationWin::AllianceDeclarationWin()
    : AllianceTextWin("Alliance.AllianceDeclarationWin", DeclarationHint, MAX_CHARS,
                      requestDeclaration) {}

}  // namespace features::alliance
