/*
 * Keeps the notices and the queue of broadcasts. `updateNotice` reads what `setNoticeInfos`
 * stored, so the notices must be set first.
 */
#include "game/state/notices/NoticeModel.h"

#include "data/types/ConstantType.h"
#include "game/state/notices/NoticeUtil.h"
#include "game/state/rules/OpenLevelUtil.h"

namespace game {

Ref<NoticeModel> NoticeModel::instance() {
  return Managers::models().getInstance<NoticeModel>();
}

void NoticeModel::updateNotice() {
  constexpr bool ShowTip = false;
  updateData({UpdateType::UPDATE_NOTICE_INFOS});
  const Notices notices = noticeInfos();
  // Below the level the titles are not marked as shown, so a later call can still open the window
  // for them.
  if (notices.empty() || !OpenLevelUtil::isOpened(ConstantType::NOTICE_SHOW_LEVEL, ShowTip)) return;
  const std::size_t shown = _shownTitles.size();
  for (const auto& notice : notices) _shownTitles.insert(notice->title);
  // The set grows only by unknown titles: with A and B shown, a list of B and C takes it from 2 to
  // 3.
  if (_shownTitles.size() > shown) NoticeUtil::showNotice();
}

void NoticeModel::appendBroadcastInfo(const std::vector<Ref<Broadcast>>& broadcasts) {
  for (const auto& broadcast : broadcasts) {
    if (_queued.emplace(broadcast->id, broadcast->content).second) _broadcasts.push_back(broadcast);
  }
}

Ref<Broadcast> NoticeModel::getFirstBroadcast() {
  if (_broadcasts.empty()) return nullptr;
  Ref<Broadcast> first = _broadcasts.front();
  _broadcasts.pop_front();
  // Once taken, the same id and content may be queued again.
  _queued.erase({first->id, first->content});
  return first;
}

const std::vector<std::string>& NoticeModel::defaultBroadcast() {
  // Filled on first use, and again after `destroy` has emptied it.
  if (_defaultLines.empty()) {
    for (const auto& row : LocalDataMgr::getAllCfgsByName<LoadingDescConfig>()) {
      _defaultLines.push_back(row->content);
    }
  }
  return _defaultLines;
}

void NoticeModel::destroy() {
  _noticeInfos.reset();
  _shownTitles.clear();
  _broadcasts.clear();
  _queued.clear();
  _defaultLines.clear();
}

void registerNoticeConfig() {
  describe<NoticeTemplateConfig>("com.dat.lo.NoticeTemplateConfig")
      .field("id", &NoticeTemplateConfig::id)
      .field("content", &NoticeTemplateConfig::content);
}

}  // namespace game
