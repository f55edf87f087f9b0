#pragma once

#include "game/Words.h"

namespace game {

/// The rules of a feature, or any other long text. It scrolls when it does not fit.
class DeclareDetailView : public Window {
 public:
  explicit DeclareDetailView(const std::string& html);

 private:
  void addFrame();
  void showText(const std::string& html);

  Skin _skin{*this, "declare.DeclareDetailView"};
};

}  // namespace game
