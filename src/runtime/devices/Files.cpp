/*
 * Reads and writes files below two root folders; `pathOf` and `writablePath` turn a `File` into a
 * system path. A place that may not be used becomes an empty path, on which the operations here
 * fail. Writing goes through `FileWriter`: it claims its path in a set shared by the whole
 * process, fills a temporary file and renames it over the old one. `load` and `save` run the same
 * `readPath` and `writePath` as the direct calls, but on a worker.
 */
#include "runtime/devices/Files.h"

#include <algorithm>
#include <cerrno>
#include <fcntl.h>
#include <filesystem>
#include <mutex>
#include <ranges>
#include <set>
#include <sys/stat.h>
#include <unistd.h>

namespace runtime {
namespace {

namespace fs = std::filesystem;

constexpr std::string_view TemporaryEnd = ".part";

/// The files being written at this moment, by this thread or another: two writers of one file would
/// share their temporary file.
class WrittenNow {
 public:
  // False when the path is already being written; only a caller that got true may call `leave`.
  bool enter(const std::string& path) {
    std::lock_guard lock(_mutex);
    return _paths.insert(path).second;
  }
  void leave(const std::string& path) {
    std::lock_guard lock(_mutex);
    _paths.erase(path);
  }

 private:
  std::mutex _mutex;
  std::set<std::string> _paths;
};

WrittenNow& writtenNow() {
  static auto* files = new WrittenNow;  // a worker may write until the process has ended
  return *files;
}

std::optional<std::string> readPath(const std::string& path, Disk& disk) {
  int file = path.empty() ? -1 : ::open(path.c_str(), O_RDONLY | O_CLOEXEC);
  if (file < 0) return std::nullopt;
  std::optional<std::string> content = disk.read(file);
  ::close(file);
  return content;
}

bool writePath(const std::string& path, std::string_view content,
               const std::shared_ptr<Disk>& disk) {
  FileWriter writer(path, disk);
  return writer.append(content) && writer.close();
}

Ref<Bytes> asBytes(std::optional<std::string> content) {
  return content ? make<Bytes>(std::move(*content)) : nullptr;
}

}  // namespace

// Splits at slashes and keeps a stack of steps, which `..` pops: "a/./b/../../c" ends as "c".
// "a/../.." meets an empty stack and is refused, and so is "a/..", which leaves no step at all.
std::optional<std::string> relativePath(std::string_view name) {
  // The length is given because the text contains a zero character, at which it would otherwise
  // end.
  constexpr std::string_view Refused("\\\0", 2);
  // Looks for a colon in the first step only: "c:/x" is refused, "a/b:c" is not.
  bool hasScheme = name.substr(0, name.find('/')).find(':') != name.npos;  // or a drive
  if (name.starts_with('/') || hasScheme || name.find_first_of(Refused) != name.npos) {
    return std::nullopt;
  }
  std::vector<std::string_view> steps;
  while (!name.empty()) {
    std::string_view step = name.substr(0, name.find('/'));
    name.remove_prefix(std::min(step.size() + 1, name.size()));
    if (step.empty() || step == ".") continue;
    if (step != "..") {
      steps.push_back(step);
    } else if (steps.empty()) {
      return std::nullopt;
    } else {
      steps.pop_back();
    }
  }
  std::string path;
  for (std::string_view step : steps) (path += path.empty() ? "" : "/") += step;
  return path.empty() ? std::nullopt : std::optional(path);
}

File operator/(const File& folder, std::string_view name) {
  // The name is resolved on its own before it is joined, so `..` cannot climb out of `folder`: "a"
  // / "../b" is nowhere, not "b".
  std::optional<std::string> path = relativePath(name);
  if (!folder || !path) return {};
  return {folder._root, folder._path.empty() ? *path : folder._path + "/" + *path};
}

std::string File::url() const {
  // Indexed by `File::Root`, so the order must match that enum.
  constexpr std::string_view Roots[] = {"nowhere:/", "application:/", "storage:/"};
  return std::string(Roots[_root]) + _path;
}

std::optional<std::string> Disk::read(int file) {
  struct stat facts;
  if (::fstat(file, &facts) != 0 || !S_ISREG(facts.st_mode)) return std::nullopt;
  std::string content(static_cast<std::size_t>(facts.st_size), '\0');
  std::size_t filled = 0;
  while (filled < content.size()) {
    ssize_t count = ::read(file, content.data() + filled, content.size() - filled);
    if (count < 0 && errno == EINTR) continue;
    // Zero means the file became shorter than `fstat` said; a partial content is not returned.
    if (count <= 0) return std::nullopt;
    filled += static_cast<std::size_t>(count);
  }
  return content;
}

bool Disk::write(int file, std::string_view bytes) {
  while (!bytes.empty()) {
    ssize_t count = ::write(file, bytes.data(), bytes.size());
    if (count < 0 && errno == EINTR) continue;
    if (count <= 0) return false;
    bytes.remove_prefix(static_cast<std::size_t>(count));
  }
  return true;
}

FileWriter::FileWriter(std::string path, std::shared_ptr<Disk> disk)
    : _path(std::move(path)), _disk(std::move(disk)) {
  // A refused writer keeps `_file` at -1, which makes `append` and `close` return false and
  // `finish` leave the other writer's claim alone.
  if (_path.empty() || !writtenNow().enter(_path)) return;
  std::error_code ignored;
  fs::create_directories(fs::path(_path).parent_path(), ignored);
  std::string temporary = _path + std::string(TemporaryEnd);
  _file = ::open(temporary.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
  if (_file < 0) writtenNow().leave(_path);
}

FileWriter::~FileWriter() {
  finish(false);
}

// A failed write gives up at once: `finish(false)` returns false and closes the file, so later
// pieces and `close` fail too.
bool FileWriter::append(std::string_view bytes) {
  return _file >= 0 && (_disk->write(_file, bytes) || finish(false));
}

bool FileWriter::close() {
  return finish(true);
}

bool FileWriter::finish(bool complete) {
  if (_file < 0) return false;
  std::string temporary = _path + std::string(TemporaryEnd);
  // The bytes must be on the disk before the rename, or a power cut could leave the final name on
  // an unfinished file.
  complete = complete && ::fsync(_file) == 0;
  // `::close` stands first so that it runs even after a failed sync; the -1 makes a second
  // `finish` do nothing.
  complete = ::close(std::exchange(_file, -1)) == 0 && complete;
  complete = complete && ::rename(temporary.c_str(), _path.c_str()) == 0;
  if (!complete) ::unlink(temporary.c_str());
  // Released last, since a new writer would truncate a temporary file still waiting for its
  // rename.
  writtenNow().leave(_path);
  return complete;
}

Files::Files(std::string application, std::string storage, std::shared_ptr<Disk> disk)
    : _application(std::move(application)), _storage(std::move(storage)), _disk(std::move(disk)) {}

std::string Files::pathOf(const File& file) const {
  const std::string& root = file._root == File::Application ? _application : _storage;
  return !file || root.empty() ? std::string() : root + "/" + file._path;
}

// Refuses the storage folder itself as well, so `remove` and `clear` do not delete it.
std::string Files::writablePath(const File& file) const {
  return file._root == File::Storage && !file._path.empty() ? pathOf(file) : std::string();
}

bool Files::exists(const File& file) const {
  std::error_code ignored;
  return fs::exists(pathOf(file), ignored);
}

std::uint64_t Files::size(const File& file) const {
  std::error_code error;
  std::uintmax_t size = fs::file_size(pathOf(file), error);
  return error ? 0 : size;
}

std::vector<std::string> Files::list(const File& folder) const {
  std::vector<std::string> names;
  std::error_code error;
  for (fs::directory_iterator entry(pathOf(folder), error), end; !error && entry != end;
       entry.increment(error)) {
    std::string name = entry->path().filename().string();
    if (!name.ends_with(TemporaryEnd)) names.push_back(std::move(name));
  }
  std::ranges::sort(names);
  return names;
}

bool Files::remove(const File& file) {
  std::error_code ignored;
  return fs::remove(writablePath(file), ignored);
}

void Files::clear(const File& folder, const std::function<bool(const std::string&)>& isWanted) {
  const fs::path root = writablePath(folder);
  std::vector<fs::path> found{root};  // a folder before what is in it
  std::error_code error;
  for (fs::recursive_directory_iterator entry(root, error), end; !error && entry != end;
       entry.increment(error)) {
    // A link to a folder is treated as a file: `isWanted` decides, and only the link itself would
    // go.
    const bool isFolder = entry->is_directory(error) && !entry->is_symlink(error);
    const std::string name = entry->path().lexically_relative(root).generic_string();
    if (isFolder || !isWanted(name)) found.push_back(entry->path());
  }
  // Backwards, so that files go before their folder. A folder that still holds a wanted file is
  // not empty, and `fs::remove` leaves it standing.
  for (const fs::path& path : found | std::views::reverse) fs::remove(path, error);
}

Ref<Bytes> Files::read(const File& file) const {
  return asBytes(readPath(pathOf(file), *_disk));
}

bool Files::write(const File& file, std::string_view content) {
  return writePath(writablePath(file), content, _disk);
}

std::unique_ptr<FileWriter> Files::open(const File& file) {
  return std::make_unique<FileWriter>(writablePath(file), _disk);
}

int Files::load(const File& file, Callback<Ref<Bytes>> done) {
  // The path is worked out now and the disk is shared, so the job does not reach back into this
  // object.
  return _worker->start(
      [path = pathOf(file), disk = _disk] { return readPath(path, *disk); },
      [done](std::optional<std::string> content) { done(asBytes(std::move(content))); });
}

void Files::save(const File& file, std::string content, Callback<bool> done) {
  _worker->start([path = writablePath(file), content = std::move(content),
                  disk = _disk] { return writePath(path, content, disk); },
                 done);
}

}  // namespace runtime
