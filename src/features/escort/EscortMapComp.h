#pragma once

#include "features/escort/EscortRole.h"

namespace features::escort {

/// The road that all caravans share, from its left edge to its right one.
class EscortMapComp : public View, public ICareData {
 public:
  static constexpr double Width = 1280;

  /// Hears false when the player's own caravan comes onto the map, and true when it has left.
  using OwnCaravan = Callback<bool>;
  /// Caravans stand at random heights from `min` to below `min + max`.
  EscortMapComp(double min, double max, OwnCaravan ownCaravan);

  void updateData(const Topics& typeStack) override;
  void hideCantRobPlayer(bool hide);
  double width() const override { return Width; }
  /// The player's own caravan, while it is on its way.
  Ref<EscortRole> ownRole() const { return _own; }

 private:
  void updateEscortList();
  void updateSelf();
  Ref<EscortRole> addRole();
  void takeAsOwn(const Ref<EscortRole>& role);
  void moveCompleteHandler(const Ref<EscortRole>& role);
  void recycleRole(const Ref<EscortRole>& role);

  const double _min, _max;
  const OwnCaravan _ownCaravan;
  Ref<Clip> _road;
  std::vector<Ref<EscortRole>> _roles, _pool;
  Ref<EscortRole> _own;
};

}  // namespace features::escort
