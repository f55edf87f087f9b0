/*
 * Draws one place of the formation: the hero's card, the ground and mark of the element asked for,
 * and a sheen on both when hero and place agree. `updateModel` sets the card and what can be
 * lifted, `updateElementStatus` the rest. Neither calls the other, so a change of hero needs both.
 */
#include "features/lineup/formation/ChangeDragClient.h"

#include "data/types/ColorType.h"
#include "features/lineup/LineupParts.h"
#include "features/lineup/formation/Formation.h"
#include "game/state/Texts.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/widgets/Touches.h"
#include "game/widgets/cards/HeroParts.h"
#include "ui/players/EAnt.h"

namespace features::lineup {

namespace {

// Each place passes this as its own kind and in its list of kinds, which lets the places take one
// another's cards.
constexpr const char* DragKind = "battleModel";

/// Made when it is first needed, and running only while it shows.
void showSheen(const Skin& skin, bool shown) {
  constexpr int ElementAwakes = 38;
  constexpr double Scale = 0.22;
  Ref<EAnt> sheen = skin.find<EAnt>("sheen");
  if (!sheen && !shown) return;
  if (!sheen) {
    sheen = skin.widget<EAnt>("sheen");
    sheen->updateAnt("ui", ElementAwakes);
    sheen->setLoop(true);
    sheen->setScale(Scale);
  }
  sheen->setVisible(shown);
  shown ? sheen->play() : sheen->stop();
}

}  // namespace

FormationCard::FormationCard() {
  letTouchesThrough(*this);
  setVisible(false);
}

void FormationCard::show(const Ref<Hero>& hero) {
  const Ref<RoleConfig> role = hero ? HeroUtil::getRoleConfig(hero) : nullptr;
  // A hero whose role row is missing hides the card too, and the figure is then updated with null.
  setVisible(role != nullptr);
  _figure->update(role);
  if (!role) return;
  const bool isMainCard = HeroModel::instance()->isMainRoleCard(hero->id);
  _skin.text("lvTxt")->setText(levelText(hero->level));
  _skin.text("nameTxt")->setHtmlText(role->name);
  _skin.show("jobMC", !isMainCard);
  showElement(_skin, role->job);
  showStars(_skin, isMainCard ? 0 : role->starLevel);
}

void FormationCard::setShining(bool shining) {
  showSheen(_skin, shining);
}

ChangeDragClient::ChangeDragClient(const Skin& editor, int index)
    : DragClient(editor.part(numbered("modelMC_", index)), nullptr, DragKind, {DragKind}),
      _index(index),
      _status(editor.in(numbered("statusMC_", index))),
      _ground(editor.part(numbered("eleBgMC", index))),
      _face(editor.widget<FormationCard>(numbered("modelLayer_", index))) {
  letTouchesThrough(*editor.part(numbered("statusMC_", index)));
}

void ChangeDragClient::updateModel(const Ref<Hero>& hero) {
  _face->show(hero);
  // A hidden card is no drag display, so an empty place offers nothing to lift.
  setDragDisplay(_face->visible() ? _face : nullptr);
}

void ChangeDragClient::updateElementStatus(int element, int job, int elementLevel) {
  const bool hasMark = element != Formation::NO_CARD;
  // A job of 0 means an empty place, `NOTHING` a hero without an element.
  const bool hasElement = job != 0 && job != ElementsType::NOTHING;
  const bool matches = job == element;
  const bool isActive = matches || job == ElementsType::NOTHING;
  _status.root()->setVisible(hasMark);
  _ground->setVisible(hasMark);
  // Both sheens are set before the early return, so they also stop when the column has no card.
  _face->setShining(matches);
  showSheen(_status, matches);
  if (!hasMark) return;

  // Frame 1 is the inactive ground and the active ones follow it: element 3 is on frame 4.
  _ground->gotoAndStop(isActive ? element + 1 : 1);
  // The marks have no such shared frame: an inactive one lies `FIRE` frames after its active twin.
  _status.part("markMC")->gotoAndStop(isActive ? element : element + ElementsType::FIRE);
  _status.show("activeTxt", hasElement && !matches && elementLevel > 0);
  const std::string level =
      colored(plus(elementLevel), matches ? ColorType::GREEN : ColorType::RED);
  _status.text("elementsTxt")->setHtmlText(hasElement ? level : "");
}

}  // namespace features::lineup
