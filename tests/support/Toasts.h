#pragma once

#include <utility>
#include <vector>

#include "ui/alert/TipsView.h"

namespace support {

/// Notes the toasts that are shown while it exists.
class Toasts {
 public:
  Toasts() {
    ui::TipsView::witness = [this](const std::string& content) { _shown.push_back(content); };
  }
  ~Toasts() { ui::TipsView::witness = nullptr; }
  Toasts(const Toasts&) = delete;

  /// Those since the last call.
  std::vector<std::string> take() { return std::exchange(_shown, {}); }

 private:
  std::vector<std::string> _shown;
};

}  // namespace support
