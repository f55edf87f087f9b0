#pragma once

#include "game/state/shop/RecruitModel.h"

namespace features::shop {

/// What draws cost the player just now. Screens show it and the sender pays it, so the two agree.
struct RecruitPrice {
  enum class Means { FREE, TOKENS, GOLD };
  static constexpr int TEN = 10;

  /// A free draw goes before tokens, and tokens before gold if they cover all the draws. The small
  /// kind takes tokens alone, however few there are.
  static RecruitPrice of(int kind, int times);

  bool isFree() const { return means == Means::FREE; }
  bool lacksTokens() const { return means == Means::TOKENS && owned < amount; }

  /// Fills a `<recruit-price>` with the bare amount, or with tokens as "owned/needed". A free draw
  /// hides it.
  void showAmountIn(const Skin& box) const;
  void showStockIn(const Skin& box) const;

  Means means = Means::FREE;
  int amount = 0;
  int tokenId = 0, owned = 0;  ///< the kind's token, and how many the player has

 private:
  void show(const Skin& box, const std::string& html) const;
};

/// The draws to go until the big kind's guaranteed hero; nothing when it has no such rounds.
std::optional<int> drawsToGuarantee();
/// Fills a `<recruit-guarantee>` with them, or hides it.
void showGuaranteeIn(const Skin& line);

}  // namespace features::shop
