#pragma once

#include "game/state/goods/rules/Properties.h"
#include "game/widgets/lists/ListRow.h"
#include "game/widgets/lists/RenderBase.h"

namespace features::destiny {

/// One bonus of the next node, as "攻击：+40".
class DestinyAddPropertyRender : public ListRow<Property, RenderBase> {
 public:
  /// What the screen has for each kind of bonus.
  struct Kind {
    int key;
    int nameText;
    const char* totalPart;
  };
  static const std::array<Kind, 7> KINDS;

  DestinyAddPropertyRender() : ListRow("destiny.addPropertyItem") {}

 private:
  void show(const Property& bonus) override;
};

}  // namespace features::destiny
