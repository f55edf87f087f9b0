/*
 * Declares the scene that plays one reveal for each updateHero call that finds a hero, with its
 * controls hidden until the entrance is over. It holds no activity of its own; the static helpers
 * fetch it from the shared model.
 */
#pragma once

#include "features/hall/recruit/ActivityRecruitResultOneView.h"
#include "game/state/activities/ActivityModel.h"
#include "game/widgets/recruit/RecruitOneEffectView.h"

namespace features::hall {

/// Shows the hero of a limited recruiting's draw, and offers the next one.
class ActivityRecruitResultView : public Scene, public IRecruitResultScene {
 public:
  ActivityRecruitResultView();
  std::vector<int> getMenuProxy(const Value& sceneData) override;
  Paths getPreloads(const Value& sceneData) override;
  void refresh(const Value&) override { updateHero(); }
  void updateHero() override;

 private:
  static Ref<ActivityDetail> activity();
  static void draw(int type);
  static void leave();
  void updateOneEffect(const Ref<Hero>& hero);
  void showControls(bool shown);
  void offerDraws();
  void showFreeTime(double left);

  const Skin _skin{*this, "dailyAct.recruitResultView"};
  // Null until the first hero arrives, as is _hero; updateHero makes both together.
  Ref<RecruitOneEffectView> _effect;
  Ref<ActivityRecruitResultOneView> _hero;
  Countdown _freeCountdown;
};

}  // namespace features::hall
