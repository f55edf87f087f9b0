/*
 * Makes up the alliances one player meets and keeps their members, funds, servants and event logs.
 * The constructor of Alliances fills each alliance from formulas over running numbers, so the same
 * number gives the same person, and puts a veteran at the head of the first. Requests then go
 * through allianceOf, membershipOf or allianceLedBy, which start from `ownId` and refuse by
 * throwing. Joining and leaving keep `ownId`, the member lists and the titles in step.
 */
#include "server/Alliances.h"

namespace server {
namespace alliances {

using Title = AllianceTitleType;

constexpr const char* Names[] = {"蓬莱仙阁", "昆仑墟",   "青云门",   "花果山", "碧游宫",
                                 "紫霄殿",   "瑶池仙境", "青丘",     "听雨楼", "东海龙宫",
                                 "逍遥谷",   "斜月三星", "青莲剑宗", "广寒宫"};
constexpr const char* Declarations[] = {"同舟共济，共登仙途", "每日上香，福利多多，欢迎活跃的道友",
                                        "一入仙门，皆是兄弟", "不问出身，只问道心"};

/// Somebody who is made up from a number.
Ref<ApplyInfoVO> stranger(int number, double now) {
  constexpr const char* Starts[] = {"醉卧", "一蓑", "晚来", "踏雪", "闲看", "独钓", "长歌"};
  constexpr const char* Ends[] = {"松云", "烟雨", "风急", "寻梅", "落花",
                                  "寒江", "揽月", "听涛", "问剑"};
  auto made = make<ApplyInfoVO>();
  made->playerId = 7000000000.0 + number;
  // With 7 starts and 9 ends, which share no divisor, 63 successive numbers give different names.
  made->name = std::string(Starts[number % std::size(Starts)]) + Ends[number % std::size(Ends)];
  // Levels run from 23 to 62. Number 50 gets 62 - 350 % 40 = 32 and a fight of 32 * 32 * 14 + 50 *
  // 13 = 14986.
  made->level = 62 - number * 7 % 40;
  made->fight = made->level * made->level * 14 + number % 97 * 13;
  made->applyTime = now - (number % 50 + 1) * 23 * Minute;
  return made;
}

void populate(Alliance& alliance, int count, int firstTitle, double now) {
  for (int i = 0; i < count; ++i) {
    // A hundred numbers for each alliance keep the player ids apart: the member at index 3 of
    // alliance 2 is number 203. Numbers below 100 are left for the applicants and masters in
    // stockForVeteran.
    const auto joining = stranger(alliance.id * 100 + i, now);
    // Titles count up from the first one until NORMAL, which the rest share.
    const int title = std::min<int>(firstTitle + i, Title::NORMAL);
    alliance.admit(*joining, title);
    AllianceMemberVO& member = *alliance.members.back();
    member.contribute = i % 3 * 140;
    member.totalDonate = member.offerFund = member.level * 130 + member.contribute;
    // Each fourth member gets 0, as after admit. The absences of the others grow with the cube: 17
    // minutes at index 1, 459 at index 3.
    member.logoutTime = i % 4 == 0 ? 0 : now - i * i * i * 17 * Minute;
    // The times come nearer to now with each member, because log puts each record in front of the
    // earlier ones. The last is 317 minutes old, which leaves room for the three later events of
    // stockForVeteran.
    alliance.log(now - (count - i) * 317 * Minute,
                 title == Title::LEADER ? AllianceEvent::Founded : AllianceEvent::Joined,
                 member.name);
  }
}

Ref<AllianceServantVO> servantOf(const AllianceMemberVO& member, const ApplyInfoVO& master) {
  auto servant = make<AllianceServantVO>();
  servant->memberId = member.playerId;
  servant->name = member.name;
  servant->icon = 302;
  servant->vipLevel = 3;
  servant->masterId = master.playerId;
  servant->masterName = master.name;
  servant->masterFightCapcity = master.fight;
  return servant;
}

void stockForVeteran(Alliance& alliance, double now) {
  alliance.fund = 88000;
  alliance.anger = 523;
  alliance.levels[BuildingType::ALLIANCE_SHOP] = alliance.level() - 1;
  for (int i = 0; i < 14; ++i) alliance.applications.push_back(stranger(50 + i, now));
  // Needs at least eight members, which is just what populate gives the first alliance.
  alliance.servants.push_back(servantOf(*alliance.members[6], *stranger(21, now)));
  alliance.servants.push_back(servantOf(*alliance.members[7], *stranger(40, now)));
  alliance.servants.back()->icon = 401;
  alliance.servants.back()->vipLevel = 0;
  alliance.servants.back()->masterFightCapcity = 880000;  // beyond the veteran
  alliance.log(now - 3 * Hour, AllianceEvent::Appointed, alliance.members[0]->name + "_副盟主");
  alliance.log(now - 2 * Hour, AllianceEvent::Upgraded, "主城_4");
  alliance.log(now - Hour, AllianceEvent::Incense, alliance.members[1]->name + "_420");
}

}  // namespace alliances

bool Alliance::isFull() const {
  return std::ssize(members) >= rowOf<AllianceBuildConfig>(level())->capacity;
}

Ref<AllianceMemberVO> Alliance::member(double playerId) const {
  const auto found = std::ranges::find(members, playerId, &AllianceMemberVO::playerId);
  require(found != members.end());
  return *found;
}

std::vector<Ref<AllianceMemberVO>> Alliance::titled(int title) const {
  // The list is a copy but its references are not: erasing here leaves the alliance alone, while a
  // change to a member found reaches it.
  auto found = members;
  std::erase_if(found, [title](const auto& each) { return each->allianceTitle != title; });
  return found;
}

// Checks neither the capacity nor whether the applicant is a member already; that is up to the
// caller.
void Alliance::admit(const ApplyInfoVO& applicant, int title) {
  auto member = make<AllianceMemberVO>();
  member->playerId = applicant.playerId;
  member->name = applicant.name;
  member->level = applicant.level;
  member->fight = applicant.fight;
  member->allianceTitle = title;
  member->logoutTime = 0;
  members.push_back(member);
}

void Alliance::remove(double playerId) {
  // Throws before anything has changed if there is no such member. The reference keeps the record
  // alive after it leaves `members`, so that it can move to `gone`.
  const Ref<AllianceMemberVO> leaving = member(playerId);
  leaving->allianceTitle = AllianceTitleType::NONE;
  std::erase(members, leaving);
  std::erase_if(servants, [&](const auto& servant) { return servant->memberId == playerId; });
  gone.push_back(leaving);
}

int Alliance::spend(int price) {
  require(fund >= price, AllianceRefusal::Fund);
  // Returns the new fund: 3000 less a price of 500 gives 2500. A refusal leaves it untouched.
  return fund -= price;
}

void Alliance::log(double time, AllianceEvent event, const std::string& info) {
  auto record = make<AllianceRecord>();
  record->templateId = static_cast<int>(event);
  record->createTime = time;
  record->info = info;
  // The list is not sorted by time, so events have to be logged from the oldest to the newest.
  events.insert(events.begin(), record);
}

Alliances::Alliances(Player& player) {
  using namespace alliances;
  const double now = player.clock.now();
  for (int i = 0; i < std::ssize(Names); ++i) {
    // Three alliances each have level 4, 3 and 2, and the remaining five have level 1.
    Alliance& alliance = add(Names[i], std::max(1, 4 - i / 3));
    const bool isOwn = i == 0 && player.isVeteran;
    alliance.notice = "各位道友，每日记得上香、喂养神兽。晚上八点集合，一起讨伐妖王！";
    alliance.declaration = Declarations[i % std::size(Declarations)];
    alliance.fund = 3000 * alliance.level();
    alliance.autoAgree = i % 3 == 1;
    // Between 8 and 18 members. The veteran's own alliance starts with a vice, which leaves the
    // leader's title to the player who joins below.
    populate(alliance, 8 + i * 5 % 11, isOwn ? Title::VICE : Title::LEADER, now);
    if (!isOwn) continue;
    stockForVeteran(alliance, now);
    join(player, alliance, Title::LEADER);
    // The player has just been admitted and is therefore the last member.
    alliance.members.back()->totalDonate = alliance.members.back()->offerFund = 12600;
  }
}

Alliance& Alliances::add(const std::string& name, int level) {
  // The map is ordered by id, so its last key is the highest; ids start at 1, as an `ownId` of 0
  // means none. The reference returned stays valid while others are added, since a map does not
  // move its entries.
  const int id = all.empty() ? 1 : all.rbegin()->first + 1;
  Alliance& alliance = all[id];
  alliance.id = id;
  alliance.name = name;
  for (int type = 0; type < BuildingType::ALLIANCE_FIGHT; ++type) alliance.levels[type] = level;
  return alliance;
}

Alliance& Alliances::byId(int id) {
  // Without this check, the index operator would add an empty alliance for an unknown id.
  require(all.contains(id));
  return all[id];
}

void Alliances::join(Player& player, Alliance& alliance, int title) {
  ApplyInfoVO joining;
  joining.playerId = player.id;
  joining.name = player.name;
  alliance.admit(joining, title);
  // The player is not told of members who left before joining.
  alliance.gone.clear();
  ownId = alliance.id;
  // Joining one alliance ends the applications to all of them.
  for (auto& [id, each] : all) each.applied = false;
}

void Alliances::leave(Player& player) {
  Alliance& alliance = byId(ownId);
  alliance.remove(player.id);
  if (alliance.members.empty()) {
    // From here on `alliance` refers to an erased entry and must not be used.
    all.erase(ownId);
  } else if (alliance.titled(AllianceTitleType::LEADER).empty()) {
    // The member who has been there longest takes over when no leader is left.
    alliance.members.front()->allianceTitle = AllianceTitleType::LEADER;
  }
  ownId = 0;
  lastQuit = player.clock.now();
}

Alliance& allianceOf(Player& player) {
  Alliances& alliances = player.state<Alliances>();
  require(alliances.ownId != 0, AllianceResult::NOT_A_MEMBER);
  return alliances.byId(alliances.ownId);
}

Alliance& allianceLedBy(Player& player, int title) {
  // A smaller number is a higher title. Somebody without an alliance is refused by membershipOf
  // before titles are compared.
  require(membershipOf(player)->allianceTitle <= title, AllianceRefusal::NoRight);
  return allianceOf(player);
}

Ref<AllianceMemberVO> membershipOf(Player& player) {
  return allianceOf(player).member(player.id);
}

void contribute(Player& player, int contribution, int fund) {
  // Looked up first, so that a refusal leaves the player, the member and the fund as they were.
  const Ref<AllianceMemberVO> member = membershipOf(player);
  member->contribute += contribution;
  member->totalDonate += contribution;
  member->offerFund += fund;
  allianceOf(player).fund += fund;
  player.give({money(Keys::CONTRIBUTION, contribution)});
}

}  // namespace server
