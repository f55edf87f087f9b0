#pragma once

#include <deque>
#include <set>

#include "game/Words.h"
#include "records/Social.h"

namespace game {

/// The text of a broadcast.
struct NoticeTemplateConfig : Counted {
  int id = 0;
  std::string content;  ///< html with the marks #1 to #9
};

/// Some of them by name.
struct NoticeTemplateType {
  enum : int {
    BoilerRefining = 1,
    BoilerRebirth = 2,
    ALLIANCE_MAIN_CITY = 14,
    ALLIANCE_SHOP = 15,
    ALLIANCE_DEITY_BEAST = 16,
    ALLIANCE_TASK = 17,
    ALLIANCE_ALTAR = 18,
  };
};

/// Notices, which are read in a window, and the broadcasts that wait for the main screen's strip.
class NoticeModel : public Model {
 public:
  using Notices = std::vector<Ref<Notice>>;

  static Ref<NoticeModel> instance();

  /// In the server's order.
  Notices noticeInfos() const { return _noticeInfos.value_or(Notices()); }
  /// The same, but nothing until the server has told them.
  const std::optional<Notices>& getNoticeInfos() const { return _noticeInfos; }
  void setNoticeInfos(Notices notices) { _noticeInfos = std::move(notices); }
  /// Announces the notices, and opens their window when one has not been shown since the login.
  void updateNotice();

  /// One that waits already is not queued again.
  void appendBroadcastInfo(const std::vector<Ref<Broadcast>>& broadcasts);
  /// Takes the oldest; nothing when none waits.
  Ref<Broadcast> getFirstBroadcast();
  /// The lines for when none waits.
  const std::vector<std::string>& defaultBroadcast();

  void destroy() override;

 private:
  std::optional<Notices> _noticeInfos;
  std::set<std::string> _shownTitles;
  std::deque<Ref<Broadcast>> _broadcasts;
  std::set<std::pair<int, std::string>> _queued;
  std::vector<std::string> _defaultLines;
};

void registerNoticeConfig();

}  // namespace game
