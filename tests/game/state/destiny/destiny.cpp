/*
 * Checks the destiny path on a small table of its own: what its nodes add up to, when the next one
 * can be lit, which skills are on offer and when the page opens. Values are set first and then
 * read through the helpers or the shared model. Node 5 has no row, and the cases on the last node,
 * on lighting and on skills rest on that gap.
 */
#include "game/state/destiny/DestinyMgr.h"
#include "game/state/destiny/DestinyModel.h"
#include "game/state/destiny/DestinyUtil.h"
#include "game/state/goods/rules/RulesTest.h"

namespace game {
namespace {

struct DestinyState : RulesTest {
  DestinyState() {
    constants({{75, 10}, {256, 61}, {257, 62}});
    table("RoleConfig", "id angerId angerName", {{1, 111, "破空"}});
    table("DestinyConfig", "id star silver addHp addWakan skillID skillID1 icon icon1",
          {{1, 0, 0, 100},
           {2, 10, 5000, 50, 0, 201, 0, 7},
           {3, 0, 0, 0, 4, 301, 302, 8, 9},
           {4},
           {6, 0, 0, 1, 0, 601, 602}});
  }
  const Ref<DestinyModel> model = DestinyModel::instance();
};

TEST_F(DestinyState, SumsTheNodesThatExist) {
  EXPECT_EQ(DestinyUtil::destinyPropertyToId(2),
            (PropertyList{{101, 150}, {}, {}, {}, {}, {}, {}}));
  // The second argument is the node to start from. From 2 on, 101 gets 50 + 1 and 73 gets 4;
  // numbers without a row, such as 5, add nothing.
  EXPECT_EQ(withoutZeros(DestinyUtil::destinyPropertyToId(99, 2)),
            (PropertyList{{101, 51}, {73, 4}}));
  EXPECT_EQ(DestinyUtil::destinyPropertyById(3), (PropertyList{{73, 4}}));
  EXPECT_EQ(DestinyUtil::destinyPropertyById(4), PropertyList{});
  // Node 4 ends the path although 6 has a row, because 5 has none.
  EXPECT_TRUE(DestinyUtil::destinyIdIsMax(4));
  EXPECT_FALSE(DestinyUtil::destinyIdIsMax(3));
  LocalDataMgr::deleteAllCfgs<DestinyConfig>();
  EXPECT_FALSE(DestinyUtil::destinyIdIsMax(1));
}

TEST_F(DestinyState, KnowsWhenTheNextNodeCanBeLit) {
  // Node 2 costs 10 stars and 5000 silver. Three rows miss by one, in silver, stars or level, and
  // the last has no next node to light.
  for (auto [lit, stars, silver, gate, can] : {std::tuple{1, 10, 5000, 10, true},
                                               {1, 10, 4999, 10, false},
                                               {1, 9, 5000, 10, false},
                                               {1, 10, 5000, 11, false},
                                               {4, 10, 5000, 10, false}}) {
    constants({{75, gate}});
    set(Keys::SILVER, silver);
    model->activate(stars, lit);
    EXPECT_EQ(DestinyUtil::checkDestinyTip(), can) << lit << " " << stars << " " << silver;
  }
  EXPECT_EQ(toasts.take(), Texts{});
}

TEST_F(DestinyState, ListsTheSkillsOfThePlayersSexOnceTheMainCardIsKnown) {
  EXPECT_EQ(model->destinySkills(), Ints{});
  ownHero(1, 1, 1);
  UserModel::getIns()->sex = Sex::MALE;
  EXPECT_EQ(model->getDestinySkillById(301)->destinyId, 3);
  // 601 stays out, since node 6 lies behind the gap.
  EXPECT_EQ(model->destinySkills(), (Ints{0, 201, 301}));
  EXPECT_EQ(model->getDestinySkillById(0)->skillName, "破空");
  EXPECT_EQ(model->roleConfigId, 111);

  // Without this the list built for the other sex would still be there.
  model->destroy();
  UserModel::getIns()->sex = Sex::FEMALE;
  // Node 2 has 0 as its second skill, so nothing takes the place of 201.
  EXPECT_EQ(model->destinySkills(), (Ints{0, 302}));
  EXPECT_EQ(model->getDestinySkillById(0)->icon, 62);
  EXPECT_EQ(model->getDestinySkillById(302)->icon, 9);
  EXPECT_FALSE(model->getDestinySkillById(301));
}

TEST_F(DestinyState, ClosesTheSkillWindowWhenAChoiceIsAccepted) {
  spies.watch<pages::destinySkill>();
  model->destinyInfo(12, 3, 0);
  pages::destinySkill.open({});
  model->destinySkillId(301);
  EXPECT_EQ((Ints{model->curStar, model->curDestinyId, model->curSkillId}), (Ints{12, 3, 301}));
  EXPECT_FALSE(pages::destinySkill.shown());
}

TEST_F(DestinyState, OpensAtItsLevel) {
  table("LanguageConfig", "id desc", {{1, "#1级开启"}});
  spies.watch<pages::destiny>();
  constants({{75, 11}});
  DestinyMgr::instance().openDestinyView();
  EXPECT_EQ(toasts.take(), Texts{"11级开启"});
  EXPECT_EQ(spies.take(), Texts{});
  constants({{75, 10}});
  DestinyMgr::instance().openDestinyView();
  EXPECT_EQ(spies.take(), Texts{"destiny"});
}

}  // namespace
}  // namespace game
