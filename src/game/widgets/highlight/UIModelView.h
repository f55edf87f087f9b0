#pragma once

#include "game/widgets/highlight/IUIModelGuide.h"
#include "ui/players/EAnt.h"

namespace game {

/// Puts the mark over a guided view's button, and tells when that is pressed or leaves the stage.
class UIModelView : public Counted, public IDestroy {
 public:
  explicit UIModelView(Callback<> ended) : _ended(std::move(ended)) {}

  void setGuideView(const Ref<IUIModelGuide>& guide, const std::string& params, Point offset);
  void clear();
  void destroy() override { clear(); }

 private:
  void end() { _ended(); }

  const Callback<> _ended;
  Ref<Node> _button;
  std::string _event;
  Ref<EAnt> _effect;  // stands in the guided view, which may destroy it: one for each mark
};

}  // namespace game
