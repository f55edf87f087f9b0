#pragma once

#include <string>

namespace ui {

/// Paths of picture files.
struct ImageResPathUtil {
  /// The background of a campaign chapter, and its small picture.
  static std::string getPointBgByID(int id) { return point(id) + "l.img"; }
  static std::string getDungeonLevelBorder(int id) { return point(id) + "s.img"; }

  /// The icon of gold, silver or another attribute of the player; "" for an unknown one.
  static std::string getAttributeImageByBaseID(int id) { return attribute(id, ".img"); }
  static std::string getAttributeSImageByBaseID(int id) { return attribute(id, "s.img"); }

  /// There is but one.
  static std::string getMainBg(int /*id*/ = 0) { return "resource/img/home/1.img"; }
  /// A piece of a chapter's map.
  static std::string getLevelMap(const std::string& name) {
    return "resource/img/levelMap/" + name + ".img";
  }
  static std::string getMonster(const std::string& name, const std::string& state = "") {
    return "resource/img/monster/" + name + state + ".img";
  }

 private:
  static std::string point(int id) { return "resource/img/point/" + std::to_string(id) + "/"; }
  static std::string attribute(int id, const char* ending);
};

}  // namespace ui
