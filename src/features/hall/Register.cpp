/*
 * Binds the hall and its recruit result page to the views that show them.
 */
#include "features/hall/Register.h"

#include "features/hall/DailyActView.h"
#include "features/hall/recruit/ActivityRecruitResultView.h"

namespace features::hall {

void registerHall() {
  pages::hall.bind<DailyActView>();
  pages::hallRecruitResult.bind<ActivityRecruitResultView>();
}

}  // namespace features::hall
