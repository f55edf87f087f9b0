/*
 * Runs both tabs of the furnace, from filling the slots to burning what lies in them. The base
 * class keeps the slots, the picker and the pale state of the fire button, while each tab adds its
 * own buttons and sends its own request. A request takes `_holder` along, whose two callbacks lead
 * back to burn and rest. While `_isMovie` is set, the smelting tab ignores its fire button.
 */
#include "features/furnace/BoilerSubViews.h"

#include "data/types/ResPath.h"
#include "data/types/SoundType.h"
#include "features/furnace/BoilerWindows.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/furnace/BoilerOpenUtil.h"
#include "game/state/furnace/BoilerUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "net/SendPacket.h"

namespace features::furnace {

BoilerSubView::BoilerSubView(const std::string& skinName, int boilerType)
    : _skin(*this, skinName), _boilerType(boilerType) {
  _skin.background(UI_BG::BOILER);
  const Ref<EAnt> flames = _skin.widget<EAnt>("bg.flames");
  flames->updateAnt("ui", FurnaceAnimation);
  flames->setLoop(true);
  flames->play();
  _skin.button("topComp.declare",
               [boilerType] { Managers::windows().open<BoilerDeclareWin>(boilerType); });
  _skin.button("topComp.shop", [boilerType] {
    pages::hall.visit({pages::HallTab::MYSTERY_SHOP}, {.toHistory = false});
    // The rebirth tab shares this button, but only the smelting tab moves the guide on.
    if (boilerType == BoilerType::REFINE) GuideMgr::instance().nextStep();
  });
}

void BoilerSubView::addSlot(const Ref<BoilerBaseItmeBox>& slot) {
  slot->on(BoilerBaseItmeBox::SELECTED, {this, &BoilerSubView::openPicker});
  slot->on(BoilerBaseItmeBox::CHANGED, {this, &BoilerSubView::slotChanged});
  _slots.push_back(slot);
}

void BoilerSubView::setFireButton(Skin::Path path, const Callback<>& clicked) {
  _fireButton = _skin.button(path, clicked);
  // Sets the paleness at once, since no slot has to change before the button is first seen.
  slotChanged();
}

void BoilerSubView::slotChanged() {
  // Slots may be listening before setFireButton has run, hence the check for a button.
  if (_fireButton) _fireButton->setPale(chosen().empty());
}

// Writes as many slots as both lists allow: with 2 entries and 5 slots, only the first two are
// touched and the others keep what they hold. Entries beyond the last slot are dropped.
void BoilerSubView::fillSlots(const BoilerList& entries) {
  for (std::size_t i = 0; i < std::min(entries.size(), _slots.size()); ++i)
    _slots[i]->setImageByBaseIdAndType(entries[i], _operateType);
}

// Gaps are skipped, so a place in the result is not a place in `_slots`: if only the second and
// fourth slots are filled, their entries come out at 0 and 1.
BoilerList BoilerSubView::chosen() const {
  BoilerList entries;
  for (const Ref<BoilerBaseItmeBox>& slot : _slots) {
    if (slot->isFilled()) entries.push_back(slot->viewData());
  }
  return entries;
}

void BoilerSubView::openPicker() {
  BoilerOpenUtil::openBoilerMaterialSubView(_boilerType, _operateType, chosen());
}

/// No longer than the time-out: some answers never come.
void BoilerSubView::waitForAnswer() {
  _isMovie = true;
  Managers::timers().add({this, &BoilerSubView::rest}, net::SendPacket::TIMEOUT, 1);
}

void BoilerSubView::burn() {
  for (const Ref<BoilerBaseItmeBox>& slot : _slots) slot->clean();
  Managers::timers().add({this, &BoilerSubView::rest}, BoilerHolder::FIRE_TIME, 1);
  // The lambda holds its own reference to the holder instead of reaching through this view, so
  // finish does not depend on the view still being there when the fire is out.
  Managers::timers().add([holder = _holder] { holder->finish(); }, BoilerHolder::FIRE_TIME, 1);
}

// Smelting

BoilerRefiningSubView::BoilerRefiningSubView()
    : BoilerSubView("Boiler.RefiningView", BoilerType::REFINE) {
  using Kind = RebirthAndRefineType;
  // The skin counts its slots from 1 and `_slots` from 0, so "topComp.slot1" is `_slots[0]`.
  for (int i = 1; i <= BoilerUtil::MAX; ++i)
    addSlot(_skin.widget<BoilerRefingItemBox>("topComp.slot" + std::to_string(i)));
  _skin.button("downComp.addPartner",
               {this, &BoilerRefiningSubView::fillAutomatically, Kind::CARD});
  _skin.button("downComp.addEquip", {this, &BoilerRefiningSubView::fillAutomatically, Kind::EQUIP});
  _skin.button("downComp.addTreasure",
               {this, &BoilerRefiningSubView::fillAutomatically, Kind::TREASURE});
  setFireButton("downComp.refining", {this, &BoilerRefiningSubView::askToSmelt});
}

void BoilerRefiningSubView::update(int operateType, const BoilerList& selectArr) {
  // Must come before fillSlots, which hands `_operateType` to each slot it writes.
  _operateType = operateType;
  fillSlots(selectArr);
  initView();
}

Ref<Node> BoilerRefiningSubView::switchFun(const std::string& key, const std::string& compValue) {
  if (key == "refining") return _skin.button("downComp.refining");
  if (key == "shopBtn") return _skin.button("topComp.shop");
  // The value counts from 0. A negative one wraps to a huge unsigned number, so the single
  // comparison with the size below turns it away too.
  const std::size_t place = toInt32(textToNumber(compValue));
  return key == "BoilerRefingItemBox" && place < _slots.size() ? _slots[place] : nullptr;
}

void BoilerRefiningSubView::openPicker() {
  GuideMgr::instance().nextStep();
  BoilerSubView::openPicker();
}

// Each click fills in the next page of this kind. With two pages, clicks show 0, then 1, and then,
// as page 2 is empty, 0 again. Another kind also starts at 0; the exchange stores it before
// anything is looked up.
void BoilerRefiningSubView::fillAutomatically(int kind) {
  constexpr int NoWayToGet = 14006;
  if (std::exchange(_operateType, kind) != kind ||
      BoilerUtil::getSortListByType(kind, _curIndex).empty())
    _curIndex = 0;
  const BoilerList page = BoilerUtil::getSortListByType(kind, _curIndex++);
  // All slots are emptied first, because fillSlots would leave old entries behind a page that is
  // shorter than the row of slots.
  for (const Ref<BoilerBaseItmeBox>& slot : _slots) slot->clean(false);
  fillSlots(page);
  // Even the first page is empty here, so the player is led to a source of such goods, or gets a
  // tip if none could be opened.
  if (page.empty() && !BoilerOpenUtil::openWhereToGet(kind)) TipsView::showTips(textOf(NoWayToGet));
}

void BoilerRefiningSubView::askToSmelt() {
  constexpr int PutSomethingIn = 4503, Precious = 4504;
  const auto isPrecious = [](const Ref<BoilerData>& entry) {
    // Five stars by `rStar` or four by `eStar` are enough to ask first; an entry with 4 and 3 is
    // smelted without a question.
    return entry->rStar > 4 || entry->eStar > 3;
  };
  if (_isMovie) return;
  if (chosen().empty()) return TipsView::showTips(textOf(PutSomethingIn));
  if (std::ranges::any_of(chosen(), isPrecious)) {
    Managers::alerts().show(textOf(Precious), {}, {this, &BoilerRefiningSubView::answered},
                            {.modalAble = true});
  } else {
    smelt();
  }
  // Reached whether the question was put or the request sent, but not after the early returns
  // above.
  GuideMgr::instance().nextStep();
}

void BoilerRefiningSubView::answered(int answer) {
  // The slots are looked at again, since the check in askToSmelt was made before the player
  // answered.
  if (answer == AFlagType::SURE && !chosen().empty()) smelt();
}

void BoilerRefiningSubView::smelt() {
  std::vector<double> ids;
  for (const Ref<BoilerData>& entry : chosen()) ids.push_back(entry->id);
  // Marks the tab as busy before the request goes out, so that an answer calling rest cannot be
  // overtaken by the flag being set late.
  waitForAnswer();
  requestSmelting(_operateType, std::move(ids), _holder);
  // After page 0 was filled in, `_curIndex` is 1; taking one off makes the next filling ask for
  // page 0 again.
  --_curIndex;  // what followed has moved up
  SoundManager::instance().normalPlay(SoundType::REFINING);
}

// Rebirth

BoilerRebirthSubView::BoilerRebirthSubView()
    : BoilerSubView("Boiler.RebirthView", BoilerType::REBIRTH) {
  addSlot(_skin.widget<BoilerRebirthItemBox>("topComp.slot"));
  setFireButton("downComp.ok", {this, &BoilerRebirthSubView::rebirth});
}

void BoilerRebirthSubView::update(int operateType, const BoilerList& selectArr) {
  // An empty selection says nothing about the kind, so the earlier one stays.
  if (!selectArr.empty()) _operateType = operateType;
  fillSlots(selectArr);
  // Worked out after the slot is filled, from what really lies in it; rebirth later sends this
  // same number. There is one slot, so the front entry is the only one.
  _cost = chosen().empty() ? 0 : BoilerUtil::calCost(*chosen().front(), _operateType);
  _skin.text("downComp.cost")->setHtmlText(priceText(PlayerAttributeKeys::GOLDEN, _cost));
  _skin.show("downComp.txt", true);
}

void BoilerRebirthSubView::rebirth() {
  constexpr int PutSomethingIn = 4502;
  if (chosen().empty()) return TipsView::showTips(textOf(PutSomethingIn));
  requestRebirth(_operateType, chosen().front()->id, _cost, _holder);
  SoundManager::instance().normalPlay(SoundType::REBIRTH);
}

void BoilerRebirthSubView::burn() {
  BoilerSubView::burn();
  // Nothing is left to pay for once the slot is empty; the next update brings the price and its
  // label back.
  _skin.text("downComp.cost")->setText("");
  _skin.show("downComp.txt", false);
}

}  // namespace features::furnace
