#pragma once

#include "game/Words.h"
#include "game/guide/IGuide.h"

namespace home {

/// The features that have no room in the bottom menu. Every click that passes its gate closes it.
class MainPopMenuView : public View, public IGuide {
 public:
  MainPopMenuView();

  /// The main scene's chat panel gives way to it.
  void show(bool shown);
  Ref<Node> switchFun(const std::string& key, const std::string&) override;

 private:
  static void setMainFunctionChatView(bool visible);

  Skin _skin{*this, "Main.FunctionView"};
};

}  // namespace home
