/*
 * Runs the bag's scene. Choosing a tab swaps the single list page that it holds, and model topics
 * are handed on to that page. Selling expired coupons takes two steps: sellExpired raises
 * `_isSellAll`, and the next update that meets the coupon page uses the flag up and rebuilds the
 * whole list instead of patching rows. The sell button follows the coupon page throughout, and
 * turns pale when nothing has expired.
 */
#include "features/bag/ItemBagPage.h"

#include "features/bag/CouponListComp.h"
#include "features/bag/ItemListComp.h"
#include "game/state/goods/items/ItemRequests.h"
#include "game/widgets/frames/HeaderBars.h"
#include "net/CmdReqMgr.h"
#include "net/commands/BagCmd.h"

namespace features::bag {

ItemBagPage::ItemBagPage() : BackdropScene("Item.ItemBagPanel") {
  _skin.button("sellBtn", {this, &ItemBagPage::sellExpired});
  addChild(make<PlayerAttackInfo>());
  Managers::timers().add({this, &ItemBagPage::showSale}, 1000);  // a coupon may expire meanwhile
}

void ItemBagPage::refresh(const Value& sceneData) {
  _tabs->select(pages::bag.dataOf(sceneData) == COUPON ? COUPON : ITEM);
  initView();
}

void ItemBagPage::changeTab(int tab) {
  _skin.show("sellBtn", tab == COUPON);
  if (tab == COUPON) {
    if (!_model->getCouponCmd()) ItemRequests::listGoods(BagType::COUPONS);
    showPage<CouponListComp>();
  } else {
    if (!CmdReqMgr::instance().cmdReqState(BagCmd::LIST_GOODS))
      ItemRequests::listGoods(BagType::DEFAULT);
    showPage<ItemListComp>();
  }
}

template <class Page>
void ItemBagPage::showPage() {
  // A page of the wanted type is kept, with its rows where they were. Another type is destroyed
  // first, and its successor is filled before addToStage checks whether there are rows.
  if (!_page.as<Page>()) {
    if (_page) _page->destroy();
    _page = make<Page>(_skin);
    _page->update();
  }
  _page->addToStage();
  showSale();
}

// On the item tab the cast gives nothing, so the result is empty there too.
Ids ItemBagPage::expired() const {
  const auto coupons = _page.as<CouponListComp>();
  return coupons ? coupons->getOvertimeCoupon() : Ids();
}

void ItemBagPage::showSale() {
  _skin.button("sellBtn")->setPale(expired().empty());
}

void ItemBagPage::sellExpired() {
  constexpr int NoneExpired = 9021;
  const Ids expired = this->expired();
  if (expired.empty()) return TipsView::showTips(textOf(NoneExpired));
  // Raised before the request goes out, so that an update brought on by the sale already finds it.
  _isSellAll = true;
  ItemRequests::sellItems(expired, {this, &ItemBagPage::saleEnded});
}

void ItemBagPage::updateData(const Topics& typeStack) {
  using U = UpdateType;
  if (!_page || !typeStack.containsAny({U::UPDATE_ITEM_LIST, U::UPDATE_COUPON_LIST,
                                        U::UPDATE_USE_ITEM, U::UPDATE_GET_ITEM}))
    return;
  // The exchange runs only with the coupon page shown; on the item tab the flag stays as it is.
  const bool isSoldOut = _page.as<CouponListComp>() && std::exchange(_isSellAll, false);
  isSoldOut ? _page->update() : _page->updateSingle();
  showSale();
}

Ref<Node> ItemBagPage::switchFun(const std::string& key, const std::string& compValue) {
  const auto items = _page.as<ItemListComp>();
  if (!items || key != GuideStep::key(8, 10)) return nullptr;
  return items->revealUseButton(Value(compValue).integer());
}

void ItemBagPage::destroy() {
  // `_page` is emptied first, so an updateData that came in during the destruction would return
  // early.
  if (const Ref<StackListComp> page = std::exchange(_page, nullptr)) page->destroy();
  _model->newItems.clear();
  Scene::destroy();
}

}  // namespace features::bag
