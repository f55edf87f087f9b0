/*
 * Gives the two commands that load records and view a report their ids.
 */
#pragma once

namespace net {

struct RecordCmd {
  enum : int {
    LOAD_RECORDS = 2801,
    VIEW_REPORT = 2802,
  };
};

}  // namespace net
