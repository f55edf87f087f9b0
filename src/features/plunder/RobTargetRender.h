/*
 * Draws one target of the list with room for four hero cards, and hands out its rob button so that
 * the guide can point at it.
 */
#pragma once

#include "game/widgets/lists/Lists.h"
#include "records/Arena.h"

namespace features::plunder {

class RobTargetRender : public ListRow<Ref<RobTarget>> {
 public:
  static constexpr int MAX_VISIBEL_COUNT = 4;

  RobTargetRender() : ListRow("Rob.TargetComp") {}
  Ref<Node> robBtn() { return skin().button("robBtn"); }

 private:
  void build() override { skin().button("robBtn", {this, &RobTargetRender::attack}); }
  void show(const Ref<RobTarget>& target) override;
  void attack();
};

}  // namespace features::plunder
