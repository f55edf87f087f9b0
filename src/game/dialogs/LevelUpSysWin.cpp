/*
 * Adds a list of the opened features to the level window, and lets the guide find the button of
 * one of them. The features are kept, so that an id can be turned into a row's index.
 */
#include "game/dialogs/LevelUpSysWin.h"

#include "game/dialogs/LevelUpComp.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/lists/Lists.h"

namespace game {

void LevelUpSysWin::build() {
  constexpr int Gap = 8, Buffered = 15;
  LevelUpWin::build();
  _features = LevelOpenMgr::instance().getOpenByLevel(playerLevel());
  _list = scrollerIn<VList>(_skin, "list", classOf<LevelUpComp>(), Gap, Buffered);
  _list->updateData(listOf(_features));
  initView();
}

Ref<Node> LevelUpSysWin::switchFun(const std::string& key, const std::string& compValue) {
  if (key != "LevelUpComp") return nullptr;
  // With the ids 12 and 30, the value "30" gives index 1.
  const auto found =
      std::ranges::find(_features, Value(compValue).integer(), &LevelOpenMgr::Feature::id);
  if (found == _features.end()) return nullptr;

  const int index = static_cast<int>(found - _features.begin());
  // The row must be revealed first, as its button is made only then.
  const Ref<LevelUpComp> row = revealRow<LevelUpComp>(_list, index);
  return row ? row->go : nullptr;
}

}  // namespace game
