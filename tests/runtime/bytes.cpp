/*
 * Checks the byte buffer, the compressor and the digest. Bytes writes at its end and reads from a
 * position of its own, so one object can be filled and then read back in the same order. deflated
 * and inflated are run there and back, then with limits and streams that do not fit.
 */
#include "runtime/formats/Bytes.h"

#include <gtest/gtest.h>

#include "runtime/formats/Compress.h"
#include "runtime/formats/Md5.h"

namespace runtime {
namespace {

TEST(Bytes, AreBigEndian) {
  Bytes bytes;
  // Numbers too large keep their low bits: 300 is 0x12C and leaves 0x2C, 70000 is 0x11170 and
  // leaves 0x1170.
  bytes.writeByte(300);
  bytes.writeShort(70000);
  bytes.writeInt(-2);
  bytes.writeUnsignedInt(0xCAFEBABE);
  bytes.writeFloat(1.5f);
  bytes.writeDouble(-2);
  // Text takes a length of two bytes and then its UTF-8, here 00 03 and E6 88 98.
  EXPECT_TRUE(bytes.writeText("战"));
  EXPECT_EQ(bytes.content(), std::string("\x2C\x11\x70\xFF\xFF\xFF\xFE\xCA\xFE\xBA\xBE"
                                         "\x3F\xC0\0\0\xC0\0\0\0\0\0\0\0\0\x03\xE6\x88\x98",
                                         28));
  EXPECT_EQ(bytes.readByte(), 0x2C);
  EXPECT_EQ(bytes.readShort(), 0x1170);
  EXPECT_EQ(bytes.readInt(), -2);
  EXPECT_EQ(bytes.readUnsignedInt(), 0xCAFEBABE);
  EXPECT_EQ(bytes.readFloat(), 1.5f);
  EXPECT_EQ(bytes.readDouble(), -2);
  EXPECT_EQ(bytes.readText(), "战");
  EXPECT_EQ(bytes.bytesAvailable(), 0u);
  EXPECT_FALSE(bytes.ranShort());
}

TEST(Bytes, LeaveWhatIsTooShortToTheNextRead) {
  Bytes bytes(std::string("\xFF\xFE\x05", 3));
  // Four bytes are wanted and three are there, so the read gives 0 and moves nothing; readShort
  // below still finds FF FE, which is -2.
  EXPECT_EQ(bytes.readInt(), 0);
  EXPECT_EQ(bytes.readDouble(), 0);
  EXPECT_EQ(bytes.readBytes(4), "");
  EXPECT_EQ(bytes.readText(), "");
  EXPECT_TRUE(bytes.ranShort());
  EXPECT_EQ(bytes.readShort(), -2);
  bytes.dropRead();
  EXPECT_FALSE(bytes.ranShort());
  EXPECT_EQ(bytes.content(), "\x05");
  bytes.setPosition(9);
  EXPECT_EQ(bytes.position(), 1u);

  // The length promises three bytes and two follow, so the position goes back over the length as
  // well. The literal is split because \x03 would otherwise take in a and b as hexadecimal digits.
  Bytes cutText(
      std::string("\0\x03"
                  "ab",
                  4));
  EXPECT_EQ(cutText.readText(), "");
  EXPECT_TRUE(cutText.ranShort());
  EXPECT_EQ(cutText.position(), 0u);
}

TEST(Compress, GivesTheContentBack) {
  for (std::size_t size : {0, 1, 100, 3000000}) {
    std::string content;
    for (std::size_t i = 0; i < size; ++i) content += static_cast<char>(i * i >> 7);
    std::string stream = deflated(content);
    EXPECT_EQ(inflated(stream, size), content);
    EXPECT_EQ(inflated(stream + "more", size + 1), content);
    // Half the size is too small a limit, except for size 0, whose half still holds it all.
    EXPECT_EQ(inflated(stream, size / 2).has_value(), size == 0);
    EXPECT_EQ(inflated(std::string_view(stream).substr(0, stream.size() - 1), size), std::nullopt);
  }
}

TEST(Compress, RefusesWhatIsNoStream) {
  std::string damaged = deflated("the same again, the same again, the same again");
  damaged[12] ^= 0x40;
  for (std::string_view stream :
       {std::string_view(), std::string_view("no stream"), std::string_view(damaged)}) {
    EXPECT_EQ(inflated(stream, 1000), std::nullopt);
  }
}

TEST(Md5, IsWrittenInHexadecimalDigits) {
  EXPECT_EQ(md5(""), "d41d8cd98f00b204e9800998ecf8427e");
  EXPECT_EQ(md5("u134"), "fc447921f846ca0453a2f65f84776ad6");
  EXPECT_EQ(md5("中文"), "a7bac2239fcdcb3a067903d8077c4a07");
}

}  // namespace
}  // namespace runtime
