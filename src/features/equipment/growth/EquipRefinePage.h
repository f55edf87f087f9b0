#pragma once

#include <deque>

#include "features/equipment/growth/RefineComps.h"
#include "game/guide/IGuide.h"
#include "game/widgets/decor/OneShotEffect.h"
#include "game/widgets/frames/BackdropScene.h"
#include "game/widgets/inputs/TabBar.h"

namespace features::equipment {

/// Refines a piece in one of three modes, and plays the attempts one by one. Its data is the id.
class EquipRefinePage : public BackdropScene, public ICareData, public IGuide {
 public:
  EquipRefinePage()
      : BackdropScene("Equip.RefinePanel", UI_BG::NOR_UI,
                      {BASE_EFFECT, CRIT_EFFECT, GREAT_EFFECT}) {}

  void refresh(const Value& sceneData) override;
  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string&) override;
  /// The attempts that were not played yet count all the same.
  void destroy() override;

 private:
  static constexpr int BASE_EFFECT = 58, CRIT_EFFECT = 89, GREAT_EFFECT = 90;
  static constexpr int MANY = 10;  // attempts of the second button
  enum class State { Idle, Asking, Replaying };

  void build();
  void readPiece();
  void showPiece() const;
  void showOwned() const;

  void refine(int count);
  bool canPay(int mode) const;
  void answered();
  bool takeAttempts();
  void step();
  void effectEnded();
  void unlock();

  const Ref<EquipModel> _model = EquipModel::getInstance();
  double _cardId = Unset;
  int _stoneId = 0;
  // Of the record that the attempts start from. A list that comes later has them in it already.
  std::optional<EquipRefining> _refining;
  State _state = State::Idle;
  std::deque<RefineResult> _attempts;
  Ref<TabBar> _modes;
  std::vector<Ref<EquipRefineCostComp>> _prices;
  Ref<OneShotEffect> _base, _crit, _great;
};

}  // namespace features::equipment
