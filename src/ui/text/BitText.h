#pragma once

#include <string>

#include "core/Contracts.h"
#include "runtime/text/TextField.h"
#include "ui/pictures/SmoothBitmap.h"

namespace ui {

/// Shows a text field as a picture, which is drawn only when the text changes. It shows nothing
/// before the first change. Screens use `EmfontTF`.
class BitText : public SmoothBitmap, public core::IDestroy {
 public:
  /// With `replace` it takes the field's place on the display, else only its transform.
  explicit BitText(runtime::Ref<runtime::TextField> textField, bool replace = true);

  /// The field that it shows; none once destroyed. After changing how the field looks, set a text.
  runtime::TextField* skinTF() const { return _skinTF.get(); }

  // Setting what the field already holds draws nothing.
  std::string text() const;
  virtual void setText(const std::string& text);
  std::string htmlText() const;
  virtual void setHtmlText(const std::string& html);
  virtual void appendText(const std::string& newText);

  void setBitmapData(runtime::Ref<runtime::BitmapData>) override {}  ///< it draws its own
  /// Leaves it empty, and on the display.
  void destroy() override;

 protected:
  /// Draws the field as it is now.
  void forceUpdate();

 private:
  void show(runtime::Ref<runtime::BitmapData> drawn);
  void followField();

  runtime::Ref<runtime::TextField> _skinTF;
  runtime::Point _fieldAt;
};

}  // namespace ui
