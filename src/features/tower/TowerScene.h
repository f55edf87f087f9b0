#pragma once

#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/tower/TowerUtil.h"

namespace features::tower {

/// An attribute that a run can raise, with the parts that stand for it in the skins.
struct Bonus {
  int key;
  const char* button;
  const char* ownedText;
};
inline constexpr Bonus Bonuses[] = {
    {PlayerAttributeKeys::BASE_HP_PERCENT, "blood", "bloodPer"},
    {PlayerAttributeKeys::BASE_ATK_PERCENT, "atk", "attackPer"},
    {PlayerAttributeKeys::DEFENSE_PERCENT, "defense", "defensePer"},
};

/// Fills "txt1", "txt2" … from that number on with these texts.
void labelTexts(const Skin& skin, int firstPart, std::initializer_list<int> textIds);
std::string ownScore();

/// Base of the tower's scenes: a skin before the picture of the tower.
class TowerScene : public Scene {
 public:
  std::vector<std::string> getPreloads(const Value&) override;
  void refresh(const Value& sceneData) final;

 protected:
  explicit TowerScene(const std::string& skinName) : _skin(*this, skinName) {}
  /// Once, when the picture is there.
  virtual void build(const Value& sceneData) = 0;

  static PlayerTower& run() { return *TowerModel::instance()->playerTower(); }
  /// The run's stars and the bonuses that it owns.
  void showRun() const;

  const Skin _skin;

 private:
  bool _isBuilt = false;
};

/// Base of the scenes of a run. The end of the day ends it, and leads to the foot of the tower: at
/// no other time do these scenes hear of a day without a run.
class TowerRunScene : public TowerScene, public ICareData {
 public:
  void updateData(const Topics& typeStack) override;

 protected:
  using TowerScene::TowerScene;
};

}  // namespace features::tower
