#pragma once

#include <string>

#include "core/Contracts.h"
#include "runtime/display/Clip.h"
#include "runtime/display/Stage.h"
#include "ui/Events.h"

namespace ui {

/// The frames of a skin, one for each state of the button.
struct ButtonState {
  static constexpr int NORMAL = 1;
  static constexpr int DOWN = 2;
  static constexpr int DISABLED = 3;
  static constexpr int SELECT = 4;
};

/// What buttons and check boxes share: a skin that shows their state, a label, and a click for each
/// press that is released on them.
class ButtonBase : public runtime::Container, public core::IDestroy {
 public:
  ButtonBase();
  void onMade() { addEvents(); }

  /// Takes over a clip. With `replace` the button comes into the clip's place on the display. The
  /// skin is not the button's own: it lets go of it, but never destroys it.
  virtual void setSkinByMovie(const runtime::Ref<runtime::Clip>& movie, bool replace = true);
  bool hasStateSkin(int state) const { return _content && _content->totalFrames() >= state; }

  /// Stands in the skin's text field, which has to be its top-most child. An empty label leaves the
  /// skin's own words.
  const std::string& label() const { return _label; }
  virtual void setLabel(const std::string& label);
  /// The program's own font that the label takes when it is next written.
  void embedFont(const std::string& fontName) { _labelFont = fontName; }

  /// A disabled button takes no input.
  bool enabled() const { return _enabled; }
  virtual void setEnabled(bool enabled);
  bool selected() const { return _selected; }
  void setSelected(bool selected);
  /// Drawn paler in its own tone, for as long as a tap would bring nothing but a refusal. It still
  /// takes the tap, and tells why.
  bool pale() const { return _pale; }
  void setPale(bool pale);
  int state() const { return _state; }

  /// The button stays on the display; who owns it takes it off.
  void destroy() override;

 protected:
  // The listeners on the button itself, and the one for a release anywhere
  virtual void addEvents();
  virtual void removeEvents();
  void addStageUp();
  void removeStageUp();
  bool isUseTouct() const { return _isUseTouct; }  ///< a finger's touches, not the pointer's events
  const char* downType() const;
  const char* upType() const;

  virtual void onDown();
  virtual void onUp();   ///< released on the button
  virtual void onOut();  ///< left, or released elsewhere
  /// What a press marks and listens to, and its end, with or without a click.
  void beginPress();
  virtual void endPress();
  bool isDowned() const { return _isDowned; }

  /// Shows the wished state, unless the button is disabled or selected.
  void stateSetting(int state = ButtonState::NORMAL);
  virtual void update(int state);

  runtime::Clip* content() const { return _content.get(); }
  const runtime::Ref<ClickEvent>& clickEvent() const { return _clickEvent; }

 private:
  void applyLabel();
  void applyPaleness();

  runtime::Ref<runtime::Clip> _content;
  std::string _label, _labelFont;
  bool _enabled = true, _selected = false, _pale = false, _isDowned = false;
  int _state = ButtonState::NORMAL;
  const bool _isUseTouct;
  runtime::Weak<runtime::Stage> _pressedOn;
  runtime::Ref<ClickEvent> _clickEvent;
};

}  // namespace ui
