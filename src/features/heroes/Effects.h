#pragma once

#include "game/widgets/decor/OneShotEffect.h"

namespace features::heroes {

/// The light in which a hero grows stronger.
class StrengthRoleAntView : public OneShotEffect {
 public:
  static constexpr int ANIMATION = 56;

  explicit StrengthRoleAntView(Callback<> playEnd) : OneShotEffect(ANIMATION, std::move(playEnd)) {}
};

/// Pictures of what is used up fly to its origin, shrinking and fading.
class SnapshotFlight : public View {
 public:
  explicit SnapshotFlight(Callback<> arrived) : _arrived(std::move(arrived)) {}

  /// Without cells they arrive at once.
  void launch(const std::vector<Ref<Node>>& cells);
  bool flying() const { return numChildren() > 0; }

 private:
  Ref<Node> addSnapshot(const Node& cell);
  void land();

  const Callback<> _arrived;
};

/// Fades out and in without end, and with it all that has joined.
class Blink : public View {
 public:
  static constexpr int FADE_MAX = 40;  ///< steps of one fade

  /// `fadingIn` is called whenever all is invisible.
  explicit Blink(Callback<> fadingIn) : _fadingIn(std::move(fadingIn)) {}

  void start();
  /// All is fully visible again.
  void stop();

  bool has(const Ref<Node>& node) const { return std::ranges::count(_joined, node) > 0; }
  void join(const Ref<Node>& node);
  void leave(const Ref<Node>& node);

  void setAlpha(double alpha) override;

 private:
  void fadeOut();
  void fadeIn();

  const Callback<> _fadingIn;
  std::vector<Ref<Node>> _joined;
  bool _running = false;
};

}  // namespace features::heroes
