/*
 * Asks a guide for its button, watches that button for its end event and for leaving the stage,
 * and lays a looping effect over it as a sibling. A new guide clears the previous one first, so at
 * most one button is watched at a time.
 */
#include "game/widgets/highlight/UIModelView.h"

#include "game/widgets/Discard.h"
#include "game/widgets/Touches.h"

namespace game {

void UIModelView::setGuideView(const Ref<IUIModelGuide>& guide, const std::string& params,
                               Point offset) {
  constexpr int MarkEffect = 100;
  clear();
  _button = guide->guideBtn(params);
  if (!_button) return;
  _event = guide->guideBtnEvent(params);
  _button->on(Event::RemovedFromStage, {this, &UIModelView::end});
  if (!_event.empty()) _button->on(_event, {this, &UIModelView::end});
  // Without a parent there is nowhere to put the effect, but the watchers stay on the button.
  if (!_button->parent()) return;
  _effect = make<EAnt>();
  _effect->setName("jumpMark");
  letTouchesThrough(*_effect);
  _effect->setPosition(_button->x() + offset.x, _button->y() + offset.y);
  _button->parent()->addChild(_effect);
  _effect->updateAnt("ui", MarkEffect);
  _effect->setLoop(true);
  _effect->play();
}

void UIModelView::clear() {
  if (const Ref<Node> button = std::exchange(_button, nullptr)) {
    button->off(Event::RemovedFromStage, {this, &UIModelView::end});
    button->off(_event, {this, &UIModelView::end});
  }
  discard(_effect);
}

}  // namespace game
