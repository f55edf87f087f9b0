#pragma once

#include "core/views/Gui.h"
#include "data/ILoadingStyle.h"
#include "ui/text/EmfontTF.h"

namespace game {

/// Base of the views that cover the screen while the player has to wait. Each time one shows, it
/// gives another hint for players of this level.
class BaseLoading : public core::Gui {
 public:
  BaseLoading();
  void destroy() override;

 protected:
  void enteredStage() override;

  core::Ref<ui::EmfontTF> _stateTxt;

 private:
  static std::string chooseHint();

  core::Ref<runtime::Node> _backdrop;
  core::Ref<runtime::Container> _panel;
  core::Ref<ui::EmfontTF> _descTxt;
};

/// While files load.
class FileLoadStyle : public BaseLoading, public data::ILoadingStyle {
 public:
  FileLoadStyle() { _stateTxt->setText("正在为您准备资源..."); }
  void progress(double) override {}
  void destroy() override { BaseLoading::destroy(); }
};

/// While a server is waited for.
class NetLoadStyle : public BaseLoading {
 public:
  /// What is waited for. It shows from the next time on that the view comes onto the stage.
  static inline std::string netMatters;

 protected:
  void enteredStage() override;
};

/// Describes these classes and gives the network its waiting view.
void registerLoadingStyles();

}  // namespace game
