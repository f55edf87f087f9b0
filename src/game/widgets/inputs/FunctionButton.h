#pragma once

#include "game/Words.h"

namespace game {

/// A button that can bear a count in its upper right corner.
class PromptButton : public Button {
 public:
  /// Adds the badge, empty.
  void setPromptBorder();
  void setPromptInfo(const std::string& html);

  void destroy() override;

 private:
  std::optional<Skin> _badge;
};

/// The way to a feature. Below the feature's level it is pale, refuses clicks, says why, and shows
/// no dot.
///
///     skin.button<FunctionButton>("furnaceBtn", {this, &BagScene::openFurnace}, FurnaceLevel);
class FunctionButton : public PromptButton, public ICareData {
 public:
  static constexpr int NO_GATE = -1;

  /// `moduleID` is the constant that holds the feature's level.
  explicit FunctionButton(int moduleID = NO_GATE);

  void setSkinByMovie(const Ref<Clip>& movie, bool replace = true) override;
  /// Decides about the dot and all else that follows the models, whenever the button comes onto the
  /// stage and whenever anything changed: which topics a rule depends on is nobody's to remember.
  virtual void check() {}
  void updateData(const Topics&) override { look(); }
  /// The red dot.
  void setTipsVis(bool vis);

  // Those of the skin, whatever is added to it
  double width() const override { return _size.width; }
  double height() const override { return _size.height; }

  /// Its callbacks fall silent.
  void destroy() override;

  bool showTips = false;

 protected:
  virtual void onAddToStageHandler() { look(); }
  virtual void onRemovedToStageHandler() {}
  virtual void onClickHandler(Event& event);

 private:
  bool isOpened(bool showTip) const;
  void look();

  const int _moduleID;
  Rect _size;
  Ref<Node> _dot;
};

}  // namespace game
