/*
 * Pairs the shop's list with the row that draws one offer. The view owns the offers and replaces
 * them after an exchange; a row only shows its offer and opens the confirmation for it.
 */
#pragma once

#include "game/state/arena/PrestigeOffer.h"
#include "game/widgets/highlight/IUIModelGuide.h"
#include "game/widgets/lists/Lists.h"

namespace features::arena {

class ArenaConvertRender : public ListRow<PrestigeOffer> {
 public:
  ArenaConvertRender() : ListRow("arena.arenaConvertItem") {}
  // Public because the view hands this button to the guide.
  Ref<Button> convertBtn() { return skin().button("convertBtn"); }

 private:
  void build() override { skin().button("convertBtn", {this, &ArenaConvertRender::convert}); }
  void show(const PrestigeOffer& offer) override;
  void updateConvertButton();
  void convert();
};

/// The prestige shop.
class ArenaConvertView : public View, public IUIModelGuide {
 public:
  ArenaConvertView() { updateView(); }

  void updateView();
  /// After an exchange. The other offers keep their places.
  void swopGoodUpdate();
  Ref<Node> guideBtn(const std::string& params) override;

 private:
  void showOffers();

  const Skin _skin{*this, "arena.convertView"};
  // Must stay below _skin, from which it is made: members are initialised in the order of
  // declaration.
  const Ref<VList> _list = listIn<ArenaConvertRender>(_skin, "list");
  std::vector<PrestigeOffer> _offers;
};

}  // namespace features::arena
