#include "Pack.h"
#include "Skins.h"
#include "runtime/symbols/SymbolLibrary.h"

void packSkins(const std::filesystem::path& assets, Tree& tree) {
  std::string skins =
      joinedSkins(assets / "skins", [](const std::string& file) { return file == "builtin.xml"; });
  tree.add(skins, [&] {
    auto library = runtime::make<runtime::SymbolLibrary>();
    if (!library->load(skins)) throw std::runtime_error(library->error());
    return Tree::Files{{"resource/skins/allUI.skins", runtime::SymbolLibrary::packed(skins)}};
  });
}
