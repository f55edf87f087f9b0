#pragma once

#include "game/widgets/goods/BaseItemBox.h"
#include "ui/players/EAnt.h"

namespace game {

/// The square of one kind of goods: its picture in the rim of its quality, with the running light
/// of a suit's piece and the mark of a chip.
class Grid : public BaseItemBox {
 public:
  static constexpr int WIDTH = 91, HEIGHT = 91;
  /// The light of a suit's piece, by its stars.
  static constexpr std::array EFFECT_IDS{91, 91, 91, 92, 93, 94, 113};

  /// Shows goods of an `ItemType`. `extra` ends the picture's name, as "_1" for a locked skill.
  void setImgSource(int itemType, int baseID, const std::string& extra = "",
                    bool grayBorder = false);
  /// Takes the goods with their light and mark, and leaves picture and rim as they are.
  void updateItem(int itemType, int baseID);
  int itemType() const { return _itemType; }
  int baseID() const { return _baseID; }

  /// From now on a tap opens the window of the goods that it shows then.
  void clickToOpenView();
  void setBorder(int star) { _border->gotoAndStop(star); }
  void setOffsetX(double offset);
  void setOffsetY(double offset);
  void isNewGrid(bool value);
  /// Scales it, and keeps its picture and texts smooth.
  void shrinkTo(double scale);

  /// The mark of new goods stays.
  void clear() override;

  double width() const override { return WIDTH * scaleX(); }
  double height() const override { return HEIGHT * scaleY(); }

 protected:
  void initBackground() override;
  void layout() override;
  const Skin& skin() const { return _skin; }
  /// Writes "numTF", on a shade that keeps it legible over a light picture.
  void showCount(const std::string& html);
  /// The skin's "numTF" along the lower edge: at the right for `RIGHT_BOTTOM`, else in the middle.
  Ref<EmfontTF> countText(int position) const;

  Ref<Clip> _border;

 private:
  static constexpr int NO_GOODS = -1;

  void showSuitEffect();
  void showChipMark();
  void openView();

  const Skin _skin{*this, "Equip.ItemComp"};
  int _itemType = NO_GOODS, _baseID = 0;
  Point _offset;
  Ref<EAnt> _effect;
  int _effectId = 0;
  Ref<Node> _chipMark, _newMark;
};

}  // namespace game
