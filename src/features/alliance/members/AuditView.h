#pragma once

#include "game/widgets/lists/Lists.h"
#include "ui/buttons/CheckBox.h"

namespace features::alliance {

/// The applications, under the buttons that decide them all and the box that admits everybody.
class AuditView : public View {
 public:
  AuditView();
  void update();

 private:
  void switchAutoAgree();

  Skin _skin{*this, "Alliance.AuditView"};
  const Skin _head = _skin.in("head");
  const Ref<VList> _list;
  const Ref<CheckBox> _autoAgree;
};

}  // namespace features::alliance
