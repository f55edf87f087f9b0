#pragma once

#include "game/Words.h"
#include "records/Activities.h"
#include "ui/players/ETween.h"

namespace features::challenges {

/// One hit in the feed: who dealt it, and how much.
class BossDamageInfoRender : public View {
 public:
  explicit BossDamageInfoRender(const BossDamageInfo& hit);

  void showEffect(Callback<Node&> endCallBack);

 private:
  void effectEnded();

  Skin _skin{*this, "activity.bossDamageInfoItem"};
  Ref<ETween> _tween = make<ETween>();
  Callback<Node&> _endCallBack;
};

}  // namespace features::challenges
