/*
 * Finds the project's skin folder and joins its .xml files into one source. Each file is parsed on
 * its own, and the children of its root are copied under a single common root.
 */
#include "Skins.h"

#include <filesystem>
#include <pugixml.hpp>
#include <set>
#include <sstream>
#include <stdexcept>

namespace fs = std::filesystem;

std::string projectSkins() {
  // Starts from the program's own path, not the working directory. From build/PRESET/tools three
  // steps up lead to the project's root.
  return fs::read_symlink("/proc/self/exe").parent_path() / "../../../assets/skins";
}

std::string joinedSkins(const std::string& folder,
                        const std::function<bool(const std::string& file)>& leaveOut) {
  // Sorted, since a directory is listed in no particular order and the joined text should not vary
  // with it.
  std::set<fs::path> files;
  for (const fs::directory_entry& entry : fs::directory_iterator(folder)) {
    bool wanted = entry.path().extension() == ".xml" && !leaveOut(entry.path().filename());
    if (wanted) files.insert(entry.path());
  }
  std::ostringstream all;
  all << "<skins>";
  for (const fs::path& file : files) {
    pugi::xml_document document;
    pugi::xml_parse_result read = document.load_file(file.c_str());
    // Catches both a broken file and a sound one with another root.
    if (!read || !document.child("skins")) {
      throw std::runtime_error(file.string() + ": " +
                               (read ? "there is no <skins>" : read.description()) + " at byte " +
                               std::to_string(read.offset));
    }
    for (pugi::xml_node element : document.child("skins").children()) {
      element.print(all, "", pugi::format_raw);
    }
  }
  all << "</skins>";
  return all.str();
}
