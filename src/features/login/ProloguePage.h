#pragma once

#include "core/utilities/Action.h"
#include "game/Words.h"
#include "ui/players/EAnt.h"

namespace features::login {

/// The film before a new player's first fights. It is visited with a list of one `Action`, which it
/// calls at its end; its last picture stays.
class ProloguePage : public Scene {
 public:
  static constexpr int ANIMATION = 25, LAST_FRAME = 210;

  std::vector<std::string> getPreloads(const Value&) override;
  void refresh(const Value& sceneData) override;

 private:
  void end();

  Ref<EAnt> _film;
  Ref<core::Action> _continuation;
};

}  // namespace features::login
