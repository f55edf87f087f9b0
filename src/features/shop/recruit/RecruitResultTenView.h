#pragma once

#include "game/Words.h"
#include "records/Goods.h"
#include "ui/players/ETween.h"

namespace features::shop {

/// One card of ten. It is hidden until it plays.
class RecruitTenResultRender : public View {
 public:
  RecruitTenResultRender();

  void setData(const Hero& hero);
  void play(Callback<> complete);
  void hide();

 private:
  const Skin _skin{*this, "recruit.tenCard"};
  const Ref<ETween> _tween = make<ETween>();
};

/// The heroes of a tenfold draw drop in one by one, and each shakes the panel.
class RecruitResultTenView : public View {
 public:
  static constexpr int RENDER_COUNT = 10;

  RecruitResultTenView(const Ref<Node>& panel, Callback<> ended);

  /// The reveal starts from the first card.
  void setInfo(const std::vector<Ref<Hero>>& heroes);
  void resetView();
  void destroy() override;

 private:
  void showNext();
  void shake();
  void stopShake();

  const Skin _skin{*this, "recruit.tenPreview"};
  const Weak<Node> _panel;
  const Callback<> _ended;
  std::vector<Ref<RecruitTenResultRender>> _cards;
  int _count = 0, _next = 0;
};

}  // namespace features::shop
