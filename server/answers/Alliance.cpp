/*
 * Answers the requests to find, join, found and run an alliance, and to rescue its members. Each
 * handler reads its arguments by position from the request, reads or changes the player's
 * `Alliances` state, and returns the reply as a list; a broken rule throws a `Refusal`, mostly
 * through `require`. Joining and founding go through `openTo`, which checks that the player is
 * free, while work inside an alliance starts from `allianceOf` or `allianceLedBy`.
 * `allianceAnswers` ties the handlers to their commands, along with named hooks and the reset at a
 * new day.
 */
#include "net/commands/AllianceCmd.h"
#include "server/Alliances.h"
#include "server/Draw.h"
#include "server/answers/Answers.h"
#include "server/fights/Fight.h"

// Finding, joining and running an alliance.
namespace server {
namespace membership {

using Title = AllianceTitleType;

// Gives at most `count` rows from `start` on; a start past the end gives an empty page. Of 12
// rows, start 10 and count 5 give rows 10 and 11.
template <class T>
Ref<List> pageOf(const std::vector<T>& rows, int start, int count) {
  const Ref<List> page = list();
  for (int i = std::max(0, start); i < std::ssize(rows) && i < start + count; ++i)
    page->push(rows[i]);
  return page;
}

Ref<AllianceVO> rowFor(const Alliance& alliance) {
  // `front` needs an alliance with a leader. `appoint` keeps to this by naming the new leader in
  // the same request that demotes the old one, and `dismiss` by not letting a leader quit.
  const Ref<AllianceMemberVO> leader = alliance.titled(Title::LEADER).front();
  auto row = make<AllianceVO>();
  row->allianceId = alliance.id;
  row->allianceName = alliance.name;
  row->allianceLevel = alliance.level();
  row->leaderName = leader->name;
  row->playerLevel = leader->level;
  row->declaration = alliance.declaration;
  row->members = static_cast<int>(alliance.members.size());
  row->applyed = alliance.applied;
  return row;
}

// An empty `part` is found in every name, which is how `listAll` gets all alliances through the
// search.
std::vector<Ref<AllianceVO>> named(Player& player, const std::string& part) {
  std::vector<Ref<AllianceVO>> rows;
  for (const auto& [id, alliance] : player.state<Alliances>().all) {
    if (alliance.name.find(part) != std::string::npos) rows.push_back(rowFor(alliance));
  }
  return rows;
}

Ref<List> listAll(Request& request) {
  return list(pageOf(named(request.player, ""), request.integer(0), request.integer(1)));
}

// Unlike `listAll`, this reply starts with a result code, so the arguments for the page are also
// one place further on.
Ref<List> search(Request& request) {
  return list(
      0, pageOf(named(request.player, request[0].text()), request.integer(1), request.integer(2)));
}

/// Of a player who may join one now.
Alliances& openTo(Request& request) {
  Alliances& alliances = request.player.state<Alliances>();
  // An own id of 0 means that the player is in no alliance.
  require(alliances.ownId == 0, AllianceRefusal::AlreadyIn);
  // Times are in milliseconds, so a player who quit at 5,000,000 may join again from 8,600,000 on.
  require(request.now() >= alliances.lastQuit + Hour, AllianceRefusal::CoolDown);
  return alliances;
}

// Runs the checks of `openTo` once more, so it must be called before the player belongs to an
// alliance.
void enter(Request& request, Alliance& alliance) {
  openTo(request).join(request.player, alliance);
  alliance.log(request.now(), AllianceEvent::Joined, request.player.name);
}

Ref<List> apply(Request& request) {
  Alliance& alliance = openTo(request).byId(request.integer(0));
  require(!alliance.isFull(), AllianceResult::NO_ROOM);
  // With `autoAgree` the player is in at once; otherwise only this mark stays, and `cancelApply`
  // takes it back. The second field of the reply tells the client which of the two happened.
  alliance.applied = true;
  if (alliance.autoAgree) enter(request, alliance);
  return list(0, alliance.autoAgree);
}

Ref<List> cancelApply(Request& request) {
  request.player.state<Alliances>().byId(request.integer(0)).applied = false;
  return list(0);
}

Ref<List> quickJoin(Request& request) {
  for (auto& [id, alliance] : openTo(request).all) {
    // Takes the first alliance that needs no approval and has room. The loop is left right after
    // joining, as a second `enter` would be refused.
    if (!alliance.autoAgree || alliance.isFull()) continue;
    enter(request, alliance);
    return list(0);
  }
  throw Refusal{AllianceResult::NO_ROOM};
}

// The free name is checked before the payment, and the payment is made before the alliance is
// added, so a refusal at either step leaves no new alliance behind.
Ref<List> create(Request& request) {
  Player& player = request.player;
  Alliances& alliances = openTo(request);
  const std::string name = request[0].text();
  for (const auto& [id, each] : alliances.all)
    require(each.name != name, AllianceRefusal::NameTaken);
  // Any other value than `GOLD_CREATE` means silver. The same `key` serves for the payment and for
  // the balance in the reply.
  const bool forGold = request.integer(1) == CreateType::GOLD_CREATE;
  const int key = forGold ? Keys::GOLDEN : Keys::SILVER;
  player.pay(key, constant(forGold ? ConstantType::GOLD_CREATE_ALLIANCE
                                   : ConstantType::SILVER_CREATE_ALLIANCE));
  Alliance& alliance = alliances.add(name, 1);
  alliances.join(player, alliance, Title::LEADER);
  alliance.log(request.now(), AllianceEvent::Founded, player.name);
  return list(0, list(player.attribute(key)));
}

Ref<List> playerState(Request& request) {
  const Alliances& alliances = request.player.state<Alliances>();
  request.delay =
      150;  // who has just quit is on the way to the main screen, and must get there first
  return list(0, alliances.ownId != 0, alliances.lastQuit);
}

Ref<List> mainInfo(Request& request) {
  request.delay = 100;
  // Here the code goes back as an ordinary reply instead of a thrown `Refusal`, so the main
  // screen's request is answered also for a player without an alliance.
  if (request.player.state<Alliances>().ownId == 0) return list(AllianceRefusal::NoAlliance);
  const Alliance& alliance = allianceOf(request.player);
  auto info = make<AllianceMainInfoVO>();
  info->name = alliance.name;
  info->fund = alliance.fund;
  info->anger = alliance.anger;
  info->notice = alliance.notice;
  info->members = static_cast<int>(alliance.members.size());
  info->accused = alliance.accused;
  info->voted = alliance.voted;
  return list(0, info, pairsOf(alliance.levels));
}

Ref<List> editNotice(Request& request) {
  // A vice leader may do this too, while the declaration below asks for the default rank of
  // `allianceLedBy`.
  allianceLedBy(request.player, Title::VICE).notice = request[0].text();
  return list(0);
}

Ref<List> editDeclaration(Request& request) {
  allianceLedBy(request.player).declaration = request[0].text();
  return list(0);
}

Ref<List> events(Request& request) {
  // A player without an alliance gets an empty page, not a refusal.
  if (request.player.state<Alliances>().ownId == 0) return list(list());
  return list(pageOf(allianceOf(request.player).events, request.integer(0), request.integer(1)));
}

Ref<List> accuse(Request& request) {
  Alliance& alliance = allianceOf(request.player);
  // Checks and votes in one step: `exchange` returns the old value, so the first vote passes and a
  // second is refused. It must stand after `accused`, or a refused vote would be counted where
  // there is no accusation.
  require(alliance.accused && !std::exchange(alliance.voted, true));
  return list(0);
}

Ref<List> members(Request& request) {
  Player& player = request.player;
  const Ref<AllianceMemberVO> own = membershipOf(player);
  // The player's own record is brought up to date before the list is built, since name, level and
  // power may have changed since it was last written.
  own->name = player.name;
  own->level = player.level();
  own->fight = player.recount();
  Alliance& alliance = allianceOf(player);
  // Those who are gone are handed out once, ahead of the present members; the exchange empties the
  // list, so the next request no longer shows them.
  const Ref<List> all = listOf(std::exchange(alliance.gone, {}));
  for (const auto& member : alliance.members) all->push(member);
  return list(0, all);
}

Ref<List> appoint(Request& request) {
  constexpr std::size_t MostVices = 2;
  Alliance& alliance = allianceLedBy(request.player);
  const Ref<AllianceMemberVO> member = alliance.member(request[0].number());
  const int title = request.integer(1);
  // The leader can't give himself a title, and the number must lie between `LEADER` and `NORMAL`,
  // as it also picks the text for the log.
  require(member->playerId != request.player.id && title >= Title::LEADER &&
          title <= Title::NORMAL);
  // Counts the vices before the change: with one the appointment passes, with two it is refused.
  require(title != Title::VICE || alliance.titled(title).size() < MostVices,
          AllianceRefusal::TooManyVices);
  // Naming a new leader means stepping down, so that there are never two after this request. The
  // rank was checked above, before it is given away.
  if (title == Title::LEADER) membershipOf(request.player)->allianceTitle = Title::NORMAL;
  member->allianceTitle = title;
  alliance.log(request.now(), AllianceEvent::Appointed, member->name + "_" + textOf(2545 + title));
  return list(0);
}

Ref<List> dismiss(Request& request) {
  Player& player = request.player;
  Alliance& alliance = allianceOf(player);
  const int title = membershipOf(player)->allianceTitle;
  // Player id 0 stands for the sender himself, who quits; any other id is a member to be expelled.
  if (request[0].number() == 0) {
    // A leader must first pass the title on with `appoint`, or leave by `dissolve` when he is the
    // last one.
    require(title != Title::LEADER);
    alliance.log(request.now(), AllianceEvent::Left, player.name);
    player.state<Alliances>().leave(player);
  } else {
    const Ref<AllianceMemberVO> member = alliance.member(request[0].number());
    // A lower number is a higher rank. The comparison is strict, so equals can't expel each other,
    // and nobody can expel himself.
    require(title < member->allianceTitle, AllianceRefusal::NoRight);
    alliance.log(request.now(), AllianceEvent::Expelled, member->name + "_" + player.name);
    alliance.remove(member->playerId);
  }
  return list(0);
}

Ref<List> dissolve(Request& request) {
  // Only a leader who is alone can dissolve: the others must have quit or been expelled before.
  require(allianceLedBy(request.player).members.size() == 1);
  request.player.state<Alliances>().leave(request.player);
  return list(0);
}

Ref<List> applications(Request& request) {
  const Alliance& alliance = allianceLedBy(request.player, Title::VICE);
  return list(0, pageOf(alliance.applications, request.integer(0), request.integer(1)),
              alliance.autoAgree);
}

// Accepts or declines one applicant, or all of them, and returns the page of those who still wait.
Ref<List> audit(Request& request) {
  Alliance& alliance = allianceLedBy(request.player, Title::VICE);
  const bool ofAll = request.integer(0) != AuditType::SINGLE_OPERATION, agree = request[2].flag();
  int result = 0;
  // Walks over a copy, because the loop erases from the list itself.
  for (const auto& applicant : std::vector(alliance.applications)) {
    if (!ofAll && applicant->playerId != request[1].number()) continue;
    // Checked anew for each applicant. With two free places and five applicants, two are admitted,
    // three go on waiting, and the reply carries `NO_ROOM`.
    if (agree && alliance.isFull()) {
      result = AllianceResult::NO_ROOM;
      break;
    }
    std::erase(alliance.applications, applicant);
    if (!agree) continue;
    alliance.admit(*applicant);
    alliance.log(request.now(), AllianceEvent::Joined, applicant->name);
  }
  // After an operation on all, or one that stopped, the client's old position may lie past the
  // end, so the page starts from the top.
  const int start = ofAll || result != 0 ? 0 : request.integer(3);
  return list(result, pageOf(alliance.applications, start, request.integer(4)));
}

Ref<List> editAutoAgree(Request& request) {
  // This counts for later requests of `apply` and `quickJoin`; applications that already wait stay
  // until `audit` decides them.
  allianceLedBy(request.player, Title::VICE).autoAgree = request[0].flag();
  return list(0);
}

Ref<List> servants(Request& request) {
  return list(0, listOf(allianceOf(request.player).servants));
}

Ref<LettoryVO> rescueDraw(Player& player) {
  return drawOf(player,
                {money(Keys::SILVER, 5000), money(Keys::GOLDEN, 10), money(Keys::SILVER, 2000)});
}

/// The master fights with the rival's heroes, and loses to whoever has more power than he claims.
Ref<List> rescue(Request& request) {
  Player& player = request.player;
  Alliance& alliance = allianceOf(player);
  const auto found =
      std::ranges::find(alliance.servants, request[0].number(), &AllianceServantVO::memberId);
  require(found != alliance.servants.end());
  // Copies the reference out of the vector, since the servant is still needed after `found` is
  // erased.
  const Ref<AllianceServantVO> servant = *found;
  // Equal power wins. The outcome is settled here and passed to `fightOut`, which is told who
  // wins.
  const bool won = player.recount() >= servant->masterFightCapcity;
  // Only a victory costs `NAI_LI`, and it is paid before the servant is freed, so a refused
  // payment changes nothing in the alliance.
  if (won) player.pay(Keys::NAI_LI, constant(ConstantType::ALLIANCE_SAVE_NAILI));
  const auto report = fightOut(troopOf(player), troopOf(request.players.rival()), {.win = won});
  report->defenseFightingCapacity = servant->masterFightCapcity;
  const int reward = won ? constant(ConstantType::ALLIANCE_SAVE_REWARD) : 0;
  payForFight(player, won, reward);  // here experience goes by the reward, not by the stamina
  // A defeat ends here: the servant stays in the list for another try, and the reply lacks the
  // draw.
  if (!won) return list(0, totalsAfterFight(player), report);
  alliance.servants.erase(found);
  alliance.log(request.now(), AllianceEvent::Rescued,
               player.name + "_" + servant->masterName + "_" + servant->name);
  contribute(player, reward, 0);
  const Ref<LettoryVO> draw = rescueDraw(player);
  return list(0, totalsAfterFight(player), report, draw);
}

// Clears the contribution of the members in all alliances, not just in the player's own, because
// `donors` shows it as today's.
void newDay(Player& player) {
  for (auto& [id, alliance] : player.state<Alliances>().all) {
    for (const auto& member : alliance.members) member->contribute = 0;
  }
}

/// The player takes that title; an alliance that has lost its leader by it gets another.
void giveTitle(Request& request) {
  Alliance& alliance = allianceOf(request.player);
  const int title = request.integer(0);
  // The old leader is demoted before the new title is set below; the other way round, the player
  // would lose it again.
  for (const auto& leader : alliance.titled(Title::LEADER)) {
    if (title == Title::LEADER) leader->allianceTitle = Title::NORMAL;
  }
  membershipOf(request.player)->allianceTitle = title;
  // Happens when the leader himself took a lower title. The first member then leads, as `rowFor`
  // needs a leader in every alliance it lists.
  if (alliance.titled(Title::LEADER).empty())
    alliance.members.front()->allianceTitle = Title::LEADER;
}

}  // namespace membership

Feature allianceAnswers() {
  using namespace membership;
  // The hooks change the state directly, past the checks of the handlers, to bring about what
  // other players would cause: a new title, an expulsion, an accusation.
  return {
      .answers = {{AllianceCmd::LIST_ALLIANCE, listAll},
                  {AllianceCmd::SEARCH_ALLIANCE, membership::search},
                  {AllianceCmd::APPLY_FOR_ALLIANCE, membership::apply},
                  {AllianceCmd::CANCEL_ALLIANCE_APPLY, cancelApply},
                  {AllianceCmd::QUICK_TO_JOIN_ALLIANCE, quickJoin},
                  {AllianceCmd::CREATE_ALLIANCE, create},
                  {AllianceCmd::GET_PLAYER_STATE, playerState},
                  {AllianceCmd::ALLIANCE_MAIN_INTERFACE, mainInfo},
                  {AllianceCmd::EDIT_ALLIANCE_NOTICE, editNotice},
                  {AllianceCmd::EDIT_ALLIANCE_DECLARATION, editDeclaration},
                  {AllianceCmd::LIST_ALLIANCE_EVENT, events},
                  {AllianceCmd::ALLIANCE_ACCUSE, accuse},
                  {AllianceCmd::LIST_ALLIANCE_MEMBER_INFO, members},
                  {AllianceCmd::APPOINT_TITLE, appoint},
                  {AllianceCmd::DISMISSED_OR_QUIT, dismiss},
                  {AllianceCmd::DISSOLVE_ALLIANCE, dissolve},
                  {AllianceCmd::LIST_JOIN_MEMBER_INFO, applications},
                  {AllianceCmd::JOIN_ALLIANCE_AUDIT, audit},
                  {AllianceCmd::EDIT_AUTO_APPLY, editAutoAgree},
                  {AllianceCmd::LIST_ENSLAVE_MEMBERS, servants},
                  {AllianceCmd::RESCUES_ALLIANCE_MEMBER, rescue}},
      .hooks = {{"alliance-title", giveTitle},
                {"alliance-expel",
                 [](Request& request) { request.player.state<Alliances>().leave(request.player); }},
                {"alliance-accuse",
                 [](Request& request) { allianceOf(request.player).accused = true; }}},
      .newDay = membership::newDay,
  };
}

}  // namespace server
