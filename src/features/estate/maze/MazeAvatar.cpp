/*
 * Plays the figure's poses and moves it between points of the board. Standing, walking and
 * fighting exclude one another and all go through `showOnly`, while the reward effect runs on top
 * of whichever pose is shown. Walking reports its end through the mover, and fighting through the
 * animation's own completion.
 */
#include "features/estate/maze/MazeAvatar.h"

#include "data/types/EffectType.h"
#include "data/types/SoundType.h"
#include "game/state/player/UserModel.h"
#include "ui/tween/AnimationMgr.h"

namespace features::estate {
namespace {

struct AvatarPoses {
  int standing, walking, fighting;
};

AvatarPoses ownPoses() {
  constexpr int Male = 1;
  if (UserModel::getIns()->sex == Male)
    return {EffectType::MALE_STAND, EffectType::MALE_WALK, EffectType::MALE_MONSTER};
  return {EffectType::FEMALE_STAND, EffectType::FEMALE_WALK, EffectType::FEMALE_MONSTER};
}

}  // namespace

MazeAvatar::MazeAvatar() {
  const AvatarPoses poses = ownPoses();
  _standing = addAnimation(poses.standing, true);
  _walking = addAnimation(poses.walking, true);
  // Does not loop, because its completion is what sets off the fight's callback.
  _fighting = addAnimation(poses.fighting, false);
  _reward = addAnimation(EffectType::DONGFU_GET_REWARD, false);
  _fighting->addCompleteScript({this, &MazeAvatar::fought});
  _reward->addCompleteScript({this, &MazeAvatar::hideReward});
  playStand();
}

EffectIds MazeAvatar::animations() {
  const auto [standing, walking, fighting] = ownPoses();
  return {standing, walking, fighting, EffectType::DONGFU_GET_REWARD};
}

Ref<EAnt> MazeAvatar::addAnimation(int id, bool loops) {
  auto animation = make<EAnt>();
  animation->setSmoothEnable(true);
  animation->setLoop(loops);
  animation->setVisible(false);
  animation->updateAnt("ui", id);
  addChild(animation);
  return animation;
}

void MazeAvatar::showOnly(const Ref<EAnt>& pose) {
  for (const Ref<EAnt>& other : {_standing, _walking, _fighting}) {
    other->setVisible(other == pose);
    // Hidden poses are stopped too, so that they start from frame 0 when they are next shown.
    if (other != pose) other->stop();
  }
  pose->setScaleX(_facing);
  // A pose that is already playing goes on undisturbed, so a walk over several stones does not
  // restart its stride at each one.
  if (!pose->playing()) pose->gotoAndPlay(0);
}

void MazeAvatar::move(double x, double y, Callback<> callback) {
  constexpr double Speed = 5;
  // The figure turns left only for a target further left: from x 300 to 200 gives -1, while a
  // purely vertical move gives 1. The value is kept, so it stands and fights facing the way it
  // last walked.
  _facing = this->x() > x ? -1 : 1;
  SoundManager::instance().normalPlay(SoundType::DONGFU_WALK);
  showOnly(_walking);
  Managers::animations().move(this, {x, y}, [callback] { callback(); }, {}, Speed);
}

void MazeAvatar::playMonster(Callback<> callback) {
  // Stored before the pose starts, so that it is in place whenever the animation completes.
  _afterFight = std::move(callback);
  showOnly(_fighting);
}

void MazeAvatar::playGetReward() {
  if (_reward->playing()) return;
  _reward->setVisible(true);
  _reward->gotoAndPlay(0);
}

}  // namespace features::estate
