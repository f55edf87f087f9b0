#include <cmath>
#include <stdexcept>

#include "Drawings.h"
#include "Pack.h"
#include "Sheet.h"
#include "runtime/Numbers.h"

using runtime::ColorTransform;
using runtime::make;
using runtime::Matrix;

namespace {

/// Turned by degrees, then scaled, then moved.
Matrix matrixOf(double x, double y, double scaleX, double scaleY, double turn) {
  double angle = turn * M_PI / 180, c = std::cos(angle), s = std::sin(angle);
  return {scaleX * c, scaleX * s, -scaleY * s, scaleY * c, x, y};
}

/// White becomes the colour "#RRGGBB".
std::shared_ptr<const ColorTransform> tinted(const std::string& color, double alpha) {
  ColorTransform tint;
  if (!color.empty()) {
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
    int id = int(materials.size()) + 1;
    materials.put(id, sheet.cell(row, "material"));
    int start = int(number("start", 0)), count = int(number("frames", 1));
    double fade = number("fade", 0), grow = number("grow", 1), scale = number("scale", 1);
    frames.resize(std::max(frames.size(), std::size_t(start + count)));
    for (int i = 0; i < count; ++i) {
      double part = count > 1 ? double(i) / (count - 1) : 0;
      double size = scale * (1 + (grow - 1) * part);
      double alpha = fade ? std::min({1.0, (i + 1) / fade, (count - i) / fade}) : 1;
      data::AntChildData child;
      child.id = id;
      child.initFrame = start;
      child.matrix = matrixOf(number("x", 0) + number("moveX", 0) * part,
                              number("y", 0) + number("moveY", 0) * part, size, size,
                              number("turn", 0) + number("spin", 0) * part);
      child.colorTransform = tinted(sheet.cell(row, "tint"), alpha * number("alpha", 1));
      child.blendMode = runtime::blendModeByName(sheet.cell(row, "blend"));
      frames[std::size_t(start + i)].childs.push_back(child);
    }
  }
};

/// Rows that follow each other with the same space and id are the layers of one animation, the
/// lowest first. Several ids, joined by "|", look the same.
std::string packAnimations(const Sheet& sheet) {
  std::map<std::pair<std::string, int>, Animation> animations;
  for (const Sheet::Row& row : sheet.rows) {
    const std::string& ids = sheet.cell(row, "ids");
    for (std::size_t at = 0; at < ids.size();
         at = std::min(ids.find('|', at), ids.size() - 1) + 1) {
      animations[{sheet.cell(row, "space"), std::stoi(ids.substr(at))}].add(sheet, row);
    }
  }
  data::AntDataMap map;
  for (auto& [key, animation] : animations) {
    data::AntDataMap::Space& space = map.spaces._content[key.first];
    space.put(key.second, make<data::AntData>(std::move(animation.frames), animation.materials));
  }
  return writeAd(map);
}

/// Each row of tweens.csv is a key frame; between them all runs evenly.
std::string packTweens(const Sheet& sheet) {
  struct Tween {
    std::vector<data::FAFData> frames;
    int trigger = 0;
    std::array<double, 7> last{};
  };
  std::map<int, Tween> tweens;
  for (const Sheet::Row& row : sheet.rows) {
    Tween& tween = tweens[int(sheet.number(row, "id"))];
    std::array<double, 7> key = {sheet.number(row, "x"),         sheet.number(row, "y"),
                                 sheet.number(row, "scaleX", 1), sheet.number(row, "scaleY", 1),
                                 sheet.number(row, "turn"),      sheet.number(row, "alpha", 1),
                                 sheet.number(row, "light")};
    int from = int(tween.frames.size()), frame = int(sheet.number(row, "frame"));
    if (from == 0) tween.last = key;
    for (int i = from; i <= frame; ++i) {
      double part = double(i - from + 1) / (frame - from + 1);
      std::array<double, 7> now;
      for (std::size_t k = 0; k < now.size(); ++k) {
        now[k] = tween.last[k] + (key[k] - tween.last[k]) * part;
      }
      auto [x, y, scaleX, scaleY, turn, alpha, light] = now;
      ColorTransform color;
      color.alphaMultiplier = alpha;
      color.redOffset = color.greenOffset = color.blueOffset = light;
      tween.frames.push_back(
          {matrixOf(x, y, scaleX, scaleY, turn), std::make_shared<const ColorTransform>(color)});
    }
    tween.last = key;
    if (!sheet.cell(row, "trigger").empty()) tween.trigger = frame;
  }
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
  Drawings(folder, assets / "tables").addTo(tree, [](const Drawings::Pictures& drawn) {
    std::map<std::string, std::vector<Image>> materials;
    for (const auto& [name, image] : drawn) {
      materials[name.substr(0, name.find('/'))].push_back(image);
    }
    Tree::Files files;
    for (const auto& [name, frames] : materials) {
      files["resource/ant/res/" + name + ".am"] = writeAm(frames);
    }
    return files;
  });
  std::string animations = readFile(folder / "animations.csv");
  tree.add(animations, [&] {
    return Tree::Files{{"resource/ant/ad_config.ad", packAnimations(Sheet(animations))}};
  });
  std::string tweens = readFile(folder / "tweens.csv");
  tree.add(tweens, [&] {
    return Tree::Files{{"resource/fad/fad_config.fad", packTweens(Sheet(tweens))}};
  });
}
