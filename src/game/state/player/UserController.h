#pragma once

#include "core/models/Controller.h"
#include "net/Message.h"
#include "records/Login.h"

namespace game {

/// Takes the answers about the player: the login from the account's players to the first screen,
/// attributes, recovery, and what the player changes of themselves.
class UserController : public core::Controller {
 protected:
  void regist() override;

 private:
  using Message = net::Message;

  // The login, in its order
  void fetchPlayersHandler(const Message& message);
  void createPlayerHandler(const Message& message);
  void accountLoginHandler(const Message& message);
  void getLoginMgr(const Message& message);

  void playerAttributesHandler(const Message& message);
  void loadAttributeRecoverInfo(const Message& message);
  void getPlayerState(const Message& message);
  void saveGuideHandler(const Message& message);

  void extendBagHandler(const Message& message);
  void updatePlayerNameHandler(const Message& message);
  void updateIconHandler(const Message& message);
  void getBackResourcesHandler(const Message& message);
  void backResourceHandler(const Message& message);

  void viewPlayerHandler(const Message& message);

  // The end of a connection
  void reconnectHandler(const Message& message);
  void pushOfflineHandler(const Message& message);
};

}  // namespace game
