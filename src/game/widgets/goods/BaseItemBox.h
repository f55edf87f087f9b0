#pragma once

#include "game/widgets/goods/DefaultImg.h"

namespace game {

/// A picture on a background, and the record that it stands for.
class BaseItemBox : public View {
 public:
  void onMade();

  const Ref<Counted>& data() const { return _data; }
  /// Subclasses also show it.
  virtual void update(const Ref<Counted>& data) { _data = data; }

  const std::string& source() const { return _picture->source(); }
  /// Another picture for the same goods.
  void setSource(const std::string& source) { _picture->setSource(source); }
  void setDefaultBmp(const std::string& defaultClass, int offsetX = 0, int offsetY = 0) {
    _picture->setDefaultBmp(defaultClass, offsetX, offsetY);
  }
  const Ref<DefaultImg>& picture() const { return _picture; }

  virtual void clear() { _picture->clear(); }

 protected:
  virtual void initBackground() {}
  /// Also whenever a picture has arrived.
  virtual void layout();

  Ref<Node> _background;

 private:
  const Ref<DefaultImg> _picture = make<DefaultImg>();
  Ref<Counted> _data;
};

}  // namespace game
