#pragma once

#include <vector>

#include "runtime/display/Node.h"

namespace runtime {

/// A node made of other nodes, the first at the bottom. It owns them.
class Container : public Node {
 public:
  Container() = default;
  ~Container() override;

  int numChildren() const { return static_cast<int>(_children.size()); }
  Node* childAt(int index) const;  ///< nothing outside the list
  Node* child(std::string_view name) const;
  template <class T>
  T* child(std::string_view name) const {
    return dynamic_cast<T*>(child(name));
  }
  int indexOf(const Node* child) const;  ///< -1 when it is no child
  const std::vector<Ref<Node>>& children() const { return _children; }

  /// A child that is already here moves; one that is elsewhere leaves its old parent first. An
  /// index beyond the end adds on top.
  virtual void addChild(const Ref<Node>& child) { addChildAt(child, numChildren()); }
  virtual void addChildAt(const Ref<Node>& child, int index);
  void setChildIndex(Node* child, int index);
  void removeChild(Node* child) { removeChildAt(indexOf(child)); }
  Ref<Node> removeChildAt(int index);
  void removeChildren();

  /// Whether children can be touched. When not, a touch on any of them is a touch on this node.
  bool touchChildren() const { return _touchChildren; }
  void setTouchChildren(bool touch) { _touchChildren = touch; }

 protected:
  Rect contentBounds() const override;
  void paint(Painter& painter) const override;
  bool paintsOnce() const override;
  bool covers(Point point) const override;
  Node* touchedAt(Point point) override;

 private:
  double contentOverhang() const override;
  std::span<const Ref<Node>> childNodes() const override { return _children; }
  template <class Visit>
  void eachChildAt(Point point, Visit visit) const;

  std::vector<Ref<Node>> _children;
  bool _touchChildren = true;
};

}  // namespace runtime
