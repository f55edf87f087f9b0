#pragma once

#include "game/Words.h"
#include "game/guide/IGuide.h"

namespace home {

/// The place that the player comes back to between features. Its buildings are buttons, and above
/// the bottom menu stands the chat panel. It is built once and kept until a restart.
class MainScene : public Scene, public ICareData, public IGuide {
 public:
  MainScene();

  static void open();
  /// The pop-up menu takes the chat panel's place while it is open.
  void setChatViewVis(bool visible) { _chat.root()->setVisible(visible); }

  std::vector<std::string> getPreloads(const Value&) override;
  std::vector<int> getMenuProxy(const Value&) override;
  void refresh(const Value&) override;
  void updateData(const Topics& typeStack) override;
  Ref<Node> switchFun(const std::string& key, const std::string&) override;

 private:
  void buildActivityPanel();
  void buildChatPanel();
  void showBackground();
  void dropBackground();
  void showTicker();
  void showLevelTip();
  void showClosedBuildings();

  Skin _activities{*this, "Main.ActivityView"};
  Skin _chat{*this, "Main.ChatView"};
  Ref<View> _background;  // only during a visit
};

}  // namespace home
