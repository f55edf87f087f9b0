#pragma once

#include <set>

#include "fight/replay/Continuing.h"
#include "fight/story/DialogueRoleComp2.h"
#include "ui/players/EAnt.h"

namespace fight {

/// Plays the request of the `DialogueModel` over whatever is on the screen, a line for each tap. It
/// is kept between dialogues, and with it what it remembers of follow-ups.
class DialogueWin2 : public Window, public Continuing {
 public:
  DialogueWin2();

 private:
  void appear();
  void disappear();
  void start(DialogueLines lines);
  void tapped();
  void showNextLine();
  void hideLine();

  void speak(const Ref<DialogueConfig>& line);
  void showBackground(const std::string& path);
  void layout();
  void playEffect(const DialogueConfig& line);
  void effectComplete();
  void handOverToPage();
  void followUpOrEnd();
  void end();

  const Ref<SimpleImg> _background = make<SimpleImg>();
  const Skin _cover{"Dialogue.Cover"};
  const Ref<Container> _content = make<Container>();
  const Ref<DialogueRoleComp2> _role =
      make<DialogueRoleComp2>(Callback<>(this, &DialogueWin2::layout));
  const Skin _panel{"Dialogue.MainPanel"};
  const double _panelHeight = _panel.root()->height();
  const Ref<EAnt> _arrow = _panel.widget<EAnt>("arrow");
  const Ref<EAnt> _effect = make<EAnt>();

  DialogueLines _lines;  // still to show
  int _paragraph = 0;    // of the last spoken line
  std::set<int> _followedUp;
  bool _takesTaps = false;
};

}  // namespace fight
