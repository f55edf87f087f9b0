#pragma once

#include "game/guide/GuideMgr.h"
#include "support/GameTest.h"

namespace support {

/// Base of tests of the controls that the sample guide never points at.
class GuideTest : public GameTest {
 protected:
  struct Step {
    std::string view, key, value, tapped;
  };

  /// Writes over some rows of the sample guide, and begins at the first.
  static void guideThrough(const std::vector<Step>& steps) {
    for (int id = FIRST; const Step& step : steps) {
      const auto row = game::LocalDataMgr::getCfg<game::GuideConfig>(id);
      row->nextID = ++id;
      row->condition = row->resetID = 0;
      row->cValue2 = row->conversation = "";
      row->viewName = step.view;
      row->compName = step.key;
      row->compValue = step.value;
    }
    game::GuideMgr::instance().setCurrentStep(FIRST);
  }

  /// Each step must show in its turn, and let its control be tapped.
  void follow(const std::vector<Step>& steps) {
    for (int id = FIRST; const Step& step : steps) {
      run(1500);
      ASSERT_EQ(game::GuideMgr::instance().getCurrentStep(), id++);
      ASSERT_TRUE(game::GuideMgr::instance().isGuideing()) << step.key;
      play("tap " + step.tapped);
    }
  }

 private:
  static constexpr int FIRST = 201;
};

}  // namespace support
