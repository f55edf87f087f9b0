#pragma once

#include <string>

#include "data/types/ResPath.h"

namespace ui {

struct SkillUtil {
  /// The picture of a skill.
  static std::string getSkillPaths(int icon, const std::string& extension = "img") {
    return data::ResPath::SKILL_RES + std::to_string(icon) + "." + extension;
  }
};

}  // namespace ui
