#pragma once

#include "game/widgets/inputs/InputText.h"

namespace features::alliance {

/// Searches alliances by name; without a name it brings the plain list back.
class AllianceSearchComp : public View {
 public:
  AllianceSearchComp();

 private:
  void search();

  Skin _skin{*this, "Alliance.AllianceSearchComp"};
  const Ref<InputText> _input = inputIn(_skin, "inputTF");
};

}  // namespace features::alliance
