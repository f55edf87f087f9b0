#pragma once

#include "game/Words.h"

namespace features::estate {

/// Free games that are left today; 0 or less when a draw takes a token.
int freeDraws();
int tokensHeld();

/// What the last claimed deal adds to the next game, in whole percent; nothing where it adds
/// nothing. Its numbers raise the silver, and its elements the spirit energy.
struct NextBonus {
  std::optional<int> silver, lingQi;
  static NextBonus after(std::string_view lastCardType);
  static NextBonus now();
};

}  // namespace features::estate
