#pragma once

#include "game/widgets/goods/DefaultImg.h"

namespace game {

/// The large picture of a piece of equipment or a treasure, in the frame of its stars.
class EquipCard : public View {
 public:
  static constexpr int WIDTH = 116, HEIGHT = 170;

  EquipCard();

  void setSource(const std::string& source) { _picture->setSource(source); }
  void setStar(int star) { _border->gotoAndStop(star); }

 protected:
  const Ref<DefaultImg> _picture = make<DefaultImg>();
  const Ref<Clip> _border = Skin("COMP.EQUIP_BORDER").root();

 private:
  void fitPicture();
};

}  // namespace game
