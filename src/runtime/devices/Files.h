#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "runtime/devices/Worker.h"
#include "runtime/formats/Bytes.h"
#include "runtime/objects/Callback.h"

namespace runtime {

/// A relative path in its shortest form ("a//b/../c" is "a/c"). Nothing for a name from outside
/// that is no such path: empty, absolute, leading out of its folder, or with a sign that no path
/// has.
std::optional<std::string> relativePath(std::string_view name);

/// The place of a file or folder below one of the program's two folders. It is made from the folder
/// and a name, `File::storage() / "database/pushes.vkq"`; a name that `relativePath` refuses gives
/// a place that is nowhere: nothing is read from it and nothing written to it.
class File {
 public:
  File() = default;  ///< nowhere
  /// What the program came with; read only.
  static File application() { return {Application, ""}; }
  /// What the program keeps.
  static File storage() { return {Storage, ""}; }
  friend File operator/(const File& folder, std::string_view name);

  explicit operator bool() const { return _root != Nowhere; }
  /// Names the place in logs and as a key: "storage:/database/pushes.vkq".
  std::string url() const;
  friend bool operator==(const File&, const File&) = default;

 private:
  friend class Files;
  enum Root { Nowhere, Application, Storage };
  File(Root root, std::string path) : _root(root), _path(std::move(path)) {}

  Root _root = Nowhere;
  std::string _path;
};

/// How bytes get from and to the disk. A test can make it fail.
class Disk {
 public:
  virtual ~Disk() = default;
  /// Everything from an open file.
  virtual std::optional<std::string> read(int file);
  virtual bool write(int file, std::string_view bytes);
};

/// Writes a file in pieces. They go to a temporary file beside it, which takes the place of the old
/// one when all was written and closed; until then, and after any failure, the old one stays.
class FileWriter {
 public:
  FileWriter(std::string path, std::shared_ptr<Disk> disk);
  ~FileWriter();  ///< gives up what was not closed
  FileWriter(const FileWriter&) = delete;
  FileWriter& operator=(const FileWriter&) = delete;

  bool append(std::string_view bytes);
  /// Whether the whole file now stands in its place.
  bool close();

 private:
  bool finish(bool complete);

  const std::string _path;
  std::shared_ptr<Disk> _disk;
  int _file = -1;
};

/// The program's files, which nobody else on the machine may read. `read` and `write` return when
/// all is done; `load` and `save` let the loop go on meanwhile and report in one of its turns.
class Files : public Counted {
 public:
  /// Reads from the working directory and keeps nothing, until the start-up sets the folders.
  static Ref<Files> standard() { return make<Files>(".", ""); }
  Files(std::string application, std::string storage,
        std::shared_ptr<Disk> disk = std::make_shared<Disk>());

  bool exists(const File& file) const;
  std::uint64_t size(const File& file) const;  ///< 0 where there is no file
  /// The names in a folder, in alphabetical order.
  std::vector<std::string> list(const File& folder) const;
  /// Deletes a file or an empty folder.
  bool remove(const File& file);
  /// Deletes everything in a folder, its empty folders and itself too, but the files that are
  /// wanted; they are named by their paths in it.
  void clear(const File& folder, const std::function<bool(const std::string&)>& isWanted);

  /// The whole content, or nothing when it cannot be read.
  Ref<Bytes> read(const File& file) const;
  /// Replaces the content, making folders on the way. After a failure the old content stays.
  bool write(const File& file, std::string_view content);
  /// Opens a file to be written in pieces.
  std::unique_ptr<FileWriter> open(const File& file);

  /// `done` gets what `read` would have returned. The number cancels.
  int load(const File& file, Callback<Ref<Bytes>> done);
  void cancel(int load) { _worker->cancel(load); }
  /// `done` gets what `write` would have returned.
  void save(const File& file, std::string content, Callback<bool> done);

 private:
  /// Empty for what is nowhere, which no operation of the system accepts.
  std::string pathOf(const File& file) const;
  std::string writablePath(const File& file) const;

  const std::string _application, _storage;
  std::shared_ptr<Disk> _disk;
  Ref<Worker> _worker = make<Worker>();
};

}  // namespace runtime
