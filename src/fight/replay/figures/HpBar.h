#pragma once

#include "core/time/Timeline.h"
#include "game/Words.h"
#include "ui/pictures/ProgressBar.h"

namespace fight {

/// A fighter's health. What was just lost stays as a strip that shrinks.
class HpBar final : public ProgressBar, public IAnt {
 public:
  HpBar();

  int hp() const { return _hp; }
  void setHp(int hp);
  int maxHp() const { return _maxHp; }
  void setMaxHp(int maxHp);

  void frameHandler() override;
  void destroy() override;

 private:
  void show();
  double lag() const { return currentRect().right() - _collate->scrollRect()->right(); }

  const Ref<Picture> _collate;
  int _hp = 0, _maxHp = 0;
};

}  // namespace fight
