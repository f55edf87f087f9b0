#pragma once

#include "game/Words.h"
#include "ui/players/ETween.h"

namespace fight {

struct DrawCardConstant {
  static constexpr int DRAW_CARD_FRAME = 11;  ///< of the turn: from here on the face shows
};

/// The layer of a card that turns, around its own origin.
class DrawCardContainer : public View {
 public:
  void updateAnt(int id) { _tween->updateTween(this, id); }
  void registEnterFrameScript(int frame, Callback<int> script) {
    _tween->addEnterFrameScript(frame, std::move(script));
  }
  void addListenComplete(Callback<> script) { _tween->addCompleteScript(std::move(script)); }
  void play() { _tween->play(); }
  void gotoAndPlay(int frame) { _tween->gotoAndPlay(frame); }
  void gotoAndStop(int frame) { _tween->gotoAndStop(frame); }

  void destroy() override {
    _tween->destroy();
    View::destroy();
  }

 private:
  const Ref<ETween> _tween = make<ETween>();
};

}  // namespace fight
