#pragma once

#include <vector>

#include "runtime/objects/Classes.h"

namespace net {

struct RecordCoderRow {
  const char* name;
  const runtime::ClassInfo* record;
};

/// Which record class each coder name of the protocol reads or writes.
std::vector<RecordCoderRow> recordCoders();
/// The part of them that belongs to single features.
std::vector<RecordCoderRow> featureCoders();

}  // namespace net
