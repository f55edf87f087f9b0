#pragma once

#include "game/state/history/RecordModel.h"

namespace game {

struct LoadRecords {
  int type;
};

/// The way to the records of a kind, and their lines as they are read.
struct RecordUtil {
  /// A code of goods is their `ItemType` times this, and their base id.
  static constexpr int PHP_ID_IDENTIFY = 100000;

  /// Below their level, records of fights show a toast instead.
  static void openRecordView(int type);
  static void loadRecords(int type);
  /// Asks for the record's fight; after it has been watched, the window of that kind opens again.
  static void replay(int type, const RecordInfoVO& recordInfo);
  /// What is left to do after the replay that was asked for last.
  static inline Callback<> recordCallBack;

  /// The line's values as html, with the names of goods in place of their codes.
  static std::vector<std::string> handlerRecordInfoVO(const RecordInfoVO& recordInfo);
  /// The whole line as html; "" when its template is unknown.
  static std::string messageOf(const RecordInfoVO& recordInfo);
  /// As 3月7日9时5分, by the server's clock.
  static std::string handlerTime(double createTime);
};

}  // namespace game
