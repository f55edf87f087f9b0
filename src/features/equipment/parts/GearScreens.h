#pragma once

#include "game/Words.h"

namespace features::equipment {

/// Ids of animations of the space "ui".
using Effects = std::vector<int>;

/// A scene on the usual background, between the broadcast strip and the bottom menu.
class GearScene : public Scene {
 public:
  std::vector<int> getMenuProxy(const Value&) override;
  std::vector<std::string> getPreloads(const Value&) override;

 protected:
  explicit GearScene(const std::string& skinName, Effects effects = {})
      : _skin(skinName), _effects(std::move(effects)) {}
  void showSkin();

  const Skin _skin;

 private:
  const Effects _effects;
};

/// A window over the whole screen. It is empty until its background and effects are loaded.
class GearWindow : public Window {
 public:
  void onMade();

 protected:
  explicit GearWindow(const std::string& skinName, Effects effects = {})
      : _skin(skinName), _effects(std::move(effects)) {}
  virtual void build() = 0;
  bool isBuilt() const { return _skin.root()->parent() != nullptr; }

  const Skin _skin;
  LoadOptions _loadOptions;

 private:
  void loaded();

  const Effects _effects;
};

/// For `switchFun`: the part that stands beside the key, or nothing.
Ref<Node> guidedPart(const Skin& skin, const std::string& key,
                     const std::map<std::string, Skin::Path>& parts);

}  // namespace features::equipment
