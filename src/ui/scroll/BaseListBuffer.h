#pragma once

#include "runtime/display/Container.h"
#include "runtime/objects/Classes.h"
#include "ui/scroll/Axis.h"
#include "ui/scroll/IListRenderer.h"

namespace ui {

/// The content of a list: a renderer for each element, in their order. Only those in the window are
/// filled and shown; `buffsize` more on either side keep what they hold.
class BaseListBuffer : public runtime::Container, public core::IDestroy {
 public:
  const core::Ref<core::List>& dataProvider() const { return _dataProvider; }
  /// The list is the caller's own and is not copied. None empties the buffer.
  void updateData(const core::Ref<core::List>& dataProvider);
  void updateItem(int index, const core::Value& data);
  /// Places the renderers by their present sizes.
  virtual void layout() = 0;
  /// Brings the renderers in line with what the window shows.
  void checkItems(const runtime::Rect& window);

  int count() const { return static_cast<int>(_items.size()); }
  core::Ref<IListRenderer> getItem(int index) const;  ///< nothing outside the list
  double itemBegin(int index) const { return _axis.begin(*_items[index].node); }
  virtual double itemSpace(int index) const = 0;  ///< its size along the axis
  bool checkItemVisible(int index, const runtime::Rect& window) const {
    return _axis.overlaps(itemBegin(index), itemSpace(index), window);
  }

  int selectedIndex() const { return _selectedIndex; }
  void setSelectedIndex(int index);

  /// The size along the axis is that of the layout, whatever the renderers draw.
  double width() const override;
  double height() const override;

  void clear();
  void destroy() override { clear(); }

 protected:
  BaseListBuffer(Axis axis, const runtime::ClassInfo& itemRenderer, int buffsize)
      : _axis(axis), _itemRenderer(itemRenderer), _buffsize(buffsize) {}

  const Axis& axis() const { return _axis; }
  runtime::Node& item(int index) const { return *_items[index].node; }
  IListRenderer& renderer(int index) const { return *_items[index].renderer; }
  core::Value element(int index) const {
    return _dataProvider ? _dataProvider->at(index) : core::Value();
  }
  void setCanvasSize(double size);

 private:
  struct Item {
    core::Ref<runtime::Node> node;
    IListRenderer* renderer;  // the same object
  };

  void addItem();
  void shrink(std::size_t count);
  void release(int index);

  const Axis _axis;
  const runtime::ClassInfo& _itemRenderer;
  const int _buffsize;
  core::Ref<core::List> _dataProvider;
  std::vector<Item> _items;
  int _selectedIndex = -1;
  double _canvasSize = 0;
};

}  // namespace ui
