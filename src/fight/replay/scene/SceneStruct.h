#pragma once

#include "core/views/Scene.h"
#include "game/Words.h"
#include "ui/pictures/Img.h"

namespace fight {

/// The layers of the fight's scene.
class SceneStruct : public Scene {
 public:
  SceneStruct();

  void updateBackground(const Ref<ImgData>& imgData, double x = 0, double y = 0);
  /// Where a shade goes that darkens the background alone.
  int teamSkillLayer() const { return indexOf(_background.get()) + 1; }
  void addEffect(const Ref<Node>& effect) { _effectLayter->addChild(effect); }
  void addFeature(const Ref<Node>& feature) { _featureLayer->addChild(feature); }
  void addFlip(const Ref<Node>& flip) { _flipLayter->addChild(flip); }

 protected:
  /// Takes effects, close-ups and numbers away.
  void onlyKeepLiving();

  const Ref<Img> _background = make<Img>();
  const Ref<Container> _liveLayer = make<Container>();  ///< roles and graves

 private:
  const Ref<Container> _effectLayter = make<Container>();
  const Ref<Container> _featureLayer = make<Container>();
  const Ref<Container> _flipLayter = make<Container>();
};

}  // namespace fight
