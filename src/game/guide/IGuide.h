#pragma once

#include "game/Words.h"

namespace game {

/// A view on the display that the new player's guide can point into:
///
///     void ShopPage::refresh(const Value&) {
///       _skin.button("buyBtn", {this, &ShopPage::buy});  // buy() calls GuideMgr's nextStep()
///       initView();
///     }
///     Ref<Node> ShopPage::switchFun(const std::string& key, const std::string&) {
///       return key == GuideStep::key(11, 1) ? _skin.part<Node>("buyBtn") : nullptr;
///     }
///
/// A step's `viewName` is the name of the view's class.
class IGuide {
 public:
  virtual ~IGuide() = default;

  /// The view calls this once its controls are built; not in a base's constructor.
  virtual void initView();
  /// The control of a step's `compName`, or nothing. Where a key stands for many controls, as for
  /// the rows of a list, the step's `compValue` tells which. The guide holds that list still.
  virtual Ref<Node> switchFun(const std::string& key, const std::string& compValue) = 0;
};

class IStartGuide : public IGuide {
 public:
  /// The overlay has been raised over one of the view's controls.
  virtual void startGuideCallBack() = 0;
};

/// What the step machine asks of the view behind `pages::guideOverlay`.
class IGuideOverlay {
 public:
  virtual ~IGuideOverlay() = default;

  /// Lets only this control be touched, and points at it as the current step says.
  virtual void initBackGround(const Ref<Node>& control) = 0;
  /// Hides or shows the arrow and the bubble.
  virtual void guideVis(bool hidden) = 0;
};

/// The keys of controls in the numbered sequences.
struct GuideStep {
  static constexpr const char *GUIDE_STEPV = "V", *GUIDE_STEPD = "D";
  static constexpr std::string_view BATTLE_MOVE = "V2_5";  ///< drag a hero to another place
  static constexpr std::string_view MOUSE_MOVE = "V2_13";  ///< drag the heads to their end

  /// Such a control waits for more than a tap.
  static bool isDrag(std::string_view key) { return key == BATTLE_MOVE || key == MOUSE_MOVE; }

  /// "V2": the button of a menu that begins the sequence.
  static std::string key(int sequence) { return GUIDE_STEPV + std::to_string(sequence); }
  /// "V2_4"
  static std::string key(int sequence, int index) {
    return key(sequence) + "_" + std::to_string(index);
  }
};

}  // namespace game
