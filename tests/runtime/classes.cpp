/*
 * Checks the register of classes, in which describe ties a path and field names to a C++ type.
 * describeRoles fills it; the tests then look classes up by type, path or object, create instances
 * and set fields from loosely typed values. The register outlives a test, and the last one
 * describes Skill differently, so each test begins by calling describeRoles.
 */
#include "runtime/objects/Classes.h"

#include <gtest/gtest.h>

namespace runtime {
namespace {

struct Skill : Counted {
  int id = 0;
};
struct Role : Counted {
  std::int8_t level = 0;
  std::uint32_t exp = 0;
  double id = 0;
  bool open = false;
  std::string name = "none";
  Ref<Skill> skill;
  std::vector<int> marks;
  std::vector<Ref<Skill>> skills;
};
struct Boss : Role {
  explicit Boss(const Value& stage) : stage(stage.integer()) {}
  int stage;
};

void describeRoles() {
  describe<Skill>("com.test.Skill").field("id", &Skill::id, Wire::Int);
  describe<Role>("com.test.Role")
      .field("level", &Role::level, Wire::Byte)
      .field("exp", &Role::exp, Wire::Int)
      .field("id", &Role::id, Wire::Long)
      .field("open", &Role::open)
      .field("name", &Role::name)
      .field("skill", &Role::skill, Wire::Record)
      .field("marks", &Role::marks, Wire::Short)
      .field("skills", &Role::skills, Wire::Record);
  // &Boss::name has the type of a pointer to a member of Role, since name is inherited; field has
  // to take it for Boss too.
  describe<Boss>("com.test.Boss").field("name", &Boss::name).field("stage", &Boss::stage);
}

TEST(Classes, FillRecordsByFieldName) {
  describeRoles();
  const ClassInfo& info = classOf<Role>();
  Ref<Counted> made = info.create();
  Role& role = *made.as<Role>();
  auto skill = make<Skill>();
  // The cases run on one Role in this order, and the last leaves its list for the check of
  // skills[0] below. Values are fitted to the field: 300 in eight bits is 300 - 256 = 44, 4.9
  // loses its fraction, and what does not fit a record or a list becomes null or an empty list.
  const std::tuple<const char*, Value, const char*> cases[] = {
      // field, what is stored, what it then reads
      {"level", 300, "44"},
      {"exp", 4000000000u, "4000000000"},
      {"id", 9007199254740991.0, "9007199254740991"},
      {"open", "false", "true"},
      {"name", 12, "12"},
      {"name", {}, ""},
      {"skill", make<Role>(), "null"},  // of another class
      {"marks", list("3", 4.9), "3,4"},
      {"marks", 5, ""},
      {"skills", list(skill, 5), "[object Object],"},
  };
  for (const auto& [name, value, read] : cases) {
    info.field(name)->set(role, value);
    EXPECT_EQ(info.field(name)->get(role).text(), read) << name;
  }
  EXPECT_EQ(role.skills[0], skill);
  EXPECT_EQ(info.field("other"), nullptr);
  EXPECT_TRUE(info.field("skills")->isList());
  EXPECT_EQ(info.field("skills")->record(), &classOf<Skill>());
}

TEST(Classes, AreFoundByPathAndMade) {
  describeRoles();
  const ClassInfo* boss = findClass("com.test.Boss");
  ASSERT_EQ(boss, &classOf<Boss>());
  EXPECT_EQ(boss->name(), "Boss");
  EXPECT_EQ(findClass("com.test.Nobody"), nullptr);
  EXPECT_FALSE(boss->create());  // its constructor wants an argument
  Ref<Counted> made = boss->create({7});
  EXPECT_EQ(made.as<Boss>()->stage, 7);
  // Goes by the object itself, as made is only a reference to Counted.
  EXPECT_EQ(&classOf(*made), boss);
  EXPECT_TRUE(classOf<Role>().isInstance(*made));
  EXPECT_FALSE(boss->isInstance(*make<Role>()));
}

TEST(Classes, ForgetTheirFieldsWhenDescribedAgain) {
  describeRoles();
  ASSERT_NE(classOf<Skill>().field("id"), nullptr);
  // A second describe replaces the fields rather than adding to them, so id is gone and one field
  // is left.
  describe<Skill>("com.test.Skill").field("number", &Skill::id);
  EXPECT_EQ(classOf<Skill>().field("id"), nullptr);
  EXPECT_EQ(classOf<Skill>().fields.size(), 1u);
}

}  // namespace
}  // namespace runtime
