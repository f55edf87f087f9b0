#pragma once

#include "game/Words.h"

namespace game {

/// How often each VIP pack ("libao") was bought, by its item's id.
class VipModel : public Model {
 public:
  static Ref<VipModel> instance() { return Managers::models().getInstance<VipModel>(); }

  const HashMap<int, int>& vipLibaoHash() const { return _vipLibaoHash; }
  int getVipLibaoCountById(int baseId) const { return _vipLibaoHash.getValue(baseId); }
  /// Packs and their counts; those that are not named keep theirs.
  void vipLiBaosInfo(const std::vector<std::pair<int, int>>& counts) {
    for (auto [baseId, count] : counts) _vipLibaoHash.put(baseId, count);
  }

  bool vipLiBaoReqSended = false;  ///< the server has told the counts
  int vipGiftBoughtId = 0;         ///< the pack bought last

  void updateVipLiBaoInfo() { updateData({UpdateType::UPDATE_VIP_LIBAO_INFO}); }
  void updateVipLiBaoBuy(int giftId) {
    vipGiftBoughtId = giftId;
    updateData({UpdateType::UPDATE_VIP_LIBAO_BUY});
  }
  void updateVipPrivilegeView() { updateData({UpdateType::UPDATE_VIP_PREVIEW_LAYOUT}); }

  void destroy() override { _vipLibaoHash.clear(); }

 private:
  HashMap<int, int> _vipLibaoHash;
};

}  // namespace game
