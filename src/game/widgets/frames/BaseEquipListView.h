#pragma once

#include "game/widgets/inputs/BaseTabView.h"
#include "ui/scroll/VRollTile.h"

namespace game {

/// Base of the tabs of a bag. A subclass makes `_roll` and adds it to `_displayList`.
class BaseEquipListView : public BaseTabView {
 public:
  /// The bag's skin may have the texts "countTF" and "tipsTF", which its tabs share.
  BaseEquipListView(const Skin& container, double w, double h, double x = NAN, double y = NAN)
      : BaseTabView(container.root(), w, h, x, y), _bag(container) {}

  Ref<Node> getAnimationDisplay() const override { return _roll; }
  void destroy() override;

 protected:
  /// Less than 0 puts `a` first. Subclasses fall back to this for equal records.
  virtual int sort(const Ref<Counted>& /*a*/, const Ref<Counted>& /*b*/) const { return 0; }
  void setBagSize(const std::string& html) const { write("countTF", html); }
  virtual void setTips(const std::string& html) { write("tipsTF", html); }

  Ref<VRollTile> _roll;
  int _length = 0;  ///< of the last update

 private:
  void write(Skin::Path path, const std::string& html) const;

  const Skin _bag;
};

}  // namespace game
