/*
 * Opens the windows of records, asks the server for records and replays, and turns a record into
 * html. For the text, `messageOf` finds the template by id, `handlerRecordInfoVO` prepares the
 * values, and these fill the template's marks.
 */
#include "game/state/history/RecordUtil.h"

#include "core/utilities/Split.h"
#include "data/types/ConstantType.h"
#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/goods/rewards/RewardsUtil.h"
#include "game/state/rules/OpenLevelUtil.h"
#include "net/commands/RecordCmd.h"

namespace game {
namespace {

/// By `RecordInfoType`, from the first on.
constexpr std::array RecordPages{&pages::arenaRecords,   &pages::plunderRecords,
                                 &pages::escortRecords,  &pages::servantRecords,
                                 &pages::recruitRecords, &pages::secretStoreRecords};

/// "" for a code that names no goods.
std::string nameOfGoodsCode(int code) {
  // The code 300012 splits into type 3 and base id 12; the 1 is the amount.
  auto goods = RewardsUtil::handlerRewardVo(
      {code / RecordUtil::PHP_ID_IDENTIFY, code % RecordUtil::PHP_ID_IDENTIFY, 1});
  return goods ? goods->name : "";
}

}  // namespace

void RecordUtil::openRecordView(int type) {
  // Keeps the index into `RecordPages` in range: types 1 to 6 use places 0 to 5, so the array must
  // follow the enum's order.
  if (type < RecordInfoType::ARENA || type > RecordInfoType::SECRET_STORE) return;
  const bool ofFights = type <= RecordInfoType::UNDER_TOWN;
  if (ofFights && !OpenLevelUtil::isOpened(ConstantType::FIGHT_RECORD_OPEN_LV)) return;
  RecordPages[type - 1]->open(type);
}

void RecordUtil::loadRecords(int type) {
  requestWith(LoadRecords{type}, RecordCmd::LOAD_RECORDS, type);
}

void RecordUtil::replay(int type, const RecordInfoVO& recordInfo) {
  // Copied first, so that nothing reads `recordInfo` once the windows below are closed.
  const int reportId = recordInfo.reportId;
  recordCallBack = [type] { openRecordView(type); };
  for (int kind = RecordInfoType::ARENA; kind <= RecordInfoType::UNDER_TOWN; ++kind) {
    if (RecordPages[kind - 1]->shown()) RecordPages[kind - 1]->close();
  }
  request(RecordCmd::VIEW_REPORT, reportId);
}

std::vector<std::string> RecordUtil::handlerRecordInfoVO(const RecordInfoVO& recordInfo) {
  std::vector<std::string> values = split(recordInfo.info);
  // A record without values still yields one empty value.
  if (values.empty()) values.emplace_back();
  auto row = LocalDataMgr::getCfg<RecordConfig>(recordInfo.templateId);
  const std::vector<int> goodsPlaces = splitIntegers(row ? row->spec : "");
  int place = 0;
  for (std::string& value : values) {
    // Places count from 1, so a `spec` of "0" matches none, and "2" marks the second value as a
    // code. A code without a name falls back to its escaped text.
    const bool isCode = std::ranges::count(goodsPlaces, ++place) > 0;
    const std::string name = isCode ? nameOfGoodsCode(Value(value).integer()) : "";
    value = name.empty() ? StringUtil::escapeHTML(value) : name;
  }
  return values;
}

std::string RecordUtil::messageOf(const RecordInfoVO& recordInfo) {
  auto row = LocalDataMgr::getCfg<RecordConfig>(recordInfo.templateId);
  if (!row) return "";
  const std::vector<std::string> values = handlerRecordInfoVO(recordInfo);
  return StringUtil::replaceWidthPoundList(row->content, {values.begin(), values.end()});
}

std::string RecordUtil::handlerTime(double createTime) {
  const ServerDate at = Mobile::fixTimezone(createTime);
  // The month counts from 0, so a 2 is shown as 3月.
  return StringUtil::replaceWidthPoundSign("#1月#2日#3时#4分", at.month + 1, at.date, at.hours,
                                           at.minutes);
}

}  // namespace game
