#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/views/Gui.h"
#include "runtime/objects/Classes.h"

namespace core {

using runtime::ClassInfo;
using runtime::classOf;

/// Which view is meant: given by its class, by an instance of it, or by its class path.
///
///     Managers::windows().open(classOf<ShopView>());
///     Managers::windows().open("com.view.shop.ShopView");
///     Managers::windows().close(this);
///
/// A path that nobody registered logs a line and means no view.
class GuiInfo {
 public:
  GuiInfo(std::nullptr_t) {}
  GuiInfo(const ClassInfo& type) : _type(&type) {}
  GuiInfo(const ClassInfo* type) : _type(type) {}
  GuiInfo(std::string_view path);
  GuiInfo(const std::string& path) : GuiInfo(std::string_view(path)) {}
  GuiInfo(const char* path) : GuiInfo(std::string_view(path)) {}
  GuiInfo(Gui* view) : _type(view ? &classOf(*view) : nullptr), _view(view) {}
  template <class T>
    requires std::is_convertible_v<T*, Gui*>
  GuiInfo(const Ref<T>& view) : GuiInfo(view.get()) {}

  explicit operator bool() const { return _type != nullptr; }
  const ClassInfo* type() const { return _type; }
  const Ref<Gui>& view() const { return _view; }  ///< only when an instance was given

  /// A new view of the class; logs a line and gives nothing when these arguments make none.
  Ref<Gui> create(const std::vector<Value>& params = {}) const;
  /// Whether a view is of this class or of one derived from it.
  bool matches(const Gui& view) const { return _type && _type->isInstance(view); }

 private:
  const ClassInfo* _type = nullptr;
  Ref<Gui> _view;
};

}  // namespace core
