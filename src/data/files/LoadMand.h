#pragma once

#include <string>
#include <variant>

#include "core/Contracts.h"
#include "runtime/devices/Files.h"

namespace data {

using core::Callback;
using core::Ref;
using runtime::Bytes;

/// Where a file is: below one of the program's folders, or at a web address.
using FilePoints = std::variant<runtime::File, std::string>;

/// The location as text, which names the file in callbacks and logs.
inline std::string getURL(const FilePoints& filePoints) {
  auto* file = std::get_if<runtime::File>(&filePoints);
  return file ? file->url() : std::get<std::string>(filePoints);
}

/// The wish to have a file read. Every callback gets the file's location first.
struct LoadMand {
  FilePoints filePoints;
  Callback<const std::string&, const Ref<Bytes>&> completeCall = {};
  Callback<const std::string&, const std::string&> errorCall = {};  ///< and what went wrong
  Callback<const std::string&, double, double> progressCall = {};   ///< bytes so far, and in all

  /// Whether the callbacks are those of the other, as far as the other has any.
  bool machMand(const LoadMand& other) const {
    return (!other.completeCall || other.completeCall == completeCall) &&
           (!other.errorCall || other.errorCall == errorCall) &&
           (!other.progressCall || other.progressCall == progressCall);
  }
};

}  // namespace data
