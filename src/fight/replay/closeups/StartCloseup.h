#pragma once

#include "data/ResourceMgr.h"
#include "fight/replay/closeups/CloseupAbs.h"
#include "fight/replay/effects/BitWord.h"
#include "fight/replay/figures/RolePieces.h"

namespace fight {

/// The wave of a fight and how many there are, as "2/3".
class ProcessCom final : public Container {
 public:
  ProcessCom();
  void update(int process, int total);

 private:
  const Ref<BitWord> _process = make<BitWord>(), _total = make<BitWord>();
  const Ref<Picture> _delimiter = make<Picture>(nullptr, true);
};

/// The title of a fight and the number of its wave. It stays until it is cleared.
class StartCloseup final : public CloseupAbs {
 public:
  StartCloseup();
  void start(const std::string& title, int process, int total, Callback<> completeCallback);
  void clear() override;

 private:
  bool staysShown() const override { return true; }

  static constexpr double TITLE_SIZE = 30;

  Ref<Clip> _backgroundMc = Managers::resources().getSymbolResource<Clip>("fight.stepUI");
  const Ref<NameBox> _titleTF = make<NameBox>(TITLE_SIZE);
  const Ref<ProcessCom> _processCom = make<ProcessCom>();
};

}  // namespace fight
