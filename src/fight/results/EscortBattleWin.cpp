#include "fight/results/EscortBattleWin.h"

#include "game/state/goods/rules/DetectCapacityUtil.h"

namespace fight {

namespace {

/// Takes what follows the last "_" off the text.
std::string takeLastField(std::string& text) {
  const std::size_t cut = text.rfind('_');
  if (cut == std::string::npos) return "";
  std::string field = text.substr(cut + 1);
  text.resize(cut);
  return field;
}

/// Read from the end, since the name may hold "_" itself.
std::string robbedLine(const std::string& message) {
  constexpr int ROBBED_TEXT = 16009;
  std::string owner = StringUtil::escapeHTML(message);
  const std::string silver = takeLastField(owner), score = takeLastField(owner);
  return textOf(ROBBED_TEXT, owner, score, silver);
}

std::string beatenOffLine(const std::string& owner) {
  constexpr int BEATEN_OFF_TEXT = 16010;
  return textOf(BEATEN_OFF_TEXT, StringUtil::escapeHTML(owner));
}

}  // namespace

EscortResultWin::EscortResultWin(Ref<EscortBattleVO> data, const std::string& skinName,
                                 std::string (*robberyLine)(const std::string&))
    : _skin(*this, skinName), _data(std::move(data)) {
  _skin.button("okBtn", {this, &EscortResultWin::confirm});
  _skin.button("replayBtn", {this, &EscortResultWin::replay});
  centreModal(*_skin.root());
  if (!_data->message) return;
  const Ref<EmfontTF> content = _skin.text("contentTF");
  if (_data->type == FightType::ESCORT) content->setHtmlText(robberyLine(*_data->message));
  if (_data->type == FightType::WHITE_DEMON) content->setHtmlText(*_data->message);
}

void EscortResultWin::confirm() {
  _data->callback();
  close();
}

void EscortResultWin::replay() {
  _data->play();
  close();
}

EscortBattleWin::EscortBattleWin(Ref<EscortBattleVO> data)
    : EscortResultWin(std::move(data), "Escort.BattleWin", &robbedLine) {}

EscortBattleLoseWin::EscortBattleLoseWin(Ref<EscortBattleVO> data)
    : EscortResultWin(std::move(data), "Escort.BattleLoseWin", &beatenOffLine) {
  _skin.button("detectBtn", {this, &EscortBattleLoseWin::checkPower});
}

void EscortBattleLoseWin::checkPower() {
  DetectCapacityUtil::openDetectView();
  close();
}

void openEscortResult(bool win, const Value& data) {
  if (win) {
    Managers::windows().open<EscortBattleWin>(data.as<EscortBattleVO>());
  } else {
    Managers::windows().open<EscortBattleLoseWin>(data.as<EscortBattleVO>());
  }
}

}  // namespace fight
