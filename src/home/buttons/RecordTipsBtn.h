#pragma once

#include "game/state/history/RecordModel.h"
#include "game/state/player/StateType.h"
#include "home/buttons/EffectButton.h"

namespace home {

/// Shows while there are new records of a kind of fight, and leads to them.
class RecordTipsBtn : public EffectButton {
 public:
  struct Kind {
    const char* name;
    int recordType, state, effect;
  };
  static constexpr Kind KINDS[] = {
      {"ArenaRecordTipsBtn", RecordInfoType::ARENA, StateType::ARENA, 107},
      {"RobRecordTipsBtn", RecordInfoType::ROB_TREASURE, StateType::ROB_TREASURE, 108},
      {"EscortRecordTipsBtn", RecordInfoType::ESCORT, StateType::ESCORT, 105},
      {"DungeonRecordTipsBtn", RecordInfoType::UNDER_TOWN, StateType::UNDER_TOWN, 106},
  };

  explicit RecordTipsBtn(const Kind& kind);
  void check() override;

 private:
  void openRecords();

  const Kind _kind;
};

}  // namespace home
