/*
 * Turns broadcasts into lines of html for the notice strip, and opens the notice window. nextLine
 * draws broadcasts from NoticeModel until lineOf can fill one, and otherwise picks a default line
 * at random. lineOf puts the parts of a broadcast's content into its configured template, after
 * broadcastValue has made each a goods name, a coloured name or plain text.
 */
#include "game/state/notices/NoticeUtil.h"

#include "core/utilities/Split.h"
#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/goods/items/AllItemUtil.h"
#include "runtime/devices/Device.h"

namespace game {
namespace {

/// A plain text, or kind_value: a player's name, another name, or goods.
std::string broadcastValue(const std::string& part) {
  const std::vector<std::string> fields = split(part);
  if (fields.size() < 2) return part;
  const int kind = Value(fields[0]).integer();
  if (kind != ItemType::PLAYER && kind != ItemType::OTHER) {
    return AllItemUtil::getItemName(kind, Value(fields[1]).integer());
  }
  const int colour = kind == ItemType::PLAYER ? ColorType::PURPLE : ColorType::GREEN;
  const std::string name = part.substr(fields[0].size() + 1);  // may hold "_" itself
  return colored(StringUtil::escapeHTML(name), colour);
}

}  // namespace

void NoticeUtil::showNotice(bool sendCmd) {
  pages::notice.open(sendCmd);
}

std::string NoticeUtil::lineOf(const Broadcast& broadcast) {
  auto row = LocalDataMgr::getCfg<NoticeTemplateConfig>(broadcast.id);
  if (!row) return "";
  std::vector<std::string> parts = split(broadcast.content, '|');
  if (parts.empty()) parts.emplace_back();

  // Marks are looked for in the template alone, so a name that holds "#2" is only a name.
  std::map<std::size_t, std::string> values;  // by the place of their mark
  constexpr std::size_t MostMarks = 9, MarkLength = 2;
  // The marks end at #9, because a search for "#1" would also hit the start of "#10".
  for (std::size_t i = 0; i < std::min(parts.size(), MostMarks); ++i) {
    const std::size_t place = row->content.find("#" + std::to_string(i + 1));
    if (place != std::string::npos) values[place] = broadcastValue(parts[i]);
  }
  std::string line = row->content;
  // Filled from the last mark back, so that the places still to come stay right. In "#1 beats #2"
  // the marks are at 0 and 9; putting "Anna" in at 0 first would move the second to 11.
  for (auto value = values.rbegin(); value != values.rend(); ++value) {
    line.replace(value->first, MarkLength, value->second);
  }
  return line;
}

std::string NoticeUtil::nextLine() {
  const Ref<NoticeModel> model = NoticeModel::instance();
  // A broadcast whose line is empty is dropped here, and the loop goes on to the next until the
  // model has none.
  while (Ref<Broadcast> broadcast = model->getFirstBroadcast()) {
    if (std::string line = lineOf(*broadcast); !line.empty()) return line;
  }
  const std::vector<std::string>& lines = model->defaultBroadcast();
  if (lines.empty()) return "";
  // With 4 lines and a random 0.6 the product 2.4 is cut to index 2. The random number must stay
  // below 1, or the index would pass the end.
  return lines[static_cast<std::size_t>(static_cast<double>(lines.size()) * randomNumber())];
}

}  // namespace game
