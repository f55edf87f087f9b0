#pragma once

#include <optional>

#include "game/widgets/SkinParts.h"
#include "game/widgets/lists/ListRenderBase.h"
#include "game/widgets/lists/RenderBase.h"
#include "game/widgets/lists/VOptRenderBase.h"
#include "runtime/objects/Boxed.h"

namespace game {

/// A row that shows a `T` in a skin, and has the skin's size:
///
///     class RankRow : public ListRow<Ref<RankVO>> {
///      public:
///       RankRow() : ListRow("rank.row") {}
///
///      private:
///       void show(const Ref<RankVO>& rank) override { skin().text("name")->setText(rank->name); }
///     };
///
/// A list makes all its rows at once, so the skin is made only when the row first comes into view.
/// `Base` is `RenderBase` for a data list or a rolling list, `VOptRenderBase` for a canvas.
template <class T, class Base = ListRenderBase>
class ListRow : public Base {
 public:
  /// What it was last given to show; an empty `T` before.
  const T& row() const { return _row; }

  void setData(const Value& data) override {
    const Ref<Node> kept = this;
    const std::optional<T> given = unbox<T>(data);
    _row = given.value_or(T{});
    Base::setData(data);
    given ? show(*given) : showNothing();
    showSelection();
  }

  void destroy() override {
    if (_skin) this->addChild(_skin->root());  // `redraw` may have taken it out
    Base::destroy();
  }

 protected:
  explicit ListRow(std::string skinName) : _skinName(std::move(skinName)) {
    const Rect size = skinSize(_skinName);
    this->_width = size.width;
    this->_height = size.height;
  }

  /// Once, before the first `show`: the place for buttons and all else that listens.
  virtual void build() {}
  /// Rows are used again, so it sets everything that any row may change.
  virtual void show(const T& row) = 0;
  /// For a slot that has no element.
  virtual void showNothing() {}
  /// After every `show`, and when the list's selection changes.
  virtual void showSelected(bool /*selected*/) {}

  const Skin& skin() {
    if (!_skin) _skin.emplace(*this, _skinName);
    return *_skin;
  }
  /// The nearest view of that class around the row: its screen.
  template <class V>
  Ref<V> owner() const {
    for (Node* node = this->parent(); node; node = node->parent()) {
      if (auto* view = dynamic_cast<V*>(node)) return view;
    }
    return nullptr;
  }

 private:
  void init() final {
    if (!skin().root()->parent()) this->addChildAt(skin().root(), 0);
    if (!std::exchange(_isBuilt, true)) build();
  }
  void showSelection() final {
    if (_isBuilt) showSelected(this->_selected);
  }

  const std::string _skinName;
  std::optional<Skin> _skin;
  T _row{};
  bool _isBuilt = false;
};

}  // namespace game
