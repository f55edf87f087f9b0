#pragma once

#include "game/Words.h"

namespace features::campaign {

/// The badge that counts the attacks toward a chapter's extra reward, and claims it.
class PassLevelAnt : public View {
 public:
  PassLevelAnt();
  void update(int current, int total, int dungeonId);

 private:
  void tapped();

  Ref<View> _face;
  int _dungeonId = 0;
  bool _isReady = false;
};

}  // namespace features::campaign
