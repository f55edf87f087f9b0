#pragma once

#include "game/widgets/lists/Lists.h"

namespace features::alliance {

/// The list of the player's tasks, in the page's skin.
class AllianceTaskComp {
 public:
  explicit AllianceTaskComp(Skin panel);

  void updateData(const Topics& typeStack);

 private:
  void showTasks();
  void showChangedTask();

  const Skin _panel;
  const Ref<VList> _list;
};

/// The topic of the day, and how many tasks may still be done.
class AllianceTaskTopicComp : public View, public ICareData {
 public:
  AllianceTaskTopicComp() { update(); }

  void updateData(const Topics& typeStack) override;

 private:
  void update();

  const Skin _skin{*this, "Alliance.TaskInfoComp"};
};

}  // namespace features::alliance
