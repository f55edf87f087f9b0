#pragma once

#include "data/tables/Configs.h"
#include "game/Words.h"

/// The rows of the where-to-get window: each names a source of the goods and leads there.
namespace game {

class QuickGuideRow : public View {
 protected:
  QuickGuideRow() { _skin.button("ok", {this, &QuickGuideRow::go}); }

  void show(const std::string& title, const std::string& msg);
  void setCondition(const std::string& condition) { _skin.text("condition")->setText(condition); }
  void setGoEnabled(bool enabled) { _skin.button("ok")->setEnabled(enabled); }
  void setGoPale(bool pale) { _skin.button("ok")->setPale(pale); }
  virtual void go() = 0;

  int _id = 0;

 private:
  Skin _skin{*this, "Level.QuickGuideGoComp"};
};

/// A feature. Its button works also while it is closed, and then tells so.
class QuickGuideGoComp : public QuickGuideRow {
 public:
  void update(int uiId, Ref<GainConfig> entry);

 private:
  void go() override;

  Ref<GainConfig> _entry;
};

/// A normal stage.
class QuickGuideLevelComp : public QuickGuideRow {
 public:
  void update(int pointId, int newestChapterId);

 private:
  void go() override;

  int _chapterId = 0;
};

class QuickGuideLevelEliteComp : public QuickGuideRow {
 public:
  void update(int eliteId, int newestEliteId);

 private:
  void go() override;
};

}  // namespace game
