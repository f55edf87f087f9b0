#pragma once

#include "game/state/Pages.h"
#include "support/walking/Session.h"

namespace walking {

/// How the step `open` opens pages that must be given something. Each feature has its own in
/// tests/walks/<feature>.cpp; a name is a page's, or any other for a second way to open it.
///
///     const Samples heroSamples{
///         {"heroInfo", [] { pages::heroInfo.open(HeroModel::getIns()->mainHero(), 1); }},
///     };
struct Samples {
  using Opener = std::function<void()>;
  Samples(std::initializer_list<std::pair<const std::string, Opener>> openers);

  /// By its sample, or without one a page that needs nothing.
  static void open(const std::string& name);

  /// All that a player who has a role can be on.
  static std::vector<const PageBase*> pagesOfAPlayer();
  /// To the main screen, without a tap and from any layer.
  static void closeAll();
};

/// For a sample that shows the first of what a player owns.
template <class Owned>
auto firstOf(const Owned& owned) {
  if (owned.empty()) throw Failure("this player has none of what the page shows");
  return owned.front();
}

}  // namespace walking
