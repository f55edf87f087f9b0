/*
 * Swaps the shop's three pages under one tab bar. A jump through `selectIndex` and a tap through
 * `clicked` both end in `changeTab`, which takes down the old page and shows the new one. The mall
 * and the packs are built anew for each visit, while the recruit page is made once and put back.
 * `_tab` names the page on show, and at most one of `_mall` and `_packs` is set, which is how
 * `updateByType` knows whom to hand the topics.
 */
#include "features/shop/ShopTabCtrl.h"

#include "data/types/ConstantType.h"
#include "features/shop/ShopStep.h"
#include "features/shop/mall/QuickBuyWin.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Answer.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "game/state/shop/VipModel.h"
#include "game/state/shop/VipUtil.h"
#include "net/commands/HeroCmd.h"
#include "net/commands/ShopCmd.h"
#include "net/commands/VipCmd.h"

namespace features::shop {

ShopTabCtrl::ShopTabCtrl(Skin panel)
    : _shopBg(panel.part("shopBg")),
      _quickBuyBtn(panel.button("quickBuyBtn", [] { Managers::windows().open<QuickBuyWin>(); })),
      _tabs(tabsIn(panel, {"btn.recruitBtn", "btn.itemBtn", "btn.giftBtn"},
                   {this, &ShopTabCtrl::clicked})) {}

void ShopTabCtrl::selectIndex(int tab) {
  initView();
  // The bar counts its buttons from 0, so `RECRUIT` is taken off here and added again in
  // `clicked`.
  _tabs->changeTab(tab - RECRUIT);
  changeTab(tab);
}

void ShopTabCtrl::clicked(int index) {
  // The guide moves on with the tap itself, even if `changeTab` then turns the change down.
  GuideMgr::instance().nextStep();
  changeTab(RECRUIT + index);
}

void ShopTabCtrl::changeTab(int tab) {
  // Nothing changes while the recruit page is leaving, and `_tab` keeps its old value, so the same
  // tab can be asked for again later.
  if (tab == _tab || (_recruiting && _recruiting->isLeaving())) return;
  _tab = tab;
  removeChildren();
  // The field is emptied before the page is destroyed, so topics that arrive meanwhile do not
  // reach a dying page.
  if (_mall) std::exchange(_mall, nullptr)->destroy();
  if (_packs) std::exchange(_packs, nullptr)->destroy();
  _shopBg->setVisible(tab != RECRUIT);
  updateShopViewInfo();
  switch (tab) {
    case ITEM:
      return showMall();
    case GIFT:
      return showPacks();
    default:
      return showRecruiting();
  }
}

void ShopTabCtrl::showRecruiting() {
  const Ref<RecruitModel> model = RecruitModel::instance();
  if (!_recruiting) _recruiting = make<RecruitView>();
  addChild(_recruiting);
  _recruiting->initView();
  model->isRecuritInfoSend ? _recruiting->updateView() : request(HeroCmd::LOAD_RECRUIT_INFO);
  if (!model->recruitHero.empty()) _recruiting->showMoveEffect();  // answered behind another page
}

void ShopTabCtrl::showMall() {
  addChild(_mall = make<ItemShopView>());
  // When the check says no, the rows are drawn at once anyway, and the first topic that concerns
  // the mall draws them all again in `updateMall`.
  _mall->firtUpdate = !CmdReqMgr::instance().cmdReqCheck(ShopCmd::PERSON_BUY_INFO);
  _mall->update();
}

void ShopTabCtrl::showPacks() {
  addChild(_packs = make<VipLibaoView>());
  VipModel::instance()->vipLiBaoReqSended ? _packs->updateView() : request(VipCmd::GET_VIP_BUGINFO);
}

void ShopTabCtrl::updateShopViewInfo() {
  _quickBuyBtn->setVisible(
      _tab == ITEM && OpenLevelUtil::isOpen(VipUtil::level(), ConstantType::QUICK_BUY_VIP_LEVEL));
}

void ShopTabCtrl::updateByType(const Topics& typeStack) {
  const auto raised = [&](const char* topic) { return typeStack.contains(topic); };
  // The recruit page comes last because `_recruiting` stays set behind the other pages; tested
  // first, it would swallow their topics.
  if (_mall) {
    if (raised(UpdateType::UPDATE_PLAYER_ATTRIBUTES) ||
        raised(UpdateType::UPDATE_SHOP_DAILY_ITEM) || raised(UpdateType::UPDATE_SHOP_ACCOUNT_ITEM))
      updateMall();
  } else if (_packs) {
    if (raised(UpdateType::UPDATE_VIP_LIBAO_INFO)) _packs->updateView();
    if (raised(UpdateType::UPDATE_VIP_LIBAO_BUY)) _packs->updateItem();
  } else if (const Ref<RecruitView> recruiting = _recruiting) {
    if (raised(UpdateType::UPDATE_RECRUIT_INFO) || raised(UpdateType::UPDATE_ITEM_LIST))
      recruiting->updateView();
    if (raised(UpdateType::UPDATE_RECRUIT_RESULT)) recruiting->showMoveEffect();
  }
}

void ShopTabCtrl::updateMall() {
  // The flag is spent here: the first call redraws the whole list, later ones only the rows just
  // bought.
  if (!std::exchange(_mall->firtUpdate, false)) return _mall->updateSingle();
  _mall->update();
  updateShopViewInfo();
}

void ShopTabCtrl::startGuide() {
  if (_mall) _mall->startGuide();
}

Ref<Node> ShopTabCtrl::switchFun(const std::string& key, const std::string& compValue) {
  return key == ShopStep::TAB_BTN ? _tabs->button(Value(compValue).integer()) : nullptr;
}

void ShopTabCtrl::destroy() {
  // Behind another page the recruit page is no child of this view. It is put back so that
  // `View::destroy` takes it down with the rest.
  if (_recruiting) addChild(_recruiting);
  View::destroy();
  _recruiting = nullptr;
  _mall = nullptr;
  _packs = nullptr;
}

}  // namespace features::shop
