/*
 * Lets the player pick souls as food for one soul, previews the gain and sends the feeding.
 * `refresh` finds the soul, `setInfo` shows it and collects its food, and `choose` redraws the
 * tiles and the preview. The ticks live in the model's `strengthSelectedIds`, shared by the tiles,
 * the star choice and `feed`. When the soul list changes, `fed` takes the new record and reports
 * the growth from `_preMuhonLevel`.
 */
#include "features/souls/MuhonStrengthView.h"

#include "features/souls/MuhonSelectStarView.h"
#include "features/souls/SoulLook.h"
#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/goods/rules/MuhonUtil.h"
#include "game/state/goods/rules/PropertyChangeUtil.h"
#include "game/state/goods/souls/MuhonRequests.h"
#include "game/widgets/bars/ProcessBar.h"
#include "game/widgets/decor/FadeComp.h"
#include "game/widgets/frames/HeaderBars.h"
#include "game/widgets/lists/Lists.h"

namespace features::souls {
namespace {

class MuhonSelectRender : public ListRow<Ref<Muhon>> {
 public:
  MuhonSelectRender() : ListRow("muhon.muhonSelectItem") {}

 private:
  void build() override { on(PointerEvent::Click, {this, &MuhonSelectRender::flip}); }
  void show(const Ref<Muhon>& soul) override {
    SoulLook(soul).showIn(skin());
    skin().text("numTxt")->setText(std::to_string(soul->level));
    skin().show("mark", holds(MuhonModel::instance()->strengthSelectedIds, soul->id));
  }
  void flip() {
    Ids& chosen = MuhonModel::instance()->strengthSelectedIds;
    // Erasing doubles as the test: nothing erased means that the soul was not chosen yet, so it is
    // added.
    if (std::erase(chosen, row()->id) == 0) chosen.push_back(row()->id);
    show(row());
    MuhonModel::instance()->updateStrengthSelected();
  }
};

Muhons foodFor(const SoulLook& eater) {
  Muhons food = MuhonModel::instance()->getMuhons();
  // Drops the eater itself, worn souls and those of higher quality, except `expMuhon` ones. For an
  // eater of quality 3, an ordinary soul of quality 4 goes, while an `expMuhon` soul of quality 4
  // stays.
  std::erase_if(food, [&](const Ref<Muhon>& soul) {
    const Ref<MuhonConfig> row = SoulLook(soul).row;
    return soul->id == eater.soul->id || isWorn(*soul) ||
           (row->quality > eater.row->quality && !row->expMuhon);
  });
  return food;
}

int chosenExp() {
  int gain = 0;
  for (const Ref<Muhon>& soul : MuhonUtil::muhonsByIds(MuhonModel::instance()->strengthSelectedIds))
    gain += MuhonUtil::muhonProviderExp(soul);
  return gain;
}

}  // namespace

MuhonStrengthView::MuhonStrengthView() : BackdropScene("muhon.strengthView") {
  addChild(make<PlayerAttackInfo>());
  _skin.backButton("backBtn");
  _skin.button("autoSelectBtn", [] { Managers::windows().open<MuhonSelectStarView>(); });
  _skin.button("cancelSelectBtn", {this, &MuhonStrengthView::choose, Ids{}});
  _skin.button("okBtn", {this, &MuhonStrengthView::feed});
}

/// The history may hold an older record of the soul, or one that has been fed to another since.
void MuhonStrengthView::refresh(const Value& sceneData) {
  const Ref<MuhonModel> model = MuhonModel::instance();
  const Ref<Muhon> given = pages::soulStrength.dataOf(sceneData).value_or(nullptr);
  const Ref<Muhon> soul = given ? model->getMuhonById(given->id) : nullptr;
  // Going back is put off until later, so that the scene is not changed from within its own
  // `refresh`.
  if (!soul) return Managers::enterframes().callLater([] { SceneMgr::instance().back(); });
  model->strengthMuhon = soul;
  // Must precede `setInfo`, which takes up whatever is still chosen and would carry over the ticks
  // made for another soul.
  model->strengthSelectedIds.clear();
  _preMuhonLevel = soul->level;
  setInfo(soul);
}

void MuhonStrengthView::updateData(const Topics& typeStack) {
  // Topics can arrive before `refresh` has found a soul, and the handlers below all read `_info`.
  if (!_info) return;
  // The list comes first because it renews `_food`, from which the star choice then picks. The two
  // topics after it differ only in spelling: the former applies the stars, the latter just redraws
  // the preview.
  if (typeStack.contains(UpdateType::UPDATE_MUHON_LIST)) fed();
  if (typeStack.contains(UpdateType::UPDATE_MUHON_STRENGTH_SELETCED)) chooseByStars();
  if (typeStack.contains(UpdateType::UPDATE_MUHON_STRENGTH_SELECTED)) updateSelectedMuhon();
}

void MuhonStrengthView::setInfo(const Ref<Muhon>& soul) {
  const SoulLook look(_info = soul);
  look.showInPanel(_skin);
  barIn(_skin, "progressMC", "progressTxt")->jumpTo(look.shownExp(), look.nextExp());
  _food = foodFor(look);
  _skin.show("empty", _food.empty());
  choose(MuhonModel::instance()->strengthSelectedIds);
}

// Takes the ids by value because `setInfo` passes the model's own list; through a reference, the
// assignment would move that list into itself.
void MuhonStrengthView::choose(Ids ids) {
  MuhonModel::instance()->strengthSelectedIds = std::move(ids);
  tilesIn<MuhonSelectRender>(_skin, "food", 5, 4, 9)->updateData(listOf(_food));
  updateSelectedMuhon();
}

// Replaces the earlier ticks rather than adding to them.
void MuhonStrengthView::chooseByStars() {
  Ids ids;
  for (const Ref<Muhon>& soul : _food) {
    if (holds(MuhonModel::instance()->strengthSelectedStars, SoulLook(soul).row->quality))
      ids.push_back(soul->id);
  }
  choose(std::move(ids));
}

void MuhonStrengthView::updateSelectedMuhon() {
  const SoulLook look(_info);
  const Skin preview = _skin.in("preview");
  // A soul at its top level gains nothing, which also hides the preview.
  const int gain = look.isAtTop() ? 0 : chosenExp();
  _skin.button("okBtn")->setPale(look.isAtTop() ||
                                 MuhonModel::instance()->strengthSelectedIds.empty());
  _skin.show("preview", gain > 0);
  if (gain == 0) return pulseIn(_skin, "preview")->stopEffect();

  // From level 5 to a reached level 7 makes 2 levels; with an `addAttrValue` of 30 the preview
  // adds 60 to the attribute.
  const int levels = MuhonUtil::muhonGetExpToLevel(_info, gain) - _info->level;
  preview.text("addExpTxt")->setText(plus(gain));
  preview.text("addLevelTxt")->setText(levels > 0 ? plus(levels) : "");
  preview.text("addPropertyValueTxt")
      ->setText(levels > 0 ? "+" + look.amountText(levels * look.row->addAttrValue) : "");
  // A gained level fills the bar whole. Otherwise it shows the sum: 80 exp and a gain of 10 stand
  // at 90 of 100.
  barIn(_skin, "preview.addProgressMC")
      ->jumpTo(levels > 0 ? look.nextExp() : _info->exp + gain, look.nextExp());
  pulseIn(_skin, "preview")->startEffect();
}

void MuhonStrengthView::feed() {
  constexpr int ChooseFood = 5010, AtTop = 5011;
  const Ids chosen = MuhonModel::instance()->strengthSelectedIds;
  if (!_info) return;
  if (chosen.empty()) return TipsView::showTips(textOf(ChooseFood));
  if (SoulLook(_info).isAtTop()) return TipsView::showTips(textOf(AtTop));
  // Kept before the request, since `fed` needs the old level once the record has been replaced.
  _preMuhonLevel = _info->level;
  MuhonRequests::strengthen(_info->id, chosen);
  // Clears the ticks at once, so that a second tap meets an empty choice and does not send the
  // same souls again.
  choose({});
}

void MuhonStrengthView::fed() {
  if (const Ref<Muhon> soul = MuhonModel::instance()->getMuhonById(_info->id)) setInfo(soul);
  // After growth from 5 to 7 this reports 5 as the old level and stores 7, so a later list change
  // without a feed compares 7 with 7.
  PropertyChangeUtil::muhonStrengthChange(_info, std::exchange(_preMuhonLevel, _info->level));
}

}  // namespace features::souls
