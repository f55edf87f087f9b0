/*
 * Chooses the packer by the first argument, lets it fill a Tree over the game's folder and
 * finishes the tree. The files named as CODE are read into the recipe, so a change in one of them
 * makes everything anew.
 */
#include <iostream>

#include "Files.h"
#include "Pack.h"

namespace {

const std::map<std::string, void (*)(const std::filesystem::path&, Tree&)> Kinds = {
    {"tables", packTables}, {"pictures", packPictures}, {"effects", packEffects},
    {"sounds", packSounds}, {"skins", packSkins},
};

}  // namespace

int main(int argc, char** argv) {
  auto kind = argc >= 4 ? Kinds.find(argv[1]) : Kinds.end();
  if (kind == Kinds.end()) {
    std::cerr << "pack KIND ASSETS FOLDER [CODE...]\n"
                 "Packs tables, pictures, effects, sounds or skins into the folder that the game "
                 "is started\n"
                 "from: what changed, or everything when one of the files CODE did.\n";
    return 2;
  }
  try {
    std::string recipe;
    for (int i = 4; i < argc; ++i) recipe += readFile(argv[i]);
    Tree tree(argv[3], kind->first, recipe);
    kind->second(argv[2], tree);
    // Not reached when a packer throws, so nothing is deleted for a half-filled tree.
    tree.finish();
  } catch (const std::exception& error) {
    std::cerr << error.what() << '\n';
    return 1;
  }
}
