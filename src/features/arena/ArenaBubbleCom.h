#pragma once

#include "game/Words.h"

namespace features::arena {

/// The speech bubble that travels from card to card with their declarations.
class ArenaBubbleCom : public View {
 public:
  explicit ArenaBubbleCom(Callback<> faded);

  /// Leaves its card, for this one if there is one.
  void updateParent(const Ref<Container>& card);
  /// Without `showEffe` a running fade goes on.
  void updateWord(const std::string& word, bool showEffe = true);
  /// Fades in, holds, fades out and calls back.
  void startEffect();
  /// Without calling back; it leaves its card.
  void stopFade();

 private:
  void hold();
  void fadeOut();

  const Skin _skin{*this, "arena.wordBubble"};
  const Callback<> _faded;
};

}  // namespace features::arena
