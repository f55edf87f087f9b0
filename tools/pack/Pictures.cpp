#include "Drawings.h"
#include "Pack.h"

void packPictures(const std::filesystem::path& assets, Tree& tree) {
  Drawings(assets, "pictures").addTo(tree, [](const Drawings::Pictures& drawn) {
    Tree::Files files;
    for (const auto& [name, image] : drawn) {
      files["resource/img/" + name + ".img"] = writeImg(image);
    }
    return files;
  });
}
