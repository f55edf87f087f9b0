/*
 * Finds the speaker of a dialogue line, loads the portrait and puts it where the line's numbers
 * say. setData() lays out at once if the picture is already there, otherwise after loading;
 * layout() then tells the owner through the callback. One load at a time is awaited, and
 * clearImg() cancels it.
 */
#include "fight/story/DialogueRoleComp2.h"

#include "core/utilities/Split.h"
#include "data/RolePathUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/player/UserModel.h"

namespace fight {

DialogueRoleComp2::DialogueRoleComp2(Callback<> resizeCallback)
    : _resizeCallback(std::move(resizeCallback)) {
  addChild(_picture);
}

bool DialogueRoleComp2::isPlayer(const DialogueConfig& line) {
  return HeroUtil::isMainCard(Value(line.val3).integer());
}

Ref<RoleConfig> DialogueRoleComp2::speakerOf(const DialogueConfig& line) {
  return LocalDataMgr::getCfg<RoleConfig>(isPlayer(line) ? UserModel::getIns()->sex
                                                         : Value(line.val3).integer());
}

void DialogueRoleComp2::setData(const Ref<DialogueConfig>& line) {
  const Ref<RoleConfig> speaker = speakerOf(*line);
  const std::string path = speaker ? RolePathUtil::roleCard3URL(speaker->img) : "";
  if (path.empty() || path != _picture->source()) clearImg();
  // This must follow clearImg(), which also resets `_line`.
  _line = line;
  if (path == _picture->source()) return layout();
  _awaited = path;
  Managers::loaders().hideload(path, {this, &DialogueRoleComp2::loaded},
                               {this, &DialogueRoleComp2::layout});
}

void DialogueRoleComp2::loaded() {
  _picture->setSource(std::exchange(_awaited, {}));
  layout();
}

void DialogueRoleComp2::layout() {
  enum : std::size_t { PLACE = 1, HEROINE_PLACE = 3 };
  if (!_line) return;
  const std::vector<int> position = splitIntegers(_line->val5);
  if (position.size() < PLACE + 2) return;
  const bool isHeroine = isPlayer(*_line) && UserModel::getIns()->sex == Sex::FEMALE;
  // The first number is not read here. Of 0, 10, 20, 30, 40 the heroine gets (30, 40) and anyone
  // else (10, 20); with only the first three numbers she stands at (10, 20) too.
  const std::size_t place =
      isHeroine && position.size() >= HEROINE_PLACE + 2 ? HEROINE_PLACE : PLACE;
  setX(position[place]);
  setY(position[place + 1]);

  const Ref<ImgData>& picture = _picture->imgData();
  const bool mirrored = (_line->val4 == "1") != isHeroine;
  _picture->img().setX(picture ? -picture->offsetX : 0);
  _picture->img().setY(picture ? -picture->offsetY : 0);
  _picture->setScaleX(mirrored ? -1 : 1);
  // A negative scale flips around the left edge: a picture 300 wide would cover -300 to 0, so it
  // is shifted by its width to cover 0 to 300.
  _picture->setX(mirrored ? _picture->img().width() : 0);
  _resizeCallback();
}

void DialogueRoleComp2::clearImg() {
  if (!_awaited.empty())
    Managers::loaders().hidestop(std::exchange(_awaited, {}), {this, &DialogueRoleComp2::loaded});
  _picture->clear();
  _line = nullptr;
}

}  // namespace fight
