#pragma once

#include <atomic>
#include <filesystem>
#include <fstream>

#include "runtime/devices/Device.h"
#include "runtime/devices/Files.h"

namespace support {

/// Gives the program two empty folders for the time of a test, on a disk that can be made to fail.
class Folders {
 public:
  struct FailingDisk : runtime::Disk {
    std::optional<std::string> read(int file) override {
      return unreadable ? std::nullopt : Disk::read(file);
    }
    bool write(int file, std::string_view bytes) override {
      return !full && Disk::write(file, bytes);
    }
    std::atomic<bool> full{false}, unreadable{false};
  };

  Folders() {
    std::string pattern = (std::filesystem::temp_directory_path() / "client-XXXXXX").string();
    path = ::mkdtemp(pattern.data());
    for (const char* folder : {"application", "storage"}) {
      std::filesystem::create_directory(path / folder);
    }
    runtime::device<runtime::Files>() = runtime::make<runtime::Files>(
        (path / "application").string(), (path / "storage").string(), disk);
  }
  ~Folders() {
    runtime::device<runtime::Files>() = _before;
    std::error_code ignored;
    std::filesystem::remove_all(path, ignored);
  }

  /// Puts a file there behind the program's back: "application/resource/a.kbf".
  void put(const std::string& name, std::string_view content) {
    std::filesystem::create_directories((path / name).parent_path());
    std::ofstream(path / name, std::ios::binary) << content;
  }

  std::filesystem::path path;
  std::shared_ptr<FailingDisk> disk = std::make_shared<FailingDisk>();

 private:
  runtime::Ref<runtime::Files> _before = runtime::device<runtime::Files>();
};

}  // namespace support
