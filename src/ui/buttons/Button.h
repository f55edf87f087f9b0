#pragma once

#include <optional>

#include "runtime/devices/Sound.h"
#include "ui/buttons/ButtonBase.h"

namespace ui {

/// The button of all screens, made over a clip of the screen's skin:
///
///     auto buy = skin.button("buyBtn", {this, &ShopView::buy});
///     buy->setEnabled(affordable);
///
/// It sounds when pressed, grows when its pressed look is larger, and clicks only when the pointer
/// never left it before the release.
class Button : public ButtonBase {
 public:
  static constexpr int MAX_TW_F = 3;

  /// What every button plays when it is pressed.
  static void initSound(runtime::Ref<runtime::SoundData> sound);

  void setSkinByMovie(const runtime::Ref<runtime::Clip>& movie, bool replace = true) override;
  void destroy() override;

 protected:
  void addEvents() override;
  void removeEvents() override;
  void onDown() override;
  void endPress() override;

 private:
  /// The skin's places while idle and while pressed, where their sizes differ.
  struct PressTween {
    runtime::Rect normal, down;
    int frame = -1;  // of the growing; -1 once it is done
  };

  void pressedFrame();
  void grow();

  std::optional<PressTween> _tween;
};

}  // namespace ui
