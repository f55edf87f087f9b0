/*
 * Rows for the pages of the friends window: the player's friends, players to invite and gifts. The
 * base template holds the display they share, and each row type names its own skin. The friend and
 * gift rows override show, while the invite row keeps the inherited one and adds only a button.
 */
#pragma once

#include "game/state/social/FriendModel.h"
#include "game/widgets/lists/ListRow.h"

namespace features::friends {

/// What every row tells of a player; `T` is a friend or a gift.
template <class T>
class FriendBaseFriendComp : public ListRow<Ref<T>> {
 protected:
  using ListRow<Ref<T>>::ListRow;
  void show(const Ref<T>& player) override;
};

class FriendFriendComp : public FriendBaseFriendComp<FriendVO> {
 public:
  FriendFriendComp() : FriendBaseFriendComp("Friend.FriendComp") {}

 private:
  void build() override;
  void show(const Ref<FriendVO>& player) override;
  void sendGift();
  void openMenu();
};

/// Shows a player of a list of `FriendType`.
class FriendInviteComp : public FriendBaseFriendComp<FriendVO> {
 public:
  // The kind stays fixed for the life of the row, so FriendSearchSubView::showRows makes new rows
  // on each redraw.
  explicit FriendInviteComp(int kind) : FriendBaseFriendComp("Friend.InviteComp"), _kind(kind) {}

 private:
  void build() override { skin().button("invite", {this, &FriendInviteComp::invite}); }
  void invite() { FriendUtil::apply(row()->playerId, {row(), _kind}); }

  const int _kind;
};

class FriendNailiComp : public FriendBaseFriendComp<FriendNaili> {
 public:
  FriendNailiComp() : FriendBaseFriendComp("Friend.NailiComp") {}

 private:
  void build() override { skin().button("response", {this, &FriendNailiComp::take}); }
  void show(const Ref<FriendNaili>& gift) override;
  void take();
};

}  // namespace features::friends
