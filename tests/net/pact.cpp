/*
 * Tests the layouts that describe a payload: readPact parses the text of one, PactEncoder writes a
 * list of arguments by it, and PactDecoder reads bytes back into a list. Tables of cases cover the
 * conversion of numbers, nested lists and input that ends too early. The helper shown turns a
 * decoded value into text, so that one comparison covers its whole tree.
 */
#include "net/Pact.h"

#include <gmock/gmock.h>

#include "support/Errors.h"
#include "support/Hex.h"

namespace net {
namespace {

using runtime::Bytes;
using runtime::list;
using runtime::List;
using runtime::Ref;
using runtime::Value;

/// A value with all that it holds, as "(1 'text' (true -))".
std::string shown(const Value& value) {
  // Texts get quotes to tell '7' from the number 7, and an absent value is "-", unlike the empty
  // list "()". Lists are shown by recursion.
  if (value.isNone()) return "-";
  if (value.isText()) return "'" + value.text() + "'";
  Ref<List> values = value.list();
  if (!values) return value.text();
  std::string all;
  for (const Value& each : values->items) all += (all.empty() ? "" : " ") + shown(each);
  return "(" + all + ")";
}

TEST(Pact, WritesArgumentsByTheirLayout) {
  // Numbers are cut to the width of their field: 300 becomes 2C, 70000 becomes 1170 (70000 - 65536
  // = 4464), and -1.9 loses its fraction. Missing arguments are written as 0, or NaN for FLOAT and
  // DOUBLE, but without a list nothing is written. An element without fields leaves just the
  // count.
  const std::tuple<const char*, Ref<List>, const char*> cases[] = {
      {"BOOLEAN BYTE SHORT INT", list(5, 300, 70000, 4294967294.0), "01 2C 1170 FFFFFFFE"},
      {"BYTE SHORT INT", list(-1.9, "7", true), "FF 0007 00000001"},
      {"LONG LONG LONG", list(0, 4294967295.0, 4294967296.0),
       "00000000 00000000  00000000 FFFFFFFF  00000001 00000000"},
      {"LONG LONG LONG", list(5, -1, -4294967296.0),
       "00000000 00000005  FFFFFFFF FFFFFFFF  FFFFFFFF 00000000"},
      {"FLOAT DOUBLE STRING", list(1.5, -2, "战"), "3FC00000 C000000000000000 0003 E68898"},
      {"[LONG]", list(list(1, 2)), "0002  00000000 00000001  00000000 00000002"},
      {"[SHORT BYTE] [[BYTE]]", list(list(list(1, 2), list(3, 4)), list(list(5), list())),
       "0002  0001 02  0003 04   0002  0001 05  0000"},
      {"[] BYTE", list(list(1, 2, 3), 4), "0003 04"},
      {"BOOLEAN BYTE SHORT INT LONG FLOAT DOUBLE", list(),
       "00 00 0000 00000000 0000000000000000 7FC00000 7FF8000000000000"},
      {"INT [LONG]", nullptr, ""},
      {"", list(1), ""},
  };
  for (const auto& [layout, arguments, written] : cases) {
    Bytes bytes;
    PactEncoder().encode(bytes, arguments, readPact(layout));
    EXPECT_EQ(bytes.content(), hex(written)) << layout;
  }
}

TEST(Pact, ReportsWordsInThePlaceOfNumbers) {
  const support::Missing missing;
  Bytes bytes;
  // A word where a number belongs is written as 0 and reported, even inside a list, and so is the
  // empty text. "1" and "2" count as numbers, and the STRING takes the same word without a report.
  PactEncoder().encode(bytes, list("1", list("2", "剑心"), "", "剑心"),
                       readPact("SHORT [LONG] INT STRING"));
  EXPECT_EQ(bytes.content(), hex("0001  0002 00000000 00000002 00000000 00000000  00000000"
                                 "0006 E58991 E5BF83"));
  EXPECT_THAT(missing.things,
              testing::ElementsAre("number in a request 剑心", "number in a request "));
}

TEST(Pact, ReadsPayloadsThatMayEndEarly) {
  struct Case {
    const char *layout, *payload, *values;
    std::size_t left = 0;
  };
  // Counts are signed, so FFFF gives no elements. A LONG is read as two words: with 00000001 02
  // the high word gives 4294967296, and the byte that cannot fill the low word goes to BYTE. In
  // "[INT] BYTE" the last two elements become 0, since one byte is still there, whereas at the
  // very end of the input elements are absent.
  const Case cases[] = {
      {"BOOLEAN BYTE SHORT INT", "02 80 FFFE FFFFFFFF", "(true -128 -2 -1)"},
      {"LONG LONG LONG", "00000000 FFFFFFFF  00000001 00000005  FFFFFFFF FFFFFFFF",
       "(4294967295 4294967301 -1)"},
      {"FLOAT DOUBLE STRING", "3FC00000 C000000000000000 0003 E68898", "(1.5 -2 '战')"},
      {"[SHORT BYTE] [[BYTE]]", "0002  0001 02  0003 04   0002  0001 05  0000",
       "(((1 2) (3 4)) ((5) ()))"},
      {"[] BYTE", "0003 05", "(() 5)"},
      {"[INT] BYTE", "FFFF 05", "(() 5)"},
      {"- [- SHORT]", "0001 0002", "(- ((- 2)))"},
      // what a field cannot take is left to the next one
      {"INT SHORT", "0102 03", "(0 258)", 1},
      {"LONG BYTE", "00000001 02", "(4294967296 2)"},
      {"FLOAT DOUBLE", "01", "(NaN NaN)", 1},
      {"STRING SHORT", "8000 0007", "('' 7)"},
      {"STRING SHORT", "0005 0007", "('' 7)"},
      // fields behind the end are absent, elements empty
      {"SHORT [SHORT] INT", "0007", "(7)"},
      {"[INT]", "0003 00000001", "((1 - -))"},
      {"[INT BYTE]", "0002 00000001", "(((1 -) (- -)))"},
      {"[INT] BYTE", "0003 00000001 02", "((1 0 0) 2)"},
      {"[INT SHORT] BYTE", "0003 02", "(((0 0) (0 0) (0 0)) 2)"},
      {"SHORT", "", "-"},
      {"", "05", "()", 1},
  };
  for (const Case& each : cases) {
    Bytes bytes(hex(each.payload));
    EXPECT_EQ(shown(PactDecoder().decode(bytes, readPact(each.layout))), each.values)
        << each.layout << " of " << each.payload;
    EXPECT_EQ(bytes.bytesAvailable(), each.left) << each.layout << " of " << each.payload;
  }
}

TEST(Pact, CutsATextThatCannotTravel) {
  std::string text(65534, 'x');
  Bytes bytes;
  // The character takes three bytes, and 65534 + 3 is beyond the 65535 that the length can tell.
  // It is dropped whole, not cut after its first byte, so the length is FFFE.
  PactEncoder().encode(bytes, list(text + "战"), readPact("STRING"));
  EXPECT_EQ(bytes.content(), hex("FFFE") + text);
}

}  // namespace
}  // namespace net
