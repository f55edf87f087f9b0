#pragma once

#include "home/buttons/Buttons.h"
#include "home/buttons/EffectButton.h"
#include "home/buttons/RedDots.h"

/// The feature buttons of the main scene.
namespace home {

using SignAwardBtn = DotButton<&RedDots::loginGift>;
using GiftGroupBtn = DotButton<&RedDots::welfareGifts>;
using FriendBtn = DotButton<&RedDots::friends>;
using MailBtn = DotButton<&RedDots::mail>;

/// The activities hall; it glitters while one of the great events runs.
class BravoActivityBtn : public EffectButton {
 public:
  void check() override;
};

/// The reward centre; while it holds anything, an effect stands in the place of its icon.
class GiftCenterBtn : public EffectButton {
 public:
  void check() override;

 private:
  void effectShows(bool shows) override;
};

class DongfuButton : public FunctionButton {
 public:
  void check() override { setTipsVis(RedDots::estate(_limits)); }

 private:
  const RedDots::EstateLimits _limits = RedDots::EstateLimits::now();
};

/// Shows only while something can be bought back.
class BackResBtn : public FunctionButton {
 public:
  void check() override;
};

/// The daily tasks: the effect for a reward to be claimed now, the dot for one still to be earned.
class TaskBtn : public EffectButton {
 public:
  void check() override;
};

/// Shows until the player's first recharge, and glitters for beginners.
class FirstChargeBtn : public EffectButton {
 public:
  void check() override;
};

}  // namespace home
