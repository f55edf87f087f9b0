#pragma once

#include "fight/replay/closeups/CloseupAbs.h"
#include "ui/pictures/Img.h"
#include "ui/players/FrameTween.h"

namespace fight {

/// A great hero and the name of his anger skill, across the screen.
class AngerCloseup final : public CloseupAbs {
 public:
  AngerCloseup();
  /// By the `img` of the hero and the id of the skill's `PlaySkillConfig`.
  void start(int roleImgId, int skillImgId, Callback<> completeCallback);
  void clear() override;

 private:
  Ref<FrameTween> addPicture(const Ref<Img>& picture, int tweenId);

  const Ref<Img> _bgImg = make<Img>(), _roleImg = make<Img>(), _skillImg = make<Img>();
};

}  // namespace fight
