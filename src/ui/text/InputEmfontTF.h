#pragma once

#include <string>

#include "core/Contracts.h"
#include "runtime/text/TextField.h"

namespace ui {

/// Looks after a text field that the player writes in: it keeps the font fitting while he types
/// and, on Android, moves the screen up when the keyboard would cover the field.
class InputEmfontTF : public runtime::Counted, public core::IDestroy {
 public:
  explicit InputEmfontTF(runtime::Ref<runtime::TextField> inputTxt);

  runtime::TextField* tf() const { return _tf.get(); }  ///< none once destroyed

  /// Whether the program's own font may be used; if not, it is always the device's.
  bool useEmbedFont() const { return _useEmbedFont; }
  void setUseEmbedFont(bool use);

  std::string text() const;
  virtual void setText(const std::string& text);
  std::string htmlText() const;
  virtual void setHtmlText(const std::string& html);
  virtual void appendText(const std::string& newText);

  void destroy() override;

 private:
  void updateFont(const std::string& content);
  void typed(runtime::Event& event);
  void makeRoom();
  void resetRoom();

  runtime::Ref<runtime::TextField> _tf;
  bool _useEmbedFont = false;
  bool _movesScreen = false;
};

}  // namespace ui
