#pragma once

#include "game/widgets/numbers/NumberComp.h"

namespace game {

/// "VIP" and a level, both as pictures.
class VipItemComp : public View {
 public:
  explicit VipItemComp(int numGap = -5, int gap = 0,
                       std::string vipDescStr = "common.vip.vipBigBmp",
                       const std::string& numStr = "common.vip.vipBigNum");

  /// How far a badge moves to make room for a second digit.
  static constexpr int shiftFor(int level) { return level > 9 ? -20 : 0; }

  virtual void setVip(int level);
  /// The label goes, until the next level is set.
  virtual void clear() { _vipDesc->setBitmapData(nullptr); }

 protected:
  const Ref<Picture>& vipDesc() const { return _vipDesc; }
  const Ref<NumberComp>& vipNum() const { return _vipNum; }

 private:
  const int _gap;
  const std::string _vipDescStr;
  const Ref<Picture> _vipDesc = make<SmoothBitmap>();
  const Ref<NumberComp> _vipNum;
};

}  // namespace game
