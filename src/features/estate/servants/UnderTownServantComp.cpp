/*
 * Fills the servant cells and the figures for stamina and conquests. The constructor makes one
 * cell per possible servant and writes the figures, but the cells get their contents only from
 * updateServantList, which hands each a member of the model's list or null. That one value decides
 * a cell's look and which window its tap opens.
 */
#include "features/estate/servants/UnderTownServantComp.h"

#include "features/estate/servants/DongfuConquerWin.h"
#include "features/estate/servants/DongfuPunishPage.h"
#include "features/estate/servants/Servitude.h"
#include "game/state/goods/rules/HeroUtil.h"
#include "game/state/player/UserModel.h"
#include "game/widgets/decor/FadeComp.h"

namespace features::estate {

ServantInfoComp::ServantInfoComp() {
  constexpr int CanConquer = 1545;
  _skin.label("tip.tipTF", CanConquer);
  _skin.onTap("touch", {this, &ServantInfoComp::open});
}

void ServantInfoComp::update(const Ref<CellMemberVo>& data) {
  constexpr int Empty = 1, Occupied = 2;
  _data = data;
  _skin.part("marker")->gotoAndStop(data ? Occupied : Empty);
  _skin.text("nameTF")->setText(data ? data->name : "");
  _skin.image("figure")->setSource(data ? HeroUtil::heroImageSource(data->baseId) : "");

  // Only an empty cell with a conquest left pulses; at zero conquests it stays still, though its
  // tap still opens DongfuConquerWin.
  const bool invites = !data && conquestsLeft() > 0;
  const Ref<FadeComp> pulse = pulseIn(_skin, "tip");
  invites ? pulse->startEffect() : pulse->stopEffect();
  _skin.show("tip", invites);
}

void ServantInfoComp::open() const {
  if (_data) {
    Managers::windows().open<DongfuPunishPage>(_data);
  } else {
    Managers::windows().open<DongfuConquerWin>();
  }
}

UnderTownServantComp::UnderTownServantComp() {
  constexpr int ConquestsLeft = 1551;
  _skin.label("timesDescTF", ConquestsLeft);
  // Skin names count from 1, so "servant1" is _slots[0].
  for (int slot = 1; slot <= DongfuConstant::MAX_SERVANT_COUNT; ++slot)
    _slots.push_back(_skin.widget<ServantInfoComp>("servant" + std::to_string(slot)));
  updateInfo();
}

void UnderTownServantComp::updateInfo() {
  const double stamina = playerHas(PlayerAttributeKeys::NAI_LI);
  _skin.text("nailiTF")->setText(numberToText(stamina));
  _skin.text("timesTF")->setText(std::to_string(conquestsLeft()));
}

void UnderTownServantComp::updateServantList() {
  const DongfuModel::CellMembers servants = DongfuModel::instance()->cellMemberList();
  // With two servants, slots 0 and 1 are filled and the others get null, which also clears a
  // servant who has left.
  for (std::size_t i = 0; i < _slots.size(); ++i)
    _slots[i]->update(i < servants.size() ? servants[i] : nullptr);
}

}  // namespace features::estate
