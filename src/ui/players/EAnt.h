#pragma once

#include "ui/players/Ant.h"

namespace ui {

/// An effect of the interface: an `Ant` that runs by itself, on the shared timeline, while it
/// plays.
///
///     auto glow = make<EAnt>();
///     glow->updateAnt("ui", 12);
///     glow->setLoop(true);
///     glow->play();
class EAnt : public Ant {
 protected:
  void setPlayState(bool state) override;
};

}  // namespace ui
