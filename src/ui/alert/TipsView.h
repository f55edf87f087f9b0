#pragma once

#include <functional>
#include <string>

#include "core/views/Window.h"
#include "ui/Skin.h"
#include "ui/players/ETween.h"

namespace ui {

/// A toast: a short message in the middle of the screen that goes by itself and takes no touches.
///
///     TipsView::showTips(textOf(4005));
class TipsView : public core::Window {
 public:
  static constexpr int MAX_COUNT = 3;               ///< further messages take these views in turn
  static constexpr int DESTORY_DELEAY_TIME = 5000;  ///< ms after the last message, all are closed

  /// `content` is html. The tween alone sets the pace, whatever `speed` says. `closeCallFun` is
  /// called once: when a toast begins to go, or when the next message comes.
  static void showTips(const std::string& content, int speed = 100,
                       core::Callback<> closeCallFun = {});

  /// Hears every message; for tests and walks.
  static inline std::function<void(const std::string& content)> witness;

  TipsView();
  void destroy() override;

 private:
  class Service;

  void show(const std::string& content);
  /// The band grows with the lines, around the middle of the screen.
  void fitToText();
  void hide() { setVisible(false); }

  Skin _skin{*this, "Tips.view"};
  const double _leastHeight = _skin.area("band").height;
  const core::Ref<ETween> _tween = core::make<ETween>();
};

}  // namespace ui
