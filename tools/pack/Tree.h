#pragma once

#include <filesystem>
#include <functional>
#include <map>
#include <set>
#include <string>

/// The files that one kind of source makes in the game's folder. It remembers which source made
/// which files, so that only what changed is made again, and deletes files whose source is gone.
class Tree {
 public:
  using Files = std::map<std::string, std::string>;  ///< contents by paths

  /// With another `recipe`, the code that makes the files, everything is made anew.
  Tree(std::filesystem::path folder, const std::string& kind, const std::string& recipe = "");

  /// Makes the files of a source, unless they stand there from the last time.
  void add(const std::string& source, const std::function<Files()>& make);
  /// Whether one of the sources added so far makes that file.
  bool has(const std::string& path) const;
  /// Call it when everything was added.
  void finish();

 private:
  using Paths = std::set<std::string>;

  bool stands(const std::string& mark) const;

  const std::filesystem::path _folder, _list;
  const std::string _recipe;
  std::filesystem::file_time_type _finished;   // the last time
  std::map<std::string, Paths> _before, _now;  // by the marks of their sources
};
