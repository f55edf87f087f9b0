/*
 * Packs small asset folders, and once the game's own effects, and checks the outcome through the
 * decoders that the client uses. A test puts sources into a temporary folder, runs a packer over
 * them and reads the result back from the folder game beside them. That output stays between the
 * packs of one test, so a second pack meets what the first one left; several tests rest on this to
 * check what is made again, dropped or refused.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "Files.h"
#include "Formats.h"
#include "Pack.h"
#include "Sheet.h"
#include "data/ImgData.h"
#include "data/decoders/AsynDecoders.h"
#include "data/decoders/SynDecoders.h"
#include "data/types/EffectType.h"
#include "runtime/devices/Sound.h"
#include "runtime/formats/Compress.h"
#include "support/Folders.h"
#include "support/Hex.h"

namespace {

using runtime::BitmapData;
using runtime::Bytes;
using runtime::Dictionary;
using runtime::make;
using runtime::Ref;
using runtime::Value;
using testing::ElementsAre;

struct Packing : testing::Test {
  using Kind = void (*)(const std::filesystem::path&, Tree&);

  // Each call opens a new Tree on the same output folder, as a new run of the tool would. What
  // `kind` throws comes out before `finish` is reached.
  void pack(Kind kind, const std::filesystem::path& assets) {
    Tree tree(folders.path / "game", "kind");
    kind(assets, tree);
    tree.finish();
  }
  std::string packed(const std::string& path) { return readFile(folders.path / "game" / path); }
  /// What the client makes of a file.
  Value read(Value (*decode)(Bytes&), const std::string& path) {
    Bytes bytes(packed(path));
    return decode(bytes);
  }
  Value read(data::BaseAsynDecoder::Reader decode, const std::string& path) {
    // A reader hands back a function that completes the value. An empty one gives an empty Value,
    // which the tests then see as a missing object.
    auto finish = decode(packed(path));
    return finish ? finish() : Value();
  }

  support::Folders folders;
};

TEST(Sheets, AreReadAsSpreadsheetsWriteThem) {
  // One text holds the awkward cases: a byte order mark before the first column name, doubled
  // quotes, a line break inside quotes, an empty line that makes no row, and a last row that is
  // one cell short and is filled up with an empty one.
  Sheet sheet("\xEF\xBB\xBFid,name,note\r\n1,\"a, \"\"b\"\"\",\"two\nlines\"\r\n\r\n2,c\n");
  EXPECT_THAT(sheet.columns, ElementsAre("id", "name", "note"));
  ASSERT_EQ(sheet.rows.size(), 2u);
  EXPECT_THAT(sheet.rows[0], ElementsAre("1", "a, \"b\"", "two\nlines"));
  EXPECT_THAT(sheet.rows[1], ElementsAre("2", "c", ""));
  // An empty cell gives the fallback 7, while text that is no number throws.
  EXPECT_EQ(sheet.number(sheet.rows[1], "note", 7), 7);
  EXPECT_THROW(sheet.number(sheet.rows[1], "name"), std::runtime_error);
  // Refused are a text without a header, a row wider than its header and a quote that is never
  // closed.
  for (const char* wrong : {"", "a,b\n1,2,3\n", "a\n\"1\n"}) {
    EXPECT_THROW(Sheet{wrong}, std::runtime_error) << wrong;
  }
}

TEST_F(Packing, KeepsTablesInTheFormThatTheirReadersExpect) {
  // The cells show how types are chosen: 12.5 becomes a number, 007 in the text column keeps its
  // zeros as a string, and the empty val of row 3 leaves the key out of the row altogether.
  folders.put("assets/tables/KeyConfig.csv", "id,val,text\n292,12.5,007\n3,,x\n");
  // The id 7 comes twice here and both rows survive, because this table is packed as a list and
  // not as a dictionary by id.
  folders.put("assets/tables/GainConfig.csv", "baseID,name\n7,a\n7,b\n");
  pack(packTables, folders.path / "assets");
  Ref<Dictionary> all =
      read(data::KBFDecoder::decode, "resource/kbf/localData/total.kbf").dictionary();
  ASSERT_TRUE(all);
  Ref<Dictionary> keys = all->at("KeyConfig").dictionary();
  ASSERT_TRUE(keys);
  Ref<Dictionary> row = keys->at(292).dictionary();
  EXPECT_EQ(row->at("val"), Value(12.5));
  EXPECT_EQ(row->at("text"), Value("007"));
  EXPECT_FALSE(keys->at(3).dictionary()->contains("val"));
  ASSERT_TRUE(all->at("GainConfig").list());
  EXPECT_EQ(all->at("GainConfig").list()->size(), 2u);

  // In a table that is keyed by id, a second row with the same id would hide the first, so packing
  // fails.
  folders.put("assets/tables/KeyConfig.csv", "id\n1\n1\n");
  EXPECT_THROW(pack(packTables, folders.path / "assets"), std::runtime_error);
}

TEST_F(Packing, JoinsTheFilesOfATablesFolder) {
  folders.put("assets/tables/KeyConfig/a.csv", "id,val\n1,\"two\nlines\"\n2,5\n");
  // This file has its columns in another order and lacks val. Cells are matched by column name, so
  // its row x,3 becomes 3, empty, x under the joined columns, which stand in the order in which
  // they first appear.
  folders.put("assets/tables/KeyConfig/b.csv", "text,id\nx,3\n");
  Sheet sheet = Sheet::read(folders.path / "assets/tables/KeyConfig");
  EXPECT_THAT(sheet.columns, ElementsAre("id", "val", "text"));
  ASSERT_EQ(sheet.rows.size(), 3u);
  EXPECT_THAT(sheet.rows[1], ElementsAre("2", "5", ""));
  EXPECT_THAT(sheet.rows[2], ElementsAre("3", "", "x"));

  folders.put("assets/tables/KeyConfig/c.csv", "id\n2\n");
  EXPECT_THAT(
      [&] { pack(packTables, folders.path / "assets"); },
      testing::ThrowsMessage<std::runtime_error>(testing::ContainsRegex("c.csv:2.*a.csv:4")));
}

TEST_F(Packing, NamesTheRowThatRefersToSomethingMissing) {
  folders.put("assets/tables/ItemConfig.csv", "id,name\n1,a\n2,b\n");
  folders.put("assets/pictures/looks.xml", "<skins><picture name='p/1' size='2 2'/></skins>");
  // Each case has a form of reference, cells that must pass and a cell that must fail. With the
  // ids 1 and 2, 1_3 fails for its 3, while in the _any form 1_9 passes and 9_1 does not, so there
  // only the first number of a group is looked up.
  const struct {
    std::string to, sound, wrong;
  } cases[] = {{"ItemConfig", "1_0_2", "1_3"},
               {"ItemConfig.name", "b", "1"},
               {"ItemConfig_any", "1_9|2_9", "9_1"},
               {"goods", "0_1_9|5_7_1", "0_1_1|3_1_1"},
               {"p/*", "1_9", "2"},
               {"ItemConfig,kind=x", "1\n9,y", "9"}};
  for (const auto& each : cases) {
    folders.put("assets/references/a.csv", "table,column,to,where\nA,cell," + each.to);
    auto packWith = [&](const std::string& rows) {
      folders.put("assets/tables/A.csv", "cell,kind\n0\n" + rows);
      pack(packTables, folders.path / "assets");
      pack(packPictures, folders.path / "assets");
    };
    EXPECT_NO_THROW(packWith(each.sound)) << each.to;
    // The added x fills the kind column, which brings the row under the condition of the last
    // case.
    EXPECT_THAT([&] { packWith(each.wrong + ",x"); },
                testing::ThrowsMessage<std::runtime_error>(testing::HasSubstr("A.csv:3: cell")))
        << each.to;
  }
}

TEST_F(Packing, ChecksASkinAgainWhenWhatItUsesChanges) {
  folders.put("assets/skins/a.xml", "<skins><clip name='A'><use skin='B'/></clip></skins>");
  folders.put("assets/skins/b.xml", "<skins><clip name='B'/></skins>");
  pack(packSkins, folders.path / "assets");
  // Only b.xml changes, but a.xml uses the clip that has gone. Had a.xml been skipped as
  // unchanged, the broken use would go unnoticed.
  folders.put("assets/skins/b.xml", "<skins><clip name='C'/></skins>");
  EXPECT_THAT([&] { pack(packSkins, folders.path / "assets"); },
              testing::ThrowsMessage<std::runtime_error>(testing::HasSubstr("a.xml")));
}

TEST_F(Packing, MakesOnlyWhatChangedAndDropsWhatIsGone) {
  std::vector<std::string> made;
  auto packAll = [&](std::initializer_list<const char*> sources) {
    made.clear();
    Tree tree(folders.path / "game", "kind");
    for (std::string source : sources) {
      // The function runs only when the source has to be made, so `made` tells which ones were not
      // taken over from the run before. A source such as b2 writes its text into the file b, named
      // after its first letter.
      tree.add(source, [&] {
        made.push_back(source);
        return Tree::Files{{source.substr(0, 1), source}};
      });
    }
    tree.finish();
  };
  packAll({"a1", "b1"});
  packAll({"a1", "b2"});
  EXPECT_THAT(made, ElementsAre("b2"));
  EXPECT_EQ(packed("b"), "b2");
  // A file that is missing is made again although its source is the same. Leaving b1 and b2 out of
  // the run deletes the file b.
  std::filesystem::remove(folders.path / "game/a");
  packAll({"a1"});
  EXPECT_THAT(made, ElementsAre("a1"));
  EXPECT_FALSE(std::filesystem::exists(folders.path / "game/b"));

  folders.put("game/a", "of a run that broke off");
  // A second ahead, the time cannot coincide with that of the file which the last run wrote, even
  // where file times are coarse.
  std::filesystem::last_write_time(
      folders.path / "game/a",
      std::filesystem::file_time_type::clock::now() + std::chrono::seconds(1));
  packAll({"a1"});
  EXPECT_EQ(packed("a"), "a1");
}

TEST(Formats, AreWrittenByteForByte) {
  auto white = std::make_shared<const runtime::ColorTransform>();
  data::FADataMap tweens;
  // Both frames share one colour transform. Its eight floats are therefore expected after the
  // first frame's matrix only, and the second frame has just its matrix and the text.
  std::vector<data::FAFData> frames = {{{1, 0, 0, 1, 1, -2}, white}, {{}, white}};
  tweens.tweens.put(3, make<data::FAData>(frames, 1));
  std::string one = "3F800000", none = "00000000", normal = "0006 6E6F726D616C";
  EXPECT_EQ(runtime::inflated(writeFad(tweens), 1000),
            hex("0003 0002" + one + none + none + one + one + "C0000000 00" + one + none + one +
                none + one + none + one + none + normal + one + none + none + one + none + none +
                "01" + normal + "0001"));

  auto bitmap = make<BitmapData>(3, 2, 0xFF102030);
  std::vector<std::uint8_t> png = bitmap->encodePng();
  Bytes image;
  image.writeInt(int(png.size()));
  image.writeBytes({reinterpret_cast<char*>(png.data()), png.size()});
  EXPECT_EQ(runtime::inflated(writeImg({bitmap}), 1000), image.content());
  // The offsets follow the picture as two 16-bit numbers, -4 as FFFC and 5 as 0005. Without
  // offsets nothing is appended.
  EXPECT_EQ(runtime::inflated(writeImg({bitmap, -4, 5}), 1000), image.content() + hex("FFFC 0005"));
}

TEST_F(Packing, DrawsPicturesForTheRowsOfTables) {
  // Rows 1 and 2 share the icon 5, so they lead to the same picture, item/5; row 3 has no icon.
  // The @-4,6 in the picture's name becomes its offsets and is not part of the file name.
  folders.put("assets/tables/ItemConfig.csv", "id,name,icon\n1,<剑>,5\n2,b,5\n3,c,\n");
  folders.put("assets/pictures/looks.xml",
              "<skins><look name='dot-5'><box fill='#FF0000'/></look></skins>");
  folders.put(
      "assets/pictures/a.xml",
      "<skins><rows table='ItemConfig' each='icon'><picture name='item/[icon]@-4,6' size='9 8'>"
      "<draw look='dot-[#dot|[icon]]'/><letters text='[name:1]'/></picture></rows></skins>");
  pack(packPictures, folders.path / "assets");
  auto image = read(data::ImgDecoder::read, "resource/img/item/5.img").as<data::ImgData>();
  ASSERT_TRUE(image);
  EXPECT_EQ(image->bitmapData()->width(), 9);
  EXPECT_EQ(image->bitmapData()->pixel(0, 0), 0xFFFF0000u);
  EXPECT_EQ(image->offsetX, -4);
  EXPECT_EQ(image->offsetY, 6);

  // It is drawn again when its look changes, and then when only the look's colour does
  for (auto [colour, pixel] : {std::pair("#0000FF", 0xFF0000FFu), {"#00FF00", 0xFF00FF00u}}) {
    folders.put("assets/pictures/looks.xml",
                "<skins><color name='sky2-low' value='" + std::string(colour) +
                    "'/><look name='dot-5' n='2'><box fill='sky{n}-low'/></look></skins>");
    pack(packPictures, folders.path / "assets");
    image = read(data::ImgDecoder::read, "resource/img/item/5.img").as<data::ImgData>();
    EXPECT_EQ(image->bitmapData()->pixel(0, 0), pixel);
  }
}

/// The game's own effects: every animation finds its materials, and the named ones exist.
TEST_F(Packing, KeepsTheGamesAnimationsWhole) {
  // The path is relative, so the test has to run in the folder that holds assets.
  pack(packEffects, "assets");
  auto map = read(data::AntDataDecoder::decode, "resource/ant/ad_config.ad").as<data::AntDataMap>();
  ASSERT_TRUE(map);
  std::set<std::string> materials;
  for (const data::AntDataMap::Space& space : map->spaces.values()) {
    for (const Ref<data::AntData>& animation : space.values()) {
      EXPECT_FALSE(animation->frames.empty());
      for (const std::string& name : animation->materials.values()) materials.insert(name);
    }
  }
  for (const std::string& name : materials) {
    EXPECT_TRUE(read(data::AntMaterialDecoder::read, "resource/ant/res/" + name + ".am").object())
        << name;
  }
  data::AntDataMap::Space ui = map->spaces.getValue("ui");
  EXPECT_EQ(ui.getValue(2)->frames.size(), 39u);                            // one turn
  EXPECT_GT(ui.getValue(data::EffectType::PROLOGUE)->frames.size(), 210u);  // ends there
  const std::set<int> unused = {68, 69, 76, 82, 96, 97, 98, 99, 103, 104};
  // Each id in the range must be either present or listed as unused, never both. Whoever adds one
  // of the listed effects has to take its id off the list.
  for (int id = 2; id <= data::EffectType::ELITE_LEVEL_MAP_BTN; ++id) {
    EXPECT_NE(ui.containsKey(id), unused.contains(id)) << id;
  }
  auto tweens = read(data::FadDecoder::decode, "resource/fad/fad_config.fad").as<data::FADataMap>();
  ASSERT_TRUE(tweens);
  for (int id :
       {8, 9, 10, 11, 13, 14, 15, 16, 17, 18, 19, 20, 22, 23, 24, 25, 26, 27, 28, 29, 30, 31, 32}) {
    EXPECT_TRUE(tweens->tweens.containsKey(id)) << id;
  }
}

TEST_F(Packing, WritesSoundsThatPlay) {
  // Both rows have the name a, so two voices go into one file. The length is checked as a range,
  // which leaves room for small changes in how the notes end.
  folders.put("assets/sounds/sounds.csv",
              "name,voice,beat,volume,notes\na,pluck,0.5,1,A4 . C4+E4\na,drum,0.5,1,A2\n");
  pack(packSounds, folders.path / "assets");
  auto sound = read(data::SoundDecoder::decode, "resource/music/a.mp3").as<runtime::SoundData>();
  ASSERT_TRUE(sound);
  EXPECT_GT(sound->length(), 1000);
  EXPECT_LT(sound->length(), 4000);
}

}  // namespace
