/*
 * Fills the question form from its skin: four topics, an input, a disabled send button and a
 * scrolling text of questions. The check button runs the callback it was given, so the owner
 * decides what is shown next; `ChatWin` switches to its page of answers.
 */
#include "features/chat/ChatGmSubView.h"

#include "data/tables/Configs.h"
#include "game/state/Texts.h"
#include "game/widgets/inputs/InputText.h"
#include "game/widgets/inputs/RadioButton.h"
#include "game/widgets/lists/Lists.h"

namespace features::chat {

ChatGmSubView::ChatGmSubView(const Callback<>& check) {
  constexpr int Ask = 6502, Bug = 6503, Complain = 6504, Advice = 6505;
  radiosIn(_skin, {{"ask", textOf(Ask)},
                   {"bug", textOf(Bug)},
                   {"complain", textOf(Complain)},
                   {"advice", textOf(Advice)}});
  inputIn(_skin, "input");
  _skin.button("send")->setEnabled(false);
  _skin.button("check", check);
  showQuestionText();
}

void ChatGmSubView::showQuestionText() {
  constexpr int QuestionsRow = 25;
  const Ref<TextField> field = _skin.part<TextField>("questionTxt");
  const auto scroller = scrollerIn<VScroller>(_skin, "questionTxt");
  const auto text = make<EmfontTF>(field);
  // Lets the field grow with its text. The scroller needs that full height, so `contentUpdate`
  // comes after the text is set.
  field->setAutoSize(TextField::AutoSize::Left);
  text->setHtmlText(rulesText(QuestionsRow));
  text->setPosition(0, 0);
  scroller->setContent(text);
  scroller->contentUpdate();
  keepWith(_skin, text);
}

}  // namespace features::chat
