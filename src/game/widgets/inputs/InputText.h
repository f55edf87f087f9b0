#pragma once

#include "game/Words.h"
#include "ui/text/InputEmfontTF.h"

namespace game {

/// An input whose words in the skin are its hint: a tap takes them away.
class InputText : public Counted, public IDestroy {
 public:
  /// With `isAutoReset` the hint comes back when the player leaves the field empty.
  explicit InputText(bool isAutoReset = true) : _isAutoReset(isAutoReset) {}

  void setSkinByText(const Ref<TextField>& field);

  /// The hint, while that shows.
  std::string text() const { return _input ? _input->text() : ""; }
  void setText(const std::string& text);
  const std::string& defaultDesc() const { return _defaultDesc; }
  void setDefaultDesc(std::string hint) { _defaultDesc = std::move(hint); }
  bool isInDefaultDesc() const { return text() == _defaultDesc; }

  /// Makes these words the hint, and shows them.
  void showHint(const std::string& hint);
  /// Whatever it holds goes when it gets the focus.
  void emptyOnFocus();

  int maxChars() const { return _input ? _input->tf()->maxChars() : 0; }
  void setMaxChars(int count);

  void destroy() override;

 private:
  void tapped();
  void left();

  const bool _isAutoReset;
  Ref<InputEmfontTF> _input;
  std::string _defaultDesc;
};

/// Over a text of a skin; asking again gives the same one.
Ref<InputText> inputIn(const Skin& skin, Skin::Path path, bool isAutoReset = true);

}  // namespace game
