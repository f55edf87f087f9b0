#pragma once

#include "game/dialogs/GetItemInterf.h"
#include "game/state/Pages.h"
#include "game/state/goods/rewards/GetItemMgr.h"
#include "game/widgets/recruit/RecruitOneEffectView.h"

namespace game {

/// Presents new goods over the whole screen, one after the other. Only heroes have a content.
class GetItemView : public Window, public IRevealView {
 public:
  explicit GetItemView(pages::Reveal reveal) : _reveal(std::move(reveal)) {}
  void onMade();

  bool playing() const override { return _playing; }
  /// While the files are loading, the goods named last are the ones to be shown.
  void updateItem(int itemType, int itemId) override;
  Paths getPreloads() const;

  void destroy() override;

 private:
  int quality() const;
  void takeContent();
  void loadFailed();
  void build();
  void start();
  void effectEnded();
  void showFrame(bool shown);
  void dismiss();

  pages::Reveal _reveal;
  std::optional<Skin> _skin;  // once the files are there
  Ref<GetItemInterf> _content;
  Ref<RecruitOneEffectView> _effect;
  bool _playing = false, _loadFailed = false;
};

}  // namespace game
