/*
 * Plays a list of dialogue lines, one after another. start() loads the files of the whole list,
 * then showNextLine() takes the lines from the front: a spoken one waits for a tap, an effect goes
 * on when it completes, and a full-screen one passes the rest of the request to its page. When the
 * list is empty, a follow-up may supply more lines; otherwise end() closes the window and calls
 * back. The request in DialogueModel is emptied before an orderly close, which is how disappear()
 * recognises a premature one.
 */
#include "fight/story/DialogueWin2.h"

#include "data/RolePathUtil.h"
#include "game/guide/GuideMgr.h"
#include "game/state/Pages.h"
#include "game/state/player/UserModel.h"
#include "game/state/story/DialogueMgr.h"
#include "game/state/story/DialogueUtil.h"
#include "ui/players/AntDataMgr.h"
#include "ui/tween/AnimationMgr.h"

namespace fight {

namespace {

constexpr int NEXT_LINE_ANT = 100;

Paths filesOfLines(const DialogueLines& lines) {
  Paths files;
  const auto addAnimation = [&](int id) {
    std::ranges::copy(AntDataMgr::instance().getMateralPathList("ui", id),
                      std::back_inserter(files));
  };
  for (const Ref<DialogueConfig>& line : lines) {
    if (line->type == DialogueType::DIALOGUE) {
      files.push_back(DialogueUtil::getScenePath(line->val1));
    } else {
      // For these lines `val1` holds the number of an animation, not the name of a scene.
      addAnimation(Value(line->val1).integer());
    }
    if (const Ref<RoleConfig> speaker = DialogueRoleComp2::speakerOf(*line))
      files.push_back(RolePathUtil::roleCard4URL(speaker->img));
  }
  addAnimation(NEXT_LINE_ANT);
  // A line may have no scene picture, and empty paths must not reach the loader.
  std::erase(files, "");
  return files;
}

std::string withPlayerName(std::string html) {
  constexpr std::string_view Mark = "$1";
  // The name goes into html text, so its special characters are escaped, while markup in the line
  // itself stays in force.
  const std::string name = StringUtil::escapeHTML(UserModel::getIns()->playerName);
  // The search resumes behind the inserted name, so a player whose name contains "$1" does not
  // cause endless replacing.
  for (auto at = html.find(Mark); at != std::string::npos; at = html.find(Mark, at + name.size()))
    html.replace(at, Mark.size(), name);
  return html;
}

std::string speakerName(const DialogueConfig& line) {
  if (!line.name.empty()) return line.name;
  if (DialogueRoleComp2::isPlayer(line)) return UserModel::getIns()->playerName;
  const Ref<RoleConfig> speaker = DialogueRoleComp2::speakerOf(line);
  return speaker ? speaker->name : "";
}

}  // namespace

DialogueWin2::DialogueWin2() {
  constexpr double ArrowScale = 0.4;
  setCacheAble(true);
  addChild(_background);
  addChild(_cover.root());
  addChild(_content);
  addChild(_effect);
  _content->addChild(_role);
  _content->addChild(_panel.root());

  _arrow->setScale(ArrowScale);
  _arrow->setSmoothEnable(true);
  _arrow->setLoop(true);
  _effect->setSmoothEnable(true);
  _effect->addCompleteScript({this, &DialogueWin2::effectComplete});

  on(Event::AddedToStage, {this, &DialogueWin2::appear});
  on(Event::RemovedFromStage, {this, &DialogueWin2::disappear});
  on(PointerEvent::Click, {this, &DialogueWin2::tapped});
}

void DialogueWin2::appear() {
  GuideMgr::instance().closeGuide();
  _cover.root()->setWidth(Mobile::rootWidth());
  _cover.root()->setHeight(Mobile::rootHeight());
  _cover.show("backdrop", false);
  hideLine();
  _arrow->updateAnt("ui", NEXT_LINE_ANT);
  _arrow->play();
  start(DialogueModel::instance()->request.dialogueList);
}

/// One that is closed before its end takes along what waits for that.
void DialogueWin2::disappear() {
  const Ref<DialogueModel> story = DialogueModel::instance();
  // end() and handOverToPage() take the request out before they close, so a list that is still
  // filled here means the dialogue was broken off.
  if (!story->request.dialogueList.empty()) story->waiting.clear();
  abandonSteps();
  _takesTaps = false;
  _role->clearImg();
  _background->clear();
  _arrow->stop();
  _effect->clear();
}

void DialogueWin2::start(DialogueLines lines) {
  _lines = std::move(lines);
  Managers::loaders().load(filesOfLines(_lines), later(&DialogueWin2::showNextLine));
}

void DialogueWin2::tapped() {
  if (_takesTaps) showNextLine();
}

void DialogueWin2::hideLine() {
  _takesTaps = false;
  _role->setVisible(false);
  _panel.root()->setVisible(false);
}

void DialogueWin2::showNextLine() {
  // Taps are refused from here until speak() has prepared a line, so a quick second tap cannot
  // skip one during loading or an effect.
  hideLine();
  if (_lines.empty()) return followUpOrEnd();
  const Ref<DialogueConfig> line = _lines.front();
  // The line is still at the front of `_lines` at this point, so handOverToPage() passes it on
  // together with those after it.
  if (line->type == DialogueType::FULL_SCREEN_EFFECT) return handOverToPage();
  _lines.erase(_lines.begin());
  line->type == DialogueType::EFFECT ? playEffect(*line) : speak(line);
}

// Spoken lines

void DialogueWin2::speak(const Ref<DialogueConfig>& line) {
  constexpr int FadeSteps = 4;
  // A fade left over from a quickly tapped line would otherwise go on working on the alpha that is
  // reset here.
  Managers::animations().stopAnimation(AnimationType::FADEIN, _content, false);
  _content->setAlpha(0);
  Managers::animations().fadein(_content, {}, {}, FadeSteps);

  const std::string name = speakerName(*line);
  _panel.text("nameMC.nameTF")->setText(name);
  _panel.show("nameMC", !name.empty());
  _panel.text("contentTF")->setHtmlText(withPlayerName(line->val2));
  showBackground(DialogueUtil::getScenePath(line->val1));
  // setData() can call layout() at once, when the same portrait is still shown; name and text are
  // therefore set before it.
  _role->setData(line);
  _paragraph = line->paragraph;
  _takesTaps = true;
}

void DialogueWin2::showBackground(const std::string& path) {
  _background->setVisible(!path.empty());
  if (!path.empty()) _background->setSource(path);
}

/// The table places portraits for a screen of the design's height; on another they move along with
/// the panel.
void DialogueWin2::layout() {
  constexpr double DesignHeight = 960, ShareAbove = 0.75;
  // With a panel 300 high the design's y is 660 * 0.75 = 495. On a screen 1136 high it is 836 *
  // 0.75 = 627, so the portrait moves down by 132.
  const double designY = std::trunc((DesignHeight - _panelHeight) * ShareAbove);
  const double y = (Mobile::deviceHeight() / Mobile::rootScale() - _panelHeight) * ShareAbove;
  _panel.root()->setY(std::round(y));
  // The shift is added to the y that the portrait has just received from its line; running this
  // twice for one placement would move it twice.
  _role->setY(_role->y() + std::round(y) - designY);

  const Ref<Clip> plate = _panel.part("nameMC");
  // The name plate is centred on the portrait: at x 40 with width 300, a plate 120 wide goes to
  // 130.
  plate->setX(std::floor(_role->x() + (_role->width() - plate->width()) / 2));
  _role->setVisible(true);
  _panel.root()->setVisible(true);
  _cover.show("backdrop", true);
}

// Effects

void DialogueWin2::playEffect(const DialogueConfig& line) {
  const int id = Value(line.val1).integer();
  // An effect without data would never complete, so it is skipped at once.
  if (!AntDataMgr::instance().getAntData("ui", id)) return showNextLine();
  _cover.show("backdrop", false);
  _effect->updateAnt("ui", id);
  _effect->play();
}

void DialogueWin2::effectComplete() {
  _effect->clear();
  showNextLine();
}

void DialogueWin2::handOverToPage() {
  DialogueRequest request = std::exchange(DialogueModel::instance()->request, {});
  request.dialogueList = std::exchange(_lines, {});
  close();
  DialogueUtil::PlayDialogue(std::move(request));
}

// The end

void DialogueWin2::followUpOrEnd() {
  // The insertion fails for a paragraph that was followed up before. So its follow-up plays once
  // in the life of this window, and one that ends in the same paragraph cannot loop.
  if (!_followedUp.insert(_paragraph).second) return end();
  DialogueLines lines = DialogueMgr::instance().followUp(_paragraph);
  lines.empty() ? end() : start(std::move(lines));
}

/// It closes first, since the callback may ask for the next dialogue at once.
void DialogueWin2::end() {
  const DialogueRequest request = std::exchange(DialogueModel::instance()->request, {});
  close();
  request.dialogueCallback();
  DialogueUtil::playWaiting();
  // The callback or a waiting dialogue may have opened the next one, and the guide must not start
  // on top of it or just before a fight.
  if (!request.leadsIntoFight && !pages::dialogue.shown()) GuideMgr::instance().starGuide();
}

}  // namespace fight
