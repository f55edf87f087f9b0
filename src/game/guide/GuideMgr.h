#pragma once

#include <map>

#include "data/tables/Configs.h"
#include "game/guide/IGuide.h"

namespace game {

/// The step machine of the new player's guide. The steps are the rows of `GuideConfig`. The current
/// one shows when a view offers its control and its condition holds, and waits until then.
class GuideMgr : public Counted, public IManager {
 public:
  static constexpr int BASE_ID = 100;     ///< the first step
  static constexpr int INT_BASE_ID = -1;  ///< until the server has told the saved one

  static GuideMgr& instance() { return Managers::getInstance<GuideMgr>(); }

  /// Takes the saved step, the first time only.
  void initStepID(int stepID);
  /// Knows the view until it leaves the display, and shows the step if it is there.
  void initView(IGuide* view);
  void starGuide();
  /// Every guided control calls this when it is pressed; it does nothing while no step shows,
  /// unless `dircet`. Step 0 is the next of the chain. True when the new step's condition holds.
  bool nextStep(int step = 0, bool dircet = false);
  /// Takes the overlay away; the step stays current.
  void closeGuide();
  bool isGuideing() const { return _guiding; }
  /// The control was used and refused, so the player needs the rest of the screen: the step shows
  /// again once another view comes, or this one anew.
  void giveWay();

  int getCurrentStep() const { return _step; }
  Ref<GuideConfig> currentRow() const { return LocalDataMgr::getCfg<GuideConfig>(_step); }
  void setCurrentStep(int step);
  /// Saves the current step's checkpoint, if it is further than the saved one.
  void sendGuideIdToServer();

  /// Ends the guide until the game starts again.
  void skipGuide();
  bool isSkipped() const { return _step == SKIPPED; }
  /// Passes over the beginnings of the sequences that higher levels would start.
  void skip();

  void cleanup() override;

 private:
  static constexpr int SKIPPED = 999999999;  // no row has it

  Ref<IGuide> viewNamed(const std::string& name) const;
  void viewLeft(const std::string& name, const Weak<IGuide>& view);
  void show(IGuide& view, const Ref<Node>& control);
  void hide();

  int _step = INT_BASE_ID;
  bool _guiding = false;
  std::optional<Weak<IGuide>> _view;           // where the step shows, or last showed
  Weak<IGuide> _refusing;                      // where the step gave way
  std::map<std::string, Weak<IGuide>> _views;  // by the names of their classes
};

}  // namespace game
