/*
 * Shows the pending applications and sends decisions about all of them, while single ones are
 * decided in the rows. What is displayed comes from the model through update(), called by the
 * constructor and then by the owning page.
 */
#include "features/alliance/members/AuditView.h"

#include "features/alliance/AllianceRequests.h"
#include "features/alliance/members/AuditListRender.h"
#include "game/state/Answer.h"
#include "game/state/alliance/AllianceUtil.h"

namespace features::alliance {

AuditView::AuditView()
    : _list(listIn<AuditListRender>(_skin, "list")),
      _autoAgree(_head.button<CheckBox>("checkBoxBtn", {this, &AuditView::switchAutoAgree})) {
  _head.button("agreeBtn", [] { requestAuditAll(true); });
  _head.button("refuseBtn", [] { requestAuditAll(false); });
  _skin.button("moreBtn", [] { requestMoreApplications(); });
  update();
}

void AuditView::update() {
  constexpr int MembersOutOf = 2515;
  const Ref<AllianceModel> model = AllianceModel::instance();
  const AllianceModel::Applications applications = model->applyList();
  _list->updateData(listOf(applications));
  _skin.show("empty", applications.empty());
  _autoAgree->setSelected(model->isAutoAgree);
  // The count and capacity wait for the main info; until then the text stays untouched.
  if (model->mainInfo())
    _head.text("memTF")->setText(
        textOf(MembersOutOf, model->getMemberCount(), AllianceUtil::getCapacity()));
}

void AuditView::switchAutoAgree() {
  // Sends the box's new state; the next update() sets the box to what the model holds.
  requestAutoAgree(_autoAgree->selected());
}

}  // namespace features::alliance
