#pragma once

#include <cstdint>
#include <deque>
#include <limits>

#include "core/Contracts.h"

namespace core {

/// Hands out numbers block by block. A number that was given back comes again only after all those
/// that were free before it.
class SerialNumber : public IDestroy {
 public:
  explicit SerialNumber(std::int32_t snAmount = 20, std::int32_t minSn = 1,
                        std::int32_t maxSn = std::numeric_limits<std::int32_t>::max());

  std::int32_t getSn();
  void disposeSn(std::int32_t sn);
  void reset();
  void destroy() override { _snDepot.clear(); }

 private:
  void addBlock(std::int64_t start);

  std::int32_t _snAmount, _minSn, _maxSn;
  std::uint32_t _snApplyNum = 0;  // blocks made so far
  std::deque<std::int32_t> _snDepot;
};

}  // namespace core
