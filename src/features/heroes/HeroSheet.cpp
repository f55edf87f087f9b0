/*
 * Gathers what the info window tells of a hero: name, traits, properties, possible actions and the
 * skill, fate and talent texts. The constructor settles the hero and its role row; the other
 * methods work from these and ask the models anew at each call. Whether the view is the player's
 * own decides where the role row comes from and whether partners and equipment are marked in the
 * fates.
 */
#include "features/heroes/HeroSheet.h"

#include "core/utilities/Split.h"
#include "game/state/Texts.h"
#include "game/state/destiny/DestinyModel.h"
#include "game/state/destiny/DestinyUtil.h"
#include "game/state/goods/GoodsConfigs.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/SkillConfig.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/rules/BattleUtil.h"
#include "game/state/goods/rules/FateUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/cards/HeroParts.h"

namespace features::heroes {

namespace {

void addLine(std::string& text, const std::string& line) {
  // The break goes before a line and not after it, so the finished text does not end with one.
  text += (text.empty() ? "" : "\n") + line;
}

}  // namespace

// Missing records are replaced by blank ones, so the other methods read _hero and _role unchecked.
// The role comes last because isOwnView() already needs _info and _hero.
HeroSheet::HeroSheet(pages::HeroInfo info)
    : _info(std::move(info)), _hero(_info.hero ? _info.hero : make<Hero>()) {
  _role = isOwnView() ? HeroUtil::getRoleConfig(_hero)
                      : HeroUtil::getRoleConfigByTypeBaseId(_hero->base, _info.playerType,
                                                            _info.playerName.value_or(""));
  if (!_role) _role = make<RoleConfig>();
}

bool HeroSheet::isOwned() const {
  return std::ranges::count(HeroModel::instance()->listHeros(), _hero->id) > 0;
}

bool HeroSheet::isOwnView() const {
  if (_info.playerType != HeroUtil::HERO) return false;
  // A given player name decides by itself; only without one does it matter whether the hero is in
  // the player's list.
  return _info.playerName ? *_info.playerName == UserModel::getIns()->playerName : isOwned();
}

bool HeroSheet::isMainCard() const {
  return HeroModel::instance()->isMainRoleCard(_hero->id);
}

std::string HeroSheet::name() const {
  constexpr int ChipSuffixText = 14;
  const bool isChip = _info.type == pages::HeroInfoMode::HEROCHIP;
  const std::string suffix = isChip ? colored(textOf(ChipSuffixText), _role->starLevel) : "";
  return withRanks(_role->name + suffix, _hero->ranks);
}

int HeroSheet::trait(int key) const {
  // Any key other than vitality and strength is answered with wakan.
  int value = key == PlayerAttributeKeys::VITALITY   ? _role->vitality
              : key == PlayerAttributeKeys::STRENGTH ? _role->strength
                                                     : _role->wakan;
  if (!isMainCard()) return value;
  // Bonuses of the same key add up: a strength of 50 with 5 and 3 gives 58.
  for (const Property& bonus :
       DestinyUtil::destinyPropertyToId(DestinyModel::instance()->curDestinyId)) {
    if (bonus.key == key) value += bonus.value;
  }
  return value;
}

Properties HeroSheet::properties() const {
  // Attributes that the hero carries take precedence; without them the values are computed from
  // its level and rank.
  if (!_hero->attrs.empty()) return HeroUtil::cardTotalPropertyByHero(_hero);
  return HeroUtil::cardPropertyValues(_hero, _hero->level, _hero->ranks, _info.playerType);
}

HeroSheet::Actions HeroSheet::actions() const {
  using Mode = pages::HeroInfoMode;
  constexpr int LeastStarsForElements = 4;
  const int mode = _info.type;
  // The mode alone does not prove that the player holds the hero, hence the last test. The empty
  // result offers no action.
  if (mode == Mode::RECRUIT || mode == Mode::HEROCHIP || mode == Mode::OTHER_PLAYER || !isOwned())
    return {};
  const bool grows = !_role->expCard;
  // A role with expCard set can be changed but not raised in any way. The main card can be neither
  // changed nor strengthened, yet may still gain rank and elements.
  return {.change = mode != Mode::NO_CHANGE && !isMainCard() && _hero->index != 0,
          .strengthen = grows && !isMainCard(),
          .rankUp = grows && HeroUtil::getPhaseConfig(_hero),
          .elements = grows && _role->starLevel >= LeastStarsForElements &&
                      _role->job != ElementsType::NOTHING};
}

std::string HeroSheet::skillLine(const std::string& name, int skillId) {
  const auto skill = LocalDataMgr::getCfg<SkillConfig>(skillId);
  // An unknown skill gives an empty text, which HeroSections leaves out without a gap.
  return skill ? colored(name, ColorType::PURPLE) + " " + skill->desc : "";
}

std::string HeroSheet::fates() const {
  constexpr int NoFatesText = 4008;
  if (_role->fate.empty() || _role->fate == "0") return textOf(NoFatesText);

  std::vector<int> partners, equips, treasures;  // whose names turn green
  // For any other hero the lists stay empty, so no name is marked as present.
  if (isOwnView() && _hero->index > 0) {
    partners = BattleUtil::getBattlesHeroBaseIds();
    equips = BattleUtil::getHeroEquipBaseIds(_hero->id);
    treasures = BattleUtil::getHeroTreasureBaseIds(_hero->id);
  }
  std::string text;
  for (int id : splitIntegers(_role->fate)) {
    const auto fate = LocalDataMgr::getCfg<FateConfig>(id);
    if (!fate) continue;
    const bool active = HeroModel::instance()->refineRateByCardId(_hero, id);
    const std::string desc =
        FateUtil::replaceDescByBaseIds(fate, fate->desc, partners, equips, treasures);
    addLine(text, colored(fate->name, active ? ColorType::GOLDEN : ColorType::GRAY) +
                      colored(" : " + desc, active ? ColorType::WHITE : ColorType::GRAY));
  }
  return text;
}

std::string HeroSheet::talents() const {
  constexpr int NoTalentsText = 1018, OpensAtText = 1019;
  std::string text;
  int order = 0;
  for (int id : splitIntegers(_role->talent)) {
    // Counted before the row is looked up, so that an unknown talent still takes its place: of
    // three ids with the second unknown, the last keeps order 3.
    ++order;
    const auto talent = LocalDataMgr::getCfg<GeniusConfig>(id);
    if (!talent) continue;
    const auto opening =
        LocalDataMgr::getAlikeCfgs<PhaseConfig>({_role->starLevel, order}, {"type", "talentOrder"});
    // When no rank opens this place for the star level, the places after it are not looked at
    // either.
    if (opening.empty()) break;
    const int rank = opening.front()->phase;
    // Reaching the rank is enough: a talent that opens at 3 is green for a hero of rank 3, and
    // gray with that rank named for one of rank 2.
    addLine(text, _hero->ranks >= rank
                      ? colored(talent->name, ColorType::GREEN) + " " + talent->desc
                      : colored(talent->name + " " + textOf(OpensAtText, rank) + talent->desc,
                                ColorType::GRAY));
  }
  return text.empty() ? textOf(NoTalentsText) : text;
}

}  // namespace features::heroes
