#pragma once

#include "game/Words.h"
#include "records/Activities.h"

namespace game {

/// One offer of a limited sale.
struct ActivityShopData {
  int actID = 0;
  int itemType = 0, id = 0;
  int pNum = 0;   ///< how many one player may buy
  int gNum = 0;   ///< how many all together may buy; 0 for no such limit
  int pType = 0;  ///< the attribute that it is paid with
  int price = 0;

  int personalLeft(const ActivityDetail& sale) const;
  int commonLeft(const ActivityDetail& sale) const;
  /// Writes one more purchase into the sale's texts.
  void notePurchase(ActivityDetail& sale) const;

 private:
  int countIn(std::string_view purchases) const;
};

struct ActivityShopDataUtil {
  /// The offers of a sale. An entry that is too short reads as all zero.
  static std::vector<ActivityShopData> activityShopDataArray(const ActivityDetail& sale);
};

}  // namespace game
