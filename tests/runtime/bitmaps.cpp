/*
 * Checks how bitmaps copy pixels, behave once released, and survive being written to PNG or JPEG
 * and read back. The helper numbered gives pixels their own position as colour, so a comparison
 * tells where a copied pixel came from. The file tests also damage copies of good bytes and expect
 * null in place of a bitmap.
 */
#include <gmock/gmock.h>

#include "runtime/display/BitmapData.h"
#include "runtime/display/ImageFile.h"

namespace {

using namespace runtime;

/// Every pixel is its own column and row, half transparent.
Ref<BitmapData> numbered(int size) {
  auto bitmap = make<BitmapData>(size, size);
  for (int y = 0; y < size; ++y) {
    // Alpha is FF, the column lies in the green byte and the row in the blue, so (5, 6) is
    // 0xFF000506. Rows must stay below 256 or they would run into the column.
    for (int x = 0; x < size; ++x) bitmap->setPixel(x, y, 0xFF000000 | x << 8 | y);
  }
  return bitmap;
}

TEST(Bitmaps, CopyPixelsAsTheyAre) {
  struct Case {
    Rect area;
    Point to;
    Rect filled;  // what the copy covers of a target of 8 × 8
  };
  // A copy is cut at the edges of both bitmaps. In the third case the area starts at -2, so two of
  // its four columns and rows have no source, and the copy begins at 1 + 2 = 3.
  for (const Case& test : {Case{{0, 0, 4, 4}, {2, 3}, {2, 3, 4, 4}},
                           {{2, 2, 99, 99}, {0, 0}, {0, 0, 6, 6}},
                           {{-2, -2, 4, 4}, {1, 1}, {3, 3, 2, 2}},
                           {{0, 0, 8, 8}, {-5, 6}, {0, 6, 3, 2}},
                           {{0, 0, 8, 8}, {9, 0}, {}},
                           {{9, 9, 3, 3}, {0, 0}, {}}}) {
    auto source = numbered(8), target = make<BitmapData>(8, 8, 0x80FFFFFF);
    source->fillRect({3, 3, 1, 1}, 0);
    target->copyPixels(*source, test.area, test.to);
    for (int y = 0; y < 8; ++y) {
      for (int x = 0; x < 8; ++x) {
        int fromX = x - int(test.to.x - test.area.x), fromY = y - int(test.to.y - test.area.y);
        // This is also asked for places that were not copied, where the coordinates can lie
        // outside the source, so pixel has to accept those.
        std::uint32_t copied = source->pixel(fromX, fromY);  // a transparent one replaces too
        ASSERT_EQ(target->pixel(x, y),
                  test.filled.contains({double(x), double(y)}) ? copied : 0x80FFFFFF);
      }
    }
  }
  auto self = numbered(8);
  // Source and target overlap: copying plainly from the top down would repeat row 0 in every row
  // below.
  self->copyPixels(*self, {0, 0, 8, 8}, {0, 1});
  EXPECT_EQ(self->pixel(3, 7), numbered(8)->pixel(3, 6));
}

TEST(Bitmaps, AreEmptyOnceReleased) {
  auto bitmap = numbered(4), other = numbered(4);
  bitmap->dispose();
  // Releasing twice must be harmless, and the calls below must treat the bitmap as having no
  // pixels.
  bitmap->dispose();
  EXPECT_EQ(bitmap->width(), 0);
  bitmap->fillRect({0, 0, 4, 4}, 1);
  bitmap->copyPixels(*other, {0, 0, 4, 4}, {});
  other->copyPixels(*bitmap, {0, 0, 4, 4}, {});
  bitmap->touched();
  EXPECT_EQ(bitmap->pixel(0, 0), 0u);
  EXPECT_TRUE(bitmap->encodePng().empty());
  EXPECT_EQ(bitmap->clone()->pixel(0, 0), 0u);
  EXPECT_EQ(other->pixel(1, 1), numbered(4)->pixel(1, 1));
}

TEST(Bitmaps, AreReadFromFilesThatAreSound) {
  std::vector<std::uint8_t> png = numbered(8)->encodePng();
  Ref<BitmapData> read = BitmapData::decode(png);
  ASSERT_TRUE(read);
  EXPECT_EQ(read->width(), 8);
  EXPECT_EQ(read->pixel(5, 6), 0xFF000506);

  auto cut = png, unended = png, huge = png, text = png;
  cut.resize(40);
  // Cuts off the end chunk of 12 bytes; the pixels are all there, yet the file is refused.
  unended.resize(png.size() - 12);
  // Signature, chunk length and chunk type take 8 + 4 + 4 bytes, so byte 16 is the highest of the
  // width.
  huge[16] = 0x10;  // 268 million pixels wide
  text.assign(100, 'x');
  for (const auto& broken :
       {cut, unended, huge, text, std::vector<std::uint8_t>{}, {0xFF, 0xD8, 0xFF, 0xFF}}) {
    EXPECT_EQ(BitmapData::decode(broken), nullptr);
  }
}

TEST(Bitmaps, KeepTheirTransparencyInFiles) {
  auto bitmap = make<BitmapData>(8, 8, 0x80FF0000);
  EXPECT_EQ(BitmapData::decode(bitmap->encodePng())->pixel(3, 3), 0x80FF0000);
  // JPEG stores no transparency, so nothing is written for this bitmap.
  EXPECT_TRUE(writeJpeg(*bitmap).empty());
}

TEST(Bitmaps, AreReadFromJpegFilesThatAreSound) {
  // Nine by five does not fill blocks of eight, so the corner pixel checked below lies in a padded
  // one.
  std::vector<std::uint8_t> jpeg = writeJpeg(*make<BitmapData>(9, 5, 0xFFC08020));
  Ref<BitmapData> read = BitmapData::decode(jpeg);
  ASSERT_TRUE(read);
  EXPECT_EQ(read->bounds(), (Rect{0, 0, 9, 5}));
  for (auto [shift, value] : {std::pair{24, 0xFF}, {16, 0xC0}, {8, 0x80}, {0, 0x20}}) {
    EXPECT_NEAR(read->pixel(8, 4) >> shift & 0xFF, value, 2);
  }

  constexpr std::uint8_t FrameHeader[] = {0xFF, 0xC0};
  auto cut = jpeg, huge = jpeg;
  cut.resize(100);
  // Two bytes of marker, two of length and one of precision precede the height, hence index 5. The
  // search must find the header, so this relies on writeJpeg making baseline files.
  std::ranges::search(huge, FrameHeader).begin()[5] = 0x7F;  // 32,000 pixels high
  for (const auto& broken : {cut, huge}) EXPECT_EQ(BitmapData::decode(broken), nullptr);
}

}  // namespace
