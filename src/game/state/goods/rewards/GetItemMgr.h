#pragma once

#include "game/state/goods/rewards/RewardData.h"

namespace game {

/// The window that presents new goods, as its manager speaks to it.
class IRevealView {
 public:
  virtual ~IRevealView() = default;
  virtual bool playing() const = 0;
  /// Presents the next goods; never asked while it is playing.
  virtual void updateItem(int itemType, int itemId) = 0;
};

/// Presents new heroes one at a time, and after them the list of all that was received. What
/// arrives meanwhile joins the running sequence.
class GetItemMgr : public Counted, public IManager {
 public:
  static GetItemMgr& instance() { return Managers::getInstance<GetItemMgr>(); }

  /// Without gains nothing opens, and the callback, which is for the list's button, is not called.
  void handleRewards(const Ref<RewardsVO>& rewards, bool save = true, Callback<> callBack = {});
  void handleRewardsArr(const std::vector<Ref<RewardsVO>>& rewardsArr, bool save = true,
                        Callback<> callBack = {});

  /// The two halves of it, for goods that a screen presents later than they come.
  static Received receive(const Ref<RewardsVO>& rewards, bool save = true);
  void present(const Received& received, Callback<> callBack = {});

  /// The last one is shown first. The action follows when none is left.
  void showItems(const std::vector<Reveal>& reveals, Callback<> closeAction = {});
  void showItem(int type, int baseId, Callback<> closeAction = {});
  bool checkNeedShowItem(int type, int baseId) const;

  void cleanup() override;

 private:
  using Actions = std::vector<Callback<>>;

  /// What follows the last reveal.
  struct Ending {
    Actions closeActions;
    GoodsList goods;
    Actions confirmActions;
  };

  void nextStep();
  void finish();

  std::vector<Reveal> _pending;
  Ending _ending;
};

}  // namespace game
