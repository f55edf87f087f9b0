#pragma once

#include "fight/results/DrawCardContainer.h"
#include "records/Rewards.h"

namespace fight {

/// One card of the draw. Its place is its middle.
class RobDrawCardComp : public View {
 public:
  RobDrawCardComp();

  /// They show when the card turns, or with `addToStage` at once.
  void setGoods(const Ref<GoodsVO>& goods, bool addToStage = false);
  /// Turns it. One that is given a callback is the prize, and gets the border after the call.
  void playDrawAnimat(Callback<> callBack = {});
  bool isDraw() const { return _isDraw; }

  /// Swells once.
  void playAnimat();
  void stopAnimat();
  /// Puts the border on, which fades and comes back for good.
  void setGlowFilterAnimat();

 private:
  void shrink();
  void showFace() { _panel.show("face", true); }
  void turned();
  void dimBorder();
  void lightBorder();

  const Ref<DrawCardContainer> _layer = make<DrawCardContainer>();
  Skin _panel{*_layer, "Rob.RewardCard"};
  const double _width = _panel.root()->width(), _height = _panel.root()->height();
  const Ref<EmfontTF> _name = _panel.text("nameTF");
  const Ref<Node> _border = _panel.part<Node>("border");
  Callback<> _callBack;
  bool _isDraw = false;
};

}  // namespace fight
