#pragma once

#include "game/Words.h"
#include "records/Goods.h"

namespace features::heroes {

/// Base of the full-screen windows about one hero. They lie below the broadcast strip, and stay
/// empty until their files have been loaded.
class HeroWindow : public Window {
 public:
  static constexpr const char* BACKGROUND = "resource/img/ui/bg/2.img";

  void onMade();

 protected:
  HeroWindow(const std::string& skinName, Ref<Hero> hero);

  virtual std::vector<std::string> getPreloads() const { return {BACKGROUND}; }
  virtual void build() = 0;
  bool isBuilt() const { return _isBuilt; }

  /// Takes the model's record of the hero, which every answer replaces.
  void rereadHero();

  const Skin _skin;
  Ref<Hero> _hero;

 private:
  static constexpr int TOP = 36;

  void loaded();

  bool _isBuilt = false;
};

}  // namespace features::heroes
