#pragma once

#include "game/Words.h"

namespace home {

class RecordTipsBtn;

/// The row of tips which tell that other players have fought this one. It grows to the left.
class MainRecordComp : public View, public ICareData {
 public:
  MainRecordComp();
  void updateData(const Topics&) override { update(); }

 private:
  void update();

  std::vector<Ref<RecordTipsBtn>> _tips;
};

}  // namespace home
