/*
 * Packs materials, layered animations and tweens. Materials are drawn and grouped by name, while
 * the rows of two tables are gathered by id into frames before anything is written. The order of
 * rows matters: it decides which layer lies lower, and each tween row continues from the one
 * before it with the same id. The tree gets the content of each table as its mark, together with a
 * function that does the packing.
 */
#include <cmath>
#include <sstream>

#include "Drawings.h"
#include "Pack.h"
#include "Sheet.h"

using runtime::ColorTransform;
using runtime::make;
using runtime::Matrix;

namespace {

/// Scaled, then turned by degrees, then moved.
Matrix matrixOf(double x, double y, double scaleX, double scaleY, double turn) {
  double angle = turn * M_PI / 180, c = std::cos(angle), s = std::sin(angle);
  // With a turn of 90, scaleX 2 and scaleY 1 this gives about 0, 2, -1, 0, so the point (1, 0)
  // goes to (0, 2) before it is moved.
  return {scaleX * c, scaleX * s, -scaleY * s, scaleY * c, x, y};
}

/// White becomes the colour "#RRGGBB".
std::shared_ptr<const ColorTransform> tinted(const std::string& color, double alpha) {
  ColorTransform tint;
  if (!color.empty()) {
    // The first sign is dropped without a look at it. "#FF8000" gives the multipliers 1, about
    // 0.502 and 0; an empty colour leaves them as ColorTransform sets them.
    auto rgb = std::uint32_t(std::stoul(color.substr(1), nullptr, 16));
    tint.redMultiplier = (rgb >> 16 & 0xFF) / 255.0;
    tint.greenMultiplier = (rgb >> 8 & 0xFF) / 255.0;
    tint.blueMultiplier = (rgb & 0xFF) / 255.0;
  }
  tint.alphaMultiplier = alpha;
  return std::make_shared<const ColorTransform>(tint);
}

/// Gathers the layers of one animation.
struct Animation {
  std::vector<data::AntChildDataSet> frames;
  data::AntData::Materials materials;

  /// Adds a layer from a row of animations.csv. It fades in and out over `fade` frames.
  void add(const Sheet& sheet, const Sheet::Row& row) {
    auto number = [&](const char* column, double byDefault) {
      return sheet.number(row, column, byDefault);
    };
    // Layers are numbered from 1 within their animation, and each child names its material by this
    // number.
    int id = int(materials.size()) + 1;
    materials.put(id, sheet.cell(row, "material"));
    int start = int(number("start", 0)), count = int(number("frames", 1));
    double fade = number("fade", 0), grow = number("grow", 1), scale = number("scale", 1);
    // Layers may start and end at different frames, and the longest decides: start 3 with 4 frames
    // needs 7. Frames outside a layer just get no child from it.
    frames.resize(std::max(frames.size(), std::size_t(start + count)));
    for (int i = 0; i < count; ++i) {
      // Runs from 0 in the first frame to exactly 1 in the last. A single frame stays at 0, which
      // also avoids a division by zero.
      double part = count > 1 ? double(i) / (count - 1) : 0;
      double size = scale * std::lerp(1, grow, part);
      double wide = std::lerp(number("wide", 1), number("wideTo", 1), part);
      // With 10 frames and a fade of 4, alpha goes 0.25, 0.5, 0.75, 1 and falls back to 0.25 in
      // the last frame, so no frame is wholly invisible through fading.
      double alpha = fade ? std::min({1.0, (i + 1) / fade, (count - i) / fade}) : 1;
      data::AntChildData child;
      child.id = id;
      child.initFrame = start;
      // Size scales both directions, wide only the horizontal one, before the turn.
      child.matrix = matrixOf(number("x", 0) + number("moveX", 0) * part,
                              number("y", 0) + number("moveY", 0) * part, size * wide, size,
                              number("turn", 0) + number("spin", 0) * part);
      child.colorTransform = tinted(sheet.cell(row, "tint"), alpha * number("alpha", 1));
      child.blendMode = runtime::blendModeByName(sheet.cell(row, "blend"));
      frames[start + i].childs.push_back(child);
    }
  }
};

/// Rows with the same space and id are the layers of one animation, the lowest first. Several ids,
/// joined by "|", look the same.
std::string packAnimations(const Sheet& sheet) {
  std::map<std::pair<std::string, int>, Animation> animations;
  for (const Sheet::Row& row : sheet.rows) {
    // "3|7" adds the row to both animations, each with its own numbering of layers; an empty cell
    // adds it to none.
    std::istringstream ids(sheet.cell(row, "ids"));
    for (std::string id; std::getline(ids, id, '|');) {
      animations[{sheet.cell(row, "space"), std::stoi(id)}].add(sheet, row);
    }
  }
  data::AntDataMap map;
  for (auto& [key, animation] : animations) {
    data::AntDataMap::Space& space = map.spaces._content[key.first];
    space.put(key.second, make<data::AntData>(std::move(animation.frames), animation.materials));
  }
  return writeAd(map);
}

/// Gathers the frames of one tween.
struct Tween {
  using Key = std::array<double, 7>;  // x, y, scaleX, scaleY, turn, alpha, light

  std::vector<data::FAFData> frames;
  int trigger = 0;

  /// Adds all frames up to that of a row, evenly from the row before.
  void add(const Sheet& sheet, const Sheet::Row& row) {
    Key key = {sheet.number(row, "x"),         sheet.number(row, "y"),
               sheet.number(row, "scaleX", 1), sheet.number(row, "scaleY", 1),
               sheet.number(row, "turn"),      sheet.number(row, "alpha", 1),
               sheet.number(row, "light")};
    int done = int(frames.size()), frame = int(sheet.number(row, "frame"));
    // The first row has nothing before it, so it starts from itself, and all frames up to its
    // number look the same.
    if (done == 0) _last = key;
    // After a row at frame 0, one at frame 4 fills frames 1 to 4 with the parts 0.25, 0.5, 0.75
    // and 1. A row whose frame is filled already adds none but still becomes the next start, so
    // two rows at one frame make a jump.
    for (int i = done; i <= frame; ++i) {
      double part = double(i - done + 1) / (frame - done + 1);
      Key now;
      for (std::size_t k = 0; k < now.size(); ++k) now[k] = std::lerp(_last[k], key[k], part);
      frames.push_back(frameOf(now));
    }
    _last = key;
    // When several rows of a tween have a trigger, the last one counts; without any it stays 0.
    if (!sheet.cell(row, "trigger").empty()) trigger = frame;
  }

 private:
  static data::FAFData frameOf(const Key& key) {
    auto [x, y, scaleX, scaleY, turn, alpha, light] = key;
    ColorTransform color;
    color.alphaMultiplier = alpha;
    // Light is added to the three colours alike, so 0 changes nothing.
    color.redOffset = color.greenOffset = color.blueOffset = light;
    return {matrixOf(x, y, scaleX, scaleY, turn), std::make_shared<const ColorTransform>(color)};
  }

  Key _last{};
};

std::string packTweens(const Sheet& sheet) {
  std::map<int, Tween> tweens;
  // Rows of different tweens may be mixed, but those of one tween have to come with rising frames
  // to add any.
  for (const Sheet::Row& row : sheet.rows) tweens[int(sheet.number(row, "id"))].add(sheet, row);
  data::FADataMap map;
  for (auto& [id, tween] : tweens) {
    map.tweens.put(id, make<data::FAData>(std::move(tween.frames), tween.trigger));
  }
  return writeFad(map);
}

}  // namespace

void packEffects(const std::filesystem::path& assets, Tree& tree) {
  std::filesystem::path folder = assets / "effects";
  // The frames of a material stand together, named "burst/1", "burst/2" and so on
  Drawings(assets, "effects").addTo(tree, [](const Drawings::Pictures& drawn) {
    std::map<std::string, std::vector<Image>> materials;
    for (const auto& [name, image] : drawn) {
      // A name without a slash is a material by itself. Frames keep the order in which they were
      // drawn. Each call sees one element only, so a material spread over two would yield the same
      // path twice.
      materials[name.substr(0, name.find('/'))].push_back(image);
    }
    Tree::Files files;
    for (const auto& [name, frames] : materials) {
      files["resource/ant/res/" + name + ".am"] = writeAm(frames);
    }
    return files;
  });
  Sheet animations = Sheet::read(folder / "animations");
  // The mark is made of the cells, so blank lines or other quoting in the file do not change it.
  tree.add(animations.content(),
           [&] { return Tree::Files{{"resource/ant/ad_config.ad", packAnimations(animations)}}; });
  Sheet tweens = Sheet::read(folder / "tweens");
  tree.add(tweens.content(),
           [&] { return Tree::Files{{"resource/fad/fad_config.fad", packTweens(tweens)}}; });
}
