/*
 * Plays the entrance of one drawn hero. playRoleAnt fills the card, hides the trimmings and starts
 * the tween from frame 0; when the tween completes, arrived brings the trimmings back and calls
 * the callback given by the owner.
 */
#include "features/hall/recruit/ActivityRecruitResultOneView.h"

#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/widgets/cards/HeroParts.h"
#include "game/widgets/cards/StarComp.h"

namespace features::hall {

ActivityRecruitResultOneView::ActivityRecruitResultOneView(Callback<> entered)
    : _entered(std::move(entered)) {
  constexpr int LightAnt = 14, EntranceTween = 17;
  _light->updateAnt("ui", LightAnt);
  _light->setLoop(true);
  _entrance->updateTween(_skin.part("stand.card"), EntranceTween);
  _entrance->addCompleteScript({this, &ActivityRecruitResultOneView::arrived});
  _skin.onTap("tapArea", {this, &ActivityRecruitResultOneView::openInfo});
}

void ActivityRecruitResultOneView::playRoleAnt(Ref<Hero> hero) {
  _hero = std::move(hero);
  const Ref<RoleConfig> role = shownRow(_hero);
  showFigure(_skin.in("stand.card"), *role);
  _skin.text("nameMC.nameTxt")->setHtmlText(colored(role->name, role->starLevel));
  starsIn(_skin, "topMC.starMC", role->starLevel, 0, true);
  // A replay may find the trimmings of the last hero still showing. Hiding tapArea with them also
  // keeps the hero's info from being opened by a tap before the card has arrived.
  showTrimmings(false);
  _entrance->gotoAndPlay(0);
}

void ActivityRecruitResultOneView::showTrimmings(bool shown) {
  for (const char* part : {"light", "topMC", "nameMC", "tapArea"}) _skin.show(part, shown);
  shown ? _light->play() : _light->stop();
}

void ActivityRecruitResultOneView::arrived() {
  showTrimmings(true);
  _entered();
}

void ActivityRecruitResultOneView::openInfo() {
  pages::heroInfo.open({_hero, pages::HeroInfoMode::RECRUIT});
}

}  // namespace features::hall
