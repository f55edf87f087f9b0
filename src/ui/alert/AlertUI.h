#pragma once

#include "ui/alert/AlertView.h"

namespace ui {

/// The look of all alerts.
class AlertUI : public AlertView {
 public:
  AlertUI();
  /// Shows only texts: with any other content the last text stays.
  void update(const core::Value& contentData, const std::string& title, const AlertFlags& flags,
              AlertHandler closeHandler = {}, const core::Value& recodeId = {},
              double remainTime = 0, bool close = false) override;

 private:
  template <class Part, class Kind>
  Part& have(core::Ref<Kind>& part);
};

}  // namespace ui
