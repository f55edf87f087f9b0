/*
 * Answers with a fixed list of past events and replays a fight for any of them. Nothing is stored:
 * a record's number and time are worked out anew at each request, and the number later serves as
 * the seed of its fight. What differs between players is whether they see records of their own.
 */
#include "game/state/history/RecordModel.h"
#include "net/commands/RecordCmd.h"
#include "server/answers/Answers.h"
#include "server/fights/Fight.h"

namespace server {
namespace history {

// `kind` is matched with the request, and `isOwn` decides which of the two lists in the answer
// gets the line.
struct Line {
  int kind;
  bool isOwn;
  int templateId;
  // Parts joined by underscores, as many as the template takes: templates 1 and 4 have one, 3 and
  // 6 have three, 15 has four. Lines that share a template must keep to the same number and order.
  const char* info;
};

/// The same past for everybody.
constexpr Line Lines[] = {
    {RecordInfoType::ARENA, true, 1, "剑心"},
    {RecordInfoType::ARENA, true, 2, "醉卧松云_128"},
    {RecordInfoType::ARENA, true, 1, "青衫客"},
    {RecordInfoType::ARENA, false, 3, "剑心_一蓑烟雨_1"},
    {RecordInfoType::ARENA, false, 3, "晚来风急_醉卧松云_3"},
    {RecordInfoType::ARENA, false, 3, "月下独酌_青衫客_5"},
    {RecordInfoType::ROB_TREASURE, true, 4, "晚来风急"},
    {RecordInfoType::ROB_TREASURE, true, 5, "剑心_805211"},
    {RecordInfoType::ROB_TREASURE, true, 4, "月下独酌"},
    {RecordInfoType::ROB_TREASURE, false, 6, "一蓑烟雨_剑心_805112"},
    {RecordInfoType::ROB_TREASURE, false, 6, "剑心_醉卧松云_805211"},
    {RecordInfoType::ROB_TREASURE, false, 6, "青衫客_晚来风急_805112"},
    {RecordInfoType::ESCORT, true, 7, "一蓑烟雨"},
    {RecordInfoType::ESCORT, true, 8, "剑心_3600_200002"},
    {RecordInfoType::ESCORT, true, 7, "铁无双"},
    {RecordInfoType::ESCORT, false, 9, "剑心_晚来风急"},
    {RecordInfoType::ESCORT, false, 9, "醉卧松云_一蓑烟雨"},
    {RecordInfoType::ESCORT, false, 9, "司空摘月_南山樵"},
    {RecordInfoType::UNDER_TOWN, true, 10, "醉卧松云"},
    {RecordInfoType::UNDER_TOWN, true, 11, "剑心"},
    {RecordInfoType::UNDER_TOWN, true, 10, "青衫客"},
    {RecordInfoType::UNDER_TOWN, false, 12, "剑心_一蓑烟雨"},
    {RecordInfoType::UNDER_TOWN, false, 12, "晚来风急_醉卧松云"},
    {RecordInfoType::UNDER_TOWN, false, 12, "月下独酌_青衫客"},
    {RecordInfoType::HERO_RECRUIT, true, 13, "100401"},
    {RecordInfoType::HERO_RECRUIT, true, 13, "100302"},
    {RecordInfoType::HERO_RECRUIT, true, 13, "100204"},
    {RecordInfoType::HERO_RECRUIT, true, 13, "100305"},
    {RecordInfoType::HERO_RECRUIT, true, 13, "100505"},
    {RecordInfoType::HERO_RECRUIT, true, 13, "100202"},
    {RecordInfoType::HERO_RECRUIT, false, 14, "剑心_100501"},
    {RecordInfoType::HERO_RECRUIT, false, 14, "一蓑烟雨_100404"},
    {RecordInfoType::SECRET_STORE, true, 15, "60_200007_2001_10"},
    {RecordInfoType::SECRET_STORE, true, 15, "300_200007_600301_5"},
    {RecordInfoType::SECRET_STORE, true, 15, "120_200007_2019_20"},
    {RecordInfoType::SECRET_STORE, true, 15, "200_200007_2002_5"},
    {RecordInfoType::SECRET_STORE, true, 15, "400_200007_2008_1"},
    {RecordInfoType::SECRET_STORE, false, 16, "剑心_2008"},
    {RecordInfoType::SECRET_STORE, false, 16, "晚来风急_600401"},
};

/// A new player has none of his own.
Ref<List> records(Request& request) {
  const Ref<List> own = list(), global = list();
  // Counts only the lines that are shown, over both lists together. For the arena a veteran has 1
  // to 3 as his own and 4 to 6 as global, while a new player has the global ones as 1 to 3.
  int number = 0;
  for (const Line& line : Lines) {
    if (line.kind != request.integer(0) || (line.isOwn && !request.player.isVeteran)) continue;
    auto record = make<RecordInfoVO>();
    record->templateId = line.templateId;
    record->info = line.info;
    record->reportId = ++number;
    // Ages are measured from the request, so the first record is always 97 minutes old and the
    // second 194. Later lines are older, which keeps both lists running from newest to oldest.
    record->createTime = request.now() - number * 97 * Minute;
    (line.isOwn ? own : global)->push(record);
  }
  return list(0, own, global);
}

/// Every record tells of a fight of the rival against the player, each of another one.
Ref<List> report(Request& request) {
  // The rival's troop goes first and the player's second. The record number is the seed, so asking
  // again for the same record starts the fight from the same seed.
  return list(0, fightOut(troopOf(request.players.rival()), troopOf(request.player),
                          {.seed = static_cast<std::uint32_t>(request.integer(0))}));
}

}  // namespace history

// Needs neither setup nor a change at the new day, as no state is kept.
Feature historyAnswers() {
  return {.answers = {{RecordCmd::LOAD_RECORDS, history::records},
                      {RecordCmd::VIEW_REPORT, history::report}}};
}

}  // namespace server
