#include <iostream>

#include "Pack.h"

namespace {

const std::map<std::string, void (*)(const std::filesystem::path&, Tree&)> Kinds = {
    {"tables", packTables}, {"pictures", packPictures}, {"effects", packEffects},
    {"sounds", packSounds}, {"skins", packSkins},
};

}  // namespace

int main(int argc, char** argv) {
  auto kind = argc == 4 ? Kinds.find(argv[1]) : Kinds.end();
  if (kind == Kinds.end()) {
    std::cerr
        << "pack KIND ASSETS FOLDER   packs tables, pictures, effects, sounds or skins into the\n"
           "                          folder that the game is started from\n";
    return 2;
  }
  try {
    Tree tree(argv[3], kind->first);
    kind->second(argv[2], tree);
    tree.finish();
  } catch (const std::exception& error) {
    std::cerr << error.what() << '\n';
    return 1;
  }
}
