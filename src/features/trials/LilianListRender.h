#pragma once

#include "features/trials/TrialCard.h"
#include "ui/players/EAnt.h"

namespace features::trials {

/// One slot of the hub: the way to a feature, with its level and the attempts that are left.
class LilianListRender : public Counted, public IDestroy {
 public:
  /// A slot is known by the number of its clip.
  enum : int {
    TYPE_JINGJICHANG = 0,
    TYPE_DUOBAO = 1,
    TYPE_TONGTIANTA = 3,
    TYPE_SHILIAN = 4,
    TYPE_BOSS = 8,
    TYPE_ESCORT = 9,
    TYPE_TREASUER = 10,
    TYPE_RESOURCE = 11,
  };

  LilianListRender(const Skin& clip, int type);

  int type() const { return _type; }
  Ref<Button> getBtn() const { return _card.skin().button("btn"); }
  /// Reads the models anew.
  void update();
  void destroy() override { _countdown.stop(); }

 private:
  int openLevel() const;
  int attemptsLeft() const;
  void enter();

  // The world boss
  void countDown();
  void tick(double left);
  void expire();
  void checkBoss();
  void showLiveMark(bool wanted);

  const TrialCard _card;
  const int _type;
  Countdown _countdown;
  bool _isBossTime = false;
  bool _hasAsked = false;  // for the boss's state, in this window
  Ref<EAnt> _liveMark;
};

}  // namespace features::trials
