/*
 * Lists the souls that may be put into a hero's slot and sends the exchange for the one chosen.
 * The candidates come with the scene data, but the hero and the slot are read from BattleModel
 * when the request is made, so both must be set there beforehand. A soul worn by another hero is
 * taken only after the player agrees.
 */
#include "features/souls/ChangeMuhonView.h"

#include "features/souls/SoulLook.h"
#include "game/state/Pages.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rules/MuhonUtil.h"
#include "game/state/goods/souls/MuhonModel.h"
#include "game/state/goods/souls/MuhonRequests.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "game/widgets/lists/Lists.h"

namespace features::souls {
namespace {

class ChangeMuhonRender : public ListRow<Ref<Muhon>> {
 public:
  ChangeMuhonRender() : ListRow("muhon.changeMuhonItem") {}

 private:
  void build() override {
    skin().button("equipBtn", {this, &ChangeMuhonRender::equip});
    skin().onTap("iconArea", {this, &ChangeMuhonRender::openInfo});
  }

  void show(const Ref<Muhon>& soul) override {
    constexpr int Properties = 5000;
    const SoulLook look(soul);
    look.showInRow(skin());
    skin()
        .text("propertyTxt")
        ->setHtmlText(textOf(Properties, look.shownExp(), look.nextExp(), look.attributeName(),
                             look.attributeText()));
  }

  void openInfo() { pages::soulInfo.open(row(), pages::SoulInfoMode::TYPE_CLOSE); }

  void equip() {
    constexpr int TakeItAway = 4000;
    const SoulLook look(row());
    // No wearer's name means that the soul is free, and it is put on without asking.
    if (look.wearerName().empty()) return dressWith(row()->id);
    // The id is bound now, so the answer applies to this soul even if the row shows another by
    // then.
    Managers::alerts().ask(textOf(TakeItAway, look.htmlName(), look.wearerName()),
                           {this, &ChangeMuhonRender::dressWith, row()->id});
  }

  void dressWith(double soulId) {
    const double heroId = BattleModel::instance()->battleSelectEquipHeroId;
    const int position = BattleModel::instance()->battleMuhonPosition;
    const Ref<Muhon> replaced = MuhonUtil::getHeroMuhonByPosition(heroId, position);
    // An empty slot sends 0 as the soul to be replaced.
    MuhonRequests::dress(heroId, soulId, replaced ? replaced->id : 0, position);
  }
};

}  // namespace

void ChangeMuhonView::refresh(const Value& sceneData) {
  const Muhons candidates =
      pages::changeSoul.dataOf(sceneData).value_or(pages::ChangeSoul{}).candidates;
  listIn<ChangeMuhonRender>(_skin, "list", 0)->updateData(listOf(candidates));
  // True for an empty list as well, so the guide window opens both when there are no souls and
  // when all are worn.
  if (std::ranges::all_of(candidates, [](const Ref<Muhon>& soul) { return isWorn(*soul); }))
    QuickGuideUtil::openLevelQuickGuideView(QuickGuideType::NONE_MUHON, QuickGuideType::NONE_MUHON);
}

}  // namespace features::souls
