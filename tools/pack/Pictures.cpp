/*
 * Draws the pictures and writes each to a file of its own, and only then checks the tables against
 * the tree, since pictures not yet added would count as missing.
 */
#include "Drawings.h"
#include "Pack.h"
#include "References.h"

namespace {

std::string pathOf(const std::string& picture) {
  return "resource/img/" + picture + ".img";
}

}  // namespace

void packPictures(const std::filesystem::path& assets, Tree& tree) {
  Drawings(assets, "pictures").addTo(tree, [](const Drawings::Pictures& drawn) {
    Tree::Files files;
    for (const auto& [name, image] : drawn) files[pathOf(name)] = writeImg(image);
    return files;
  });
  checkReferredPictures(assets,
                        [&](const std::string& picture) { return tree.has(pathOf(picture)); });
}
