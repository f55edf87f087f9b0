#pragma once

#include <ostream>
#include <random>

#include "support/walking/Walker.h"

namespace walking {

/// Taps what can be tapped, drags, types, presses back and lets the clock jump, all from a seed.
/// With an odd seed a faulty server also loses answers. Every 30 steps the client must own what the
/// server says. Every step is written down before it is played, so that even a crash leaves its
/// walk.
class RandomPlayer {
 public:
  struct Plan {
    std::string account = "veteran";
    std::string from;   ///< the page that it begins on and comes back to; "icon" for no login
    std::string after;  ///< the walk that leads to where it begins
    int steps = 120;
    bool faulty = false;  ///< now and then the server refuses, or answers late or twice
    bool late = false;    ///< every answer comes after its time-out, and the player sends again
    bool days = false;    ///< in the end the client is compared with a new login
  };

  RandomPlayer(Walker& walker, Plan plan, unsigned seed, std::ostream& record);
  /// Throws a `Failure` as a walk does.
  void play();

 private:
  void begin();
  void endRound();
  void leaveFight();
  void act();
  void changeFaults();
  std::string anyFault();
  bool sendAgain();
  void tapSomething();
  void pressBack();
  std::string anyPlace();

  void step(const std::string& line);
  void checkFightShows(const WindowMgr::Windows& before) const;
  void checkLeadsOn(const std::string& sceneBefore, const WindowMgr::Windows& before);
  int below(int limit) { return int(_chance() % unsigned(limit)); }
  std::string oneOf(std::initializer_list<const char*> words);

  Walker& _walker;
  const Plan _plan;
  std::mt19937 _chance;
  std::ostream& _record;
  const bool _losesAnswers;
  bool _faulted = false;
  bool _lostAnswers = false;  // in this round
};

}  // namespace walking
