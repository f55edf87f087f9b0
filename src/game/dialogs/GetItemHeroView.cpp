/*
 * Plays the arrival of a hero card and then uncovers the light and the skin with the stars and the
 * name. updateItem looks up the role, showEffect fills the card and starts the entrance, and
 * arrived ends it and calls back. updateItem must follow resetView, which clears the id that
 * openInfo needs.
 */
#include "game/dialogs/GetItemHeroView.h"

#include "data/RolePathUtil.h"
#include "game/state/Pages.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/rules/OpenPageUtil.h"
#include "game/state/shop/RecruitModel.h"
#include "game/widgets/Touches.h"
#include "ui/utilities/LayoutUtil.h"

namespace game {

GetItemHeroView::GetItemHeroView(const std::string& skinName)
    : _card(make<HeroCard>(HeroCardType::HERO_CARD_BIG)), _skin(skinName) {
  constexpr int HeroLight = 14, HeroComes = 17;
  constexpr double LightY = 480, FeetY = 716;
  // Cut to a whole pixel: a width of 641 gives 320.
  const double middle = std::trunc(Mobile::rootWidth() / 2);

  _light->updateAnt("ui", HeroLight);
  _light->setLoop(true);
  _light->setPosition(middle, LightY);
  letTouchesThrough(*_light);
  addChild(_light);

  const auto holder = make<Container>();
  holder->setName("card");
  holder->setPosition(middle, FeetY);
  holder->addChild(_card);
  holder->on(PointerEvent::Click, {this, &GetItemHeroView::openInfo});
  addChild(holder);
  _entrance->updateTween(holder, HeroComes);
  _entrance->addCompleteScript({this, &GetItemHeroView::arrived});

  // Added last, so that the stars and the name lie above the light and the card.
  addChild(_skin.root());
}

void GetItemHeroView::updateItem(int itemType, int itemId) {
  _itemType = itemType;
  _itemId = itemId;
  _role = HeroUtil::getRoleConfigByTypeBaseId(itemId);
}

Paths GetItemHeroView::resourcePath() const {
  // An unknown hero has nothing to load, and showEffect copes without a role.
  if (!_role) return {};
  Paths paths = RecruitModel::getOneAntPath(_role->starLevel);
  paths.push_back(RolePathUtil::roleCard3URL(_role->img));
  return paths;
}

void GetItemHeroView::resetView() {
  _itemId = 0;
  _skin.root()->setVisible(false);
  _card->clear();
  _light->stop();
  _light->setVisible(false);
  _entrance->stop();
}

// Without a role there are no stars, no name and no new picture, but the entrance still plays, so
// that the callback still comes.
void GetItemHeroView::showEffect(Callback<> effectEnd) {
  _effectEnd = std::move(effectEnd);
  showStars(_role ? _role->starLevel : 0);
  _skin.text("nameTxt")->setHtmlText(_role ? _role->name : "");
  if (_role) _card->update(_role->img);
  _entrance->gotoAndPlay(0);
}

void GetItemHeroView::showStars(int count) {
  constexpr int MostStars = 6;
  constexpr double Gap = 4.75;
  std::vector<Ref<Node>> stars;
  for (int index = 0; index < MostStars; ++index) {
    stars.push_back(_skin.part<Node>("starMC_" + std::to_string(index)));
    // A count of 4 shows the stars 0 to 3; a count above 6 shows all six.
    stars.back()->setVisible(index < count);
  }
  LayoutUtil::layoutCenter(stars, Mobile::rootWidth(), Gap);
}

void GetItemHeroView::arrived() {
  _light->setVisible(true);
  _light->play();
  _skin.root()->setVisible(true);
  // Called last, when everything is in view, as the receiver may go on to the next goods.
  _effectEnd();
}

void GetItemHeroView::openInfo() {
  // The light plays only from arrived() until resetView(), so taps during the entrance do nothing.
  if (!_light->playing() || !_role) return;
  OpenPageUtil::openInFront(pages::heroInfo, {hero(), pages::HeroInfoMode::RECRUIT});
}

Ref<Hero> GetItemHeroView::hero() const {
  const auto hero = make<Hero>();
  hero->base = _itemId;
  return hero;
}

}  // namespace game
