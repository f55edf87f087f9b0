/*
 * Runs the ranking page: a centred strip of tabs over one board. The constructor fills the tabs
 * from openBoards, refresh picks the first board from the scene data, and a tap reaches the page
 * through choose. Both ways end in showBoard, which keeps the selected tab, the model's current
 * type and the visible board in step.
 */
#include "features/ranks/RankSystemPage.h"

#include "data/types/ConstantType.h"
#include "features/ranks/RankBoards.h"
#include "game/state/Pages.h"
#include "game/state/player/UserModel.h"
#include "game/state/ranks/RankModel.h"
#include "game/widgets/Discard.h"
#include "game/widgets/Touches.h"

namespace features::ranks {
namespace {

/// The tab of one `RankSystemType`.
class RankTitleRender : public ListRow<int> {
 public:
  RankTitleRender() : ListRow("RankSys.RankTitleComp") {}

 private:
  void build() override { letTouchesThrough(*skin().part<Node>("selected")); }
  void show(const int& type) override {
    const Skin face("RankSys.RankBtn" + std::to_string(type));
    face.image("emblem")->setSource("resource/img/ui/ranks/" + std::to_string(type) + ".img");
    skin().replace("face", face.root());
    skin().button("face", {this, &RankTitleRender::choose});
  }
  void showSelected(bool selected) override { skin().show("selected", selected); }
  void choose() { owner<RankSystemPage>()->showBoard(row()); }
};

std::vector<int> openBoards() {
  using Type = RankSystemType;
  std::vector<int> types{Type::LEVEL, Type::FIGHT, Type::ALLIANCE_ACTIVE, Type::DUNGEON};
  // The blood war tab comes last, so leaving it out below the required level does not move the
  // index of another tab.
  if (playerLevel() >= constant(ConstantType::BLOOD_OPEN_LEVEL_ID)) types.push_back(Type::BLOODWAR);
  return types;
}

Ref<View> makeBoard(int type) {
  if (type == RankSystemType::ALLIANCE_ACTIVE) return make<RankSysAllianceView>();
  return make<RankSysView>(type);
}

}  // namespace

RankSystemPage::RankSystemPage()
    : BackdropScene("RankSys.RankPanel"), _tabs(hListIn<RankTitleRender>(_skin, "roll", 0)) {
  _skin.backButton("backBtn");
  const std::vector<int> boards = openBoards();
  _tabs->updateData(listOf(boards));
  // Centres the tabs: four of 120 in a list 501 wide leave 21, so the list moves right by 10. The
  // floor keeps the shift a whole number.
  const double unused = _tabs->width() - boards.size() * skinSize("RankSys.RankTitleComp").width;
  _tabs->setX(_tabs->x() + std::floor(unused / 2));
}

void RankSystemPage::refresh(const Value& sceneData) {
  using Tab = pages::RankTab;
  const int wanted = pages::ranks.dataOf(sceneData).value_or(Tab::LEVEL);
  // Other values, including a missing one, open the level board.
  showBoard(wanted == Tab::POWER || wanted == Tab::ALLIANCE ? wanted : Tab::LEVEL);
}

void RankSystemPage::showBoard(int type) {
  // The index is the distance from LEVEL, so openBoards must list consecutive types in rising
  // order, starting with LEVEL.
  _tabs->setSelectedIndex(type - RankSystemType::LEVEL);
  // Must be set before the rows are drawn, because they take their caption from it.
  RankModel::instance()->crtType = type;
  discard(_board);
  _board = makeBoard(type);
  _skin.part("board")->addChild(_board);
}

}  // namespace features::ranks
