/*
 * Reads weighted trigger frames from a skill's table text and shares out one change of HP by those
 * weights. Each blow carries a full set of attributes, so that it can be landed like a hit of its
 * own.
 */
#include "fight/replay/attacks/FightMuiltDmg.h"

#include "core/utilities/Split.h"
#include "fight/replay/FightUtil.h"
#include "game/state/player/PlayerAttributeKeys.h"

namespace fight {

namespace {

// Copies the attributes, because the report shares its own by reference and must keep the final
// HP.
Attributes withHp(const Attributes& attributes, std::int64_t hp) {
  Attributes copies;
  for (const Ref<AttributeVO>& attribute : attributes) {
    copies.push_back(make<AttributeVO>(*attribute));
    if (attribute->key == PlayerAttributeKeys::HP) copies.back()->value = static_cast<int>(hp);
  }
  return copies;
}

}  // namespace

FightMuiltDmg::FightMuiltDmg(std::string_view triggles) {
  for (const std::string& entry : split(triggles, '|')) {
    const std::vector<std::string> fields = split(entry);
    const double rate = fields.size() < 2 ? NAN : textToNumber(fields[1]);
    // Frames are a set but weights a list: two entries on one frame give one trigger and two
    // blows.
    if (!fields.empty()) _frames.insert(toInt32(textToNumber(fields[0])));
    _rates.push_back(rate);
    // One missing or negative weight makes the sum NAN, and `share` then gives 0 for each blow.
    _totalRate += rate >= 0 ? rate : NAN;
  }
}

/// Rounded away from 0, so that all shares together reach the change.
std::int64_t FightMuiltDmg::share(std::int64_t change, double rate) const {
  const double exact = static_cast<double>(change) * rate / _totalRate;
  return std::isfinite(exact)
             ? static_cast<std::int64_t>(exact < 0 ? std::floor(exact) : std::ceil(exact))
             : 0;
}

std::vector<FightMuiltDmg::Blow> FightMuiltDmg::muiltDamage(int currentHp,
                                                            const Attributes& attrChanges) const {
  const std::int64_t change = FightUtil::getDamage(currentHp, attrChanges);
  std::vector<Blow> blows;
  std::int64_t dealt = 0;
  for (double rate : _rates) {
    const std::int64_t wanted = share(change, rate), left = change - dealt;
    // Capped at what is left, as the shares are rounded up in size: -10 with weights 1, 1, 1 gives
    // -4, -4 and then -2 instead of -4.
    const std::int64_t damage = std::abs(wanted) > std::abs(left) ? left : wanted;
    dealt += damage;
    blows.push_back({damage, withHp(attrChanges, currentHp + dealt)});
  }
  return blows;
}

}  // namespace fight
