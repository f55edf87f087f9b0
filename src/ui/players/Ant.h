#pragma once

#include "ui/players/SequenceAnt.h"

namespace ui {

/// Plays the animation of a space and an id. It loads the materials and keeps them in the cache
/// until it takes another animation, is cleared or destroyed. While they load it shows nothing.
class Ant : public SequenceAnt {
 public:
  static constexpr const char* EVENT_ANT_UPDATE = "event_ant_update";

  /// Whether `EVENT_ANT_UPDATE` tells that the materials are there, perhaps before `updateAnt`
  /// returns.
  bool launchUpdateEventAble() const { return _launchUpdateEventAble; }
  void setLaunchUpdateEventAble(bool launch) { _launchUpdateEventAble = launch; }

  void updateAnt(const std::string& space, int id);
  void clear();

  void frameHandler() override;
  void destroy() override;

 protected:
  void render(int frame) override;

 private:
  bool loading() const { return !_loading.empty(); }
  void loadComplete();
  void updateFrames();
  bool hold(const std::string& path);
  void clearRes();

  std::string _space;
  int _id = 0;
  core::Ref<data::AntData> _shown;
  std::vector<std::string> _loading;
  runtime::OrderedMap<std::string, core::Ref<data::AntMaterialDataSet>> _held;  // by path
  bool _launchUpdateEventAble = false;
};

}  // namespace ui
