#pragma once

#include "game/state/social/FriendModel.h"
#include "game/widgets/inputs/InputText.h"

namespace features::friends {

/// The page of one tab. It asks for its list when it is made.
class FriendSubView : public View {
 public:
  /// From the model.
  virtual void update() = 0;
  /// What earlier answers brought, until its own has come.
  void showLastKnown();

 protected:
  explicit FriendSubView(const std::string& skinName) : _skin(*this, skinName) {}
  void showFriendCount() const;

  const Skin _skin;
};

/// Sent with the request for all gifts.
struct AllGifts {};

class FriendFriendSubView : public FriendSubView {
 public:
  FriendFriendSubView();
  void update() override;
};

/// Players whom the server recommends, or who were found by name, a few at a time.
class FriendSearchSubView : public FriendSubView {
 public:
  static constexpr int LENGTH = 3;

  FriendSearchSubView();
  void update() override;

 private:
  Friends page() const;
  void stepBackFromEmptyPage();
  void showRows(const Friends& players);
  void search();
  void more();
  void leftInput();

  const Ref<InputText> _input = inputIn(_skin, "searchName");
  const Ref<View> _rows = make<View>();
  int _kind = FriendType::RECOMMEND_FRIENDS;
  int _pageIndex = 0;
};

class FriendNailiSubView : public FriendSubView {
 public:
  FriendNailiSubView();
  void update() override;
};

}  // namespace features::friends
