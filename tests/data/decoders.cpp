/*
 * Builds files of the supported types from hex and small numbers, sends them through GroupDecoder
 * and checks the objects that come out. The path is the same for most tests: `decode` packs the
 * content, asks the decoder whether the type is decoded at once or later, and runs the steps in
 * the second case. Two tests stand apart: one drives the queue of waiting decodes directly, and
 * one feeds in cut and altered files to see that they end in a result or in nothing.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <random>

#include "data/AntData.h"
#include "data/FAData.h"
#include "data/ImgData.h"
#include "data/ResourceMgr.h"
#include "data/decoders/GroupDecoder.h"
#include "runtime/devices/Device.h"
#include "runtime/devices/Files.h"
#include "runtime/devices/Sound.h"
#include "runtime/formats/Amf3.h"
#include "runtime/formats/Compress.h"
#include "support/Hex.h"
#include "support/ManagedTest.h"

namespace data {
namespace {

using core::make;
using runtime::BitmapData;
using runtime::Bytes;
using testing::ElementsAre;
using testing::IsEmpty;

// The encoded picture as a string, so that it can be joined with the other parts of a file.
std::string png(const BitmapData& bitmap) {
  std::vector<std::uint8_t> bytes = bitmap.encodePng();
  return {bytes.begin(), bytes.end()};
}
std::string png(std::uint32_t color) {
  return png(*make<BitmapData>(2, 2, color));
}
/// Big-endian numbers of 4 and 2 bytes.
std::string i32(std::size_t number) {
  Bytes bytes;
  bytes.writeUnsignedInt(std::uint32_t(number));
  return bytes.content();
}
// Keeps the low two of the four bytes, which also suits negative numbers: -40 is FFFFFFD8 in four
// bytes and FFD8 in two.
std::string i16(int number) {
  return i32(std::uint32_t(number)).substr(2);
}
// Puts the size in four bytes before the content, the form in which pictures are embedded in
// ".img" and ".am" files.
std::string withLength(const std::string& content) {
  return i32(content.size()) + content;
}
// Gives an empty string for a file that cannot be read, so that null is not followed.
std::string file(const char* path) {
  auto bytes = runtime::device<runtime::Files>()->read(runtime::File::application() / path);
  return bytes ? bytes->content() : "";
}

struct Decoders : support::ManagedTest {
  /// Decodes a zlib stream of the content, or the content itself.
  Value decode(const std::string& type, const std::string& content, bool deflate = true) {
    auto bytes = make<Bytes>(deflate ? runtime::deflated(content) : content);
    // A type of 0 gives its value as the result of the call; the others answer through a callback.
    if (group->getDecodeType(type) == 0) return group->synDecode(type, bytes);
    Value result;
    // Tells a callback that brought no value from a callback that never came, as `result` is none
    // in both cases.
    bool done = false;
    group->asynDecode(type, "a", bytes, [&](const std::string&, const Value& value) {
      result = value;
      done = true;
    });
    // The callback comes out of the steps, so they have to run before `result` is read.
    steps.run(10);
    EXPECT_TRUE(done) << type;
    return result;
  }
  // A failed decode gives an empty list, so that the size checks of the tests fail instead of a
  // null being followed.
  std::vector<Ref<AntMaterialData>> material(const std::string& content) {
    auto set = decode(".am", content).as<AntMaterialDataSet>();
    return set ? set->materials() : std::vector<Ref<AntMaterialData>>{};
  }

  Ref<GroupDecoder> group = make<GroupDecoder>();
};

// The stream is inflated in place: afterwards `bytes` holds the plain content, no longer the
// packed one. Whoever needs the packed bytes again has to keep a copy of his own.
TEST_F(Decoders, ReadObjectsIntoTheirOwnBuffer) {
  std::string amf = hex("11 03 00 06 03 61 09 03 01 04 07");  // a dictionary: "a" to the list [7]
  auto bytes = make<Bytes>(runtime::deflated(amf));
  Ref<core::Dictionary> read = group->synDecode(".kbf", bytes).dictionary();
  ASSERT_TRUE(read);
  ASSERT_TRUE(read->at("a").list());
  EXPECT_EQ(read->at("a").list()->at(0), Value(7));
  EXPECT_EQ(bytes->content(), amf);
}

TEST_F(Decoders, ReadSounds) {
  auto sound = decode(".mp3", file("tests/fixtures/beep.mp3"), false).as<runtime::SoundData>();
  ASSERT_TRUE(sound);
  EXPECT_GT(sound->length(), 0);
}

// A matrix that moves by 1 and -2, then the colour or the mark that it is the one before.
const std::string Moved = hex("3F800000 00000000 00000000 3F800000 3F800000 C0000000");
// The leading 00 says that a colour follows. It has a multiplier and an offset for each channel in
// turn: 0.5 and 10 for red, then 1 and 0 three times, which leave the other channels as they are.
const std::string HalfRed =
    hex("00 3F000000 41200000 3F800000 00000000 3F800000 00000000 3F800000 00000000");
// Stands in the place of a whole colour and takes the one before it.
const std::string Again = hex("01");
// Names of blend modes, each after its length in two bytes.
const std::string Add = hex("0003 616464"), Normal = hex("0006 6E6F726D616C");

// A space is its name, the number of its animations and then these. Animation 7 has 1 frame with 2
// children. Each child has an id, a first frame, a matrix, a colour and a blend mode. The
// materials come last, after their size in bytes: the entry for "a" takes 5 and that for "bc" 6,
// which makes the 0000000B.
TEST_F(Decoders, ReadAnimations) {
  std::string space = hex("0002 7569");
  std::string first = hex("0007 0001 0002") + hex("0001 0000") + Moved + HalfRed + Add +
                      hex("0002 0003") + Moved + Again + Normal +
                      hex("0000000B 0001 0001 61 0002 0002 6263");
  // Animation 8 has FFFF as its number of frames, which gives none, and a block of materials of
  // size 0.
  std::string empty = hex("0008 FFFF 00000000");
  auto map =
      decode(".ad", space + i16(2) + first + empty + hex("0004 62756666 0000")).as<AntDataMap>();
  ASSERT_TRUE(map);
  EXPECT_THAT(map->spaces.keys(), ElementsAre("ui", "buff"));
  Ref<AntData> animation = map->spaces.getValue("ui").getValue(7);
  ASSERT_TRUE(animation);
  EXPECT_THAT(animation->materials.values(), ElementsAre("a", "bc"));
  ASSERT_EQ(animation->frames.size(), 1u);
  const std::vector<AntChildData>& childs = animation->frames[0].childs;
  ASSERT_EQ(childs.size(), 2u);
  EXPECT_EQ(childs[0].matrix, (runtime::Matrix{1, 0, 0, 1, 1, -2}));
  EXPECT_EQ(childs[0].blendMode, runtime::BlendMode::Add);
  EXPECT_EQ(childs[0].colorTransform->redMultiplier, 0.5);
  EXPECT_EQ(childs[0].colorTransform->redOffset, 10);
  EXPECT_EQ(childs[1].id, 2);
  EXPECT_EQ(childs[1].initFrame, 3);
  EXPECT_EQ(childs[1].colorTransform, childs[0].colorTransform);  // the very same
  EXPECT_TRUE(map->spaces.getValue("ui").getValue(8)->frames.empty());
}

// Tween 3 has 2 frames of matrix, colour and blend mode, and then its `triggle`. Tween 4 has no
// frames, so its 9 follows the 0 directly. The first frame asks for the colour before it where
// there is none, and gets the neutral one.
TEST_F(Decoders, ReadTweens) {
  auto map = decode(".fad", i16(3) + i16(2) + Moved + Again + Normal + Moved + HalfRed + Add +
                                i16(1) + i16(4) + i16(0) + i16(9))
                 .as<FADataMap>();
  ASSERT_TRUE(map);
  Ref<FAData> tween = map->tweens.getValue(3);
  ASSERT_EQ(tween->frameDatas.size(), 2u);
  EXPECT_EQ(*tween->frameDatas[0].colorTransform, runtime::ColorTransform());  // none before it
  EXPECT_EQ(tween->frameDatas[1].blendMode, runtime::BlendMode::Add);
  EXPECT_EQ(tween->triggle, 1);
  EXPECT_EQ(map->tweens.getValue(4)->triggle, 9);
}

// The offsets after the picture may be missing from the end: with no number both are 0, with one
// number it is x and y stays 0.
TEST_F(Decoders, ReadPicturesWithTheOffsetsTheyHave) {
  struct {
    std::string offsets;
    int x, y;
  } cases[] = {{"", 0, 0}, {i16(-40), -40, 0}, {i16(-40) + i16(-90), -40, -90}};
  for (const auto& [offsets, x, y] : cases) {
    auto image = decode(".img", withLength(png(0xFF112233)) + offsets).as<ImgData>();
    ASSERT_TRUE(image);
    EXPECT_EQ(image->bitmapData()->pixel(1, 1), 0xFF112233u);
    EXPECT_EQ(image->offsetX, x);
    EXPECT_EQ(image->offsetY, y);
  }
  EXPECT_EQ(decode(".png", png(0xFF445566), false).as<BitmapData>()->pixel(0, 0), 0xFF445566u);
}

// After the leading 00 each byte starts an entry: 00 is an empty frame, 01 a picture with its
// offsets, 02 the frame before once more. The bytes 02, 00, 01, 02, 07, 02 give five frames,
// because 07 adds none and does not disturb the repeat after it.
TEST_F(Decoders, RepeatPicturesOfAMaterial) {
  std::string key = hex("01") + i16(5) + i16(-6) + withLength(png(0xFF00FF00));
  auto frames = material(hex("00 02 00") + key + hex("02 07 02"));  // 7 means nothing
  ASSERT_EQ(frames.size(), 5u);
  EXPECT_FALSE(frames[0]->bitmapData());  // there was nothing to repeat
  EXPECT_FALSE(frames[1]->bitmapData());
  EXPECT_EQ(frames[2]->offsetY, -6);
  EXPECT_EQ(frames[2]->bitmapData()->pixel(0, 0), 0xFF00FF00u);
  // Repeats are the same object, not copies, so a change to one would show in all three.
  EXPECT_EQ(frames[3], frames[2]);
  EXPECT_EQ(frames[4], frames[2]);
}

// With a leading 01 one picture serves all frames, and a frame is six numbers: its offsets, then
// the corner and the size of its part. Here the part starts at 3, 3 and is 2 by 2, while the atlas
// ends at 3, 3. So pixel 0, 0 is the red corner, and pixel 1, 1 would be 4, 4 of the atlas and
// stays transparent.
TEST_F(Decoders, CutPicturesOfAMaterialOutOfOne) {
  auto atlas = make<BitmapData>(4, 4, 0xFF0000FF);
  atlas->setPixel(3, 3, 0xFFFF0000);
  std::string numbers = i16(1) + i16(2) + i16(3) + i16(3) + i16(2) + i16(2);
  auto frames = material(hex("01") + withLength(png(*atlas)) + hex("01") + numbers);
  ASSERT_EQ(frames.size(), 1u);
  EXPECT_EQ(frames[0]->offsetX, 1);
  EXPECT_EQ(frames[0]->bitmapData()->width(), 2);
  EXPECT_EQ(frames[0]->bitmapData()->pixel(0, 0), 0xFFFF0000u);
  EXPECT_EQ(frames[0]->bitmapData()->pixel(1, 1), 0u);  // beyond the atlas
}

TEST_F(Decoders, PutSymbolsWhereTheResourcesHaveThem) {
  auto library = make<runtime::SymbolLibrary>();
  // This has to come before the decode, which puts the symbols into the library that the resources
  // have at that time.
  core::Managers::resources().init(*library);
  std::string skins =
      "<skins><picture name='Dot' size='3 3'><box fill='#FFFFFF'/></picture></skins>";
  EXPECT_TRUE(decode(".skins", runtime::SymbolLibrary::packed(skins), false).object());
  EXPECT_TRUE(core::Managers::resources().getSymbolResource<BitmapData>("Dot"));
  core::Managers::resources().init(runtime::SymbolLibrary::program());
}

// Requests are not merged by url: "c.png" is asked for twice and has two places in the queue. A
// stop with a callback takes out just the request with that callback, one without takes out the
// url whoever asked. That leaves b, d and the second c, in this order.
TEST_F(Decoders, WorkInTheOrderOfAskingAndLetDecodesBeWithdrawn) {
  std::vector<std::string> done;
  IGroupDecoder::Decoded tell = [&](const std::string& url) { done.push_back(url); };
  IGroupDecoder::Decoded other = [&](const std::string& url) { done.push_back("other " + url); };
  auto ask = [&](const std::string& url, const IGroupDecoder::Decoded& call) {
    group->asynDecode(url.substr(1), url, make<Bytes>(png(0xFF000000)), call);
  };
  for (const char* url : {"a.png", "b.jpg", "c.png", "d.png"}) ask(url, tell);
  ask("c.png", other);
  // Asking never calls back within the call, not even for the first in the queue.
  EXPECT_THAT(done, IsEmpty());
  group->asynStop(".png", "a.png");  // the one that is being decoded
  group->asynStop(".png", "c.png", tell);
  steps.run(100);
  EXPECT_THAT(done, ElementsAre("b.jpg", "d.png", "other c.png"));

  done.clear();
  // The queue may be changed from inside a callback: "f.png", next in line, is dropped, and
  // "h.png" joins at the end behind "g.png".
  ask("e.png", [&](const std::string& url) {
    done.push_back(url);
    group->asynStop(".png", "f.png");
    ask("h.png", tell);
  });
  ask("f.png", tell);
  ask("g.png", tell);
  steps.run(100);
  EXPECT_THAT(done, ElementsAre("e.png", "g.png", "h.png"));

  done.clear();
  ask("i.png", tell);
  ask("j.png", tell);
  // Drops the running decode as well as the waiting one, and the queue still takes new work
  // afterwards.
  group->asynStopAll();
  ask("k.png", tell);
  steps.run(100);
  EXPECT_THAT(done, ElementsAre("k.png"));
}

// An unknown type counts as one that answers later, and its callback comes with no value, so
// whoever waits for it is not left hanging.
TEST_F(Decoders, GiveNothingForUnknownTypes) {
  EXPECT_EQ(group->getDecodeType(".bmv"), 1);
  EXPECT_TRUE(decode(".bmv", "x").isNone());
}

/// Cut and damaged files of every type: what still decodes is as good as any, and the rest gives
/// nothing. The sanitizers watch.
TEST_F(Decoders, SurviveDamagedFiles) {
  std::string image = withLength(png(0xFF112233));
  std::string animation = hex("0002 7569 0001 0007 0001 0001 0001 0000") + Moved + HalfRed + Add +
                          hex("00000005 0001 0001 61");
  std::string atlasFrame = hex("01") + i16(0) + i16(0) + i16(0) + i16(0) + i16(2) + i16(2);
  // A part of 32767 by 32767 has more than a billion pixels, for a picture of 2 by 2. It has to be
  // refused, not allocated.
  std::string hugeFrame = hex("01") + i16(0) + i16(0) + i16(0) + i16(0) + i16(32767) + i16(32767);
  std::pair<std::string, std::string> files[] = {
      {".kbf", hex("11 03 00 06 03 61 09 03 01 04 07")},
      {".ad", animation},
      {".fad", i16(3) + i16(1) + Moved + HalfRed + Add + i16(1)},
      {".img", image + i16(1) + i16(2)},
      {".am", hex("00 00 01") + i16(1) + i16(2) + image + hex("02")},
      {".am", hex("01") + image + atlasFrame + hex("02")},
  };
  for (const auto& [type, whole] : files) {
    EXPECT_FALSE(decode(type, whole).isNone()) << type;
    // The content is cut before it is packed. Inflating therefore succeeds, and it is the decoder
    // of the type that meets the early end.
    EXPECT_TRUE(decode(type, whole.substr(0, whole.size() / 2)).isNone()) << type;
    EXPECT_TRUE(decode(type, whole, false).isNone()) << type;  // no zlib stream
    // Nothing at all may pass as a valid file without entries for the three types named here; the
    // others have to give none.
    EXPECT_TRUE(decode(type, "").isNone() || type == ".ad" || type == ".fad" || type == ".am");
  }
  EXPECT_TRUE(decode(".am", hex("01") + image + hugeFrame).isNone());
  // The block of materials claims 5 bytes and 4 are left, so the whole file is refused although
  // the frames before it are complete.
  EXPECT_TRUE(decode(".ad", animation.substr(0, animation.size() - 1)).isNone());

  // The fixed seed gives the same damage on every run, so a failure can be repeated.
  std::mt19937 random(7);
  for (int round = 0; round < 3000; ++round) {
    auto [type, content] = files[random() % std::size(files)];
    // Skips the 4 bytes of the length and the 8 of the PNG signature. These may still be damaged;
    // the rest of the picture may not.
    std::size_t start = content.find(image) + 12;  // inside an image its own library complains
    for (int changes = 1 + int(random() % 4); changes > 0; --changes) {
      std::size_t at = random() % content.size();
      if (at < start || at >= start + image.size() - 12) content[at] = char(random());
    }
    // About one file in four is also cut, possibly down to nothing.
    if (random() % 4 == 0) content.resize(random() % content.size());
    // The value does not matter here. What counts is that the decode ends and, where a callback is
    // due, that it comes.
    decode(type, content);
  }
  std::string sound = file("tests/fixtures/beep.mp3");
  std::string library = runtime::SymbolLibrary::packed("<skins/>");
  for (int round = 0; round < 300; ++round) {
    for (const auto& [type, whole] : {std::pair(".mp3", sound), std::pair(".skins", library)}) {
      std::string damaged = whole;
      damaged[random() % damaged.size()] = char(random());
      // These types are not packed by `decode`, so the damage reaches their readers directly: one
      // byte is replaced, and a random part of the start is cut off, which leaves at least one
      // byte.
      decode(type, damaged.substr(random() % damaged.size()), false);
    }
  }
}

}  // namespace
}  // namespace data
