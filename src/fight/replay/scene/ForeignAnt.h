#pragma once

#include "fight/replay/Continuing.h"
#include "fight/replay/figures/FightRole.h"

namespace fight {

/// Hidden roles enter one by one, in the order of their positions; the story may greet each.
class ForeignAnt final : public Counted, public Continuing {
 public:
  /// Ignored while others enter.
  void start(Roles foreigns, Callback<> callback);
  /// Who has not entered stays hidden.
  void clear();

 private:
  void showNext();
  void entered();

  Roles _foreigns;
  int _foreignIdx = 0;  // how many have entered
  Callback<> _callback;
};

}  // namespace fight
