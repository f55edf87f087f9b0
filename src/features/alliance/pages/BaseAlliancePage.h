#pragma once

#include "data/types/ResPath.h"
#include "features/alliance/pages/AllianceMenuComp.h"
#include "game/state/rules/MenuParts.h"

namespace features::alliance {

/// A full screen of the alliance: a skin over a background, under the broadcast strip. It gives way
/// to the main screen when the player leaves the alliance.
class BaseAlliancePage : public Scene, public ICareData {
 public:
  std::vector<int> getMenuProxy(const Value&) override { return {MenuParts::POST}; }
  std::vector<std::string> getPreloads(const Value&) override { return {_background}; }
  void refresh(const Value&) final;
  /// A page that follows topics of its own calls this last.
  void updateData(const Topics& typeStack) override;

 protected:
  explicit BaseAlliancePage(const std::string& skinName, std::string background = UI_BG::NOR_UI);

  /// Once, when the preloads are there.
  virtual void build() = 0;
  /// Along the bottom of the screen. A building's page gives its `BuildingType`.
  Ref<AllianceMenuComp> addMenu(int type = AllianceMenuComp::MAIN_PAGE);

  Skin _skin;

 private:
  const std::string _background;
  bool _isBuilt = false;
};

/// Goes to a page outside the history, so that its way back leads to the main page.
template <std::derived_from<BaseAlliancePage> T>
void visitAside() {
  SceneMgr::instance().visit(classOf<T>(), {}, false);
}

}  // namespace features::alliance
