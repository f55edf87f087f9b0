#pragma once

#include <vector>

#include "core/Access.h"
#include "core/Managers.h"
#include "core/models/ICareData.h"
#include "core/utilities/SerialNumber.h"
#include "core/views/GuiInfo.h"
#include "core/views/LayerType.h"

namespace core {

/// The registry of views. It shows one view of a class unless asked for more, keeps cacheable views
/// for the next opening, destroys the others, and tells those on the stage what changed in the
/// models. A view of a class is an instance of that class or of one derived from it.
class GuiMgr : public runtime::Counted, public IManager {
 public:
  using Views = std::vector<Ref<Gui>>;

  /// Shows a view on top of a layer. One of the class that is on the stage is returned as it is,
  /// unless `plural` asks for another; one that was closed and kept comes back; else a new one is
  /// made with `params` as its constructor's arguments.
  Ref<Gui> open(const GuiInfo& guiInfo, LayerType layerType, bool plural = false,
                const std::vector<Value>& params = {});
  /// The same for a class that the code knows; the compiler checks the arguments.
  template <class T, class... P>
  Ref<T> open(LayerType layerType, P&&... params) {
    Maker maker = [&](Ref<Gui>& made) { made = make<T>(std::forward<P>(params)...); };
    return openMade(classOf<T>(), layerType, false, maker).template as<T>();
  }
  using Maker = Callback<Ref<Gui>&>;
  Ref<Gui> openMade(const GuiInfo& guiInfo, LayerType layerType, bool plural, const Maker& maker);

  /// Closes every view of the class and returns them.
  Views close(const GuiInfo& guiInfo);

  /// A view of the class, one on the stage before others; with `testStage` only such a one.
  Ref<Gui> getGuiByClass(const GuiInfo& guiInfo, bool testStage = false) const;
  template <class T>
  Ref<T> getGuiByClass(bool testStage = false) const {
    return getGuiByClass(classOf<T>(), testStage).template as<T>();
  }
  Views getGuiListByClass(const GuiInfo& guiInfo, bool testStage = false) const;
  bool contains(const GuiInfo& guiInfo, bool testStage = false) const {
    return getGuiByClass(guiInfo, testStage) != nullptr;
  }

  /// Tells the views at the start of the next frame, all changes until then together.
  void guisUpdateData(LibInternal, const Topics& typeStack);

  void cleanup() override;

 private:
  friend class Gui;
  void remove(int id) { _views.remove(id); }
  friend class SceneMgr;
  void closeView(const Ref<Gui>& view);

  void sendTopics();

  runtime::OrderedMap<int, Ref<Gui>> _views;  // by id
  SerialNumber _ids;
  Topics _topics;  // that the views do not know yet
};

}  // namespace core
