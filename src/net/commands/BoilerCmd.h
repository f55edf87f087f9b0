/*
 * Gives the boiler command its number as a plain int.
 */
#pragma once

namespace net {

struct BoilerCmd {
  enum : int {
    REFINING_OR_REBIRTH = 1101,
  };
};

}  // namespace net
