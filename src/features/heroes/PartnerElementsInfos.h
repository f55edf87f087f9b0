#pragma once

#include "game/Words.h"
#include "records/Goods.h"

namespace features::heroes {

/// A hero's element with its level and bonus; a tap tells the rules. Empty without an element.
class PartnerElementsInfos : public View {
 public:
  PartnerElementsInfos(const Ref<Hero>& hero, int playerType);
};

}  // namespace features::heroes
