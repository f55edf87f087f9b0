#pragma once

#include <optional>

#include "data/tables/Configs.h"
#include "game/state/goods/rules/Properties.h"

namespace game {

struct PhaseConfig;

/// The rules of hero cards. The server counts every total; these serve previews, limits and dots.
struct HeroUtil {
  /// Which table a card's base id points into.
  enum CardKind : int { HERO = 0, MONSTER = 1 };

  // Levels and rows

  /// The level that a gain is expected to reach. An exact fit of what the card holds does not
  /// count.
  static int cardExpGetToLevel(const Ref<Hero>& hero, int expGet);
  static bool cardFullLevel(const Ref<Hero>& hero);
  /// All the experience that went into the card.
  static int cardCurLevelExp(const Ref<Hero>& hero);

  /// A copy of the card's row whose name is html in the colour of its star level. The main card has
  /// the player's name and the anger skill chosen by destiny.
  static Ref<RoleConfig> getRoleConfig(const Ref<Hero>& hero);
  static Ref<RoleConfig> getRoleConfigById(double heroId);
  /// The same for a card that is not owned; a main role card takes the given name.
  static Ref<RoleConfig> getRoleConfigByTypeBaseId(int baseId, int type = HERO,
                                                   const std::string& playerName = {});
  static bool isMainCard(int baseId) { return baseId == 1 || baseId == 2; }
  /// The row of the next rank; nothing at the top.
  static Ref<PhaseConfig> getPhaseConfig(const Ref<Hero>& hero);

  // Properties

  static HashMap<int, Ref<AttributeVO>> getHeroPropertys(const Ref<Hero>& hero);
  /// What the card has by itself at any level and rank.
  static Properties cardPropertyValues(const Ref<Hero>& hero, int level, int ranks,
                                       int type = HERO);
  /// The totals that the server sent, which are those to show.
  static Properties cardTotalPropertyByHero(const Ref<Hero>& hero);

  /// The totals as the client would count them: with fates, talents, destiny, gear and sets.
  static std::optional<Properties> cardTotalPropertyValues(const Ref<Hero>& hero,
                                                           const Equips& equipArr,
                                                           const Treasures& treasureArr,
                                                           const Muhons& muhonArr);
  static std::optional<Properties> cardTotalPropertyValuesByHero(const Ref<Hero>& hero);
  /// The ratios among those bonuses. Equipment has none.
  static std::optional<PropertyRatios> cardTotalPropertysPercent(const Ref<Hero>& hero,
                                                                 const Equips& equipArr,
                                                                 const Treasures& treasureArr,
                                                                 const Muhons& muhonArr);
  static std::optional<PropertyRatios> cardTotalPropertyPercentByHero(const Ref<Hero>& hero);

  /// What talents and the sets among these pieces give. It reads no model.
  static AttributeSum talentsAndSets(const Hero& hero, const Equips& equips);

  // The bag

  /// Whether the hero may be fed to another.
  static bool strengthRoleSelect(const Ref<Hero>& hero);
  static bool hasSwallowHero();
  /// The icon of a card and of its chips; "" without a row.
  static std::string heroImageSource(int baseId);
  static std::string heroImageSourceByImg(int img);
  static int maxRoleOrinigalCount();
  static int maxRoleCount();
  /// Offers more room for gold, and asks the server when the player agrees.
  static void extendRole();
  static bool isRoleBagFull(bool tipViewShow = true);
  /// Whether the main card is below that rank and can take its next one now.
  static bool heroMainRolePhase(int phaseValue);
  /// A record of its own for previews.
  static Ref<Hero> heroClone(const Ref<Hero>& hero);
  static bool popPartnerTip() { return partnerChipTip(); }
  static bool partnerChipTip();
};

}  // namespace game
