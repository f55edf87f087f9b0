/*
 * Fills the parts that hero skins share, found by fixed names in whatever skin is passed in. No
 * state is kept here: a caller picks the functions for the parts that its skin has, and calls them
 * again when the hero changes.
 */
#include "game/widgets/cards/HeroParts.h"

#include "game/state/Texts.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/widgets/cards/HeroCard.h"
#include "game/widgets/cards/StarComp.h"
#include "game/widgets/numbers/NumberComp.h"

namespace game {

namespace {

// In the order of the values in `Properties`, which are read by the same index; another order here
// would put values into the wrong texts.
constexpr std::array PropertyTexts{"hpTxt", "attackTxt", "defensTxt", "spellDefensTxt"};

}  // namespace

Ref<RoleConfig> shownRow(const Ref<Hero>& hero) {
  const Ref<RoleConfig> role = HeroUtil::getRoleConfig(hero);
  // Callers can read the fields without a check for null.
  return role ? role : make<RoleConfig>();
}

std::string withRanks(const std::string& name, int ranks) {
  // Ranks of 0 or less leave the plain name.
  return ranks > 0 ? name + colored(" +" + std::to_string(ranks), ColorType::GREEN) : name;
}

void showPotential(const Skin& skin, int potential) {
  numberIn(skin, "potential", "battle.potentialNumber")->setValue(potential);
}

void showElement(const Skin& skin, int job) {
  skin.part("jobMC")->gotoAndStop(job);
}

void showFigure(const Skin& skin, const RoleConfig& role) {
  const Ref<HeroCard> card = heroCardIn(skin, "figure");
  // The card stays in the skin between calls, so without a new picture the last hero's has to be
  // cleared.
  role.img != 0 ? card->update(role.img) : card->clear();
}

void showStars(const Skin& skin, int starLevel) {
  // A total of 0 leaves just the lit stars, in the middle of the place.
  starsIn(skin, "startMC", starLevel, 0, true);
}

void showProperties(const Skin& skin, const std::optional<Properties>& values) {
  for (std::size_t i = 0; i < PropertyTexts.size(); ++i)
    skin.text(PropertyTexts[i])->setText(values ? std::to_string((*values)[i]) : "");
}

void showGains(const Skin& skin, const Properties& from, const Properties& to) {
  for (std::size_t i = 0; i < PropertyTexts.size(); ++i)
    skin.text(PropertyTexts[i])->setText("+" + std::to_string(to[i] - from[i]));
}

}  // namespace game
