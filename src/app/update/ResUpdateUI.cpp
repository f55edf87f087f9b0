/*
 * Binds the panel's text and bar to its skin and scales the bar by the matters done: with two, the
 * end of the first sets it to half.
 */
#include "app/update/ResUpdateUI.h"

#include "ui/Skin.h"

namespace app {

ResUpdateUI::ResUpdateUI(int totalMatters) : _matters{totalMatters} {
  const ui::Skin skin(*this, "ResUpdateUI");
  _matterDesc = skin.text("matterDescTF");
  _progressBar = skin.part<runtime::Node>("progressBar");
  updateProgress(0);
}

void ResUpdateUI::matterComplete() {
  ++_matters.done;
  updateProgress(0);
}

void ResUpdateUI::destroy() {
  _matterDesc->destroy();
  removeChildren();
}

}  // namespace app
