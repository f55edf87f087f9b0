#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "ui/text/InputEmfontTF.h"

namespace features::chat {

/// Where a platform's speech recognition is to be joined. This one has none.
struct ChatMscUtil {
  static void iosMscStart(const Callback<const std::string&>& /*recognised*/) {}
  static void iosMscEnd() {}
};

/// Shows what the player is heard to say, and puts it into an input.
class ChatMscWin : public BaseEquipAlertWin {
 public:
  explicit ChatMscWin(Ref<InputEmfontTF> input);

 private:
  void recognised(const std::string& text);
  void finish(bool isAccepted);

  const Ref<InputEmfontTF> _input;
};

}  // namespace features::chat
