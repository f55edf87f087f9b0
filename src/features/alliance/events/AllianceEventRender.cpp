/*
 * Fills one row of the event log with the creation time and the sentence that eventText builds
 * from the config's content and the event's info.
 */
#include "features/alliance/events/AllianceEventRender.h"

#include "features/alliance/events/EventText.h"
#include "game/state/alliance/AllianceConfigs.h"
#include "ui/utilities/OverTimeUtil.h"

namespace features::alliance {

void AllianceEventRender::show(const Ref<AllianceRecord>& event) {
  const auto config = LocalDataMgr::getCfg<AllianceRecordConfig>(event->templateId);
  skin().text("dataTF")->setText(OverTimeUtil::handlerDate(event->createTime) + "   " +
                                 OverTimeUtil::handlerTime(event->createTime));
  // The text is set even without a config, so no earlier sentence stays in the row.
  skin().text("infoTF")->setText(config ? eventText(config->content, event->info) : "");
}

}  // namespace features::alliance
