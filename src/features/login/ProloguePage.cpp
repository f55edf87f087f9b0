/*
 * Plays the prologue film once and then calls the action that the visit brought along. The film
 * stops on LAST_FRAME and stays on the stage.
 */
#include "features/login/ProloguePage.h"

#include "game/widgets/frames/Backdrop.h"

namespace features::login {

std::vector<std::string> ProloguePage::getPreloads(const Value&) {
  return effectFiles({ANIMATION});
}

void ProloguePage::refresh(const Value& sceneData) {
  if (_film) return;
  // A visit without a list is allowed; the film then ends with nothing to call.
  if (const Ref<List> given = sceneData.list()) _continuation = given->at(0).as<core::Action>();
  addChild(_film = make<EAnt>());
  _film->setSmoothEnable(true);
  _film->updateAnt("ui", ANIMATION);
  _film->addEnterFrameScript(LAST_FRAME, {this, &ProloguePage::end});
  _film->play();
}

void ProloguePage::end() {
  _film->pause();
  // The action is taken out before the call, so it cannot run twice even if the call leads back
  // here.
  if (const Ref<core::Action> next = std::exchange(_continuation, nullptr)) next->call();
}

}  // namespace features::login
