/*
 * Checks the frame players and the pictures they show, from the bare play head up to loading from
 * files. Head records what a play head draws, while Players fills folders whose files are just
 * numbers, which a small decoder turns into pictures or materials of that width or count. Requests
 * are answered when run() is called, so tests can replace or cancel one before that. Reference
 * counts show whether a player has given back what it used.
 */
#include <gmock/gmock.h>

#include "data/LoadTest.h"
#include "support/Tables.h"
#include "ui/Events.h"
#include "ui/pictures/ImageResPathUtil.h"
#include "ui/pictures/SimpleImg.h"
#include "ui/players/Ant.h"
#include "ui/players/AntDataMgr.h"
#include "ui/players/FrameTween.h"

namespace {

using namespace runtime;
using namespace data;
using testing::ElementsAre;
using testing::IsEmpty;
using ui::AntDataMgr;

// The offsets are kept beside the bitmap and move the picture where it is shown.
Ref<ImgData> picture(int width, int offsetX = 0, int offsetY = 0) {
  return make<ImgData>(make<BitmapData>(width, 40), offsetX, offsetY);
}

/// Pictures of 10, 11, 12 … pixels, which tell them apart.
Ref<AntMaterialDataSet> material(int count) {
  std::vector<Ref<AntMaterialData>> pictures;
  for (int i = 0; i < count; ++i) pictures.push_back(picture(10 + i));
  return make<AntMaterialDataSet>(pictures);
}

/// An animation of `frames` frames with one layer, whose material begins on frame 0.
Ref<AntData> animation(int frames, const std::string& material) {
  std::vector<AntChildDataSet> all(frames);
  // One id throughout, starting on frame 0, so frame n shows picture n, which is 10 + n wide.
  for (AntChildDataSet& frame : all) frame.childs = {{.id = 1}};
  AntData::Materials materials;
  materials.put(1, material);
  return make<AntData>(all, materials);
}

/// What the layers of an animation show, from the bottom to the top: their picture's width.
std::vector<int> shown(const Container& ant) {
  std::vector<int> widths;
  for (const Ref<Node>& layer : ant.children()) {
    // Relies on each layer being a container with its picture as first child. Idle layers remain
    // children but are hidden, so they are skipped; a visible layer without a bitmap counts as 0.
    auto* bitmap = static_cast<Picture*>(static_cast<Container&>(*layer).childAt(0));
    if (layer->visible())
      widths.push_back(bitmap->bitmapData() ? bitmap->bitmapData()->width() : 0);
  }
  return widths;
}

/// Records the frames that are drawn.
struct Head : Counted, ui::PlayHead {
  explicit Head(int frames, int speed = 1) { _speed = speed, setTotalFrames(frames); }
  // The frame is entered before the head moves on, so between steps _currentFrame is the next
  // frame to draw. A script that moves the head during enterFrame still has the speed added to its
  // new place.
  void frameHandler() override {
    if (!prepareStep()) return;
    enterFrame(_currentFrame);
    _currentFrame += _speed;
  }
  void render(int frame) override { drawn.push_back(frame); }
  void steps(int count) {
    for (; count > 0; --count) frameHandler();
  }
  void note(int frame) { entered.push_back(frame); }
  void completed() { ++completions; }

  std::vector<int> drawn, entered;
  int completions = 0;
};

TEST(PlayHeads, DrawEachFrameAndComplete) {
  struct Case {
    int frames, speed;
    bool loop;
    std::vector<int> drawn;  // in seven steps
    int completions;
  };
  // Speed 2 leaves five frames after 0, 2 and 4 and starts again at 0. Speed -1 begins on the last
  // frame, and speed 0 stays there without ever completing. Without frames even a loop completes.
  const Case cases[] = {
      {3, 1, false, {0, 1, 2}, 1},
      {3, -1, false, {2, 1, 0}, 1},
      {5, 2, true, {0, 2, 4, 0, 2, 4, 0}, 0},
      {3, 0, false, {2, 2, 2, 2, 2, 2, 2}, 0},
      {0, 1, false, {}, 1},
      {0, 1, true, {}, 1},  // nobody waits for an animation that is missing
      {0, -1, true, {}, 1},
  };
  for (const Case& c : cases) {
    auto head = make<Head>(c.frames, c.speed);
    head->setLoop(c.loop);
    head->addCompleteScript({head, &Head::completed});
    // The same script added twice runs once, which is why no count exceeds 1.
    head->addCompleteScript({head, &Head::completed});
    head->steps(1);  // it does not play yet
    head->play();
    head->steps(7);
    EXPECT_EQ(head->drawn, c.drawn);
    EXPECT_EQ(head->completions, c.completions);
    EXPECT_EQ(head->playing(), c.completions == 0);
  }
}

TEST(PlayHeads, GoToFramesWithoutTheirScripts) {
  auto head = make<Head>(20);
  head->addEnterFrameScript(7, {head, &Head::note});
  head->addEnterFrameScript(7, {head, &Head::note});
  head->addEnterFrameScript(7, nullptr);
  // Out-of-range frames are limited to 0 and 19. Going to a frame draws it at once but runs no
  // scripts, not even those of frame 7.
  head->gotoAndStop(-3);
  head->gotoAndStop(999);
  head->gotoAndPlay(7);
  EXPECT_THAT(head->entered, IsEmpty());
  head->steps(2);
  // gotoAndPlay leaves the head on 7, so the first step enters 7 again, this time with its script,
  // and the second draws 8.
  EXPECT_THAT(head->drawn, ElementsAre(0, 19, 7, 7, 8));
  EXPECT_THAT(head->entered, ElementsAre(7));
  // A callback built anew from the same object and method is recognised as the one that was added.
  head->removeEnterFrameScript(7, {head, &Head::note});
  EXPECT_FALSE(head->hasEnterFrameScript(7));
}

TEST(PlayHeads, LetScriptsMoveTheHeadAndRemoveOthers) {
  auto head = make<Head>(5);
  // Changes the list of scripts that is being run: the removed one must not follow, and the one
  // added must wait for the next time.
  head->addEnterFrameScript(2, [&] {
    head->gotoAndStop(0);
    head->removeEnterFrameScript(2);
    head->addEnterFrameScript(2, {head, &Head::note});
  });
  head->addEnterFrameScript(2, [&] { ADD_FAILURE() << "was removed"; });
  head->play();
  head->steps(5);
  // Scripts run before their frame is drawn, so the 0 drawn by gotoAndStop comes before the 2. The
  // step then adds its speed to 0, which leaves the head on 1 and stopped.
  EXPECT_THAT(head->drawn, ElementsAre(0, 1, 0, 2));
  EXPECT_FALSE(head->playing());
  EXPECT_EQ(head->currentFrame(), 1);
  EXPECT_THAT(head->entered, IsEmpty());

  // The first script destroys the head while it completes, so the second must not run any more.
  head->addCompleteScript([&] { head->destroy(); });
  head->addCompleteScript([&] { ADD_FAILURE() << "was removed"; });
  head->play();
  head->steps(5);
  EXPECT_EQ(head->totalFrames(), 0);
}

/// Files become materials and pictures: an .am file holds the number of its pictures.
struct Players : LoadTest {
  struct PictureDecoder : Decoder {
    int getDecodeType(const std::string&) const override { return 0; }
    Value synDecode(const std::string& fileType, const Ref<Bytes>& bytes) override {
      // The content decides the result: "4" in an .am file becomes a material of four pictures,
      // "30" in an .img file a picture 30 wide.
      if (fileType == ".am") return material(std::stoi(bytes->content()));
      return picture(std::stoi(bytes->content()), -5, -7);
    }
  };

  Players() {
    loaders.init(nullptr, make<PictureDecoder>());
    AntDataMgr::instance().setMaterialDir("ant/");
    auto map = make<AntDataMap>();
    AntDataMap::Space space;
    space.put(1, animation(4, "fire"));
    space.put(2, animation(2, "water"));
    // No file is made for "lost", so loading animation 3 fails.
    space.put(3, animation(2, "lost"));
    map->spaces.put("ui", space);
    AntDataMgr::instance().setAntDataMap(map);
    folders.put("application/ant/fire.am", "4");
    folders.put("application/ant/water.am", "2");
    folders.put("application/a.img", "30");
    folders.put("application/b.img", "31");
  }

  int references(const std::string& path) {
    const Ref<Resource>* found = resources.resDic(core::TestKeys::lib()).find(path);
    // -1 means the resource is gone, while 0 means it is still kept although nobody uses it.
    return found ? (*found)->quote : -1;
  }
};

TEST_F(Players, DrawLayersInOrderAndKeepTheirViews) {
  constexpr int Fire = 1, Smoke = 2, Lost = 3;
  // Shared by one frame of one layer, so it must disappear when the next frame comes without it.
  auto red = std::make_shared<ColorTransform>(ColorTransform{.greenMultiplier = 0});
  auto data = make<AntData>(
      std::vector<AntChildDataSet>{
          {{{.id = Fire, .initFrame = 2}, {.id = Smoke}}},
          {{{.id = Smoke},
            {.id = Fire, .initFrame = 2, .matrix = {.tx = 8}, .colorTransform = red}}},
          {{{.id = Fire, .initFrame = 2}, {.id = Lost}}}},
      [&] {
        AntData::Materials materials;
        materials.put(Fire, "fire");
        materials.put(Smoke, "smoke");
        materials.put(Lost, "lost");
        return materials;
      }());
  // "lost" is named by the animation but is not in the pool, and the second smoke picture has no
  // bitmap. Both must give an empty layer, not a failure.
  ui::SequenceAnt::MaterialPool pool;
  pool.put("fire", material(5));
  pool.put("smoke", make<AntMaterialDataSet>(std::vector<Ref<AntMaterialData>>{
                        picture(90, 3, 4), make<AntMaterialData>(nullptr)}));
  auto ant = make<ui::SequenceAnt>();
  ant->update(data, pool);
  EXPECT_THAT(shown(*ant), IsEmpty());

  ant->gotoAndStop(0);
  // Fire has five pictures and starts on frame 2. Two frames before that it shows index 4 - 2 = 2,
  // which is 12 wide, one frame before index 3, and on its start index 0.
  EXPECT_THAT(shown(*ant),
              ElementsAre(12, 90));  // before its start a layer counts back from the end
  Ref<Node> fire = ant->childAt(0);
  EXPECT_EQ(ant->childAt(1)->bounds(), (Rect{3, 4, 90, 40}));
  ant->gotoAndStop(1);
  EXPECT_THAT(shown(*ant), ElementsAre(0, 13));
  // The order of the layers changed, but fire keeps its view, which only moves up.
  EXPECT_EQ(ant->childAt(1), fire.get());
  EXPECT_EQ(fire->x(), 8);
  EXPECT_EQ(fire->colorTransform(), *red);
  ant->gotoAndStop(2);
  EXPECT_THAT(shown(*ant), ElementsAre(10, 0));
  EXPECT_EQ(fire->colorTransform(), ColorTransform());
  // Smoke is not in this frame; its view is hidden and kept as a third child for later frames.
  EXPECT_EQ(ant->numChildren(), 3);
  ant->gotoAndStop(0);  // with the idle views
  EXPECT_THAT(shown(*ant), ElementsAre(12, 90));
  EXPECT_EQ(ant->numChildren(), 3);

  ant->destroy();
  EXPECT_EQ(ant->numChildren(), 0);
}

TEST_F(Players, LoadMaterialsAndShareThem) {
  auto ant = make<ui::Ant>(), other = make<ui::Ant>();
  int updates = 0;
  ant->setLaunchUpdateEventAble(true);
  ant->on(ui::Ant::EVENT_ANT_UPDATE, [&] { ++updates; });
  ant->updateAnt("ui", 1);
  // Playing may begin before the material is there; the request to play outlasts the loading.
  ant->play();
  ant->frameHandler();
  EXPECT_EQ(updates, 0);
  run();
  EXPECT_EQ(updates, 1);
  EXPECT_THAT(shown(*ant), ElementsAre(10));
  // Loading drew frame 0 and left the head there, so two steps enter frames 0 and 1. Asking for
  // the same animation again must not set it back.
  ant->frameHandler();
  ant->frameHandler();
  ant->updateAnt("ui", 1);  // as it is
  EXPECT_THAT(shown(*ant), ElementsAre(11));

  other->updateAnt("ui", 1);  // from the cache, at once
  EXPECT_EQ(other->totalFrames(), 4);
  // It has its frames already but has neither played nor gone to a frame, so nothing is drawn.
  EXPECT_THAT(shown(*other), IsEmpty());
  EXPECT_EQ(references("ant/fire.am"), 2);
  ant->clear();
  EXPECT_FALSE(ant->playing());
  EXPECT_THAT(shown(*ant), IsEmpty());
  // Each player holds one reference; the material goes when the last player lets go of it.
  EXPECT_EQ(references("ant/fire.am"), 1);
  other->destroy();
  EXPECT_FALSE(resources.contains("ant/fire.am"));
}

TEST_F(Players, ShowOnlyTheLastAnimationAskedFor) {
  auto ant = make<ui::Ant>();
  ant->updateAnt("ui", 1);
  ant->updateAnt("ui", 2);
  run();
  EXPECT_EQ(ant->totalFrames(), 2);
  // The request for fire was replaced before it was answered, so its material must not stay
  // behind.
  EXPECT_FALSE(resources.contains("ant/fire.am"));
  ant->updateAnt("ui", 1);
  // Clearing during the load cancels it, and the late answer must not bring frames back.
  ant->clear();
  run();
  EXPECT_EQ(ant->totalFrames(), 0);
}

TEST_F(Players, CompleteWhatIsMissing) {
  auto ant = make<ui::Ant>();
  int completions = 0;
  ant->addCompleteScript([&] { ++completions; });
  ant->updateAnt("ui", 99);
  EXPECT_EQ(printed().back(), "获取动画素材路径列表为空！！！");
  EXPECT_THAT(AntDataMgr::instance().getMateralPathList("nowhere", 1), IsEmpty());
  ant->play();
  // An unknown animation has no frames, so the first step completes it and nobody is left waiting.
  ant->frameHandler();
  EXPECT_EQ(completions, 1);

  ant->updateAnt("ui", 3);
  run();
  EXPECT_EQ(printed().back(), "特效资源被清理： ant/lost.am 。空间： ui  ID： 3");
  // The frames are known even without their material: one empty layer is shown, and after two
  // frames the third step completes. The complete script is still registered from before.
  EXPECT_THAT(shown(*ant), ElementsAre(0));
  ant->play();
  for (int i = 0; i < 3; ++i) ant->frameHandler();
  EXPECT_EQ(completions, 2);
}

TEST_F(Players, TweenANodeFromWhereItStands) {
  auto red = std::make_shared<ColorTransform>(ColorTransform{.greenMultiplier = 0});
  auto map = make<FADataMap>();
  map->tweens.put(
      5, make<FAData>(std::vector<FAFData>{{.matrix = {.tx = 1}},
                                           {{1.2, 0, 0, 1.2, 10, -5}, red, BlendMode::Add}},
                      1));
  ui::FADataMgr::instance().setFaDataMap(map);
  auto panel = make<Container>();
  panel->setMatrix({3, 0, 0, 3, 100, 50});
  auto tween = make<ui::FrameTween>();
  std::vector<int> triggered;
  int completions = 0;
  tween->addCompleteScript([&] { ++completions; });
  tween->updateTween(panel, 5, [&](int frame) {
    triggered.push_back(frame);
    // Frame 0 moved the panel by 1 from 100. In contrast to the Head above, the tween's head has
    // already moved on here.
    EXPECT_EQ(panel->x(), 101);           // before the frame is drawn,
    EXPECT_EQ(tween->currentFrame(), 2);  // but after the head moved on
  });
  tween->play();
  for (int i = 0; i < 3; ++i) tween->frameHandler();
  EXPECT_THAT(triggered, ElementsAre(1));
  EXPECT_EQ(completions, 1);
  // The frame's offset is added to where the panel stood at the start, 100 + 10 and 50 - 5, not to
  // the last frame. Its scale replaces the panel's 3.
  EXPECT_EQ(panel->matrix(), (Matrix{1.2, 0, 0, 1.2, 110, 45}));
  EXPECT_EQ(panel->colorTransform(), *red);
  EXPECT_EQ(panel->blendMode(), BlendMode::Add);

  tween->updateTween(panel, 99);
  tween->play();
  tween->frameHandler();
  EXPECT_EQ(completions, 2);
  panel = nullptr;  // the tween does not keep it
  // A null node must pass through update, drawing and destroy without being touched.
  tween->updateTween(panel, 5);
  tween->gotoAndStop(0);
  tween->destroy();
}

TEST_F(Players, PlacePicturesByTheirOrigin) {
  auto img = make<ui::Img>();
  root->addChild(img);
  img->setPosition(100, 0);
  img->setImgData(picture(30, -40));
  // The offset shifts the picture inside the Img, 100 - 40 = 60, while x() stays 100. A later
  // picture is placed from 100 again, not from 60.
  EXPECT_EQ(img->getBounds(root.get()), (Rect{60, 0, 30, 40}));
  img->setImgData(picture(30, 10));
  EXPECT_EQ(img->getBounds(root.get()), (Rect{110, 0, 30, 40}));
  img->setImgData(make<ImgData>(nullptr, 70, 70));
  img->setBitmapData(make<BitmapData>(5, 5));
  // The picture comes from the ImgData, which has none, and setBitmapData does not change that.
  EXPECT_EQ(img->bitmapData(), nullptr);
  EXPECT_EQ(img->x(), 100);
}

TEST_F(Players, ShowPictureFilesWhileTheyKeepThem) {
  auto image = make<ui::SimpleImg>(), other = make<ui::SimpleImg>();
  std::vector<double> widths;
  image->setLaunchResizeAble(true);
  image->on(ui::ResizeEvent::RESIZE,
            [&](Event& event) { widths.push_back(static_cast<ui::ResizeEvent&>(event).width); });
  image->setSource("a.img");
  image->setSource("b.img");  // the first one is never shown
  run();
  image->setSource("b.img");
  // One event for two files and a repeated source: the replaced "a.img" sends none, and neither
  // does setting "b.img" again.
  EXPECT_THAT(widths, ElementsAre(31));
  EXPECT_FALSE(resources.contains("a.img"));
  EXPECT_EQ(image->img().bitmapData()->width(), 31);

  other->setSource("b.img");
  EXPECT_EQ(references("b.img"), 2);
  image->setSource("");
  EXPECT_EQ(image->imgData(), nullptr);
  EXPECT_EQ(references("b.img"), 1);
  image->setSource("none.img");
  run();
  image->clear();
  other->setAutoCollect(false);
  other->clear();
  // Without automatic collecting the picture stays at 0 references, so the next source can take it
  // from memory.
  EXPECT_EQ(references("b.img"), 0);
  image->setSource("b.img");
  image->destroy();
  // A second destroy must not give the reference back twice.
  image->destroy();
  EXPECT_FALSE(resources.contains("b.img"));
}

TEST_F(Players, FindAttributeIconsInTheTable) {
  support::Tables tables;
  tables.add("AttributeConfig", {{"id", 2}, {"icon", 12}});
  tables.fill();
  using Paths = ui::ImageResPathUtil;
  EXPECT_EQ(Paths::getAttributeImageByBaseID(2), "resource/img/attribute/12.img");
  EXPECT_EQ(Paths::getAttributeSImageByBaseID(2), "resource/img/attribute/12s.img");
  // An id that is missing from the table gives an empty path, while the point and monster paths
  // are built from their arguments alone.
  EXPECT_EQ(Paths::getAttributeImageByBaseID(3), "");
  EXPECT_EQ(Paths::getPointBgByID(4), "resource/img/point/4/l.img");
  EXPECT_EQ(Paths::getMonster("wolf", "_2"), "resource/img/monster/wolf_2.img");
}

}  // namespace
