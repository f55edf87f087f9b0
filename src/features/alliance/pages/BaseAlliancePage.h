#pragma once

#include "features/alliance/pages/AllianceMenuComp.h"
#include "game/widgets/frames/BackdropScene.h"

namespace features::alliance {

/// A full screen of the alliance, under the broadcast strip. It gives way to the main screen when
/// the player leaves the alliance.
class BaseAlliancePage : public BackdropScene, public ICareData {
 public:
  std::vector<int> getMenuProxy(const Value&) override { return {MenuParts::POST}; }
  void refresh(const Value&) final;
  /// A page that follows topics of its own calls this last.
  void updateData(const Topics& typeStack) override;

 protected:
  using BackdropScene::BackdropScene;

  /// Once, when the preloads are there.
  virtual void build() = 0;
  /// Along the bottom of the screen. A building's page gives its `BuildingType`.
  void addMenu(int type = AllianceMenuComp::MAIN_PAGE);

 private:
  bool _isBuilt = false;
};

/// Goes to a page outside the history, so that its way back leads to the main page.
template <std::derived_from<BaseAlliancePage> T>
void visitAside() {
  SceneMgr::instance().visit(classOf<T>(), {}, false);
}

}  // namespace features::alliance
