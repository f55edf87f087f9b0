#pragma once

#include <string>
#include <vector>

#include "ui/text/StaticEmfontTF.h"

namespace ui {

/// Turns the numbered text fields of a skin ("txt1", "txt2" …) into bitmap texts, up to the first
/// number that is missing.
struct BitmapTextUtil {
  using Labels = std::vector<runtime::Ref<StaticEmfontTF>>;

  static Labels findTFInContainer(runtime::Container& container, const std::string& txtName = "txt",
                                  int starIndex = 1);
  /// As texts that can change.
  static std::vector<runtime::Ref<EmfontTF>> findTFInContainer2(runtime::Container& container,
                                                                const std::string& txtName = "txt",
                                                                int starIndex = 1);
  /// Writes the texts of these ids into them first; without ids they keep their own.
  static Labels findTFAndSetText(runtime::Container& container, const std::vector<int>& txtIds = {},
                                 const std::string& txtName = "txt", int starIndex = 1);

  /// Destroys a text and takes it off the display, or a list of them.
  static void deleteText(const runtime::Ref<runtime::Node>& txt);
  template <class T>
  static void deleteText(const std::vector<T>& txts) {
    for (const T& txt : txts) deleteText(txt);
  }
};

}  // namespace ui
