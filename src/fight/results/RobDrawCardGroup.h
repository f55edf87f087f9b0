#pragma once

#include "fight/results/RobDrawCardComp.h"

namespace fight {

/// Three cards, face down. The server has drawn already: whichever is touched shows the first of
/// the goods, and the others what was missed. After a replay it shows that draw again.
class RobDrawCardGroup : public View {
 public:
  /// `drawn` is called when the draw is over; after a replay at once.
  explicit RobDrawCardGroup(Callback<> drawn);
  void setRewards(std::vector<Ref<GoodsVO>> rewards);

 private:
  static constexpr int CARDS = 3;

  void pulse();
  void touch(int position);
  void deal(int prizePosition, bool faceUp);
  void prizeTurned();

  std::array<Ref<RobDrawCardComp>, CARDS> _cards;
  std::vector<Ref<GoodsVO>> _rewards;
  Callback<> _drawn;
  int _pulsing = 0;
  bool _isOpen = false;  // to a touch
};

}  // namespace fight
