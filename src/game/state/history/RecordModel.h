#pragma once

#include "game/Words.h"
#include "records/Social.h"

namespace game {

/// What the server keeps records of. The first four are fights, which can be watched again.
struct RecordInfoType {
  enum : int {
    ARENA = 1,
    ROB_TREASURE = 2,
    ESCORT = 3,
    UNDER_TOWN = 4,
    HERO_RECRUIT = 5,
    SECRET_STORE = 6,
  };
};

/// The text of a record.
struct RecordConfig : Counted {
  int id = 0;
  std::string content;  ///< html with the marks #1, #2 …
  int whole = 0;
  std::string spec;  ///< the places, from 1, of the values that are codes of goods; "0" for none
};

using RecordLines = std::vector<Ref<RecordInfoVO>>;

/// The player's own records of one kind, and everybody's; the newest first.
struct RecordData : Counted {
  RecordLines myRecordInfoVO, globalRecordInfoVO;

  void update(RecordLines myRecordArr, RecordLines globalRecordArr);
};

class RecordModel : public Model {
 public:
  static Ref<RecordModel> ins();

  /// By `RecordInfoType`; nothing for a kind that was never loaded.
  HashMap<int, Ref<RecordData>> recordHash;
  void updateRecord(int type, RecordLines myRecord, RecordLines globalRecord);

  void destroy() override { recordHash.clear(); }
};

void registerRecordConfig();

}  // namespace game
