#pragma once

#include "core/views/Scene.h"
#include "runtime/display/Clip.h"
#include "ui/text/EmfontTF.h"

namespace app {

/// What lies behind the windows of the login.
class LoginScene : public core::Scene {
 public:
  LoginScene();
  void destroy() override;

 private:
  core::Ref<runtime::Clip> _art, _title;
  core::Ref<ui::EmfontTF> _version;
};

}  // namespace app
