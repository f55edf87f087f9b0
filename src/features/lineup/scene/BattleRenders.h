#pragma once

#include "features/lineup/scene/BattlePartnerView.h"
#include "features/lineup/scene/BattleRefineView.h"
#include "game/widgets/lists/ListRow.h"

namespace features::lineup {

// The rows of the lineup scene's three lists.

struct HeadEntry {
  enum State { OPEN, CLOSE, PARTNER };
  int index = 0;
  State state = OPEN;
  Ref<Hero> hero = {};
};

/// The open battle positions, the next one to open, and the partners.
std::vector<HeadEntry> headEntries();

class BattleHeadRender : public ListRow<HeadEntry> {
 public:
  BattleHeadRender() : ListRow("battle.headItem") {}

 private:
  void build() override;
  void show(const HeadEntry& entry) override;
  void showSelected(bool selected) override { skin().show("selectedMC", selected); }
  std::string label() const;
  int gateId() const;
  void tapped();
};

/// The figure of the hero in a slot.
class BattleHeroCardRender : public ListRow<int> {
 public:
  BattleHeroCardRender() : ListRow("battle.cardItem") {}

 private:
  void build() override;
  void show(const int& slot) override;
  void tapped();
};

/// A page, by its `viewType`. It keeps its panel from the first time that it comes into view.
class BattlePropertyRender : public ListRow<int> {
 public:
  BattlePropertyRender() : ListRow("battle.pageItem") {}

  const Ref<BattlePartnerView>& partner() const { return _partner; }
  const Ref<BattleRefineView>& fate() const { return _fate; }

 private:
  void show(const int& page) override;

  Ref<BattlePartnerView> _partner;
  Ref<BattleRefineView> _fate;
};

}  // namespace features::lineup
