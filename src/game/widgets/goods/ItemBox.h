#pragma once

#include "game/state/goods/rewards/RewardData.h"
#include "game/widgets/goods/Grid.h"

namespace game {

/// A cell with a name under it.
class ItemBox : public Grid {
 public:
  /// A name may reach this far beyond either side; a longer one is drawn smaller.
  static constexpr int NAME_OVERHANG = 9;
  static constexpr int NAMED_HEIGHT = 120;

  void setRewardVO(const RewardVO& rewardVO);
  void setItemName(const std::string& html) { _nameText->setHtmlText(html); }

  double height() const override { return NAMED_HEIGHT * scaleY(); }

 protected:
  void initBackground() override;
  virtual void initText();

  Ref<EmfontTF> _nameText;
};

/// A cell with a name and a count.
class RewardItemBox : public ItemBox {
 public:
  explicit RewardItemBox(int position = Align::BOTTOM_CENTER) : _position(position) {}

  void setNum(const std::string& html) { showCount(html); }
  void setNum(int num) { setNum(std::to_string(num)); }

 protected:
  void initText() override;

  Ref<EmfontTF> _countText;

 private:
  const int _position;
};

}  // namespace game
