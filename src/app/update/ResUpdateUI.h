#pragma once

#include "app/update/Stages.h"
#include "core/Contracts.h"
#include "runtime/display/Container.h"
#include "ui/text/EmfontTF.h"

namespace app {

/// The panel that shows what the content update is doing, and how far it is.
class ResUpdateUI : public runtime::Container, public core::IDestroy {
 public:
  explicit ResUpdateUI(int totalMatters);

  void updateMatter(const std::string& desc) { _matterDesc->setText(desc); }
  void updateProgress(double ratio) { _progressBar->setScaleX(_matters.ratio(ratio)); }
  void matterComplete();

  void destroy() override;

 private:
  core::Ref<ui::EmfontTF> _matterDesc;
  core::Ref<runtime::Node> _progressBar;
  Stages _matters;
};

}  // namespace app
