/*
 * Checks what the hero window offers and tells, mostly by asking a HeroSheet directly instead of
 * looking at the screen. A sheet is made from a hero and a mode, and both decide: the same card
 * offers less when it is not owned, was just recruited or belongs to another player. Clones serve
 * as the odd cases, so the player's real cards stay as they are.
 */
#include "HeroesTest.h"
#include "features/heroes/HeroSheet.h"
#include "game/state/destiny/DestinyModel.h"
#include "game/state/goods/rules/HeroUtil.h"

namespace features::heroes {
namespace {

using HeroSheets = HeroesTest;
using Mode = pages::HeroInfoMode;

TEST_F(HeroSheets, OfferWhatTheModeAndTheCardAllow) {
  const Ref<Hero> expCard =
      heroWhere([](const Hero&, const RoleConfig& role) { return role.expCard; });
  const Ref<Hero> stranger = HeroUtil::heroClone(fighter()),
                  atTheTop = HeroUtil::heroClone(fighter());
  // An id of 0 marks a card that the player does not own.
  stranger->id = 0;
  // No further rank exists from here, which must take away the rank button alone.
  atTheTop->ranks = 99;
  const struct {
    const char* what;
    pages::HeroInfo info;
    // Flags left out are false, so {} means no button at all. The third is rankUp, the one action
    // that the main card offers.
    HeroSheet::Actions offered;
  } cases[] = {
      {"a fighter", {fighter()}, {true, true, true, true}},
      {"in the formation editor", {fighter(), Mode::NO_CHANGE}, {false, true, true, true}},
      {"just recruited", {fighter(), Mode::RECRUIT}, {}},
      {"the main card", {mainCard()}, {.rankUp = true}},
      {"four stars, in no slot", {spare(4)}, {false, true, true, true}},
      {"three stars", {spare(3)}, {false, true, true, false}},
      {"the top rank", {atTheTop}, {true, true, false, true}},
      {"an experience card", {expCard}, {}},
      {"not owned", {stranger}, {}},
  };
  for (const auto& each : cases)
    EXPECT_TRUE(HeroSheet(each.info).actions() == each.offered) << each.what;
}

TEST_F(HeroSheets, GiveDestinyToTheOwnMainCardAlone) {
  DestinyModel::instance()->curSkillId = 111;
  const Ref<Hero> other = HeroUtil::heroClone(mainCard());
  // Any id but the own card's will do. The base stays the same, so every difference below comes
  // from whose card it is.
  other->id = 5;
  const HeroSheet own({mainCard()}), others({other, Mode::OTHER_PLAYER, 0, "<b>剑心"});
  // The destiny skill set above adds 3 here and also changes the anger skill, but neither may
  // reach the other player's card.
  EXPECT_EQ(own.trait(Keys::VITALITY), own.role().vitality + 3);
  EXPECT_EQ(others.trait(Keys::VITALITY), own.role().vitality);
  EXPECT_NE(own.angerSkill().find("一剑霜寒"), std::string::npos);
  EXPECT_NE(others.angerSkill().find("天外飞剑"), std::string::npos);
  // The name is drawn as markup, so tags that a player typed have to come out escaped.
  EXPECT_NE(others.name().find("&lt;b&gt;剑心"), std::string::npos);
}

TEST_F(HeroSheets, TellAtWhichRankAClosedTalentOpens) {
  // A talent of the hero's own rank is open and has no notice. The one of rank 3 names its rank.
  const std::string talents = HeroSheet({fighter()}).talents();  // of rank 2
  EXPECT_EQ(talents.find(textOf(1019, 2)), std::string::npos);
  EXPECT_NE(talents.find(textOf(1019, 3)), std::string::npos);
}

TEST_F(HeroSheets, ShowAHeroThatTheTableLacks) {
  auto unknown = make<Hero>();
  // No role has this id. Texts must fall back to their defaults and the window must still open and
  // close.
  unknown->base = 987654;
  pages::heroInfo.open({unknown, Mode::RECRUIT});
  EXPECT_EQ(HeroSheet({unknown}).fates(), textOf(4008));
  EXPECT_EQ(HeroSheet({unknown}).talents(), textOf(1018));
  play("tap PartnerInfoView/closeBtn \n gone PartnerInfoView");
}

}  // namespace
}  // namespace features::heroes
