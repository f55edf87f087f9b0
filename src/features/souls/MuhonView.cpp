/*
 * Holds one tab page at a time and passes the model's changes on to it. The first `refresh` notes
 * the tab and asks for missing data; the page is built once the souls or the realm are known.
 * Later tab changes replace the page, and `destroy` writes the last tab into the history.
 */
#include "features/souls/MuhonView.h"

#include "features/souls/MuhonCountView.h"
#include "features/souls/MuhonHuntView.h"
#include "features/souls/MuhonListView.h"
#include "features/souls/MuhonMoreView.h"
#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/goods/souls/MuhonModel.h"
#include "game/widgets/Discard.h"
#include "net/commands/MuhonCmd.h"

namespace features::souls {

MuhonView::MuhonView() : BackdropScene("muhon.warmuhonView") {
  constexpr int SoulGrid = 1;
  addChild(make<MuhonCountView>());
  _skin.button("convertBtn", [] { Managers::windows().open<MuhonMoreView>(); });
  _skin.button("dressEquipBtn", [] { BattleUtil::openBattleView(0, SoulGrid); });
}

void MuhonView::refresh(const Value& sceneData) {
  const int tab = pages::souls.dataOf(sceneData).value_or(pages::SoulTab::HUNT);
  if (_type) return _tabs->select(tab);
  // Set ahead of `changeTab`, so that a call of `switchTab` from the bar would find the tab
  // unchanged and build nothing too early.
  _type = tab;
  _tabs->changeTab(tab);
  loadWhatIsMissing();
}

void MuhonView::loadWhatIsMissing() {
  const Ref<MuhonModel> model = MuhonModel::instance();
  // A realm of -1 stands for not yet known.
  const bool hasSouls = model->getMuhonCount() > 0, knowsRealm = model->muhonQuility != -1;
  if (!hasSouls) request(MuhonCmd::LIST_MUHON);
  if (!knowsRealm) request(MuhonCmd::GET_MUHON_INFO);
  // With neither at hand, the page waits for the soul list, whose topic builds it in `updateData`.
  if (hasSouls || knowsRealm) buildTab();
}

void MuhonView::switchTab(int tab) {
  if (std::exchange(_type, tab) != tab) buildTab();
}

void MuhonView::buildTab() {
  // The old page goes first, so that two never share the "page" part.
  discard(_curView);
  _curView =
      _type == pages::SoulTab::LIST ? Ref<MuhonTab>(make<MuhonListView>()) : make<MuhonHuntView>();
  _skin.part("page")->addChild(_curView);
}

/// The realm before the souls: a catch turns the ladder when it is over.
void MuhonView::updateData(const Topics& typeStack) {
  if (_curView &&
      (typeStack.containsAny({UpdateType::UPDATE_MUHON_HUNT_INFO, UpdateType::UPDATE_MUHON_INFO})))
    _curView->updateView();
  if (typeStack.contains(UpdateType::UPDATE_MUHON_LIST))
    _curView ? _curView->updateMuhon() : buildTab();
}

void MuhonView::destroy() {
  // Emptying `_type` keeps a second call from writing the history again.
  if (const std::optional<int> tab = std::exchange(_type, std::nullopt))
    pages::souls.refreshHistory(*tab);
  Scene::destroy();
}

}  // namespace features::souls
