#pragma once

#include "data/BitmapDataAssets.h"
#include "game/Words.h"

namespace fight {

struct SymbolType {
  enum : int { MINUS, PLUS, MULTIPLY };
};

/// Of digits and signs.
struct Colors {
  enum : int { RED = 1, YELLOW, GREEN };
};

using Glyphs = std::vector<Ref<BitmapData>>;

/// The small pictures of fights. Each is drawn once and shared; one that the skins lack is nothing.
class FightLinksDepot final : public Counted, public IDestroy {
 public:
  Ref<BitmapData> getAngerTrough(int quality, int job);
  Ref<BitmapData> getAngerStar(int job);
  Ref<BitmapData> getMathSymbol(int symbol, int color);
  Ref<BitmapData> getStateImg(int state);
  /// The digits of a number, without its sign.
  Glyphs getMathNums(std::int64_t value, int color);
  /// By the name of its skin.
  Ref<BitmapData> glyph(const std::string& linkage);

  void clear();
  void destroy() override { clear(); }

 private:
  std::map<std::string, Ref<BitmapDataAssets>> _glyphs;
};

}  // namespace fight
