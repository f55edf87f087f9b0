#pragma once

#include "fight/replay/closeups/CloseupAbs.h"
#include "fight/replay/effects/BitWord.h"

namespace fight {

/// The title of a fight and the number of its wave. It stays until it is cleared.
class StartCloseup final : public CloseupAbs {
 public:
  StartCloseup();
  void start(const std::string& title, int process, int total, Callback<> completeCallback);
  void clear() override;

 private:
  bool staysShown() const override { return true; }
  void showProcess(int process, int total);

  const Skin _background{*this, "fight.stepUI"};
  const Skin _title{"fight.StepTitle"};
  const Ref<Container> _banner = make<Container>();
  const Ref<BitWord> _process = make<BitWord>(), _total = make<BitWord>();
  const Ref<Picture> _delimiter = make<Picture>(nullptr, true);
};

}  // namespace fight
