#pragma once

#include "game/state/Answer.h"
#include "records/Login.h"

namespace game {

/// Takes the answers about the player: the login from the account's players to the first screen,
/// attributes, recovery, and what the player changes of themselves.
class UserController : public Controller {
 protected:
  void regist() override;

 private:
  // The login, in its order
  void fetchPlayersHandler(const Answer& answer);
  void createPlayerHandler(const Answer& answer);
  void accountLoginHandler(const Answer& answer);
  void getLoginMgr(const Answer& answer);

  void playerAttributesHandler(const Answer& answer);
  void loadAttributeRecoverInfo(const Answer& answer);
  void getPlayerState(const Answer& answer);
  void saveGuideHandler(const Answer& answer);

  void extendBagHandler(const Answer& answer);
  void updatePlayerNameHandler(const Answer& answer);
  void updateIconHandler(const Answer& answer);
  void getBackResourcesHandler(const Answer& answer);
  void backResourceHandler(const Answer& answer);

  void viewPlayerHandler(const Answer& answer);

  // The end of a connection
  void reconnectHandler(const Answer& answer);
  void pushOfflineHandler(const Answer& answer);

  bool _isInGame = false;
};

}  // namespace game
