#pragma once

#include "features/gifts/Gifts.h"
#include "game/state/activities/ActivityRequests.h"
#include "game/widgets/lists/ListRow.h"
#include "ui/scroll/VList.h"

namespace features::gifts {

constexpr int GiftRowGap = 5;

/// Stamps those of a list's `shown` gifts that are received by `now`, and changes nothing else. A
/// second answer has no row: its claim is only known when the gifts have been asked for again.
void stampReceived(VList& list, const Gifts& shown, const Gifts& now);

/// A gift with its goods, and a claim button that gives way to a stamp.
class ActivityGiftBaseComp : public ListRow<Ref<Gift>> {
 public:
  Ref<Node> claimButton() { return skin().part<Node>("btn"); }

 protected:
  using Claim = void (*)(int id, Callback<> claimed);

  ActivityGiftBaseComp(std::string skinName, Claim send)
      : ListRow(std::move(skinName)), _send(send) {}
  void show(const Ref<Gift>& gift) override;
  void setBtnState(const Ref<Gift>& gift, Gift::State state);

 private:
  void build() override { skin().button("btn", {this, &ActivityGiftBaseComp::claim}); }
  void claim();

  const Claim _send;
};

struct ActivityLvGiftComp : ActivityGiftBaseComp {
  ActivityLvGiftComp()
      : ActivityGiftBaseComp("Activity.LvGiftComp", &ActivityRequests::claimLevelGift) {}
};

struct ActivityServerGiftComp : ActivityGiftBaseComp {
  ActivityServerGiftComp()
      : ActivityGiftBaseComp("Activity.ServerGiftComp", &ActivityRequests::claimKaiFuGift) {}
};

struct ActivityLoginGiftComp : ActivityGiftBaseComp {
  ActivityLoginGiftComp()
      : ActivityGiftBaseComp("Activity.LoginGiftComp", &ActivityRequests::claimContinueLoginGift) {}
};

/// The first of these counts down.
class ActivityOnlineGiftComp : public ActivityGiftBaseComp {
 public:
  ActivityOnlineGiftComp();
  void showTime(const std::string& clock) { skin().text("time")->setText(clock); }
  void fallDue();

 private:
  void show(const Ref<Gift>& gift) override;
};

}  // namespace features::gifts
