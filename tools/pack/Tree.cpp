/*
 * Compares the sources of this run with those of the last by MD5 marks. The constructor reads the
 * old list into _before, add enters each source in _now and makes only what does not stand, and
 * finish deletes what no source makes any longer and writes the new list. Without finish, as after
 * an exception, the old list stays in force.
 */
#include "Tree.h"

#include <algorithm>
#include <fstream>
#include <stdexcept>

#include "runtime/formats/Md5.h"

namespace fs = std::filesystem;

namespace {

/// Replaces the file at once.
void writeFile(const fs::path& file, const std::string& content) {
  fs::create_directories(file.parent_path());
  fs::path fresh = file.string() + ".new";
  std::ofstream stream(fresh, std::ios::binary);
  stream << content;
  // Closing flushes, so the test below also sees a write that fails at the end; the old file is
  // then still whole.
  stream.close();
  if (!stream) throw std::runtime_error("cannot write " + fresh.string());
  fs::rename(fresh, file);
}

}  // namespace

Tree::Tree(fs::path folder, const std::string& kind, const std::string& recipe)
    : _folder(std::move(folder)), _list(_folder / ("." + kind)), _recipe(runtime::md5(recipe)) {
  if (!fs::exists(_list)) return;
  // finish writes the list last, so its time marks the end of the last full run.
  _finished = fs::last_write_time(_list);
  std::ifstream list(_list);
  for (std::string line; std::getline(list, line);) {
    std::size_t space = line.find(' ');
    Paths& paths = _before[line.substr(0, space)];
    // A line without a space is a source that made no files; its empty set counts as standing.
    if (space != line.npos) paths.insert(line.substr(space + 1));
  }
}

bool Tree::stands(const std::string& mark) const {
  auto known = _before.find(mark);
  return known != _before.end() && std::ranges::all_of(known->second, [&](const std::string& path) {
           fs::path file = _folder / path;
           // A run that broke off has written later ones, of other sources
           return fs::exists(file) && fs::last_write_time(file) <= _finished;
         });
}

void Tree::add(const std::string& source, const std::function<Files()>& make) {
  std::string mark = runtime::md5(_recipe + source);
  Paths& paths = _now[mark];
  if (stands(mark)) {
    paths = _before[mark];
    return;
  }
  for (const auto& [path, content] : make()) {
    writeFile(_folder / path, content);
    paths.insert(path);
  }
}

bool Tree::has(const std::string& path) const {
  return std::ranges::any_of(_now,
                             [&](const auto& source) { return source.second.contains(path); });
}

void Tree::finish() {
  std::string list;
  Paths kept;
  for (const auto& [mark, paths] : _now) {
    if (paths.empty()) list += mark + "\n";
    for (const std::string& path : paths) list += mark + " " + path + "\n";
    kept.insert(paths.begin(), paths.end());
  }
  // Runs after kept is complete, since a changed source can make the same path under a new mark.
  for (const auto& [mark, paths] : _before) {
    for (const std::string& path : paths) {
      if (!kept.contains(path)) fs::remove(_folder / path);
    }
  }
  writeFile(_list, list);
}
