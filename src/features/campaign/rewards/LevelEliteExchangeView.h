#pragma once

#include "game/widgets/highlight/IUIModelGuide.h"
#include "ui/scroll/VList.h"

namespace features::campaign {

/// The offers that elite stars buy. Whether one can be had is the server's to say.
class LevelEliteExchangeView : public Window, public ICareData, public IUIModelGuide {
 public:
  LevelEliteExchangeView();

  void updateData(const Topics& typeStack) override;
  Ref<Node> guideBtn(const std::string& params) override;

 private:
  void showOffers();

  const Skin _skin{*this, "Level.ExchangeView"};
  const Ref<VList> _list;
};

}  // namespace features::campaign
