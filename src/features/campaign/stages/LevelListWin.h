#pragma once

#include "game/guide/IGuide.h"
#include "ui/scroll/VList.h"

namespace features::campaign {

/// The chapters under a building of the world map.
class LevelListWin : public Window, public IGuide {
 public:
  explicit LevelListWin(int screenId) : _screenId(screenId) {}
  void onMade();

  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;

 protected:
  /// Makes the list and fills it.
  virtual void update();
  template <class Row, class Config>
  void fill();
  /// The first filled row for which the test holds.
  template <class Row, class Test>
  Ref<Node> findRow(Test test) const;

  const int _screenId;
  Ref<VList> _list;

 private:
  const Skin _skin{*this, "Level.ListView"};
};

/// The elite stages under a building. After a fight it comes back as it was left.
class LevelEliteListWin : public LevelListWin {
 public:
  using LevelListWin::LevelListWin;

  Ref<Node> switchFun(const std::string& key, const std::string& compValue) override;
  void destroy() override;

 protected:
  void update() override;
};

}  // namespace features::campaign
