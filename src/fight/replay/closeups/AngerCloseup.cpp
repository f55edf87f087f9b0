/*
 * Puts together the close-up of an anger skill from two animations and three tweened pictures. The
 * parts are built once; `start` fills in the role and the skill before it begins, and `clear` lets
 * go of both pictures.
 */
#include "fight/replay/closeups/AngerCloseup.h"

#include "data/ResourceMgr.h"
#include "data/RolePathUtil.h"
#include "fight/replay/FightConst.h"
#include "fight/replay/loading/FightPathUtil.h"

namespace fight {

namespace {

void showCached(Img& picture, const std::string& path) {
  picture.setImgData(Managers::resources().getResource(path).as<ImgData>());
}

}  // namespace

AngerCloseup::AngerCloseup() {
  addPicture(_bgImg, FightConst::A_CLOSEUP_BG);
  addAnimation(FightConst::ANT_CLOSEUP_2);
  addPicture(_roleImg, FightConst::A_CLOSEUP_ROLE);
  addAnimation(FightConst::ANT_CLOSEUP_1);
  endWith(*addPicture(_skillImg, FightConst::A_CLOSEUP_SKILL));
  // The background is the same for every skill, so it is set here and neither `start` nor `clear`
  // touches it.
  showCached(*_bgImg, FightPathUtil::featureBgURL(FightConst::CLOSEUP_INK));
}

/// The tween moves a frame around the picture, which so keeps its own offset.
Ref<FrameTween> AngerCloseup::addPicture(const Ref<Img>& picture, int tweenId) {
  const auto frame = make<Container>();
  picture->setSmoothEnable(true);
  frame->addChild(picture);
  return addTweened(frame, tweenId);
}

void AngerCloseup::start(int roleImgId, int skillImgId, Callback<> completeCallback) {
  showCached(*_roleImg, RolePathUtil::roleCard1URL(roleImgId));
  showCached(*_skillImg, FightPathUtil::skillImgURL(skillImgId));
  SoundManager::instance().normalPlay(FightConst::ANT_ANGER_CLOSEUP_SOUND);
  // Comes after the pictures are set, so that the close-up does not begin with empty frames.
  begin(std::move(completeCallback));
}

void AngerCloseup::clear() {
  // Dropped so that an idle close-up does not hold on to the last role's image data.
  _roleImg->setImgData(nullptr);
  _skillImg->setImgData(nullptr);
  CloseupAbs::clear();
}

}  // namespace fight
