/*
 * Makes one entry button from a skin that carries three: the constructor removes the buttons of
 * the other types, and setCount later fills the badge.
 */
#include "features/estate/tree/DongfuFruitBtnComp.h"

#include "game/widgets/Touches.h"

namespace features::estate {

DongfuFruitBtnComp::DongfuFruitBtnComp(int type, Callback<> clicked) {
  constexpr std::pair<int, const char*> Buttons[] = {
      {CARD, "cardBtn"}, {UNDER_TOWN, "undertownBtn"}, {MAZE, "mazeBtn"}};
  for (const auto& [kind, button] : Buttons) {
    if (kind != type) _skin.part(button)->removeFromParent();
    if (kind == type) _skin.button(button, clicked);
  }
  const Ref<FittedImg> emblem = _skin.image("emblem");
  emblem->setSource("resource/img/ui/estate/game" + std::to_string(type) + ".img");
  letTouchesThrough(*emblem);
  _skin.show("tipMC", false);
}

void DongfuFruitBtnComp::setCount(int value) {
  _skin.show("tipMC", true);
  // 99 is still written out, 100 becomes "...", and a negative count, which callers may pass,
  // reads 0.
  _skin.text("tipMC.countTxt")
      ->setText(value > MAX_COUNT ? "..." : std::to_string(std::max(value, 0)));
}

}  // namespace features::estate
