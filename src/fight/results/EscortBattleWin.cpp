/*
 * Shows how an escort robbery or a demon fight ended. The shared constructor builds the skin,
 * wires OK and replay, and writes the message if the record has one; the winning and losing
 * windows add their skin and the function that words a robbery. openEscortResult() picks between
 * them.
 */
#include "fight/results/EscortBattleWin.h"

#include "core/utilities/Split.h"
#include "game/state/goods/rules/DetectCapacityUtil.h"

namespace fight {

namespace {

std::string robbedLine(const std::string& message) {
  constexpr int RobbedText = 16009;
  // The line is set as HTML, so markup characters in the message are escaped before it is split.
  auto fields = splitAround(StringUtil::escapeHTML(message), 3, 0);
  // Missing fields become empty strings, which keeps the three accesses below within the vector.
  fields.resize(3);
  return textOf(RobbedText, fields[0], fields[1], fields[2]);
}

std::string beatenOffLine(const std::string& owner) {
  constexpr int BeatenOffText = 16010;
  return textOf(BeatenOffText, StringUtil::escapeHTML(owner));
}

}  // namespace

EscortResultWin::EscortResultWin(Ref<EscortBattleVO> data, const std::string& skinName,
                                 std::string (*robberyLine)(const std::string&))
    : _skin(*this, skinName), _data(std::move(data)) {
  _skin.button("okBtn", {this, &EscortResultWin::confirm});
  _skin.button("replayBtn", {this, &EscortResultWin::replay});
  centreModal(*_skin.root());
  // Without a message the text stays as the skin has it, while the buttons work all the same.
  if (!_data->message) return;
  const Ref<EmfontTF> content = _skin.text("contentTF");
  // Only a robbery's message goes through robberyLine; the demon fight's is shown as it came.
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
  _skin.button("detectBtn", [] { DetectCapacityUtil::openDetectView(); });
}

void openEscortResult(bool win, const Value& data) {
  if (win) {
    Managers::windows().open<EscortBattleWin>(data.as<EscortBattleVO>());
  } else {
    Managers::windows().open<EscortBattleLoseWin>(data.as<EscortBattleVO>());
  }
}

}  // namespace fight
