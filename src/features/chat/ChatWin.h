#pragma once

#include "features/chat/ChatBaseView.h"
#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "game/widgets/inputs/TabBar.h"

namespace features::chat {

/// The chat: a tab for each channel. A page is made when it is first shown, and keeps its lines and
/// its input until the window closes.
class ChatWin : public BaseEquipAlertWin, public ICareData, public IChatWin {
 public:
  ChatWin(int channelType, const std::string& partner);

  void switchTo(int tab, const std::string& partner) override;
  void updateData(const Topics& typeStack) override;

 private:
  enum Page : int { World, Private, Alliance, GameMaster, Answers, Pages };

  void onButtonGroupHandler(int tab);
  Ref<View> makePage(int page);
  void showPage(int page);
  Ref<ChatBaseView> channelPage() const;  ///< if one is shown

  const Ref<TabBar> _tabs = tabsIn(_panel, {"world", "privateChat", "armyGroup", "gm"},
                                   {this, &ChatWin::onButtonGroupHandler});
  std::array<Ref<View>, Pages> _pages;
  Ref<View> _shown;
  std::string _partner;
};

}  // namespace features::chat
