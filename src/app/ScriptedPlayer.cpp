/*
 * Plays a script of interface steps on a stage of its own, so the program can be driven without a
 * person. run() turns the loop, renders each frame and then lets follow() try the front step,
 * which leaves the queue only when it succeeds. A step that cannot be done yet is tried again
 * every frame until patience runs out. The time of the last success serves both as the start of
 * that patience and as the start of a "rest".
 */
#include "app/ScriptedPlayer.h"

#include <chrono>
#include <fstream>
#include <iomanip>
#include <iostream>
#include <sstream>
#include <thread>

#include "core/Mobile.h"
#include "runtime/devices/Device.h"
#include "runtime/devices/Loop.h"
#include "runtime/text/TextField.h"
#include "ui/text/BitText.h"

namespace app {

using runtime::Container;
using runtime::Loop;
using runtime::Node;
using runtime::Point;
using runtime::Rect;
using runtime::Ref;

namespace {

constexpr double Patience = 20000;  // ms

// A name must match in full, but a text need only contain the words: "OK" finds a label reading
// "OK (3)".
bool isMeant(Node& node, const std::string& what) {
  if (node.name() == what) return true;
  std::string text;
  if (auto* field = dynamic_cast<runtime::TextField*>(&node)) text = field->text();
  if (auto* label = dynamic_cast<ui::BitText*>(&node)) text = label->text();
  return text.find(what) != std::string::npos;
}

/// The topmost one that shows.
Ref<Node> find(const Ref<Node>& in, const std::string& what) {
  // A hidden or fully transparent node rules out everything inside it as well.
  if (!in->visible() || in->alpha() <= 0) return nullptr;
  if (auto* container = dynamic_cast<Container*>(in.get())) {
    // Later children lie on top, so the search runs backwards, and a container itself is tried
    // only after its children.
    for (int i = container->numChildren() - 1; i >= 0; --i) {
      if (Ref<Node> found = find(container->childAt(i), what)) return found;
    }
  }
  return isMeant(*in, what) ? in : nullptr;
}

void tell(double time, const std::string& what) {
  std::cout << std::fixed << std::setprecision(2) << time / 1000 << " s  " << what << std::endl;
}

}  // namespace

ScriptedPlayer::ScriptedPlayer(std::istream& script) {
  for (std::string line; std::getline(script, line);) {
    if (!line.empty() && line[0] != '#') _steps.push_back(line);
  }
}

bool ScriptedPlayer::run(const Window& window, runtime::Callback<runtime::Stage&> start) {
  // Both sides must be positive; a window of 800 by 0 gets 640 by 960.
  const bool sized = window.width > 0 && window.height > 0;
  _stage = runtime::make<runtime::Stage>(sized ? window.width : 640, sized ? window.height : 960);
  start(*_stage);
  while (!_ending) {
    std::this_thread::sleep_for(std::chrono::duration<double, std::milli>(Loop::instance().rest()));
    if (!Loop::instance().turn()) continue;
    _stage->render();
    follow();
  }
  // Ending with steps left counts as a failure too, even if none ran out of time.
  return !_failed && _steps.empty();
}

/// One step a frame.
void ScriptedPlayer::follow() {
  // A press is released one frame later, so the program sees the two apart. No other step starts
  // in that frame.
  if (auto at = std::exchange(_pressed, std::nullopt)) return _stage->releasePointer(at->x, at->y);
  if (_steps.empty()) return exit();
  const double now = runtime::processTime();
  if (play(_steps.front())) {
    tell(now, _steps.front());
    _steps.pop_front();
    _lastDone = now;
  } else if (now - _lastDone > Patience) {
    tell(now, "could not " + _steps.front());
    _failed = true;
    exit();
  }
}

bool ScriptedPlayer::play(const std::string& step) {
  // "tap 320 480" splits at 3 into "tap" and "320 480". Without a space, as in "key", both bounds
  // fall back to the length and the rest is empty.
  const std::size_t split = std::min(step.find(' '), step.size());
  const std::string action = step.substr(0, split);
  const std::string rest = step.substr(std::min(split + 1, step.size()));
  if (action == "wait") return find(_stage, rest) != nullptr;
  if (action == "rest") return runtime::processTime() - _lastDone >= std::atoi(rest.c_str());
  if (action == "tap") return tap(rest);
  if (action == "picture") return writePicture(rest);
  if (action == "type") return _stage->enterText(rest), true;
  if (action == "key") return _stage->pressKey(std::atoi(rest.c_str())), true;
  // An unknown action is never done, so it ends the run once patience is over.
  return false;
}

bool ScriptedPlayer::tap(const std::string& where) {
  Point at;
  // Two leading numbers are a place on the stage; anything else is searched for as a whole, so "12
  // Swords" is a text.
  if (std::istringstream place(where); !(place >> at.x >> at.y)) {
    Ref<Node> node = find(_stage, where);
    const Container* root = core::Mobile::root();
    // While the root takes no touches the tap waits for a later frame; a tap by coordinates skips
    // this test.
    if (!node || (root && !root->touchChildren())) return false;
    const Rect area = node->getBounds(nullptr);
    // The press goes to the middle: x 100 and width 40 give 120.
    at = {area.x + area.width / 2, area.y + area.height / 2};
  }
  _stage->pressPointer(at.x, at.y);
  _pressed = at;
  return true;
}

bool ScriptedPlayer::writePicture(const std::string& file) const {
  const std::vector<std::uint8_t> png = _stage->frame()->encodePng();
  std::ofstream stream(file, std::ios::binary);
  stream.write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size()));
  // The flush brings out write errors, and a failed picture is tried again like other steps.
  return bool(stream.flush());
}

// The address is only printed and reported as opened, so a script never leaves the program.
bool ScriptedPlayer::browse(const std::string& address) {
  tell(runtime::processTime(), "opens " + address);
  return true;
}

}  // namespace app
