#pragma once

#include "game/state/alliance/AllianceConfigs.h"
#include "game/state/goods/rewards/RewardData.h"
#include "game/widgets/lists/ListRow.h"

namespace features::alliance {

/// An article with its picture, its name and the button that buys one.
class AllianceBaseShopRender : public ListRow<Ref<AllianceShopConfig>> {
 protected:
  AllianceBaseShopRender(std::string skinName, int tab) : ListRow(std::move(skinName)), _tab(tab) {}

  static constexpr int PURCHASES_LEFT = 2508;
  /// The price and the limits.
  virtual void updateInfo(const AllianceShopConfig& article) = 0;

 private:
  void build() override;
  void show(const Ref<AllianceShopConfig>& article) override;
  void goodsHandler(const RewardVO& goods);
  void swop();

  const int _tab;
};

class AllianceShopRender : public AllianceBaseShopRender {
 public:
  AllianceShopRender();

 private:
  void updateInfo(const AllianceShopConfig& article) override;
};

/// Of the snap sale, whose stock the whole alliance shares.
class AllianceSnapRender : public AllianceBaseShopRender {
 public:
  AllianceSnapRender();

 private:
  void updateInfo(const AllianceShopConfig& article) override;
};

}  // namespace features::alliance
