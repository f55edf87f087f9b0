#pragma once

#include "game/widgets/frames/BaseEquipAlertWin.h"
#include "game/widgets/inputs/InputText.h"

namespace features::alliance {

/// Takes a text for the alliance. It starts with its hint, which is never sent; an emptied field
/// is.
class AllianceTextWin : public BaseEquipAlertWin {
 protected:
  using Send = void (*)(const std::string&);
  AllianceTextWin(const std::string& skinName, int hintId, int maxChars, Send send);

 private:
  void confirm();

  const Ref<InputText> _input = inputIn(_panel, "noticTF", false);
  const Send _send;
};

/// What the members read on the main page.
class AllianceNoticeWin : public AllianceTextWin {
 public:
  static constexpr int MAX_CHARS = 40;
  AllianceNoticeWin();
};

/// What other players read in the list of alliances.
class AllianceDeclarationWin : public AllianceTextWin {
 public:
  static constexpr int MAX_CHARS = 20;
  AllianceDeclarationWin();
};

}  // namespace features::alliance
