/*
 * Numbers the destiny commands, whose fields stand in CampaignRows.
 */
#pragma once

namespace net {

struct DestinyCmd {
  enum : int {
    LOAD_DESTINY_INFO = 801,
    ACTIVATE = 802,
    SELECT_SKILL = 803,
  };
};

}  // namespace net
