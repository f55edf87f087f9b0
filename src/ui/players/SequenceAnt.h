#pragma once

#include "ui/players/BitAnt.h"
#include "ui/players/PlayHead.h"

namespace ui {

/// Plays a sequence animation: layers of pictures, placed and coloured anew on each frame.
class SequenceAnt : public runtime::Container, public PlayHead, public core::IDisplayObject {
 public:
  /// Decoded materials by their names.
  using MaterialPool = runtime::OrderedMap<std::string, core::Ref<data::AntMaterialDataSet>>;

  SequenceAnt();

  /// Frames a step; a negative speed plays backwards.
  int speed() const { return _speed; }
  void setSpeed(int speed) { _speed = speed; }
  /// For layers that appear from now on.
  bool smoothEnable() const { return _smoothEnable; }
  void setSmoothEnable(bool smooth) { _smoothEnable = smooth; }

  /// Takes another animation, or none. Nothing is drawn before the next step, and playing goes on.
  void update(core::Ref<data::AntData> antData, MaterialPool materialPool);

  void frameHandler() override;
  void destroy() override;

 protected:
  void render(int frame) override;

 private:
  void showLayer(const data::AntChildData& layer, int frame, int depth);
  core::Ref<BitAnt> takeView(int layer);
  core::Ref<data::AntMaterialDataSet> materialOf(int layer) const;
  void retireLayers(int shownFrame);

  core::Ref<data::AntData> _antData;
  MaterialPool _materialPool;
  runtime::OrderedMap<int, core::Ref<BitAnt>> _layers;  // by the ids of layers
  std::vector<core::Ref<BitAnt>> _idle;                 // hidden, above the layers
  bool _smoothEnable = false;
};

}  // namespace ui
