/*
 * Layers a background, a burst and a quality light, and starts or stops the three together through
 * `players()`. The constructor sets them up, `play()` starts them with a sound, and the completion
 * of the burst calls `_ended`.
 */
#include "game/widgets/recruit/RecruitOneEffectView.h"

#include "data/types/SoundType.h"
#include "game/state/shop/RecruitModel.h"
#include "game/widgets/Touches.h"
#include "game/widgets/frames/Backdrop.h"

namespace game {

namespace {
constexpr int RecruitBurstAnt = 8;
}

RecruitOneEffectView::RecruitOneEffectView(Callback<> ended, int quality)
    : _ended(std::move(ended)) {
  constexpr int DawnTween = 25;
  letTouchesThrough(*this);
  const auto background = make<RecruitOneBGView>();
  addChild(background);
  _dawn->updateTween(background, DawnTween);

  // Added after the background, so the burst lies above it and the light above the burst.
  addLight(_burst);
  addLight(_light);
  _burst->updateAnt("ui", RecruitBurstAnt);
  _burst->addCompleteScript({this, &RecruitOneEffectView::burstEnded});
  updateQuality(quality);
}

Paths RecruitOneEffectView::files(int quality) {
  return backdropFiles(RecruitOneBGView::PATH,
                       {RecruitBurstAnt, RecruitModel::qualityAnt(quality)});
}

void RecruitOneEffectView::addLight(const Ref<EAnt>& light) {
  constexpr Point Middle{320, 480};
  light->setPosition(Middle.x, Middle.y);
  light->setSmoothEnable(true);
  addChild(light);
}

void RecruitOneEffectView::updateQuality(int quality) {
  const int id = RecruitModel::qualityAnt(quality);
  // An id of 0 means no light, so a former one is hidden.
  _light->setVisible(id != 0);
  if (id != 0) _light->updateAnt("ui", id);
}

void RecruitOneEffectView::play() {
  for (PlayHead* player : players()) player->gotoAndPlay(0);
  SoundManager::instance().normalPlay(SoundType::RECRUIT_NANTIANMEN);
}

void RecruitOneEffectView::goAndStopLast() {
  // Frames count from 0 here, so the last is one less than the total.
  for (PlayHead* player : players()) player->gotoAndStop(player->totalFrames() - 1);
}

void RecruitOneEffectView::destroy() {
  // The tween is no child of this view, so it is destroyed by hand.
  _dawn->destroy();
  View::destroy();
}

}  // namespace game
