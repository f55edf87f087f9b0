#pragma once

#include "game/Words.h"

namespace game {

/// Makes a mark fade out and in, in step with all others.
class FadeComp : public View {
 public:
  static constexpr const char* BMP_GREEN_ADD = "common.jiahao";
  static constexpr const char* MC_UP_ROLL = "lilian.lilianFront";
  static constexpr const char* MC_DOWN_ROLL = "lilian.lilianBack";

  /// A symbol of that name, which stands in it.
  explicit FadeComp(const std::string& content, bool autoFade = true);
  /// A display of the caller's, which stays where it is.
  explicit FadeComp(Ref<Node> content, bool autoFade = true);

  void startEffect();
  /// The mark keeps the opacity that it has.
  void stopEffect();
  /// A picture of its own also goes, until the next start.
  void clear();
  void destroy() override;

 private:
  Ref<Node> _mark;
  bool _isOwn = false;
};

/// Over a part of a skin; asking again gives the same one.
Ref<FadeComp> pulseIn(const Skin& skin, Skin::Path path);

}  // namespace game
