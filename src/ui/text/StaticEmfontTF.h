#pragma once

#include "ui/text/EmfontTF.h"

namespace ui {

/// A fixed label of a skin: it shows the text that the field brings, and that never changes.
class StaticEmfontTF : public EmfontTF {
 public:
  explicit StaticEmfontTF(runtime::Ref<runtime::TextField> textField, bool replace = true);

  void setText(const std::string&) override {}
  void setHtmlText(const std::string&) override {}
  void appendText(const std::string&) override {}
};

}  // namespace ui
