#include "game/widgets/SkinParts.h"

#include <map>

#include "runtime/symbols/SymbolLibrary.h"

namespace game {

namespace {

/// Stands on the display, without a size, for something that does not.
class Keeper : public View {
 public:
  Keeper(Ref<IDestroy> kept, Skin::Path key) : kept(std::move(kept)) { setName(nameFor(key)); }
  static std::string nameFor(Skin::Path key) { return "keeps " + std::string(key); }
  void destroy() override { kept->destroy(); }

  const Ref<IDestroy> kept;
};

}  // namespace

Rect skinSize(const std::string& name) {
  static std::map<std::string, Rect> sizes;
  if (auto known = sizes.find(name); known != sizes.end()) return known->second;
  const Rect drawn = Skin(name).root()->bounds();
  if (drawn.empty()) return {};  // its library may be still to come
  return sizes[name] = {0, 0, drawn.right(), drawn.bottom()};
}

void keepWith(const Skin& skin, Ref<IDestroy> kept, Skin::Path key) {
  skin.root()->addChild(make<Keeper>(std::move(kept), key));
}

Ref<IDestroy> keptBy(const Skin& skin, Skin::Path key) {
  const Keeper* keeper = skin.root()->child<Keeper>(Keeper::nameFor(key));
  return keeper ? keeper->kept : nullptr;
}

void replaceCentred(const Skin& skin, Skin::Path path, const Ref<Node>& node, double height) {
  const Rect place = skin.area(path);
  skin.replace(path, node);
  if (!place.empty()) node->setY(place.y + std::floor((place.height - height) / 2));
}

}  // namespace game
