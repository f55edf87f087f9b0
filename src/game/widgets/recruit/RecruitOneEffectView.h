#pragma once

#include "game/widgets/recruit/RecruitOneBGView.h"
#include "ui/players/EAnt.h"
#include "ui/players/ETween.h"

namespace game {

/// The burst, and the light in the colour of a star level, in which a single hero appears. It fills
/// the screen, and nothing plays until it is told to.
class RecruitOneEffectView : public View {
 public:
  /// `ended` follows the burst.
  RecruitOneEffectView(Callback<> ended, int quality);

  /// What is worth loading beforehand.
  static Paths files(int quality);

  void updateQuality(int quality);
  /// From the beginning, in whatever state it is.
  void play();
  /// A still picture of its end.
  void goAndStopLast();

  void destroy() override;

 private:
  void addLight(const Ref<EAnt>& light);
  std::array<PlayHead*, 3> players() const { return {_burst.get(), _light.get(), _dawn.get()}; }
  void burstEnded() { _ended(); }

  const Callback<> _ended;
  const Ref<EAnt> _burst = make<EAnt>(), _light = make<EAnt>();
  const Ref<ETween> _dawn = make<ETween>();  // of the background
};

}  // namespace game
