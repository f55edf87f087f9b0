/*
 * Measures skins, swaps their parts and ties other objects to their lifetime. `keepWith` hides an
 * object in a `Keeper` among the children of the skin's root, where `keptBy` looks for it.
 */
#include "game/widgets/SkinParts.h"

#include <map>

#include "runtime/symbols/SymbolLibrary.h"

namespace game {

namespace {

/// Stands on the display, without a size, for something that does not.
class Keeper : public View {
 public:
  Keeper(Ref<IDestroy> kept, Skin::Path key) : kept(std::move(kept)), key(key) {}
  // Passes the end of the view on to the kept object.
  void destroy() override { kept->destroy(); }

  const Ref<IDestroy> kept;
  const std::string key;
};

}  // namespace

Rect skinSize(const std::string& name) {
  static std::map<std::string, Rect> sizes;
  if (auto known = sizes.find(name); known != sizes.end()) return known->second;
  const Rect drawn = Skin(name).root()->bounds();
  if (drawn.empty()) return {};  // its library may be still to come
  // Content from x 10 to 110 gives a width of 110, not 100. Only a size that is not empty gets
  // stored, so others are measured again.
  return sizes[name] = {0, 0, drawn.right(), drawn.bottom()};
}

void keepWith(const Skin& skin, Ref<IDestroy> kept, Skin::Path key) {
  skin.root()->addChild(make<Keeper>(std::move(kept), key));
}

std::vector<Ref<IDestroy>> keptBy(const Skin& skin, Skin::Path key) {
  std::vector<Ref<IDestroy>> all;
  for (const Ref<Node>& child : skin.root()->children()) {
    const Ref<Keeper> keeper = child.as<Keeper>();
    if (keeper && keeper->key == key) all.push_back(keeper->kept);
  }
  return all;
}

void replaceCentred(const Skin& skin, Skin::Path path, const Ref<Node>& node, double height) {
  // Read before `replace` puts the node in the placeholder's stead.
  const Rect place = skin.area(path);
  skin.replace(path, node);
  // A place at y 20 with height 50 puts a node of height 31 at 29, on a whole pixel.
  if (!place.empty()) node->setY(place.y + std::floor((place.height - height) / 2));
}

}  // namespace game
