/*
 * Copies the alliance model's figures into the panel, all of them at construction and later just
 * the groups that an incoming topic touches. Nothing is cached here: each method reads the model
 * afresh, so a topic only says when to look. While the main info is absent, the figures and the
 * notice are blanked, but the level group keeps what it showed. The same topics also decide
 * whether the voting window opens.
 */
#include "features/alliance/pages/AllianceMainInfoView.h"

#include "features/alliance/finder/AllianceOtherPage.h"
#include "features/alliance/manage/AllianceTextWin.h"
#include "features/alliance/pages/AllianceAccuserWin.h"
#include "game/state/Texts.h"
#include "game/state/alliance/AllianceUtil.h"
#include "game/state/player/UserModel.h"

namespace features::alliance {

AllianceMainInfoView::AllianceMainInfoView(Skin panel) : _panel(std::move(panel)) {
  _panel.button("othrtBtn", [] { visitAside<AllianceOtherPage>(); });
  _panel.button("resetBtn", [] { Managers::windows().open<AllianceNoticeWin>(); });
  updateInfo();
  checkVote();
  showLevel();
  showNotice();
}

// The groups overlap on purpose. The main key redraws figures and notice, player attributes only
// the figures, and the member list the notice, the vote and the level, since titles and counts
// depend on it.
void AllianceMainInfoView::updateData(const Topics& typeStack) {
  const bool info = typeStack.contains(UpdateType::UPDATE_ALLIANCE_MAIN_INFO);
  const bool members = typeStack.contains(UpdateType::UPDATE_ALLIANCE_MEMBER_LIST);
  if (info || typeStack.containsAny(
                  {UpdateType::UPDATE_ALLIANCE_MAIN_KEY, UpdateType::UPDATE_PLAYER_ATTRIBUTES}))
    updateInfo();
  if (info || members || typeStack.contains(UpdateType::UPDATE_ALLIANCE_MAIN_KEY)) showNotice();
  if (info || members) checkVote();
  if (info || members || typeStack.contains(UpdateType::UPDATE_ALLIANCE_BUILD_INFO)) showLevel();
}

void AllianceMainInfoView::updateInfo() {
  const Ref<AllianceMainInfoVO> info = AllianceModel::instance()->mainInfo();
  const Value own = playerHas(PlayerAttributeKeys::CONTRIBUTION);
  _panel.text("moneyTF")->setText(info ? std::to_string(info->fund) : "");
  _panel.text("contributionTF")->setText(info ? own.text() : "");
  // Anger is held in tenths of a percent: 125 is shown as 12.5%.
  _panel.text("nuqiTF")->setText(info ? numberToFixed(info->anger / 10.0, 1) + "%" : "");
}

void AllianceMainInfoView::showLevel() {
  constexpr int Level = 2570;
  const Ref<AllianceMainInfoVO> info = AllianceModel::instance()->mainInfo();
  if (!info) return;
  _panel.text("leaderTF")->setText(info->name);
  _panel.text("lvTF")->setText(textOf(Level, AllianceUtil::getAllianceLevel()));
  _panel.text("memberTF")->setText(outOf(info->members, AllianceUtil::getCapacity()));
}

/// Who may not change the notice sees no button, and the words take its room.
void AllianceMainInfoView::showNotice() {
  constexpr double Gap = 8;
  const Ref<AllianceModel> model = AllianceModel::instance();
  const Ref<AllianceMainInfoVO> info = model->mainInfo();
  const bool mayChange = model->isAllianceLeader() || model->isAllianceVice();
  const Rect button = _panel.area("resetBtn");
  const Ref<EmfontTF> words = _panel.text("noticTF");
  _panel.show("resetBtn", mayChange);
  _panel.show("noNotice", info && info->notice.empty());
  words->setText("");  // the same words are not laid out anew
  // With the button, the words end 8 short of its left edge; without it they run to its right
  // edge. For a button at x 300, 60 wide, and words at x 20, that is 272 or 340.
  words->skinTF()->setWidth((mayChange ? button.x - Gap : button.right()) - words->x());
  words->setText(info ? info->notice : "");
}

void AllianceMainInfoView::checkVote() {
  const Ref<AllianceModel> model = AllianceModel::instance();
  const Ref<AllianceMainInfoVO> info = model->mainInfo();
  // An empty member list holds the vote back; the member list topic runs this check again later.
  const bool isDue = info && info->accused && !info->voted && model->getMemberCount() > 0;
  if (isDue && AllianceUtil::getMyTitle() != AllianceTitleType::LEADER)
    Managers::windows().open<AllianceAccuserWin>();
}

}  // namespace features::alliance
