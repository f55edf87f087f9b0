#pragma once

#include "game/widgets/frames/Backdrop.h"

namespace game {

/// Base of the windows over the whole screen: one skin over the usual background. It is empty until
/// that and its effects are loaded.
class BackdropWindow : public Window {
 public:
  void onMade();

 protected:
  explicit BackdropWindow(const std::string& skinName, EffectIds effects = {})
      : _skin(skinName), _effects(std::move(effects)) {}

  virtual void build() = 0;
  bool isBuilt() const { return _skin.root()->parent() != nullptr; }

  const Skin _skin;
  LoadOptions _loadOptions;

 private:
  void loaded();
  void coverScreen() const;

  const EffectIds _effects;
};

}  // namespace game
