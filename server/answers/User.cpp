#include "net/commands/UserCmd.h"
#include "server/answers/Answers.h"

namespace server {

using net::UserCmd;
using runtime::Value;

namespace {

constexpr int NameTaken = -201;

/// An account may have players on every server.
std::string accountOf(const Value& account, const Value& platformId, const Value& serverId) {
  return account.text() + "|" + platformId.text() + "|" + serverId.text();
}

Ref<records::LoginVO> entryOf(const Player& player) {
  auto entry = runtime::make<records::LoginVO>();
  entry->id = player.id;
  entry->name = player.name;
  entry->level = player.attributes.at(PlayerLevel);
  return entry;
}

Ref<List> fetchPlayers(Request& request) {
  const List& data = *request.data;
  std::string account = accountOf(data.at(0), data.at(1), data.at(2));
  std::vector<Ref<records::LoginVO>> entries;
  for (const auto& player : request.players.ofAccount(account)) entries.push_back(entryOf(*player));
  return list(listOf(entries));
}

Ref<List> createPlayer(Request& request) {
  const List& data = *request.data;
  std::string account = accountOf(data.at(0), data.at(2), data.at(3));
  int sex = data.at(4).integer() == 2 ? 2 : 1;  // -1 when the player chose none
  Ref<Player> created = request.players.create(account, data.at(1).text(), sex);
  return created ? list(0, entryOf(*created)) : list(NameTaken);
}

std::vector<Ref<records::AttributeVO>> attributesAskedFor(const Request& request) {
  std::vector<Ref<records::AttributeVO>> attributes;
  if (Ref<List> keys = request.data->at(0).list()) {
    for (const Value& key : keys->items) {
      attributes.push_back(request.player.attribute(key.integer()));
    }
  }
  return attributes;
}

Ref<List> loginBundle(Request& request) {
  Player& player = request.player;
  player.attrVOList = attributesAskedFor(request);
  player.energy = player.attributes[Energy];
  player.naiLi = player.attributes[NaiLi];
  return list(0, &player);
}

Ref<List> recovery(Request& request) {
  Player& player = request.player;
  return list(0, player.energyRecoverTime, player.naiLiRecoverTime, player.attributes[Energy],
              player.attributes[NaiLi]);
}

Ref<List> saveGuide(Request& request) {
  request.player.attributes[GuideStep] = request.data->at(0).integer();
  return list(0);
}

}  // namespace

Rows userAnswers() {
  return {
      {UserCmd::CREATE_PLAYER, createPlayer},
      {UserCmd::FETCH_PLAYERS, fetchPlayers},
      {UserCmd::PLAYER_ATTRIBUTES,
       [](Request& request) { return list(listOf(attributesAskedFor(request))); }},
      {UserCmd::LOAD_ATTRIBUTE_RECOVER_INFO, recovery},
      {UserCmd::SAVE_GUIDE, saveGuide},
      {UserCmd::GET_LOGINMGR, loginBundle},
  };
}

}  // namespace server
