#pragma once

#include <vector>

#include "core/Managers.h"
#include "core/views/GuiInfo.h"
#include "core/views/Scene.h"

namespace core {

/// Switches between full screens, of which one is shown at a time, and remembers the latest ones
/// with their data for the back button. A new scene comes when its files are loaded; the old one is
/// off the display at once and closed in the next frame.
class SceneMgr : public runtime::Counted, public IManager {
 public:
  static constexpr int MAX_HISTORYS = 10;
  static SceneMgr& instance() { return Managers::getInstance<SceneMgr>(); }

  const Ref<Scene>& currentScene() const { return _currentScene; }

  /// Goes to a scene. When it is the current one, it is shown the data only with `forceRefresh`.
  void visit(const GuiInfo& sceneInfo, const Value& sceneData = {}, bool toHistory = true,
             bool forceRefresh = false);

  /// Goes back in the history, further with each call until the next visit; false when there is
  /// nothing that far back.
  bool back(int step = 1);
  /// Goes to a scene of the history as it was left.
  void visitHistory(const GuiInfo& sceneInfo);
  /// Replaces the data that coming back to a scene will show.
  void refreshHistory(const GuiInfo& sceneInfo, const Value& sceneData);

  /// Closes the current scene, or only if it is this one.
  void exit();
  void exit(const GuiInfo& sceneInfo);

  void cleanup() override;

 private:
  struct HistoryData {
    const ClassInfo* sceneClass;
    Value sceneData;
  };
  /// The files of the latest scene that had some; they stay noted after loading, to be released.
  struct Preload {
    std::vector<std::string> paths;
    Ref<Scene> scene;  // while it waits for them
    Value sceneData;
    bool toAdd = false;  // rather than to refresh the current scene
  };

  bool isCurrent(const GuiInfo& sceneInfo) const;
  int historyIndex(const GuiInfo& sceneInfo) const;
  void remember(const ClassInfo& sceneClass, const Value& sceneData);
  void revisit(int index);

  void switchTo(const GuiInfo& sceneInfo, const Value& sceneData);
  void refreshCurrent(const Value& sceneData);
  void add(Ref<Scene> scene, const Value& sceneData);
  void closeOldScene();

  void load(Preload preload);
  void loaded();
  void cancelPreload();

  std::vector<HistoryData> _history;  // the latest last, each class once
  bool _inHistory = false;            // whether the latest visit entered it
  bool _wentBack = false;             // whether the latest move was through it
  int _backIndex = 0;
  int _moves = 0;  // counts them all, to notice one made meanwhile

  Ref<Scene> _currentScene;
  Ref<Scene> _oldScene;  // off the display, to be closed in the next frame
  Preload _preload;
};

}  // namespace core
