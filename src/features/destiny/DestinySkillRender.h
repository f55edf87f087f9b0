#pragma once

#include "game/guide/IGuide.h"
#include "game/widgets/lists/ListRow.h"

namespace features::destiny {

/// An anger skill by its id. A tap opens the window in which it can be chosen.
class DestinySkillRender : public ListRow<int>, public IGuide {
 public:
  DestinySkillRender() : ListRow("destiny.destorySkillItem") {}

  Ref<Node> switchFun(const std::string& key, const std::string&) override;

 private:
  void build() override;
  void show(const int& skillId) override;
  void open();
};

}  // namespace features::destiny
