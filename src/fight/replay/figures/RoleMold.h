#pragma once

#include "data/tables/Configs.h"
#include "fight/replay/FightConst.h"
#include "fight/replay/figures/AngerBar.h"
#include "fight/replay/figures/HpBar.h"
#include "fight/replay/figures/Role.h"
#include "fight/replay/figures/RolePieces.h"
#include "records/FightReport.h"

namespace fight {

/// The card of a unit, with its name, its anger and its health.
class RoleMold : public Role {
 public:
  RoleMold();

  /// Shows the unit at its home point.
  void init(const Ref<FightUnit>& unitVo, int troopType, double firstX, double firstY);
  void update(const Ref<RoleConfig>&) override {}  ///< that is for `init`
  /// Takes the new maximum HP, HP and anger, as far as they are told.
  void changeAttributes(const Attributes& attrChanges);

  const Ref<FightUnit>& unitVo() const { return _unitVo; }
  int cardId() const { return config() ? config()->img : 0; }
  int quality() const { return config() ? config()->starLevel : 0; }
  const std::string& roleName() const { return _unitVo->name; }
  int position() const { return _unitVo->position; }
  int troopType() const { return _troopType; }
  int hp() const { return _hpBar->hp(); }
  void setHp(int hp) { _hpBar->setHp(hp); }
  bool isDie() const { return hp() <= 0; }
  int anger() const { return _angerBar->anger(); }

  Point home() const { return _home; }
  double troopX() const { return _home.x; }
  double troopY() const { return _home.y; }

 protected:
  void layout() override;
  void locateHpBar();

  const Ref<AngerBar> _angerBar = make<AngerBar>();
  const Ref<HpBar> _hpBar = make<HpBar>();
  const Ref<NameBox> _nameBox = make<NameBox>();

 private:
  double plateBottom() const { return _plate->y() + _plate->realHeight(); }

  Ref<FightUnit> _unitVo = make<FightUnit>();
  int _troopType = TroopType::CHLLG;
  Point _home;
};

}  // namespace fight
