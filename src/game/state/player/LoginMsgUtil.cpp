/*
 * Splits the one large answer to a login into the answers of single commands and replays them
 * locally. handleLoginMsg wraps each piece in a list, and handleMsg looks up the handler
 * registered for the command and calls it directly. So the handlers run one after another, in the
 * order written here, and a later one finds what the earlier ones have stored.
 */
#include "game/state/player/LoginMsgUtil.h"

#include "net/Cmd.h"
#include "net/SocketMgr.h"

namespace game {

void LoginMsgUtil::handleMsg(int cmd, Ref<List> serverData, Value clientData) {
  constexpr int LocalReplay = 0;
  // The handlers must be registered before the login answer arrives, because the lookup happens at
  // this moment.
  auto handle = core::Managers::sockets().getHandle(core::LibInternal(), cmd);
  handle(net::Message(LocalReplay, std::move(serverData), std::move(clientData)));
}

void LoginMsgUtil::handleLoginMsg(const records::LoginMsg& bundle) {
  using namespace net;
  using runtime::list;
  // The heroes come before the attributes, because the player's level is also the main card's.
  handleMsg(HeroCmd::LIST_HEROS, list(0, piece(bundle.heroList)));
  // Handlers read fields by their position, so each list has to keep the layout of its command's
  // own answer: some begin with a 0, others hold the piece alone.
  handleMsg(HeroCmd::LIST_HEROCLIPS, list(0, piece(bundle.heroChipList)));
  handleMsg(HeroCmd::LOAD_RECRUIT_INFO, list(0, piece(bundle.recruitInfoList)));
  handleMsg(HeroCmd::LOAD_ZHENFA_INFO,
            list(0, piece(bundle.zhenfaList), piece(bundle.zhenfaCardList)));
  handleMsg(DestinyCmd::LOAD_DESTINY_INFO,
            list(0, bundle.stars, bundle.maxActivateId, bundle.destinySkillId));
  handleMsg(EquipCmd::LIST_USER_EQUIP_BAG, list(piece(bundle.userEquipList)));
  handleMsg(EquipCmd::LIST_EQUIP_CHIP, list(piece(bundle.equipChipList)));
  handleMsg(TreasureCmd::LIST_TREASURE, list(piece(bundle.treasureList)));
  handleMsg(TreasureCmd::LIST_TREASURECHIP, list(piece(bundle.treasureChipList)));
  handleMsg(BagCmd::LIST_GOODS, list(piece(bundle.userItemList)));
  handleMsg(MuhonCmd::LIST_MUHON, list(piece(bundle.muhonList)));
  handleMsg(BloodWarCmd::GET_BLOODWAR_INFO,
            list(0, bundle.layer, piece(bundle.beatSet), piece(bundle.rewardIdSet),
                 piece(bundle.bloodWarReportList)));
  handleMsg(BagCmd::LIST_REWARD_CENTER, list(0, piece(bundle.rewardCenterInfo)));
  // Both recovery times come first, then both amounts; all four are plain numbers, so a swap would
  // go unnoticed.
  handleMsg(
      UserCmd::LOAD_ATTRIBUTE_RECOVER_INFO,
      list(0, bundle.energyRecoverTime, bundle.naiLiRecoverTime, bundle.energy, bundle.naiLi));
  handleMsg(NoticeCmd::LIST_NOTICE_INFO, list(0, piece(bundle.noticeList)));
  // The player's attributes stay last, so that their level is the one that remains.
  handleMsg(UserCmd::PLAYER_ATTRIBUTES, list(piece(bundle.attrVOList)));
}

}  // namespace game
