#pragma once

#include "home/parts/BroadcastContent.h"

namespace home {

/// The strip at the top of the screen. One line at a time runs through it, and while it shows it
/// asks the server for new broadcasts.
class MainAnnounceView : public Gui {
 public:
  static constexpr double BROADCAST_TIME = 300000;

  MainAnnounceView();
  /// Starts the next line.
  void refreshNotice();
  void destroy() override;

 private:
  void start();
  void stop();

  Skin _skin{*this, "Main.AnnounceView"};
  Ref<BroadcastContent> _line;
};

}  // namespace home
