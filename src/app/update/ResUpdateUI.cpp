#include "app/update/ResUpdateUI.h"

#include "runtime/symbols/SymbolLibrary.h"

namespace app {

ResUpdateUI::ResUpdateUI(int totalMatters) : _matters{totalMatters} {
  auto skin = runtime::SymbolLibrary::program().create<runtime::Container>("ResUpdateUI");
  addChild(skin);
  _matterDesc = core::make<ui::EmfontTF>(skin->child<runtime::TextField>("matterDescTF"));
  _progressBar = skin->child<runtime::Node>("progressBar");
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
