#pragma once

#include "data/files/LoadMand.h"

namespace data {

/// Which file a resource path stands for, and how to decode it.
class ITacticsData : public core::IDestroy {
 public:
  virtual const std::string& path() const = 0;
  virtual const FilePoints& filePoints() const = 0;
  virtual const std::string& fileType() const = 0;  ///< as in `FileType`
};

/// Finds the file of a resource path: what the program came with, or a newer copy.
class ITacticsMaker : public core::IDestroy {
 public:
  virtual Ref<ITacticsData> getTactics(const std::string& path) = 0;
};

}  // namespace data
