/*
 * Fills the parts that two skins have in common. build() sets up badge and icons once and has to
 * come first, because show() then looks up the badge as a part already made. show() may run as
 * often as the values change.
 */
#include "home/player/PlayerFacts.h"

#include "game/state/player/UserModel.h"
#include "game/widgets/bars/ProcessBar.h"
#include "game/widgets/cards/VipItemComp.h"
#include "game/widgets/numbers/NumberComp.h"
#include "game/widgets/numbers/RollingDoubleNumber.h"
#include "ui/pictures/ImageResPathUtil.h"

namespace home {

void PlayerFacts::build(const Skin& skin, double badgeScale) {
  skin.widget<VipItemComp>("vip")->setScale(badgeScale);
  // The loop relies on the keys from GOLDEN to XIAN_HUN being consecutive and takes in both ends.
  // A skin without a place for some key skips it, so each skin chooses its icons by the places it
  // has.
  for (int key = PlayerAttributeKeys::GOLDEN; key <= PlayerAttributeKeys::XIAN_HUN; ++key) {
    const std::string place = "icon" + std::to_string(key);
    if (skin.find<Node>(place))
      skin.image(place)->setSource(ImageResPathUtil::getAttributeImageByBaseID(key));
  }
}

// The paths of energy and stamina are passed in because the skins name them differently, such as
// "energyTxt" and "energy".
void PlayerFacts::show(const Skin& skin, Skin::Path energy, Skin::Path stamina) {
  using Keys = PlayerAttributeKeys;
  skin.text("playerName")->setText(UserModel::getIns()->playerName);
  skin.part<VipItemComp>("vip")->setVip(playerHas(Keys::VIP_LEVEL));
  numberIn(skin, "level", "NUM.YellowNum")->setValue(playerLevel());
  numberIn(skin, "power", "NUM.YellowNum2")->setValue(playerHas(Keys::FIGHTING_CAPACITY));
  rollingPairIn(skin, energy)->rollToValue(playerHas(Keys::ENERGY), playerHas(Keys::MAX_ENERGY));
  rollingPairIn(skin, stamina)->rollToValue(playerHas(Keys::NAI_LI), playerHas(Keys::MAX_NAI_LI));
  barIn(skin, "expProBar", "expTxt")
      ->setCurrent(playerHas(Keys::PLAYER_EXP), experienceNeededAt(playerLevel()));
}

}  // namespace home
