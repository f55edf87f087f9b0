#pragma once

#include "game/Words.h"
#include "records/Estate.h"
#include "ui/players/EAnt.h"

namespace features::estate {

/// A slot of the tree, which counts its fruit's period down and then asks what has become of it.
/// Without `openInfoWin` it is only the fruit's picture.
class FruitComp : public View {
 public:
  explicit FruitComp(bool openInfoWin = true, int index = -1);

  void setSkinByType(int type, int level = 1, int amount = 1);
  /// Without a fruit, a slot tells what opens it.
  void update(const Ref<Fruit>& fruit);
  const Ref<Fruit>& data() const { return _fruit; }

 private:
  /// The last question to the server: about what state of the fruit, and when it may be repeated.
  struct Question {
    std::tuple<int, int, double> about;
    double gap = 0, repeatAt = 0;
  };

  void showLocked();
  void showRipe(bool isRipe);
  void watchGrowth();
  void askForGrowth(bool isOverdue);
  void openInfo();

  const bool _isSlot;
  const int _index;
  Ref<Fruit> _fruit;
  std::optional<Skin> _skin;
  Ref<EAnt> _ripeEffect;
  Countdown _countdown;
  std::optional<Question> _asked;
};

}  // namespace features::estate
