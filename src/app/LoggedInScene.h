#pragma once

#include "core/views/Scene.h"
#include "ui/buttons/Button.h"

namespace app {

/// Stands for the main scene until that one is there: tells who is logged in.
class LoggedInScene : public core::Scene {
 public:
  LoggedInScene();
  void refresh(const core::Value& sceneData) override;
  void destroy() override;

 private:
  const core::Ref<runtime::Container> _skin;
  const core::Ref<ui::Button> _accountBtn = core::make<ui::Button>();
};

}  // namespace app
