/*
 * Shows a word on a card and runs it through a chain of fade in, three seconds' hold and fade out,
 * each step started by the end of the one before. The owner's callback comes only at the end of
 * the whole chain; stopFade() breaks it off at whichever step it has reached.
 */
#include "features/arena/ArenaBubbleCom.h"

#include "game/widgets/Touches.h"
#include "ui/tween/AnimationMgr.h"

namespace features::arena {

ArenaBubbleCom::ArenaBubbleCom(Callback<> faded) : _faded(std::move(faded)) {
  constexpr Point OnCard{5, 206};  // under the one who speaks
  setPosition(OnCard.x, OnCard.y);
  letTouchesThrough(*this);
}

void ArenaBubbleCom::updateParent(const Ref<Container>& card) {
  removeFromParent();
  if (card) card->addChild(this);
}

void ArenaBubbleCom::updateWord(const std::string& word, bool showEffe) {
  constexpr double Top = 29, Height = 80;
  const Ref<EmfontTF> text = _skin.text("wordTxt");
  text->setText(word);
  // Centres the text in 80 units below 29: a height of 50 gives y 44. A text higher than 80 starts
  // at 29 and grows downwards only.
  text->setY(Top + std::max(0.0, std::floor((Height - text->skinTF()->textHeight()) / 2)));
  if (showEffe) startEffect();
}

void ArenaBubbleCom::startEffect() {
  setAlpha(0);
  Managers::animations().fadein(this, {this, &ArenaBubbleCom::hold});
}

void ArenaBubbleCom::hold() {
  constexpr double HoldTime = 3000;
  Managers::timers().add({this, &ArenaBubbleCom::fadeOut}, HoldTime, 1);
}

void ArenaBubbleCom::fadeOut() {
  Managers::animations().fadeout(this, [faded = _faded] { faded(); });
}

void ArenaBubbleCom::stopFade() {
  // The timer is found by the same object and method that hold() registered, so both places must
  // name fadeOut.
  Managers::timers().remove({this, &ArenaBubbleCom::fadeOut});
  for (int fade : {AnimationType::FADEIN, AnimationType::FADEOUT})
    Managers::animations().stopAnimation(fade, this, false);
  removeFromParent();
}

}  // namespace features::arena
