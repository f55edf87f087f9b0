#pragma once

#include "features/gifts/GiftRows.h"
#include "game/guide/IGuide.h"
#include "ui/scroll/VList.h"
#include "ui/utilities/Countdown.h"

/// The pages of the welfare scene, which hands them its topics.
namespace features::gifts {

class GiftBaseWin : public View {
 public:
  /// Once it stands in the scene.
  virtual void init() { update(); }
  /// The gifts or the claims have changed.
  virtual void update() {}
  /// The next online gift has fallen due.
  virtual void updateOnlineTime() {}
};

/// The gifts for levels. Its rows change only by their own claims.
class LvGiftWin : public GiftBaseWin, public IGuide {
 public:
  void init() override;
  void update() override { stampReceived(*_list, _gifts, levelGifts()); }
  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

 private:
  Skin _skin{*this, "Activity.LvGiftView"};
  const Gifts _gifts = levelGifts();
  Ref<VList> _list;
};

/// The gifts for the first days on the server.
class ServerGiftWin : public GiftBaseWin {
 public:
  ServerGiftWin();
  void update() override;

 private:
  Skin _skin{*this, "Activity.ServerGiftView"};
  Ref<VList> _list;
};

/// The gifts for staying online, and the time until the next.
class OnlineAwardView2 : public GiftBaseWin {
 public:
  OnlineAwardView2();
  void update() override;
  void updateOnlineTime() override;

 private:
  Ref<ActivityOnlineGiftComp> firstRow() const;
  void tick(double msLeft);
  void timeIsUp();

  Skin _skin{*this, "Activity.OnlineGiftView"};
  Ref<VList> _list;
  Countdown _countdown;
};

}  // namespace features::gifts
