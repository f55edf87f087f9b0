#pragma once

namespace data {

/// How a picture of a material is written in its file.
struct McFrameType {
  enum : int {
    EMPTY = 0,  ///< no picture
    KEY = 1,    ///< a new picture
    COPY = 2,   ///< the one before once more
  };
};

}  // namespace data
