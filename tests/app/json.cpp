/*
 * Pins down two limits of readJson: arrays nested deeper than a hundred levels read as none, and a
 * long array of small objects is read within seconds.
 */
#include "app/Json.h"

#include <chrono>
#include <gtest/gtest.h>

namespace app {
namespace {

std::string nested(int levels) {
  return std::string(levels, '[') + std::string(levels, ']');
}

TEST(Json, IsNoneBeyondAHundredLevels) {
  EXPECT_TRUE(readJson(nested(100)).list());
  EXPECT_TRUE(readJson(nested(101)).isNone());
  // The escaped quote comes first, so a reader that ended the text there would go on to count 200
  // open braces.
  const std::string text = "\\\"" + std::string(200, '{');  // in a text they are mere signs
  EXPECT_EQ(readJson("[\"" + text + "\", 1]").list()->size(), 2);
}

TEST(Json, IsReadAtOnceHoweverManyObjectsItHas) {
  std::string objects = "[{}";
  while (objects.size() < 300000) objects += ",{\"a\":1}";
  const auto begin = std::chrono::steady_clock::now();
  EXPECT_TRUE(readJson(objects + "]").list());
  EXPECT_LT(std::chrono::steady_clock::now() - begin, std::chrono::seconds(3));
}

}  // namespace
}  // namespace app
