/*
 * Shows one opened feature with its icon, and leads to it on a press. The guide goes first: if it
 * takes over, the jump is dropped.
 */
#include "game/dialogs/LevelUpComp.h"

#include "data/tables/Configs.h"
#include "game/dialogs/LevelUpWin.h"
#include "game/state/rules/OpenPageUtil.h"

namespace game {

void LevelUpComp::build() {
  go = skin().button("go", {this, &LevelUpComp::jump});
}

void LevelUpComp::show(const LevelOpenMgr::Feature& feature) {
  skin().text("desc")->setHtmlText(feature.desc);
  showIcon(feature.id);
}

void LevelUpComp::showIcon(int featureId) {
  constexpr double Scale = 0.8;
  const Ref<Clip> holder = skin().part("icon");
  // A row shown again would otherwise stack a second icon on the first.
  holder->removeChildren();
  const auto feature = LocalDataMgr::getCfg<OpenLevelConfig>(featureId);
  if (!feature || feature->btn.empty()) return;
  const Skin icon(*holder, "LevelUp.LevelBtn" + feature->btn);
  icon.root()->setScaleX(Scale);
  icon.root()->setScaleY(Scale);
}

void LevelUpComp::jump() {
  // Taken before the windows are closed, since this row goes with its window.
  const int featureId = row().id;
  if (LevelUpWin::handOverToGuide()) return;
  LevelUpWin::leaveResult();
  OpenPageUtil::openMainScene();  // a fight's scene behind a window would have no way out
  LevelOpenMgr::instance().openViewById(featureId);
}

}  // namespace game
