#pragma once

#include "game/widgets/lists/Lists.h"

namespace home {

/// The announcements. The window lies over everything, and what is around it can still be touched.
class NoticeView : public Window, public ICareData {
 public:
  /// With `sendCmd` it asks the server for them anew.
  explicit NoticeView(bool sendCmd);
  void updateData(const Topics& typeStack) override;

 private:
  void showNotices();

  Skin _skin{*this, "notice.noticeView"};
};

}  // namespace home
