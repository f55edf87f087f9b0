/*
 * Turns a negative result into something the player sees. The code and its command lead to a row
 * of the error table; a row that means a lack of some attribute opens a window for it, and other
 * rows show their text as a toast. A price checked on the client takes the same way to the window
 * through showShortage, without a server's answer. The times of the last attribute requests are
 * shared state, kept for the life of the process.
 */
#include "game/state/rules/ErrorCodeUtil.h"

#include <map>

#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/Texts.h"
#include "game/state/player/UserModel.h"
#include "game/state/rules/QuickGuideUtil.h"
#include "net/commands/UserCmd.h"
#include "runtime/devices/Device.h"

namespace game {
namespace {

Ref<ErrorCfg> errorRow(int cmd, int code) {
  constexpr int LastCommonCode = -200, CommandsOfAModule = 100;
  if (code >= LastCommonCode) return LocalDataMgr::getCfg<ErrorCfg>(code, "errorID");
  // Cuts off the minus sign, so that the command's hundreds can go between it and the digits: -301
  // of command 1001 becomes "301", then "-" + "10" + "301". Commands of the same hundred therefore
  // share their rows.
  const std::string digits = std::to_string(code).substr(1);
  const Value key = "-" + std::to_string(cmd / CommandsOfAModule) + digits;
  return LocalDataMgr::getCfg<ErrorCfg>(key.number(), "errorID");
}

/// 0 for an error that is no shortage.
int attributeLacking(int errorID) {
  using Keys = PlayerAttributeKeys;
  // Zero is the answer for a code that is not listed, so no attribute key in this table may be 0.
  static const std::map<int, int> keys{
      {ErrorCodeUtil::GOLDEN_NOT_ENOUGH, Keys::GOLDEN},
      {ErrorCodeUtil::ENERGY_NOT_ENOUGH, Keys::ENERGY},
      {ErrorCodeUtil::NAILI_NOT_ENOUGH, Keys::NAI_LI},
      {ErrorCodeUtil::SILVER_NOT_ENOUGH, Keys::SILVER},
      {ErrorCodeUtil::LINGQI_NOT_ENOUGH, Keys::LING_QI},
      {ErrorCodeUtil::XIANHUN_NOT_ENOUGH, Keys::XIAN_HUN},
      {ErrorCodeUtil::CONTRIBUTION_NOT_ENOUGH, Keys::CONTRIBUTION},
  };
  auto found = keys.find(errorID);
  return found == keys.end() ? 0 : found->second;
}

bool hasShortageWindow(int key) {
  using Keys = PlayerAttributeKeys;
  // These three have windows of their own. Other attributes depend on an entry in the where-to-get
  // table.
  return key == Keys::GOLDEN || key == Keys::ENERGY || key == Keys::NAI_LI;
}

/// False when there is nothing to show for that attribute.
bool showShortage(int key) {
  if (!hasShortageWindow(key))
    return QuickGuideUtil::openLevelQuickGuideView(ItemType::PROPERTY, key);
  key == PlayerAttributeKeys::GOLDEN ? pages::goldShortage.open() : pages::energyShortage.open(key);
  return true;
}

/// The server has less than the client thought: asks how much, but not too often.
void refreshAttributeKey(int key) {
  constexpr double DelayTime = 10000;
  static std::map<int, double> askedAt;  // outlives a restart
  const double now = processTime();
  auto last = askedAt.find(key);
  // Holds a repeat back for ten seconds per attribute: asked at 5000, it is still held at 15000
  // and goes out at 15001. A clock that reads earlier than the last request lets it through, or
  // the wait could last far too long.
  if (last != askedAt.end() && now >= last->second && now - last->second <= DelayTime) return;
  askedAt[key] = now;
  request(UserCmd::PLAYER_ATTRIBUTES, list(key));
}

}  // namespace

void ErrorCodeUtil::handlerErrorCode(int cmd, const Ref<List>& data) {
  const Value result = data ? data->at(0) : Value();
  // Zero and positive results are no refusals, and an answer that does not start with a number is
  // ignored.
  if (!result.isNumber() || result.integer() >= 0) return;
  const Ref<ErrorCfg> row = errorRow(cmd, result.integer());
  if (!row) return;
  const int key = attributeLacking(row->errorID);
  if (key == 0) return TipsView::showTips(row->errorInfo);
  // The request goes out before the window opens, and its answer comes later.
  if (hasShortageWindow(key)) refreshAttributeKey(key);
  showShortage(key);
}

bool ErrorCodeUtil::handlerResourceError(int resKey, double costValue) {
  // Having exactly the price is enough.
  if (playerHas(resKey) >= costValue) return true;
  if (showShortage(resKey)) return false;
  const auto attribute = LocalDataMgr::getCfg<AttributeConfig>(resKey);
  // The toast is for attributes with neither a window nor a guide entry; one that the table lacks
  // is called by a general word.
  tellLacking(attribute ? attribute->name : "资源");
  return false;
}

}  // namespace game
