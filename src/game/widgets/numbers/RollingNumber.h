#pragma once

#include "game/widgets/numbers/RollingComp.h"
#include "ui/scroll/ScrollContainer.h"

namespace game {

struct RollingLook {
  std::string numName = RollingNumberType::LIGHT_YELLOW;
  std::string addName = RollingNumberType::LIGHT_GREEN;  ///< while a large number rises
  std::string subName = RollingNumberType::LIGHT_RED;    ///< and falls
  bool isMutileFrame = true;
  double gap = 0;  ///< between the places
};

/// An amount that changes while the player watches. It begins at its origin and grows to the right.
/// Less than 0 is ignored; not a number empties it.
class RollingNumber : public View {
 public:
  explicit RollingNumber(double value = NAN, RollingLook look = {});

  /// During a roll, where that will end.
  double value() const;
  void setValue(double value) { rollToValue(value, false); }
  /// The first value is shown at once.
  void rollToValue(double value, bool rolling = true);
  /// Jumps to the end of a roll.
  void stopRoll(bool call = true);
  bool isRolling() const { return _roll.isRolling(); }

  void setRollEndFunc(Callback<> ended) { _rollEndFunc = std::move(ended); }
  /// Called when a roll has added or removed a place.
  void setBitChangeCall(Callback<> changed) { _bitChangeCall = std::move(changed); }
  RollingResourceManager& rollingResMgr() { return _glyphs; }
  /// A number that would be wider is drawn smaller.
  void setRoom(double width) { _room = width, layout(); }

  /// At rest: a pulse does not count.
  double width() const override { return _restWidth * scaleX(); }
  double height() const override { return _itemHeight * scaleY(); }

  void destroy() override;

 protected:
  void leftStage() override { stopRoll(false); }

 private:
  void onFrame();
  void show();
  void layout();
  const std::string& skinInForce() const;

  const RollingLook _look;
  RollingResourceManager _glyphs;
  const double _itemHeight;
  const Ref<ScrollContainer> _window = make<ScrollContainer>();
  NumberRoll _roll;
  double _restWidth = 0, _room = INFINITY;
  Callback<> _rollEndFunc, _bitChangeCall;
};

/// In a placeholder, in the middle of its height and no wider; asking again gives the same one.
Ref<RollingNumber> rollingNumberIn(const Skin& skin, Skin::Path path);

}  // namespace game
