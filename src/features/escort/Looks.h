#pragma once

#include "game/Words.h"

/// What the escort's screens show alike.
namespace features::escort {

inline constexpr const char* MapPicture = "resource/img/ui/bg/6.img";

std::string caravanPicture(int kind, bool isEnemy = false);
/// A caravan of a kind, with its button `roleBtn` and its `nameTF`.
Skin caravanSkin(int kind, bool isEnemy = false);

/// The last field of what is left, as "05".
std::string secondsOf(double ms);

/// The number, or that the player has no place yet.
std::string placeText(int rank);

std::string coloured(const Value& text, int colorType);

}  // namespace features::escort
