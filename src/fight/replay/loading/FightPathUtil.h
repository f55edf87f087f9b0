#pragma once

#include "game/Words.h"

namespace fight {

/// Files of the fight's own pictures.
struct FightPathUtil {
  static std::string backgroundURL(int id) { return picture("scene", id); }
  /// What lies behind a close-up.
  static std::string featureBgURL(int id) { return picture("closeup", id); }
  /// The name of a skill in its close-up, by the id of its `PlaySkillConfig`.
  static std::string skillImgURL(int imgId) { return picture("skill", imgId); }

 private:
  static std::string picture(const std::string& folder, int id) {
    return "resource/img/fight/" + folder + "/" + std::to_string(id) + ".img";
  }
};

}  // namespace fight
