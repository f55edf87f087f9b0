#pragma once

#include "data/QueueLoader.h"

namespace app {

/// Loads what every later screen relies on and hands it to those who keep it: animations, tables,
/// skins, the main music, the files of all fights, and the most used backgrounds.
class Preloader : public runtime::Counted {
 public:
  Preloader();

  void load(core::Callback<> completeCall);
  void clear();

 private:
  void antDataLoaded();
  void loaded();
  void handOver();

  core::Callback<> _completeCall;
  data::Paths _fightFiles;
};

}  // namespace app
