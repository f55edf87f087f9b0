/*
 * Queues free numbers: getSn takes from the front, disposeSn appends, and an empty queue gets
 * another block.
 */
#include "core/utilities/SerialNumber.h"

#include <algorithm>

namespace core {

SerialNumber::SerialNumber(std::int32_t snAmount, std::int32_t minSn, std::int32_t maxSn)
    : _snAmount(snAmount), _minSn(minSn), _maxSn(maxSn) {
  reset();
}

void SerialNumber::reset() {
  _snDepot.clear();
  _snApplyNum = 0;
  addBlock(_minSn);
}

std::int32_t SerialNumber::getSn() {
  if (_snDepot.empty()) {
    std::int64_t start = (std::int64_t(_snAmount) + 1) * _snApplyNum + _minSn;
    // Past the maximum the numbering starts over. With the defaults the second block starts at 21
    // * 1 + 1 = 22.
    start > _maxSn ? reset() : addBlock(start);
  }
  std::int32_t sn = _snDepot.front();
  _snDepot.pop_front();
  return sn;
}

void SerialNumber::disposeSn(std::int32_t sn) {
  // A number queued twice would go to two callers.
  if (sn < _minSn || std::ranges::find(_snDepot, sn) != _snDepot.end()) return;
  _snDepot.push_back(sn);
}

void SerialNumber::addBlock(std::int64_t start) {
  // Counted in 64 bits, since the maximum plus one may overflow 32.
  std::int64_t end = std::min(start + _minSn + _snAmount, std::int64_t(_maxSn) + 1);
  for (std::int64_t sn = start; sn < end; ++sn) _snDepot.push_back(static_cast<std::int32_t>(sn));
  ++_snApplyNum;
}

}  // namespace core
