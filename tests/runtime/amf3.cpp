#include "runtime/formats/Amf3.h"

#include <gtest/gtest.h>
#include <random>
#include <sstream>

#include "runtime/objects/Classes.h"
#include "support/Hex.h"

namespace runtime {
namespace {

struct Round : Counted {
  int attacker = 0;
  std::vector<Ref<Round>> next;
};

/// The bytes written as pairs of hexadecimal digits; a word between quotes stands for its letters.
std::string bytesOf(const std::string& written) {
  std::istringstream words(written);
  std::string bytes;
  for (std::string word; words >> word;) {
    if (word[0] == '"') {
      bytes += word.substr(1, word.size() - 2);
    } else {
      bytes += hex(word);
    }
  }
  return bytes;
}

std::optional<Value> read(const std::string& content) {
  Bytes bytes(content);
  return readAmf3(bytes);
}

/// Shows a value with everything in it.
std::string shown(const Value& value) {
  std::string text;
  if (Ref<List> list = value.list()) {
    for (const Value& item : list->items) text += (text.empty() ? "" : " ") + shown(item);
    return "[" + text + "]";
  }
  if (Ref<Dictionary> map = value.dictionary()) {
    for (const auto& [key, item] : map->items) {
      text += (text.empty() ? "" : " ") + shown(key) + ":" + shown(item);
    }
    return map->form == Dictionary::Form::Map ? "{" + text + "}" : "(" + text + ")";
  }
  if (Ref<Bytes> bytes = value.as<Bytes>()) return "<" + bytes->content() + ">";
  return value.isText() ? "'" + value.text() + "'" : value.text();
}

struct Sample {
  const char* bytes;
  const char* value;
};

/// What is written comes out in the very same bytes.
TEST(Amf3, ReadsAndWritesThePublishedFormat) {
  const Sample samples[] = {
      {"01", "null"},
      {"02", "false"},
      {"03", "true"},
      {"04 7F", "127"},
      {"04 81 00", "128"},
      {"04 FF 7F", "16383"},
      {"04 81 80 00", "16384"},
      {"04 FF FF 7F", "2097151"},
      {"04 80 C0 80 00", "2097152"},
      {"04 BF FF FF FF", "268435455"},
      {"04 FF FF FF FF", "-1"},
      {"04 C0 80 80 00", "-268435456"},
      {"05 41 B0 00 00 00 00 00 00", "268435456"},
      {"05 BF F8 00 00 00 00 00 00", "-1.5"},
      {"06 01", "''"},
      {"06 07 \"abc\"", "'abc'"},
      {"09 07 01 06 05 \"ab\" 06 00 06 01", "['ab' 'ab' '']"},
      {"09 05 01 09 03 01 04 05 09 02", "[[5] [5]]"},
      {"0C 07 \"xyz\"", "<xyz>"},
      {"11 05 00 06 03 \"a\" 04 01 04 02 06 00", "{'a':1 2:'a'}"},
      {"0A 0B 01 03 \"a\" 04 01 05 \"bc\" 0A 01 00 03 01 01", "('a':1 'bc':('a':true))"},
  };
  for (const Sample& sample : samples) {
    std::string bytes = bytesOf(sample.bytes);
    std::optional<Value> value = read(bytes);
    ASSERT_TRUE(value) << sample.bytes;
    EXPECT_EQ(shown(*value), sample.value);
    EXPECT_EQ(writeAmf3(*value), bytes) << sample.value;
  }
}

TEST(Amf3, ReadsWhatOthersWrite) {
  const Sample samples[] = {
      {"00", "null"},
      {"08 01 42 74 49 0D FF 40 00 00", "1394000000000"},         // a date
      {"09 05 01 08 01 3F F0 00 00 00 00 00 00 08 02", "[1 1]"},  // the same one twice
      {"09 03 03 \"x\" 04 07 01 04 08", "{'x':7 0:8}"},           // named elements first
      {"0D 05 00 00 00 00 01 FF FF FF FF", "[1 -1]"},             // vectors
      {"0E 03 01 FF FF FF FF", "[4294967295]"},
      {"0F 03 00 3F F8 00 00 00 00 00 00", "[1.5]"},
      {"10 05 00 07 \"any\" 04 01 03", "[1 true]"},
      {"0A 13 07 \"Row\" 03 \"a\" 04 05", "('a':5)"},  // of an unknown class
      {"0A 1B 07 \"Row\" 03 \"a\" 04 05 03 \"b\" 03 01", "('a':5 'b':true)"},
      {"09 05 01 0A 13 01 03 \"a\" 04 05 0A 01 04 06", "[('a':5) ('a':6)]"},
      {"04 07 FF FF", "7"},  // more behind it
  };
  for (const Sample& sample : samples) {
    std::optional<Value> value = read(bytesOf(sample.bytes));
    ASSERT_TRUE(value) << sample.bytes;
    EXPECT_EQ(shown(*value), sample.value);
  }
}

TEST(Amf3, RefusesDamagedData) {
  const char* samples[] = {
      "",
      "07 01",              // a kind that is not read
      "05 00 00",           // a cut number
      "06 09 \"ab\"",       // a cut text
      "06 02",              // a text that never was
      "09 02",              // an object that never was
      "09 FF FF FF FF 01",  // more elements than bytes
      "09 03 01 09 00",     // a list in itself
      "0A 07 03 \"X\"",     // of a format of its own
      "0A 05",              // a class that never was
      "0A FF FF FF F3 01",  // more names than bytes
      "0D FF FF FF FF 00 00 00 00 01",
      "11 FF FF FF FF 00 01",
  };
  for (const char* sample : samples) EXPECT_FALSE(read(bytesOf(sample))) << sample;
}

TEST(Amf3, BoundsHowDeepContentNests) {
  auto nested = [](int depth) {
    std::string bytes;
    for (int i = 0; i < depth; ++i) bytes += bytesOf("09 03 01");
    return read(bytes + bytesOf("01"));
  };
  EXPECT_TRUE(nested(100));
  EXPECT_FALSE(nested(101));
  EXPECT_FALSE(nested(100000));

  // Lists side by side, each holding the one before it: freeing the last frees all, one in another
  auto chained = [](int count) {
    auto number = [](int value) {
      return std::string{char(value >> 14 | 0x80), char(value >> 7 | 0x80), char(value & 0x7F)};
    };
    std::string bytes = bytesOf("09") + number(count << 1 | 1) + bytesOf("01 09 01 01");
    for (int i = 1; i < count; ++i) bytes += bytesOf("09 03 01 09") + number(i << 1);
    return read(bytes);
  };
  EXPECT_TRUE(chained(99));
  EXPECT_FALSE(chained(9000));

  auto list = make<List>();
  list->push(list);
  EXPECT_THROW(writeAmf3(list), std::invalid_argument);
  list->items.clear();
}

TEST(Amf3, KeepsDescribedRecords) {
  describe<Round>("com.test.Round").field("attacker", &Round::attacker).field("next", &Round::next);
  auto first = make<Round>(), second = make<Round>();
  first->attacker = 3;
  first->next = {second, second};
  second->attacker = 4;

  std::string bytes = writeAmf3(first);
  EXPECT_EQ(bytes, bytesOf("0A 23 1D \"com.test.Round\" 11 \"attacker\" 09 \"next\" "
                           "04 03 09 05 01 0A 01 04 04 09 01 01 0A 04"));
  Ref<Round> round = read(bytes)->as<Round>();
  ASSERT_TRUE(round);
  EXPECT_EQ(round->attacker, 3);
  ASSERT_EQ(round->next.size(), 2u);
  EXPECT_EQ(round->next[0], round->next[1]);
  EXPECT_EQ(round->next[0]->attacker, 4);

  // A named member finds its field too; an unknown one is passed over
  std::optional<Value> open =
      read(bytesOf("0A 0B 1D \"com.test.Round\" 03 \"x\" 03 11 \"attacker\" 04 09 01"));
  EXPECT_EQ(open->as<Round>()->attacker, 9);
}

/// Builds with the sanitizers tell when any of it reads or writes where it must not.
TEST(Amf3, SurvivesAnyInput) {
  auto rows = list(1.5, "text", make<Bytes>("abc"), true, nullptr, -70000);
  auto row = make<Dictionary>(Dictionary::Form::Record), table = make<Dictionary>();
  row->put("name", rows);
  row->put("id", 12);
  table->put("rows", list(row, rows, row));
  table->put(7, make<Round>());
  const std::string whole = writeAmf3(table);
  for (std::size_t cut = 0; cut < whole.size(); ++cut) EXPECT_FALSE(read(whole.substr(0, cut)));

  std::mt19937 random(1);
  for (int i = 0; i < 20000; ++i) {
    std::string damaged = whole;
    for (int hits = 1 + random() % 4; hits; --hits) {
      damaged[random() % damaged.size()] =
          static_cast<char>(random() % 2 ? random() : random() % 24);
    }
    read(damaged);
  }
}

TEST(Amf3, RefusesWhatWouldGrowOutOfProportion) {
  auto row = make<Dictionary>(Dictionary::Form::Record);
  row->put("desc", std::string(1 << 20, 'x'));
  for (const std::vector<Value>& rows :
       {std::vector<Value>(1000000), std::vector<Value>(10000, row)}) {
    Bytes file(writeAmf3(make<List>(rows)));
    EXPECT_FALSE(readAmf3(file));
  }
}
}  // namespace
}  // namespace runtime
