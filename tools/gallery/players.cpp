/*
 * Plays a frame sequence and a frame tween, both made up here in code, and then shows one image
 * control with several sources. The sequence and the tween are PlayHeads, so takeFrames() steps
 * both in the same way; what it photographs is the scene around them. Data has to be in place
 * before its player asks for it: the skins are loaded first, the tween's frames are registered
 * before updateTween(), and the resources are saved before setSource().
 */
#include "Gallery.h"
#include "data/LoaderMgr.h"
#include "data/ResourceMgr.h"
#include "runtime/display/Shape.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "ui/pictures/SimpleImg.h"
#include "ui/players/FrameTween.h"
#include "ui/players/SequenceAnt.h"

using namespace runtime;
using namespace ui;

namespace {

constexpr const char* Skins = R"(<skins>
  <each n="1..4">
    <picture name="Gallery.Ring{n}" size="120 120">
      <oval inset="{44-10*n}" stroke="#FFD75A" line="{7-n}" blur="1"/>
    </picture>
  </each>
  <picture name="Gallery.Star" size="60 60">
    <path d="M 30 2 L 37 23 L 58 30 L 37 37 L 30 58 L 23 37 L 2 30 L 23 23 Z" fill="#FFFFFF #7FC8FF"/>
  </picture>
  <picture name="Gallery.Vase" size="72 96">
    <path d="M 24 4 L 48 4 L 44 24 Q 70 44 62 70 Q 56 92 36 92 Q 16 92 10 70 Q 2 44 28 24 Z"
          fill="#9FDCA6 #3C8A5E #12372D" stroke="#F2E3B4" line="2"/>
  </picture>
</skins>)";

/// The drawing point is the middle of a picture.
Ref<data::ImgData> picture(const std::string& skin) {
  auto pixels = SymbolLibrary::program().create<BitmapData>(skin);
  // A ring of 120 by 120 gets the offsets -60 and -60.
  return make<data::ImgData>(pixels, -pixels->width() / 2, -pixels->height() / 2);
}

/// Ground with a cross, where the origin of what stands on it is.
Ref<Container> ground(const Ref<Node>& content) {
  auto cross = make<Shape>();
  cross->fillRect({0, 0, 160, 160}, 0x1A2338);
  cross->fillRect({0, 80, 160, 1}, 0x7C8793);
  cross->fillRect({80, 0, 1, 160}, 0x7C8793);
  auto all = make<Container>();
  all->addChild(cross);
  all->addChild(content);
  // Keeps the pictures of a scene at 160 by 160, wherever the content moves.
  all->setScrollRect(Rect{0, 0, 160, 160});
  content->setPosition(80, 80);
  return all;
}

/// A ring that widens, and a star that turns before it and is gone on the last frames.
Ref<SequenceAnt> animation() {
  constexpr int Ring = 1, Star = 2, Frames = 12;
  std::vector<data::AntChildDataSet> frames(Frames);
  auto blue = std::make_shared<ColorTransform>(ColorTransform{.redMultiplier = 0.5});
  for (int i = 0; i < Frames; ++i) {
    frames[i].childs.push_back({.id = Ring, .blendMode = BlendMode::Add});
    // In radians, so the star has turned by 1.2, or about 69 degrees, in frame 8, its last.
    double turn = i * 0.15;
    Matrix turned{std::cos(turn), std::sin(turn), -std::sin(turn), std::cos(turn)};
    if (i < 9) frames[i].childs.push_back({.id = Star, .matrix = turned, .colorTransform = blue});
  }
  // A child refers to its material in two steps: the id leads to a name here, and the name to the
  // pictures in the pool.
  data::AntData::Materials names;
  names.put(Ring, "ring");
  names.put(Star, "star");

  using Pictures = std::vector<Ref<data::AntMaterialData>>;
  Pictures rings;
  for (char n = '1'; n <= '4'; ++n) rings.push_back(picture(std::string("Gallery.Ring") + n));
  SequenceAnt::MaterialPool materials;
  materials.put("ring", make<data::AntMaterialDataSet>(rings));
  materials.put("star", make<data::AntMaterialDataSet>(Pictures{picture("Gallery.Star")}));
  auto ant = make<SequenceAnt>();
  ant->update(make<data::AntData>(frames, names), materials);
  return ant;
}

/// A jump to the upper right that grows and brightens.
void addTween(int id) {
  std::vector<data::FAFData> frames;
  for (int i = 0; i < 12; ++i) {
    // From 0.5 to 1.05 in size and from 0 to 132 in light; the last frame is moved by 33 to the
    // right and 33 up.
    double size = 0.5 + i * 0.05, light = i * 12;
    auto color = std::make_shared<ColorTransform>(
        ColorTransform{.redOffset = light, .greenOffset = light, .blueOffset = light});
    frames.push_back({{size, 0, 0, size, i * 3.0, -i * 3.0}, color});
  }
  auto map = make<data::FADataMap>();
  map->tweens.put(id, make<data::FAData>(frames, 0));
  FADataMgr::instance().setFaDataMap(map);
}

void takeFrames(Gallery& gallery, const std::string& name, PlayHead& head, const Node& scene) {
  gallery.newRow();
  head.play();
  for (int frame = 0; frame < head.totalFrames(); ++frame) {
    // The handler runs before the picture, so the one called frame 0 already shows the first step;
    // of 12 frames, six are taken.
    head.frameHandler();
    if (frame % 2 == 0) gallery.take(name + std::to_string(frame), scene);
  }
}

/// For a cache that has everything.
struct NoFiles : Counted, data::ITacticsMaker {
  // Has nothing to load with; the images below are in the resource cache before they are asked
  // for.
  Ref<data::ITacticsData> getTactics(const std::string&) override { return nullptr; }
  void destroy() override {}
};

const Exhibition players("players", [](Gallery& gallery) {
  SymbolLibrary& library = SymbolLibrary::program();
  if (!library.load(Skins)) throw std::runtime_error(library.error());
  Ref<SequenceAnt> ant = animation();
  // The temporary ground lives until the call returns, which is long enough for its pictures.
  takeFrames(gallery, "sequence, frame ", *ant, *ground(ant));

  auto vase = make<Img>();
  vase->setImgData(picture("Gallery.Vase"));
  auto tweened = make<Container>();
  tweened->addChild(vase);
  Ref<Container> scene = ground(tweened);
  constexpr int Id = 1;
  addTween(Id);
  auto tween = make<FrameTween>();
  tween->updateTween(tweened, Id);
  takeFrames(gallery, "frame tween, frame ", *tween, *scene);

  gallery.newRow();
  core::Managers::loaders().setTacticsMaker(make<NoFiles>());
  auto image = make<SimpleImg>();
  image->setAutoCollect(false);
  scene = ground(image);
  for (const char* skin : {"Gallery.Vase", "Gallery.Star", "Gallery.Ring4"}) {
    core::Managers::resources().saveResource(skin, make<data::Resource>(picture(skin)));
    image->setSource(skin);
    gallery.take(std::string("image, ") + skin, *scene);
  }
  image->clear();
  gallery.take("no image", *scene);
});

}  // namespace
