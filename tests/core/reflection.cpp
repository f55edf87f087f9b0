/*
 * Checks the description of classes at run time and the helpers that create, fill, compare and
 * copy objects through it. The fixture describes a base and a derived class with their fields, and
 * the helpers reach fields by these names only. Values are converted to the field's type on the
 * way, and records can be filled from dictionaries or the other way round.
 */
#include <gmock/gmock.h>

#include "core/utilities/ObjectProxy.h"

namespace {

using namespace core;

struct Person : runtime::Counted {};

struct Role : Person {
  Role() = default;
  // Used when two arguments are given by reflection; they arrive as Values and are converted here.
  Role(const Value& id, const Value& name) : id(id.integer()), name(name.text()) {}
  int id = 0;
  std::string name;
  std::vector<double> growth;
  Ref<Role> master;
};

struct Reflection : testing::Test {
  Reflection() {
    runtime::describe<Person>("com.test.Person");
    runtime::describe<Role>("com.test.Role")
        .extends<Person>()
        .field("id", &Role::id)
        .field("name", &Role::name)
        .field("growth", &Role::growth)
        .field("master", &Role::master);
  }
  // Bound before the constructor body describes the class. It refers to the one shared entry, so
  // it shows the description added afterwards.
  const ClassInfo& type = runtime::classOf<Role>();
};

TEST_F(Reflection, FindsClassesByPathAndObject) {
  EXPECT_EQ(ClassUtil::getClassPath(type), "com.test.Role");
  EXPECT_EQ(ClassUtil::getClassName(*make<Role>()), "Role");
  EXPECT_EQ(&ClassUtil::getObjClass("com.test.Role"), &type);
  EXPECT_EQ(&ClassUtil::getObjClass(*make<Role>()), &type);
  EXPECT_FALSE(ClassUtil::hasClass("com.test.Nobody"));
  EXPECT_THROW(ClassUtil::getClass("com.test.Nobody"), std::out_of_range);
}

TEST_F(Reflection, CreatesWithTheArgumentsInTheirOrder) {
  Ref<Role> role = ObjectUtil::createInstance(type, {7, "Li"}).as<Role>();
  EXPECT_EQ(role->id, 7);
  EXPECT_EQ(role->name, "Li");
  EXPECT_TRUE(ObjectUtil::createInstance(type));
  // Eleven arguments are too many, and the result is null rather than an exception.
  EXPECT_FALSE(ObjectUtil::createInstance(type, std::vector<Value>(11)));
}

TEST_F(Reflection, FillsARecordFromARow) {
  auto row = make<Dictionary>();
  // Text is converted to the number that the field needs, also inside the list. A key without a
  // matching field is skipped.
  row->put("id", "12");
  row->put("growth", runtime::list(1.5, "2"));
  row->put("unknown", true);
  Ref<Role> role = ObjectUtil::alikePropertyAssign(row, type).as<Role>();
  EXPECT_EQ(role->id, 12);
  EXPECT_THAT(role->growth, testing::ElementsAre(1.5, 2));

  // In this direction the row decides what is copied: "id" is overwritten with 3, but "name" is
  // not added because the row lacks it.
  ObjectUtil::alikePropertyAssign(make<Role>(3, "Wu"), row);
  EXPECT_EQ(row->at("id"), Value(3));
  EXPECT_FALSE(row->contains("name"));
  // The number 3 matches the text "3". A missing key matches nothing, not even an empty value.
  EXPECT_TRUE(ObjectUtil::matchProperty(row, "id", "3"));
  EXPECT_FALSE(ObjectUtil::matchProperty(row, "name", Value()));
}

TEST_F(Reflection, ClonesDeeply) {
  auto role = make<Role>(7, "Li");
  role->master = make<Role>(8, "Wu");
  Ref<Role> copy = ObjectUtil::clone(role).as<Role>();
  ASSERT_TRUE(copy && copy->master);
  // The nested record is copied too, not shared with the original.
  EXPECT_NE(copy->master, role->master);
  EXPECT_EQ(copy->master->name, "Wu");
}

TEST_F(Reflection, CopiesFieldsExceptNamesAndNulls) {
  auto role = make<Role>(7, "Li"), target = make<Role>(1, "Wu");
  target->master = role;
  ObjectProxy::clone(*role, *target);
  EXPECT_EQ(target->id, 7);
  // The field called "name" is left out, and a null in the source does not overwrite the target's
  // master.
  EXPECT_EQ(target->name, "Wu");
  EXPECT_EQ(target->master, role);  // the source had none to give

  Ref<ObjectProxy> proxy = ObjectProxy::decodeDescribe(*role);
  // The proxy holds the name apart from its fields, together with the path of the base class.
  EXPECT_EQ(proxy->name, "Li");
  EXPECT_EQ(proxy->base, "com.test.Person");
  EXPECT_EQ(*proxy->fields.find("id"), Value(7));
}

}  // namespace
