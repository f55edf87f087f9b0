#pragma once

#include "game/Words.h"
#include "records/Activities.h"

namespace features::hall {

/// What the page of a limited recruiting says, as html.
struct RecruitTexts {
  /// The next thing that more score brings.
  static std::string target(const Ref<ActivityDetail>& info);
  /// The activity's own introduction, or else what each range of ranks earns.
  static std::string description(const ActivityDetail& info);
  static std::string rules(const Ref<ActivityDetail>& info);
};

}  // namespace features::hall
