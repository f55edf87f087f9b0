/*
 * Names openers for the chat, a player's card and a message to a friend.
 */
#include "game/state/social/ChatUtil.h"
#include "support/walking/Samples.h"

namespace walking {
namespace {

using namespace game;

// Starts from an empty world channel line and then fills in the sender, whose details the card is
// opened with.
void openCard() {
  const Ref<ChatVO> line = ChatUtil::handlerInputTxt(ChannelType::WORLD, "");
  line->playerId = 5'000'000'004;
  line->playerName = "醉东风";
  line->level = 35;
  line->fightCapcity = 20825;
  ChatOpenUtil::openAddFreindView(line);
}

const Samples socialSamples{
    {"chat", [] { ChatOpenUtil::openChatWin(); }},
    {"chatCard", openCard},
    {"friendMessage", [] { pages::friendMessage.open(5'000'000'000); }},
};

}  // namespace
}  // namespace walking
