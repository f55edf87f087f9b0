/*
 * Runs the destiny scene, from the request for the player's state to the lighting of the next
 * star. Opening it needs the main card: without one it asks for the heroes and waits, and with one
 * it loads the destiny. From then on the model's topics drive the display, a full load redrawing
 * everything and an activation playing the chain's animation first. The next node is taken to be
 * the current id plus one, and a missing row for it means that the chain is complete.
 */
#include "features/destiny/DestinyView.h"

#include "data/types/MenuConsts.h"
#include "features/destiny/DestinyAddPropertyRender.h"
#include "features/destiny/DestinySkillRender.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/destiny/DestinyUtil.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/rules/PropertyChangeUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/cards/HeroCard.h"
#include "game/widgets/frames/Backdrop.h"
#include "game/widgets/frames/HeaderBars.h"
#include "game/widgets/lists/Lists.h"
#include "game/widgets/numbers/RollingNumber.h"
#include "net/commands/DestinyCmd.h"
#include "net/commands/HeroCmd.h"

namespace features::destiny {

DestinyView::DestinyView() {
  _skin.root()->setY(MenuConsts::ANNOUNCE_HEIGHT);
  addChild(make<SceneInfoComp>());
  _skin.backButton("backBtn");
  _skin.onTap("nextNode", {this, &DestinyView::lightNext});
  // The star stays closed until the destiny info has arrived and showProgress has found a next
  // node.
  letLight(false);
}

std::vector<std::string> DestinyView::getPreloads(const Value&) {
  return backdropFiles(BACKGROUND, {DestinyActivateEffect::HINT_ANIMATION});
}

void DestinyView::refresh(const Value&) {
  constexpr int BackgroundTop = -14;
  if (!_chain) {
    // Taking off the root's own y cancels the shift made in the constructor: with the root at 30
    // the value is -44, which lands at -14 in the scene.
    _skin.background(BACKGROUND)->setY(BackgroundTop - _skin.root()->y());
    _chain = _skin.widget<DestinyActivateEffect>("chain");
  }
  show();
}

void DestinyView::show() {
  const Ref<Hero> mainCard = HeroModel::instance()->getMainRoleCard();
  setTouchChildren(mainCard != nullptr);
  // The flag remembers that the heroes were already asked for, so calling show again while still
  // waiting sends no second request.
  const bool waited = std::exchange(_waitsForHeroes, !mainCard);
  if (!mainCard) {
    if (!waited) request(HeroCmd::LIST_HEROS);
    return;
  }
  request(DestinyCmd::LOAD_DESTINY_INFO);
  if (const auto role = LocalDataMgr::getCfg<RoleConfig>(mainCard->base))
    heroCardIn(_skin, "figure")->update(role->img);
}

void DestinyView::updateData(const Topics& typeStack) {
  // Topics may come before the first refresh has made the chain, which the steps below use.
  if (!_chain) return;
  // Other topics can be dropped while waiting, because show requests the full destiny info once
  // the main card is there.
  if (_waitsForHeroes) {
    if (typeStack.contains(UpdateType::UPDATE_HERO_LIST_HEROS)) show();
    return;
  }
  // The activation goes before the info: if both topics come together, the animation is already
  // started when showProgress decides whether the star may be tapped.
  if (typeStack.contains(UpdateType::UPDATE_DESTINY_ACTIVATE)) {
    showStars();
    tellNewSkill();
    playLighting();
  }
  if (typeStack.contains(UpdateType::UPDATE_DESTINY_INFO)) {
    showStars();
    showProgress();
    showSkills();
    initView();
  }
}

void DestinyView::showStars() {
  rollingNumberIn(_skin, "starTxt")->rollToValue(_model->curStar);
}

void DestinyView::showProgress() {
  showTotals();
  showNextNode();
  _chain->updateByDestinyId(_model->curDestinyId);
  // A tap is allowed when the chain is at rest and a next node exists, so the last node leaves the
  // star closed.
  letLight(!_chain->playing() && nextNode());
}

void DestinyView::letLight(bool may) {
  const Ref<Clip> star = _skin.part("nextNode");
  star->setTouchable(may);
  star->setTouchChildren(may);
  _skin.show("nextNode.hint", may);
}

void DestinyView::showTotals() {
  const PropertyList sums = DestinyUtil::destinyPropertyToId(_model->curDestinyId);
  for (const auto& kind : DestinyAddPropertyRender::KINDS) {
    const auto sum = std::ranges::find(sums, kind.key, &Property::key);
    // A kind that is absent from the sums is written as a bonus of 0, which also clears an older
    // figure.
    _skin.in("bottomMC").text(kind.totalPart)->setText(plus(sum != sums.end() ? sum->value : 0));
  }
}

void DestinyView::showNextNode() {
  constexpr int Gap = 10;
  const Skin use = _skin.in("useMC");
  const Ref<DestinyConfig> next = nextNode();
  _skin.show("useMC", next != nullptr);
  _skin.show("allLit", !next);
  // Without a next node the costs fall back to 0; the panel that holds them is hidden then.
  use.text("needStarTxt")->setHtmlText(costText(next ? next->star : 0, _model->curStar));
  use.text("needSilverTxt")
      ->setHtmlText(priceText(PlayerAttributeKeys::SILVER, next ? next->silver : 0));
  const Ref<DataList> bonuses = stripIn<DestinyAddPropertyRender>(use, "bonuses", Gap);
  bonuses->setDataProvider(listOf(DestinyUtil::destinyPropertyById(_model->curDestinyId + 1)));
  // Centred after the data is set, because the width is read here. A ground of 300 and a strip of
  // 125 give 87.5, floored to 87.
  bonuses->setX(std::floor((use.area("ground").width - bonuses->width()) / 2));
}

void DestinyView::showSkills() {
  constexpr int Overlap = 8, InView = 5;
  const Ref<HList> row = hListIn<DestinySkillRender>(_skin, "bottomMC.skills", -Overlap);
  row->updateData(listOf(_model->destinySkills()));
  // Five skills fit, so rolling is turned on from the sixth.
  row->setRollTriggleAble(_model->destinySkills().size() > InView);
}

Ref<DestinyConfig> DestinyView::nextNode() const {
  return LocalDataMgr::getCfg<DestinyConfig>(_model->curDestinyId + 1);
}

void DestinyView::lightNext() {
  constexpr int AllLitText = 4011, FewStarsText = 4012, LittleSilverText = 4013;
  const Ref<DestinyConfig> next = nextNode();
  if (!next) return TipsView::showTips(textOf(AllLitText));
  // Stars are checked before silver, so a player short of both is told about the stars and offered
  // the way to the campaign map.
  if (_model->curStar < next->star) {
    return Managers::alerts().ask(textOf(FewStarsText), [] { pages::campaignMap.visit(); },
                                  {.modalAble = true});
  }
  if (playerHas(PlayerAttributeKeys::SILVER) < next->silver)
    return TipsView::showTips(textOf(LittleSilverText));
  GuideMgr::instance().nextStep();
  // Nothing is paid here: the silver and the current node change when the answer arrives. The
  // guide has moved on by then, but not for a tap that failed a check above.
  request(DestinyCmd::ACTIVATE);
}

void DestinyView::tellNewSkill() {
  constexpr int NewSkillText = 4014;
  const auto node = LocalDataMgr::getCfg<DestinyConfig>(_model->curDestinyId);
  if (!node) return;
  // The row holds one skill name for male players and one for the others. An empty name means that
  // this node unlocks no skill.
  const std::string& name =
      UserModel::getIns()->sex == Sex::MALE ? node->skillName : node->skillName1;
  if (name.empty()) return;
  TipsView::showTips(textOf(NewSkillText, colored(name, ColorType::PURPLE)));
  // The strip is redrawn at once, without waiting for the animation, so the new skill loses its
  // grey look.
  showSkills();
}

void DestinyView::playLighting() {
  // A second activation during the animation starts no other one; showProgress reads the model
  // when it is called and so shows the latest node.
  if (_chain->playing()) return;
  letLight(false);
  // The totals, the costs and the star are brought up to date by the callback, which keeps the
  // star closed until then.
  _chain->activateDestiny({this, &DestinyView::showProgress});
  PropertyChangeUtil::destinyActivate(_model->curDestinyId);
}

Ref<Node> DestinyView::switchFun(const std::string& key, const std::string&) {
  return key == GuideStep::key(7, 1) ? _skin.part<Node>("nextNode.square") : nullptr;
}

}  // namespace features::destiny
