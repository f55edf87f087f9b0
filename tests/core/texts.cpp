/*
 * Pins down the exact text that number, template, HTML, date and countdown helpers produce. Most
 * tests feed literal inputs and compare whole strings, with the odd inputs next to the plain ones.
 * The date test also sets the time zone held by Mobile, which the formatter reads, and puts it
 * back at the end.
 */
#include <cmath>
#include <gtest/gtest.h>

#include "core/Mobile.h"
#include "core/time/TimeFormater.h"
#include "core/utilities/StringUtil.h"

namespace {

using namespace core;

TEST(StringUtil, ShortensAmounts) {
  // Fractions are cut off, not rounded. From a million on the text counts in 万 (10,000) and 亿
  // (100,000,000), and a rest below one 万 is dropped: 123456789 is 1亿, 2345万 and an unwritten
  // 6789.
  const std::pair<double, const char*> cases[] = {{NAN, "0"},
                                                  {0, "0"},
                                                  {-3, "-3"},
                                                  {12.7, "12"},
                                                  {999999.9, "999999"},
                                                  {1000000, "100万"},
                                                  {1234567, "123万"},
                                                  {99999999, "9999万"},
                                                  {100000000, "1亿"},
                                                  {100009999, "1亿"},
                                                  {123456789, "1亿2345万"},
                                                  {200000000, "2亿"}};
  for (auto [value, text] : cases) EXPECT_EQ(StringUtil::formatWithChinese(value), text);
}

TEST(StringUtil, WritesNumbers) {
  EXPECT_EQ(StringUtil::formatNumberWithZero(7, 2), "07");
  EXPECT_EQ(StringUtil::formatNumberWithZero(123, 2), "123");
  // Digits after the point are grouped in threes too.
  EXPECT_EQ(StringUtil::replaceWithComma(1234567.891234), "1,234,567.891,234");
  EXPECT_EQ(StringUtil::replaceWithComma(-123), "-123");
}

TEST(StringUtil, FillsTemplates) {
  const std::vector<Value> args{3, "x"}, twelve(12, "n");
  // Arguments count from 1 and "##" gives a plain "#", read from the left: "###1" becomes "#" and
  // then "3". A number without an argument stays as written, but "#12" with two arguments is "#1"
  // followed by a 2.
  const std::pair<const char*, const char*> cases[] = {
      {"a#1b#2c", "a3bxc"}, {"100##", "100#"}, {"a#b", "a#b"}, {"#", "#"},     {"###1", "#3"},
      {"##1", "#1"},        {"#12", "32"},     {"#5", "#5"},   {"####", "##"}, {"", ""}};
  for (auto [input, text] : cases) EXPECT_EQ(StringUtil::replaceWidthPoundList(input, args), text);
  EXPECT_EQ(StringUtil::replaceWidthPoundList("#12!", twelve), "n!");
  // The number is too large for any integer type and must be left alone, not overflow.
  EXPECT_EQ(StringUtil::replaceWidthPoundList("#99999999999999999999999", {"1"}),
            "#99999999999999999999999");
  EXPECT_EQ(StringUtil::replaceWidthPoundSign("#2 #1", 1, "Li"), "Li 1");
}

TEST(StringUtil, WritesAndRemovesHtml) {
  EXPECT_EQ(StringUtil::setHtmlString("A", 0x0000FF), "<font color='#ff'>A</font>");
  std::string link = StringUtil::setHtmlString("A", 0xFF0000, "go");
  EXPECT_EQ(link, "<font color='#ff0000'><a href='event:go'>A</a></font>");
  // "<>" and a "<" that is not closed are text, not tags.
  EXPECT_EQ(StringUtil::removeHTML("1 <> 2 " + link + " < 3"), "1 <> 2 A < 3");
}

TEST(StringUtil, TrimsWideSpacesToo) {
  EXPECT_EQ(StringUtil::trim("\u3000 李 四\n "), "李 四");
  EXPECT_EQ(StringUtil::trim(" \t"), "");
}

TEST(TimeFormater, WritesDatesOfTheServersZone) {
  // The offset is what must be added to local time to get UTC, so -28800000 ms means eight hours
  // ahead: midnight UTC is written as 08:00.
  Mobile::initTimezone(-28800000);
  EXPECT_EQ(TimeFormater::format(1393977600000), "2014/03/05 08:00:00");
  EXPECT_EQ(TimeFormater::format(1393948800009, 1), "2014/03/05 00:00:00.009");
  Mobile::initTimezone(0);
}

TEST(TimeFormater, WritesCountdowns) {
  EXPECT_EQ(TimeFormater::getStopwatchString(3661.9), "01:01:01");
  // Hours are not wrapped into days and may take three digits.
  EXPECT_EQ(TimeFormater::getStopwatchString(360000), "100:00:00");
  EXPECT_EQ(TimeFormater::getStopwatchString(-5), "00:00:00");
  EXPECT_EQ(TimeFormater::getStopwatchString2(3661), "01:01");
}

}  // namespace
