#pragma once

#include "core/views/SceneMgr.h"
#include "core/views/WindowMgr.h"
#include "runtime/objects/Boxed.h"

namespace core {

/// The handle of a screen, by which code opens it without knowing its class. The folder that has
/// the class binds it when it registers; using a handle that nobody bound is reported as missing.
class PageBase {
 public:
  explicit PageBase(const char* name);
  PageBase(const PageBase&) = default;  ///< a copy is not among `all()`
  PageBase& operator=(const PageBase&) = default;

  /// Every handle of the program.
  static const std::vector<PageBase*>& all() { return registry(); }

  const char* name() const { return _name; }
  const ClassInfo* type() const { return _type; }  ///< nothing until it is bound

  /// The screen, while it is on the stage.
  Ref<Gui> view() const;
  bool shown() const { return view() != nullptr; }

 protected:
  bool checkBound() const;

  const ClassInfo* _type = nullptr;

 private:
  static std::vector<PageBase*>& registry();

  const char* _name;
};

/// A window, or a view of another layer, with what its constructor is given:
///
///     inline Page<Ref<Hero>, int> heroInfo{"heroInfo"};
///     pages::heroInfo.bind<PartnerInfoView>();
///     pages::heroInfo.open(hero, 1);
class OpenedPage : public PageBase {
 public:
  using PageBase::PageBase;
  void close() const;

 protected:
  Ref<Gui> show(const GuiMgr::Maker& maker) const;

  LayerType _layer = LayerType::WINDOW;
};

template <class... Args>
class Page : public OpenedPage {
 public:
  using OpenedPage::OpenedPage;

  template <class T>
  void bind(LayerType layer = LayerType::WINDOW) {
    _type = &classOf<T>();
    _layer = layer;
    _make = [](const Args&... args) -> Ref<Gui> { return make<T>(args...); };
  }

  /// One that is open already stays as it is.
  Ref<Gui> open(const Args&... args) const {
    return show([&](Ref<Gui>& made) { made = _make(args...); });
  }

 private:
  Ref<Gui> (*_make)(const Args&...) = nullptr;
};

struct VisitOptions {
  bool toHistory = true;
  bool forceRefresh = false;  ///< shows the data also when the scene is the current one
};

struct NoData {};

/// A scene, with what it is visited with. The scene reads that by `dataOf(sceneData)`.
///
///     inline ScenePage<int> shop{"shop"};
///     pages::shop.visit(ShopTab::MALL, {.forceRefresh = true});
template <class Data = NoData>
class ScenePage : public PageBase {
 public:
  using PageBase::PageBase;

  template <std::derived_from<Scene> T>
    requires std::is_default_constructible_v<T>
  void bind() {
    _type = &classOf<T>();
  }

  /// Without data.
  void visit() const { visitWith({}, {}); }
  void visit(const VisitOptions& options) const
    requires std::same_as<Data, NoData>
  {
    visitWith({}, options);
  }
  void visit(const Data& data, const VisitOptions& options = {}) const
    requires(!std::same_as<Data, NoData>)
  {
    visitWith(runtime::box(data), options);
  }
  /// Goes to it as the history has it, and changes what the history has.
  void visitHistory() const {
    if (checkBound()) SceneMgr::instance().visitHistory(_type);
  }
  void refreshHistory(const Data& data) const {
    if (checkBound()) SceneMgr::instance().refreshHistory(_type, runtime::box(data));
  }

  /// Nothing when it was visited without data.
  static std::optional<Data> dataOf(const Value& sceneData) {
    return runtime::unbox<Data>(sceneData);
  }

 private:
  void visitWith(const Value& data, const VisitOptions& options) const {
    if (checkBound())
      SceneMgr::instance().visit(_type, data, options.toHistory, options.forceRefresh);
  }
};

}  // namespace core
