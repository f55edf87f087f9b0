#include "support/walking/Notes.h"

#include <regex>

#include "app/Settings.h"
#include "game/widgets/SkinParts.h"
#include "game/widgets/inputs/TabBar.h"
#include "support/walking/Samples.h"
#include "support/walking/Sight.h"

namespace walking {

namespace {

using Texts = std::multiset<std::string>;
using Notes = std::map<std::pair<std::string, std::string>, Texts>;  // by path and page

/// They show what their sample makes up or picks from the bags, open where they were left, begin
/// something, or are otherwise reached by an answer that tells what they show.
bool isOnlyGiven(const std::string& page) {
  static const std::set<std::string> Pages{"allianceFinder", "bonusReward",    "changeEquip",
                                           "changeSoul",     "chapterPassed",  "destinySkill",
                                           "dialogue",       "equipInfo",      "friendMessage",
                                           "furnacePicker",  "goodsReceived",  "guideOverlay",
                                           "guideTalk",      "heroPicker",     "hallRecruitResult",
                                           "heroRankUp",     "heroReveal",     "lineup",
                                           "plunder",        "plunderTargets", "itemInfo",
                                           "otherLineup",    "powerCheck",     "propertyChange",
                                           "rules",          "rebirthResult",  "smeltResult",
                                           "soulInfo",       "soulStrength",   "stageWon",
                                           "soulTenResult",  "storyEffect",    "stageWonNoRewards",
                                           "strengthResult", "towerBonus",     "towerFight",
                                           "towerReward",    "treasureInfo",   "whereToGet"};
  return Pages.contains(page);
}

std::string withoutTimes(const std::string& text) {
  static const std::regex Times(R"(\d+:\d+(:\d+)?|(\d+(月|日|天|小时|时|分钟|分|秒))+)");
  return std::regex_replace(text, Times, "…");
}

/// What a node tells: a text, that a button is off, or that something waits behind it.
std::string wordsOf(const Node& node) {
  if (const TextField* field = fieldOf(node)) return withoutTimes(field->text());
  if (node.name() == "redDot") return "(red dot)";
  const auto* button = dynamic_cast<const ButtonBase*>(&node);
  return button && !button->enabled() ? "(off)" : "";
}

/// The ticker, what a moment brings, caravans on their way, marks that go when their page is
/// opened, words that are said once, and a pause of a minute.
bool comesAndGoes(const std::string& path) {
  constexpr std::array Parts{"MainAnnounceView", "TipsView",
                             "onlineGift",       "EscortRole",
                             "MainPopMenuView",  "DialogueWin2",
                             "MainScene/task",   "MainMenuView/exeperience",
                             "MainScene/mail",   "LevelBoxRewardWin/info",
                             "OnlineAwardView2", "LevelComp/atks"};
  return std::ranges::any_of(Parts, [&](const char* part) { return path.find(part) != path.npos; });
}

void note(Notes& notes, const std::string& page, const Session& session) {
  const Sight sight(session.stage());
  for (const Node* node : sight.nodes()) {
    const std::string words = wordsOf(*node);
    if (words.empty() || node->toStage({}).x >= session.stage().stageWidth()) continue;
    const std::string path = pathOf(*node);
    const bool passes = words == "…" || comesAndGoes(path);
    if (!passes) notes[{path, page}].insert(words);
  }
}

/// Where a finger changes to another tab of what is open.
std::vector<Point> otherTabs(const Sight& sight) {
  std::vector<Point> places;
  for (Node* node : sight.nodes()) {
    const Ref<Clip> panel = Ref<Node>(node).as<Clip>();
    if (!panel) continue;
    for (const Ref<IDestroy>& kept : keptBy(Skin(panel), {})) {
      const Ref<TabBar> tabs = kept.as<TabBar>();
      for (int i = 0; tabs && tabs->button(i); ++i) {
        const auto place = sight.reach(*tabs->button(i));
        if (place && !tabs->button(i)->selected()) places.push_back(*place);
      }
    }
  }
  return places;
}

/// Each page has the same chance every time.
Notes takeNotes(Session& session) {
  constexpr double Opening = 700;  // ms: answers have come, views have redrawn
  Notes notes;
  for (const PageBase* page : Samples::pagesOfAPlayer()) {
    const std::string name = page->name();
    if (isOnlyGiven(name)) continue;
    session.renewChance();
    Samples::closeAll();
    Samples::open(name);
    session.run(Opening);
    note(notes, name, session);
    for (int number = 2; Point tab : otherTabs(Sight(session.stage()))) {
      session.stage().pressPointer(tab.x, tab.y);
      session.stage().releasePointer(tab.x, tab.y);
      session.run(Opening);
      note(notes, name + " tab " + std::to_string(number++), session);
    }
  }
  Samples::closeAll();
  return notes;
}

std::string listed(const Texts& texts, const Texts& without) {
  std::vector<std::string> left;
  std::ranges::set_difference(texts, without, std::back_inserter(left));
  std::string all;
  for (const std::string& text : left) all += (all.empty() ? "" : ", ") + text;
  return "\"" + all + "\"";
}

/// By path; what shows behind several pages is told once.
std::map<std::string, std::string> differences(Notes before, Notes after) {
  for (const auto& [place, texts] : before) after[place];
  std::map<std::string, std::string> found;
  for (const auto& [place, texts] : after) {
    const Texts& old = before[place];
    if (old == texts) continue;
    found.emplace(place.first,
                  listed(old, texts) + ", anew " + listed(texts, old) + " (" + place.second + ")");
  }
  return found;
}

}  // namespace

std::vector<std::string> differencesToNewLogin(Session& session) {
  const std::string account = app::settings().account;
  const Notes old = takeNotes(session);
  session.login(account);
  const Notes fresh = takeNotes(session);
  std::map<std::string, std::string> found = differences(old, fresh);
  if (found.empty()) return {};
  session.login(account);
  for (const auto& [path, texts] : differences(fresh, takeNotes(session))) found.erase(path);
  std::vector<std::string> lines;
  for (const auto& [path, texts] : found) lines.push_back(path + ": " + texts);
  return lines;
}

}  // namespace walking
