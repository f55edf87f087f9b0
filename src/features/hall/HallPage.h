#pragma once

#include "game/Words.h"
#include "records/Activities.h"

namespace features::hall {

/// How the hall brings a page up: it loads the files, and then has the page built, once.
struct IDailyLoadRes {
  virtual ~IDailyLoadRes() = default;
  virtual Paths getResPath() const = 0;
  virtual void loadResComplete() = 0;
};

/// What stands under the hall's tabs: a skin on a background. It may be destroyed unbuilt.
class HallPage : public View, public ICareData, public IDailyLoadRes {
 public:
  Paths getResPath() const override;
  void loadResComplete() final;
  bool isBuilt() const { return _skin.has_value(); }

  // For built pages only
  /// Something that pages show has changed: attributes, funds, claims, rankings.
  virtual void update() {}
  /// For a page that has topics of its own.
  void updateData(const Topics& /*typeStack*/) override {}

 protected:
  static constexpr int NO_BACKGROUND = 0;

  HallPage(std::string skinName, int background)
      : _skinName(std::move(skinName)), _background(background) {}
  virtual void build() = 0;
  const Skin& skin() const { return *_skin; }

 private:
  const std::string _skinName;
  const int _background;
  std::optional<Skin> _skin;
};

/// Reloading the activities replaces their records, so whoever keeps one asks for it like this.
class HeldActivity {
 public:
  explicit HeldActivity(Ref<ActivityDetail> detail) : _detail(std::move(detail)) {}
  /// The model's record; the last known one when the model has dropped the activity.
  Ref<ActivityDetail> operator()() const;

 private:
  mutable Ref<ActivityDetail> _detail;
};

/// The page of an activity that the server runs.
class ActivityPage : public HallPage {
 protected:
  ActivityPage(Ref<ActivityDetail> detail, std::string skinName, int background)
      : HallPage(std::move(skinName), background), activity(std::move(detail)) {}
  /// "Time left: …" in that text, which is emptied at the target.
  void countDown(const std::string& part, double target, Callback<> over = {});

  const HeldActivity activity;

 private:
  void showTimeLeft(const std::string& part, double target, double left);

  Countdown _countdown;
};

/// Html in a text of a skin, which scrolls when the text is higher than its box.
void showScrollingText(const Skin& skin, Skin::Path path, const std::string& html);

}  // namespace features::hall
