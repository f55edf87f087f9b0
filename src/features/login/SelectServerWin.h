#pragma once

#include "core/views/Window.h"
#include "features/login/ServerBtn.h"
#include "ui/scroll/VRollTile.h"
#include "ui/text/BitmapTextUtil.h"

namespace features::login {

/// All game servers, with the one that the operator proposes above them. Choosing one closes it.
class SelectServerWin : public core::Window {
 public:
  SelectServerWin();
  void destroy() override;

 private:
  void showServers();
  void clicked(const runtime::Event& event);

  ui::BitmapTextUtil::Labels _captions;
  core::Ref<ServerBtn> _proposed;
  core::Ref<ui::VRollTile> _servers;
};

}  // namespace features::login
