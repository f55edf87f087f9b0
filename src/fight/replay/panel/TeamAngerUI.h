#pragma once

#include "game/Words.h"
#include "ui/players/Ant.h"
#include "ui/players/FrameTween.h"

namespace fight {

/// A troop's team gauge: its element, and a bar with a star at its growing end.
class TeamAngerUI : public Gui {
 public:
  void updateWX(int wx);
  /// Pulses when the value rises.
  void updateAnger(int value);
  void updateFullAnger(int value);
  /// The troop's leader has fallen. The gauge is whole again when it is next shown.
  void broken();
  void destroy() override;

 protected:
  /// The two ids are of animations in the space "ui".
  TeamAngerUI(const std::string& skin, int starId, int vanishId);
  virtual void layout() = 0;
  virtual double locatStar(double barY, double barH) const = 0;
  double panelWidth() const { return _panelWidth; }

 private:
  void drawBar();
  void onShown();
  void stopAll();

  const Ref<Container> _container = make<Container>();
  Skin _panel;
  const Ref<Node> _angerBar = _panel.part<Node>("angerBar");
  const double _panelWidth = _panel.root()->width(), _angerBarHeight = _angerBar->height();
  const Ref<Ant> _angerStar = make<Ant>(), _brokenAnt = make<Ant>();
  const Ref<FrameTween> _angerTween = make<FrameTween>(), _brokenTween = make<FrameTween>();
  int _anger = 0, _fullAnger = 0;
};

/// At the right edge; grows upwards.
class ChllgAngerUI final : public TeamAngerUI {
 public:
  ChllgAngerUI() : TeamAngerUI("fight.ChllgAngerUI", STAR, VANISH) {}

 private:
  static constexpr int STAR = 85, VANISH = 87, ABOVE_BOTTOM = 420;
  void layout() override;
  double locatStar(double barY, double barH) const override { return barY - barH; }
};

/// At the left edge; grows downwards.
class DefenAngerUI final : public TeamAngerUI {
 public:
  DefenAngerUI() : TeamAngerUI("fight.DefenAngerUI", STAR, VANISH) {}

 private:
  static constexpr int STAR = 86, VANISH = 88, BELOW_TOP = 225;
  void layout() override { setPosition(0, BELOW_TOP); }
  double locatStar(double barY, double barH) const override { return barY + barH; }
};

}  // namespace fight
