#pragma once

#include "fight/replay/MultiFightLogic.h"

namespace fight {

/// The prologue: three recorded fights, replayed as the waves of one.
class HavocFightMgr final : public MultiFightLogic {
 public:
  static constexpr int WAVES = 3;
  static HavocFightMgr& instance() { return Managers::getInstance<HavocFightMgr>(); }
  /// `wave` counts from 1.
  static std::string reportPath(int wave) {
    return "resource/report/dedivodivozar" + std::to_string(wave) + ".kbf";
  }

  /// Calls back whether all were won; not at all when a dialogue ends the prologue itself.
  void enter(Callback<bool> callback);
  void cleanup() override;

 private:
  void sendSwoopCMD() override;
  void reportLoaded();
  Ref<FightMand> createMand(const Ref<FightReport>& report) override;
  void multiFightEnd(bool isWin) override;

  Callback<bool> _callback;
};

}  // namespace fight
