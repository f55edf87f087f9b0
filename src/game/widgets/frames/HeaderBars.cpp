/*
 * Shows the player's attributes in strips that differ in their skin and in the values they show.
 * Each strip fills itself in `refresh`, which runs when it has been made and again when the
 * player's attributes are updated. The base class sets the icons and supplies the ways to write a
 * value.
 */
#include "game/widgets/frames/HeaderBars.h"

#include "game/state/player/PlayerAttributeKeys.h"
#include "game/state/player/UserModel.h"
#include "game/state/shop/VipUtil.h"
#include "game/widgets/numbers/NumberComp.h"
#include "game/widgets/numbers/RollingDoubleNumber.h"
#include "ui/pictures/ImageResPathUtil.h"

namespace game {

namespace {

using Keys = PlayerAttributeKeys;

}  // namespace

// `refresh` is not called here, since the subclass is not built yet; `onMade` does that.
HeaderBar::HeaderBar(const std::string& skinName, double y) : _skin(*this, skinName) {
  setY(y);
  for (int key : {Keys::GOLDEN, Keys::SILVER, Keys::ENERGY, Keys::NAI_LI}) {
    const std::string icon = "icon" + std::to_string(key);
    // A skin may lack some of these icons, so each is looked up before it is given a picture.
    if (_skin.find<Node>(icon))
      _skin.image(icon)->setSource(ImageResPathUtil::getAttributeSImageByBaseID(key));
  }
}

void HeaderBar::updateData(const Topics& typeStack) {
  // Other topics leave the strip as it is.
  if (typeStack.contains(UpdateType::UPDATE_PLAYER_ATTRIBUTES)) refresh();
}

void HeaderBar::roll(Skin::Path path, int key) const {
  rollingNumberIn(_skin, path)->rollToValue(playerHas(key));
}

void HeaderBar::showPower(Skin::Path path) const {
  // Set at once, unlike the currencies, which roll.
  _skin.text(path)->setText(std::to_string(playerHas(Keys::FIGHTING_CAPACITY)));
}

void SceneInfoComp::refresh() {
  VipUtil::setVipLevel(_skin.part("vipMC"));
  levelIn(_skin, "level")->setValue(playerLevel());
  roll("goldTF", Keys::GOLDEN);
  roll("silverTF", Keys::SILVER);
}

void PlayerAttackInfo::refresh() {
  showPower("attackTxt");
  roll("goldTxt", Keys::GOLDEN);
  roll("silverTxt", Keys::SILVER);
}

void PlayerAttackNailiInfo::refresh() {
  showPower("attackTxt");
  roll("goldTxt", Keys::GOLDEN);
  roll("silverTxt", Keys::SILVER);
  // The value and its maximum go in together, as both are attributes that may change.
  rollingPairIn(_skin, "nailiTxt")
      ->rollToValue(playerHas(Keys::NAI_LI), playerHas(Keys::MAX_NAI_LI));
}

void PlayerAttackEnergyInfo::refresh() {
  showPower("attack");
  roll("energyTxt", Keys::ENERGY);
  roll("goldTxt", Keys::GOLDEN);
}

}  // namespace game
