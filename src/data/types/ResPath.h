/*
 * Holds the resource paths of pictures as compile-time strings, in two kinds. The first struct
 * gives folders, to which a file name is still to be added; the second gives complete files, one
 * background each. The values are plain character pointers, so comparing two with == compares
 * addresses, and joining one with another needs a std::string on one side.
 */
#pragma once

namespace data {

/// Folders of pictures.
struct ResPath {
  // Each folder ends in a slash, so a file name can follow directly: EQUIP_RES and "5.img" give
  // resource/img/equip/5.img.
  static constexpr const char* EQUIP_RES = "resource/img/equip/";
  static constexpr const char* TREASURE_RES = "resource/img/treasure/";
  static constexpr const char* ITEM_RES = "resource/img/item/";
  static constexpr const char* ATTR_RES = "resource/img/attribute/";
  static constexpr const char* SKILL_RES = "resource/img/skill/";
  // This folder and the next do not bear the names of their constants: the paths lead to point and
  // to fight/scene.
  static constexpr const char* OUT_DIALOGUE_RES = "resource/img/point/";
  static constexpr const char* INSIDE_DIALOGUE_RES = "resource/img/fight/scene/";
  static constexpr const char* UI_BMP_IMG = "resource/img/ui/";
  // A subfolder of UI_BMP_IMG, so the same pictures can be reached from there with activity/
  // before the name.
  static constexpr const char* UI_ACTIVITY_BMP_IMG = "resource/img/ui/activity/";
  static constexpr const char* MUHON_RES = "resource/img/muhon/";
  static constexpr const char* CARD_ICON = "resource/img/cardicon/";
};

/// Backgrounds of whole screens.
struct UI_BG {
  // The files are numbered 1 to 26 in the order of the constants, all in the folder bg below
  // ResPath::UI_BMP_IMG. A number says nothing about its picture, so it is the constant that tells
  // which screen a file belongs to.
  static constexpr const char* MAIN_SCENE = "resource/img/ui/bg/1.img";
  static constexpr const char* NOR_UI = "resource/img/ui/bg/2.img";  ///< most screens
  static constexpr const char* BANG_PAI_JIAN_ZU =
      "resource/img/ui/bg/3.img";                                     ///< alliance buildings
  static constexpr const char* BAOS_HU = "resource/img/ui/bg/4.img";  ///< fruit tree
  static constexpr const char* DUO_BAO = "resource/img/ui/bg/5.img";  ///< plunder
  static constexpr const char* HU_SONG_JING_SHU = "resource/img/ui/bg/6.img";  ///< escort
  static constexpr const char* HUO_DONG_HONG =
      "resource/img/ui/bg/7.img";  ///< races of the activities
  static constexpr const char* JING_JI_CHANG = "resource/img/ui/bg/8.img";  ///< arena
  static constexpr const char* QIU_QIAN =
      "resource/img/ui/bg/9.img";  ///< card offering of the estate
  static constexpr const char* RI_CHANG_DI_TU = "resource/img/ui/bg/10.img";  ///< trials
  static constexpr const char* SHANG_DIAN = "resource/img/ui/bg/11.img";      ///< shops
  static constexpr const char* SHEN_SHOU = "resource/img/ui/bg/12.img";  ///< beast of the alliance
  static constexpr const char* SHI_JIE_BOSS = "resource/img/ui/bg/13.img";  ///< world boss
  static constexpr const char* TIAN_MING = "resource/img/ui/bg/14.img";     ///< destiny
  static constexpr const char* TONG_TIAN_TA = "resource/img/ui/bg/15.img";  ///< tower
  static constexpr const char* PAN_TAO = "resource/img/ui/bg/16.img";       ///< peach feast
  static constexpr const char* XIAN_SHI_QIU_XIAN =
      "resource/img/ui/bg/17.img";  ///< limited-time recruiting
  static constexpr const char* XUAN_ZE_JUE_SE = "resource/img/ui/bg/18.img";   ///< role creation
  static constexpr const char* XUE_ZHAN = "resource/img/ui/bg/19.img";         ///< blood war
  static constexpr const char* XUN_BAO = "resource/img/ui/bg/20.img";          ///< treasure maze
  static constexpr const char* YUE_KA_HUO_DONG = "resource/img/ui/bg/21.img";  ///< month card
  static constexpr const char* ZHEN_RONG = "resource/img/ui/bg/22.img";        ///< lineup
  static constexpr const char* ZHUAN_PAN = "resource/img/ui/bg/23.img";
  static constexpr const char* MUHON_HUNT_BG = "resource/img/ui/bg/24.img";
  static constexpr const char* DONG_FU_DI_LAO =
      "resource/img/ui/bg/25.img";                                    ///< servants of the estate
  static constexpr const char* BOILER = "resource/img/ui/bg/26.img";  ///< furnace
};

}  // namespace data
