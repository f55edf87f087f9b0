/*
 * Keeps the list of screen handles and passes their opening and closing on to the managers, once
 * `checkBound` has found a class.
 */
#include "core/views/Page.h"

#include "runtime/objects/Report.h"

namespace core {

PageBase::PageBase(const char* name) : _name(name) {
  registry().push_back(this);
}

std::vector<PageBase*>& PageBase::registry() {
  // Made on first use, so handles constructed during static initialisation find it in whatever
  // order they come.
  static auto* pages = new std::vector<PageBase*>;
  return *pages;
}

Ref<Gui> PageBase::view() const {
  return Managers::guis().getGuiByClass(_type, true);
}

bool PageBase::checkBound() const {
  if (!_type) runtime::reportMissing("page", _name);
  return _type != nullptr;
}

Ref<Gui> OpenedPage::show(const GuiMgr::Maker& maker) const {
  if (!checkBound()) return nullptr;
  // Windows go through their own manager, other layers straight to `GuiMgr`.
  if (_layer == LayerType::WINDOW) return Managers::windows().openMade(_type, false, maker);
  return Managers::guis().openMade(_type, _layer, false, maker);
}

void OpenedPage::close() const {
  if (checkBound()) Managers::windows().close(_type);
}

}  // namespace core
