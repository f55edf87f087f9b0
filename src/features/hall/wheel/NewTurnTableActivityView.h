/*
 * Declares the page that holds the wheel and the ranking and passes news between them: a counted
 * spin refreshes the score, a settled one the whole page.
 */
#pragma once

#include "features/hall/wheel/RankTurnTableInfo.h"
#include "features/hall/wheel/RankTurnTableRank.h"

namespace features::hall {

/// The prize wheel over its ranking.
class NewTurnTableActivityView : public ActivityPage {
 public:
  explicit NewTurnTableActivityView(Ref<ActivityDetail> detail)
      : ActivityPage(std::move(detail), "GeneralActivity.NewTurnTablePanel", 7) {}
  void update() override;

 private:
  void build() override;
  void showScore();

  Ref<RankTurnTableRank> _ranking;
  Ref<RankTurnTableInfo> _wheel;
};

}  // namespace features::hall
