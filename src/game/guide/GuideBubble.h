#pragma once

#include "game/Words.h"

namespace game {

/// A speaker and his words, in the skin "Guide.Conversation" with a suffix. The suffix also names
/// the portrait.
class GuideBubble : public View {
 public:
  explicit GuideBubble(const std::string& suffix = "");

  /// Shows the words in the middle of their border, at a place as the guide's rows write it.
  void say(const std::string& html, const std::string& place);
  /// 1 as the portrait is drawn, -1 mirrored.
  void face(int direction) { _skin.part<Node>("icon")->setScaleX(direction < 0 ? -1 : 1); }

  /// Of "x_y"; what is missing is 0.
  static Point pointOf(const std::string& text);

 private:
  const Skin _skin;
  const Rect _border = _skin.part<Node>("border")->bounds();
};

}  // namespace game
