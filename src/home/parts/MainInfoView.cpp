/*
 * Shows portrait, energy, stamina, silver and gold in a bar, filled through PlayerFacts. It reads
 * the player's data anew each time it enters the stage and whenever one of three topics reports a
 * change.
 */
#include "home/parts/MainInfoView.h"

#include "data/types/MenuConsts.h"
#include "game/state/Pages.h"
#include "game/state/goods/rules/DetectCapacityUtil.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/numbers/RollingNumber.h"
#include "home/buttons/Buttons.h"
#include "home/player/PlayerFacts.h"

namespace home {

MainInfoView::MainInfoView() {
  setCacheAble(true);
  setY(MenuConsts::ANNOUNCE_HEIGHT);
  PlayerFacts::build(_skin, 0.55);
  _skin.onTap("infoArea", [] { pages::playerInfo.open(); });
  iconButton(_skin, "calPower", [] { DetectCapacityUtil::openDetectView(); });
  // The bar can be hidden and shown again, so filling it once in the constructor would not be
  // enough.
  on(Event::AddedToStage, {this, &MainInfoView::refresh});
}

void MainInfoView::updateData(const Topics& typeStack) {
  if (typeStack.containsAny({UpdateType::UPDATE_PLAYER_ATTRIBUTES,
                             UpdateType::UPDATE_LOAD_ATTRIBUTE_RECOVER_INFO,
                             UpdateType::UPDATE_UPDATE_PLAYER_NAME})) {
    refresh();
  }
}

void MainInfoView::refresh() {
  using Keys = PlayerAttributeKeys;
  // The portrait depends on the sex alone and is set even at level 0, when the numbers below are
  // still left as they are.
  _skin.image("portrait")->setSource(HeroUtil::heroImageSource(UserModel::getIns()->sex));
  if (playerLevel() == 0) return;  // the server has not told yet
  PlayerFacts::show(_skin, "energyTxt", "enduranceTxt");
  rollingNumberIn(_skin, "silver")->rollToValue(playerHas(Keys::SILVER));
  rollingNumberIn(_skin, "gold")->rollToValue(playerHas(Keys::GOLDEN));
}

}  // namespace home
