/*
 * Declares the scene that shows a draw's result and holds its state between draws. The skins are
 * bound when the scene is built, while the card views come and go with the size of each draw. The
 * model supplies both the kind of the last draw and the heroes of a repeated one.
 */
#pragma once

#include "features/shop/recruit/RecruitPrice.h"
#include "features/shop/recruit/RecruitResultOneView.h"
#include "features/shop/recruit/RecruitResultTenView.h"
#include "game/guide/IGuide.h"
#include "game/state/rules/MenuParts.h"
#include "game/widgets/recruit/RecruitOneEffectView.h"

namespace features::shop {

/// Reveals the heroes of a draw, and offers to draw again.
class RecruitResultView : public Scene, public ICareData, public IGuide {
 public:
  using Heroes = std::vector<Ref<Hero>>;

  static void visit(const Heroes& heroes);
  RecruitResultView();

  std::vector<int> getMenuProxy(const Value&) override { return {MenuParts::POST}; }
  void refresh(const Value& sceneData) override;
  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string&) override;

 private:
  // Carries the heroes through SceneMgr as one Value: visit() boxes it and refresh() unboxes it.
  struct Drawn {
    Heroes heroes;
  };

  void reveal(const Heroes& heroes);
  void updateOneEffect(const Ref<Hero>& hero);
  void revealTen(const Heroes& heroes);
  void oneRevealed();
  void showFrame(bool shown);

  void showButtons();
  void offer(Skin::Path button, Skin::Path box, const RecruitPrice& price);
  void layoutButtons();
  void drawAgain(int times);
  void leave();

  const Ref<RecruitModel> _model = RecruitModel::instance();
  const Skin _skin{*this, "recruit.getRecuritView"};
  const Skin _bottom = _skin.in("bottomMC");
  // Read before layoutButtons() first moves okBtn, and declared after _bottom because members are
  // initialized in order.
  const double _drawRowY = _bottom.part("recruitOneBtn")->y(), _okY = _bottom.part("okBtn")->y();
  Ref<RecruitOneEffectView> _effect;
  Ref<RecruitResultOneView> _one;  // or the other
  Ref<RecruitResultTenView> _ten;
  bool _effectPlaying = false;
};

}  // namespace features::shop
