/*
 * Stores the records of each kind as one `RecordData` and tells the screens when a kind has been
 * loaded.
 */
#include "game/state/history/RecordModel.h"

namespace game {

void RecordData::update(RecordLines myRecordArr, RecordLines globalRecordArr) {
  myRecordInfoVO = std::move(myRecordArr);
  globalRecordInfoVO = std::move(globalRecordArr);
}

Ref<RecordModel> RecordModel::ins() {
  return Managers::models().getInstance<RecordModel>();
}

void RecordModel::updateRecord(int type, RecordLines myRecord, RecordLines globalRecord) {
  // The lists were passed by value, so they can be sorted and moved on here without touching the
  // caller's. A second load of the same type replaces the first and does not add to it.
  sortBy(myRecord, descending(&RecordInfoVO::createTime));
  sortBy(globalRecord, descending(&RecordInfoVO::createTime));
  auto records = make<RecordData>();
  records->update(std::move(myRecord), std::move(globalRecord));
  recordHash.put(type, records);
  updateData({UpdateType::UPDATE_LOAD_RECORDS});
}

void registerRecordConfig() {
  describe<RecordConfig>("com.dat.lo.RecordConfig")
      .field("id", &RecordConfig::id)
      .field("content", &RecordConfig::content)
      .field("whole", &RecordConfig::whole)
      .field("spec", &RecordConfig::spec);
}

}  // namespace game
