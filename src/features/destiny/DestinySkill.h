#pragma once

#include "game/state/destiny/DestinyModel.h"

namespace features::destiny {

/// An anger skill of the main card as it stands now, for its cell and its window.
class DestinySkill {
 public:
  explicit DestinySkill(Ref<DestinySkillData> data) : _data(std::move(data)) {}

  /// Until it is available.
  int nodesToLight() const;
  bool isAvailable() const { return nodesToLight() <= 0; }
  bool isInUse() const;
  std::string desc() const;

  /// Into the parts "icon" and "nameTxt"; a locked skill is grey.
  void showIn(const Skin& skin) const;

 private:
  const Ref<DestinySkillData> _data;
};

}  // namespace features::destiny
