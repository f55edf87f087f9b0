/*
 * Builds the three pages of the friends window and fills them from FriendModel. Each constructor
 * sends the request for its list and does not wait; update later redraws the whole page from what
 * the model holds by then. The search page alone keeps state between redraws: which list it reads
 * and which page of it is shown. An update there may move the page index before it draws.
 */
#include "features/friends/FriendSubViews.h"

#include "data/tables/ForbidWordMgr.h"
#include "data/types/ConstantType.h"
#include "features/friends/FriendRows.h"
#include "game/widgets/lists/Lists.h"
#include "net/commands/FriendCmd.h"

namespace features::friends {
namespace {

constexpr int RowGap = 5;
constexpr int NobodyFound = 11001, SearchHint = 11002, ForbiddenSearch = 11003, GiftHint = 11011;

// The second argument is the key of a constant, not the limit itself: a part of 12 and a constant
// of 50 give "12/50".
std::string partOf(double part, int mostKey) {
  return numberToText(part) + "/" + numberToText(constant(mostKey));
}

}  // namespace

// An update shows the "empty" notice when the model has no entries, which may only mean that the
// answer is still on its way. Hiding the notice must therefore come after update.
void FriendSubView::showLastKnown() {
  update();
  _skin.show("empty", false);  // only the answer can tell
}

void FriendSubView::showFriendCount() const {
  const Friends friends = FriendModel::ins()->getFriendListByType(FriendType::FRIENDLY);
  _skin.text("txt.friend")
      ->setText(partOf(static_cast<double>(friends.size()), ConstantType::FRIEND_MAX));
}

FriendFriendSubView::FriendFriendSubView() : FriendSubView("Friend.FriendSubView") {
  constexpr int Kind = FriendType::FRIENDLY;
  requestWith(Kind, FriendCmd::SEARCH_TEAMMATE, Kind, 0, constant(ConstantType::FRIEND_MAX));
}

void FriendFriendSubView::update() {
  const Friends friends = FriendModel::ins()->getFriendListByType(FriendType::FRIENDLY);
  listIn<FriendFriendComp>(_skin, "list", RowGap)->updateData(listOf(friends));
  _skin.show("empty", friends.empty());
  showFriendCount();
}

// Finding friends

FriendSearchSubView::FriendSearchSubView() : FriendSubView("Friend.SearchSubView") {
  // A flag left set from earlier would swallow the first NobodyFound alert of this page, since
  // stepBackFromEmptyPage skips the alert once while it is set.
  FriendModel::ins()->delRequestArrTips = false;
  _skin.button("search", {this, &FriendSearchSubView::search});
  _skin.button("more", {this, &FriendSearchSubView::more});
  _input->showHint(textOf(SearchHint));
  _input->emptyOnFocus();
  _skin.part<TextField>("searchName")->on(Event::FocusOut, {this, &FriendSearchSubView::leftInput});
  scrollerOver<VScroller>(_skin, "list", _rows);
  request(FriendCmd::RECOMMEND_FRIENDS);
}

// With no name typed, the next press of "more" pages through the recommended players again. The
// rows on show stay until the next update.
void FriendSearchSubView::leftInput() {
  if (_input->isInDefaultDesc()) _kind = FriendType::RECOMMEND_FRIENDS;
}

void FriendSearchSubView::search() {
  // A forbidden word ends the search before the kind and page change, so the current list can
  // still be paged.
  if (ForbidWordMgr::instance().hasForbid(_input->text()))
    return TipsView::showTips(textOf(ForbiddenSearch));
  // Set before the request goes out, because update reads the list of _kind when the answer has
  // changed the model.
  _kind = FriendType::SEARCH_FRIENDS;
  _pageIndex = 0;
  requestWith(_kind, FriendCmd::SEARCH_TEAMMATE_BY_KEYWORDS, _input->text());
}

void FriendSearchSubView::more() {
  // With no recommended rows on show there is nothing to page through, so the server is asked
  // again and the page index stays.
  if (_kind == FriendType::RECOMMEND_FRIENDS && _rows->numChildren() == 0)
    return request(FriendCmd::RECOMMEND_FRIENDS);
  ++_pageIndex;
  update();
}

// The page is read twice on purpose: stepping back changes _pageIndex, so the rows must come from
// a fresh call.
void FriendSearchSubView::update() {
  if (page().empty()) stepBackFromEmptyPage();
  showRows(page());
  showFriendCount();
}

Friends FriendSearchSubView::page() const {
  const Friends all = FriendModel::ins()->getFriendListByType(_kind);
  // Both ends are clamped to the size of the list. With 7 players and LENGTH 3, page 2 covers only
  // index 6, and page 3 runs from 7 to 7 and is empty.
  const auto at = [&](int index) {
    return all.begin() + std::min<std::ptrdiff_t>(index * LENGTH, std::ssize(all));
  };
  return {at(_pageIndex), at(_pageIndex + 1)};
}

/// The recommended come again from their start; a search has an end.
void FriendSearchSubView::stepBackFromEmptyPage() {
  const bool isSearch = _kind == FriendType::SEARCH_FRIENDS;
  // With 7 recommended players, "more" on page 2 leads to the empty page 3 and so back to page 0.
  // A search with 3 results goes from the empty page 1 back to page 0, which is shown again below
  // the alert.
  _pageIndex = isSearch ? std::max(_pageIndex - 1, 0) : 0;
  // The exchange clears the flag as it reads it, so one alert at most is held back. For
  // recommended players it is not evaluated and the flag stays.
  if (isSearch && !std::exchange(FriendModel::ins()->delRequestArrTips, false))
    Managers::alerts().show(textOf(NobodyFound));
}

void FriendSearchSubView::showRows(const Friends& players) {
  _rows->destroy();
  for (const Ref<FriendVO>& player : players) {
    const auto row = make<FriendInviteComp>(_kind);
    // The row is not yet a child, so numChildren is its index: the first sits at 0, the second at
    // one row height plus RowGap.
    row->setY(_rows->numChildren() * (row->height() + RowGap));
    row->setData(player);
    _rows->addChild(row);
  }
  scrollerIn<VScroller>(_skin, "list")->contentUpdate();
  _skin.show("empty", players.empty());
}

// Gifts

FriendNailiSubView::FriendNailiSubView() : FriendSubView("Friend.NailiSubView") {
  _skin.button("downComp.response", [] { requestWith(AllGifts(), FriendCmd::GET_FRIEND_NAILI); });
  _skin.text("downComp.txt1")->setHtmlText(textOf(GiftHint));
  request(FriendCmd::LIST_FRIEND_NAILI, 0, FriendModel::NAILI_LENGTH);
}

void FriendNailiSubView::update() {
  // A model without a gift list is treated like one with no gifts.
  const auto gifts = FriendModel::ins()->friendNailiArr().value_or(std::vector<Ref<FriendNaili>>{});
  listIn<FriendNailiComp>(_skin, "list", RowGap)->updateData(listOf(gifts));
  _skin.show("empty", gifts.empty());
  // The same test decides the tip on the gift tab in FriendView, so button and tip agree.
  _skin.button("downComp.response")->setPale(!FriendUtil::handlerNaili());
  _skin.text("downComp.times")
      ->setText(partOf(FriendUtil::nailiLeft(), ConstantType::FRIEND_NAILI_MAX));
}

}  // namespace features::friends
