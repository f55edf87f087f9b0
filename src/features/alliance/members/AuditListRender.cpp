/*
 * Shows one applicant with level, strength and time of applying, and sends the decision about
 * them. The row does not remove itself; the list changes when the audit view is updated from the
 * model.
 */
#include "features/alliance/members/AuditListRender.h"

#include "features/alliance/AllianceRequests.h"
#include "game/state/Texts.h"
#include "game/widgets/numbers/NumberComp.h"
#include "ui/utilities/OverTimeUtil.h"

namespace features::alliance {

void AuditListRender::build() {
  // Both buttons share decide() and differ in the bound answer.
  skin().button("agreeBtn", {this, &AuditListRender::decide, true});
  skin().button("refuseBtn", {this, &AuditListRender::decide, false});
}

void AuditListRender::show(const Ref<ApplyInfoVO>& apply) {
  skin().text("nameTF")->setText(apply->name);
  skin().text("lvTF")->setText(shortLevelText(apply->level));
  skin().text("dateTF")->setText(OverTimeUtil::handlerDate(apply->applyTime) + "\t" +
                                 OverTimeUtil::handlerTime(apply->applyTime));
  numberIn(skin(), "fight", "NUM.YellowNum2")->setValue(apply->fight);
}

void AuditListRender::decide(bool agree) {
  requestAudit(row(), agree);
}

}  // namespace features::alliance
