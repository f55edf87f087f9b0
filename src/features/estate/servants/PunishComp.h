#pragma once

#include "game/Words.h"
#include "records/Estate.h"

namespace features::estate {

/// One service that a servant can be ordered to do: its yield, its risk and its cool-down.
class PunishComp : public View {
 public:
  /// `kind` is one of the first three of `ServeType`.
  PunishComp(int kind, Ref<CellMemberVo> servant);
  void updateInfo();

 private:
  void showYield();
  void coolDownFrom(double time);
  void cooledDown() { _button->setEnabled(true); }
  void order();
  void served(bool hasLeft, double time);

  const int _kind;
  const Ref<CellMemberVo> _servant;
  const Skin _skin{*this, "Dongfu.Punish"};
  Ref<Button> _button;
  int _yield = 0;
  Countdown _coolDown;
};

/// The three services, which share their cool-down.
class PunishSelectComp : public View {
 public:
  explicit PunishSelectComp(const Ref<CellMemberVo>& servant);

  void updatePunish();

 private:
  std::vector<Ref<PunishComp>> _services;
};

}  // namespace features::estate
