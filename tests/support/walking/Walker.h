#pragma once

#include "support/walking/Sight.h"
#include "support/walking/Words.h"

namespace walking {

/// Plays the steps of walks (tests/walks/README.md) in a session of its own. Tests have one by
/// `GameTest`; a benchmark makes one:
///
///     walking::Walker walker("bench");
///     walker.play("login veteran \n open shop");
class Walker : public Session {
 public:
  /// Its pictures go into the build folder's pictures/`name`.
  explicit Walker(const std::string& name, Outside outside = Outside::InMemory);

  /// One step a line. One that fails, or during which anything is reported, leaves a picture and
  /// throws a `Failure` that tells why and what was on the screen.
  void play(const std::string& steps, const std::string& source = "");
  /// Plays tests/walks/`name`.walk.
  void playWalk(const std::string& name) { play(stepsOf(name), fileOf(name)); }
  static std::string stepsOf(const std::string& walk);

  const std::filesystem::path& folder() const { return _folder; }
  /// The names of the pages that were on the screen after any step.
  const std::set<std::string>& pagesSeen() const { return _pagesSeen; }

 private:
  static std::string fileOf(const std::string& walk);
  void step(Words words);
  void check(const std::vector<std::string>& complaints) const;
  std::string explain(const std::string& reason);
  void await(const std::function<bool()>& condition, const std::string& otherwise);
  void awaitButton(const std::string& what, const std::function<bool(const ui::ButtonBase&)>& is,
                   const std::string& otherwise);
  Point placeOf(Words words);
  void touch(Point at, double ms);
  void swipe(Point from, Point by);
  void savePicture(const std::string& name);

  // The steps
  void wait(Words words);
  void gone(Words words);
  void disabled(Words words);
  void pale(Words words);
  void lit(Words words);
  void tap(Words words);
  void hold(Words words);
  void drag(Words words);
  void scroll(Words words);
  void type(Words words);
  void key(Words words);
  void rest(Words words) { run(Words::duration(words.take())); }
  void patience(Words words) { _patience = Words::duration(words.take()); }
  void clock(Words words);
  void hide(Words words);
  void picture(Words words);
  void draw(Words) { stage().render(); }
  void look(Words);
  void allow(Words words);
  void logIn(Words words);
  void open(Words words);
  void include(Words words) { playWalk(words.take()); }
  void fault(Words words);
  void mend(Words words);
  void push(Words words);
  void hook(Words words);
  void settle(Words);
  void leave(Words);
  void agree(Words);
  void anew(Words);

  const std::filesystem::path _folder;
  double _patience = 20000;  // ms
  std::vector<std::string> _typed, _allowed;
  std::set<std::string> _pagesSeen;
};

}  // namespace walking
