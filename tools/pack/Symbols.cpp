/*
 * Packs the skins of a folder, without builtin.xml, into one library file and tests each of the
 * source files by loading it. The first add covers all the joined skins; then each file gets an
 * add of its own, under a mark that the definitions of all files yield, which makes no files and
 * throws when the file does not load.
 */
#include "Definitions.h"
#include "Pack.h"
#include "Skins.h"
#include "runtime/symbols/SymbolLibrary.h"

namespace fs = std::filesystem;
using runtime::SymbolLibrary;

namespace {

bool isBuiltIn(const std::string& file) {
  return file == "builtin.xml";
}

/// Builds every skin of one file; those of the others only as far as it uses them.
void check(const fs::path& file, pugi::xml_node skins) {
  std::string others = joinedSkins(file.parent_path(), [&](const std::string& other) {
    return isBuiltIn(other) || other == file.filename();
  });
  auto library = runtime::make<SymbolLibrary>();
  if (!library->loadPacked(SymbolLibrary::packed(others)) || !library->load(textOf(skins))) {
    throw std::runtime_error(file.string() + ": " + library->error());
  }
}

}  // namespace

void packSkins(const fs::path& assets, Tree& tree) {
  std::string skins = joinedSkins(assets / "skins", isBuiltIn);
  tree.add(skins, [&] {
    std::string packed = SymbolLibrary::packed(skins);
    auto library = runtime::make<SymbolLibrary>();
    if (!library->loadPacked(packed)) throw std::runtime_error(library->error());
    return Tree::Files{{"resource/skins/allUI.skins", packed}};
  });

  // Nodes only point into their document, so the documents must live as long as definitions and
  // the second loop use them.
  std::map<fs::path, pugi::xml_document> documents;
  Definitions definitions;
  for (const fs::path& file : xmlFilesIn(assets / "skins")) {
    if (isBuiltIn(file.filename())) continue;
    documents[file] = readSkins(file);
    for (pugi::xml_node element : documents[file].child("skins")) definitions.add(element);
  }
  for (const auto& document : documents) {
    pugi::xml_node all = document.second.child("skins");
    tree.add(definitions.markOf(all), [&] {
      check(document.first, all);
      // The mark alone is remembered, so a file that passed is not checked again until its mark
      // changes.
      return Tree::Files();
    });
  }
}
