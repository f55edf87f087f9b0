#pragma once

#include "game/state/goods/GoodsConfigs.h"
#include "game/state/story/DialogueConfigs.h"

namespace fight {

/// The portrait of whoever speaks a line. Its place is the picture's upper left corner.
class DialogueRoleComp2 : public View {
 public:
  /// `resizeCallback` is called when a line's portrait stands in its place.
  explicit DialogueRoleComp2(Callback<> resizeCallback);

  /// A line without a position is not laid out.
  void setData(const Ref<DialogueConfig>& line);
  void clearImg();

  static bool isPlayer(const DialogueConfig& line);
  /// Nothing for a speaker who has no row.
  static Ref<RoleConfig> speakerOf(const DialogueConfig& line);

 private:
  void loaded();
  void layout();

  const Callback<> _resizeCallback;
  const Ref<SimpleImg> _picture = make<SimpleImg>();
  Ref<DialogueConfig> _line;
  std::string _awaited;  // the file that is loading
};

}  // namespace fight
