/*
 * Builds the picture paths, skins and short texts that the escort's screens share.
 */
#include "features/escort/Looks.h"

#include "game/state/Texts.h"

namespace features::escort {

namespace {

// Kind 3 gives "3", or "_3" for an enemy, which leads to caravan_3.img and Escort.Role_3.
std::string variantOf(int kind, bool isEnemy) {
  return (isEnemy ? "_" : "") + std::to_string(kind);
}

}  // namespace

std::string caravanPicture(int kind, bool isEnemy) {
  return "resource/img/escort/caravan" + variantOf(kind, isEnemy) + ".img";
}

Skin caravanSkin(int kind, bool isEnemy) {
  const Skin skin("Escort.Role" + variantOf(kind, isEnemy));
  skin.image("roleBtn.art")->setSource(caravanPicture(kind, isEnemy));
  return skin;
}

// 65,000 ms are 65 seconds; less the full minute, 5 remain, shown as "05".
std::string secondsOf(double ms) {
  return StringUtil::formatNumberWithZero(toInt32(ms / 1000) % 60, 2);
}

std::string placeText(int rank) {
  constexpr int NotRanked = 16020;
  return rank > 0 ? std::to_string(rank) : textOf(NotRanked);
}

std::string coloured(const Value& text, int colorType) {
  return colored(StringUtil::escapeHTML(text.text()), colorType);
}

}  // namespace features::escort
