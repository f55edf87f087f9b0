#pragma once

#include "features/login/TurningFigure.h"

namespace features::login {

/// Where an account without a player chooses a figure and a name.
class LoginSelectHeroView : public Scene {
 public:
  static constexpr double MOVE_DISTANCE = 25;  ///< pixels of the screen; more is a swipe

  std::vector<std::string> getPreloads(const Value&) override;
  void refresh(const Value&) override;
  void destroy() override;

 private:
  void addSwipeStrip();
  void pressed(Event& event);
  void released(Event& event);
  void choose(int sex);
  void drawName();
  void create();
  Ref<TextField> nameInput() const { return _skin.part<TextField>("topComp.inputTxt"); }

  const Skin _skin{*this, "Login.SelectHeroView"};
  Ref<TurningFigure> _figure;
  std::optional<double> _pressedAt;
};

}  // namespace features::login
