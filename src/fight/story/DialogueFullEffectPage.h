#pragma once

#include "game/state/story/DialogueUtil.h"
#include "runtime/display/Shape.h"
#include "ui/players/EAnt.h"

namespace fight {

/// An animation of the story on a black page, which takes the place of the scene, even of a fight.
/// One such line ends the prologue.
class DialogueFullEffectPage : public Scene {
 public:
  DialogueFullEffectPage();

  std::vector<std::string> getPreloads(const Value& sceneData) override;
  void refresh(const Value& sceneData) override;

 private:
  void complete();
  void endPrologue(const DialogueLines& remaining);
  void goOn();

  const Ref<Shape> _black = make<Shape>();
  const Ref<EAnt> _animation = make<EAnt>();
  FullEffect _effect;
  bool _brokeOffStage = false;  // it came in the middle of a campaign fight
};

}  // namespace fight
