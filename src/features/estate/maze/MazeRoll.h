#pragma once

namespace features::estate {

/// The course of one roll. Answer, dice and figure report in any order, and maybe twice; whatever
/// does not fit the state is passed over, so that a roll that began ends exactly once.
class MazeRoll {
 public:
  /// What the roll has its scene do.
  class Steps {
   public:
    virtual void beginRoll() = 0;
    virtual void giveNumber() = 0;
    virtual void beginWalk() = 0;
    virtual void endRoll() = 0;

   protected:
    ~Steps() = default;
  };

  explicit MazeRoll(Steps& steps) : _steps(steps) {}
  bool running() const { return _state != State::IDLE; }

  void tapped() { pass(State::IDLE, State::ASKING, &Steps::beginRoll); }
  void refused() { pass(State::ASKING, State::IDLE, &Steps::endRoll); }
  void answered() { pass(State::ASKING, State::SPINNING, &Steps::giveNumber); }
  void diceStopped() { pass(State::SPINNING, State::WALKING, &Steps::beginWalk); }
  void arrived() { pass(State::WALKING, State::IDLE, &Steps::endRoll); }
  void left() {
    if (running()) pass(_state, State::IDLE, &Steps::endRoll);
  }

 private:
  enum class State { IDLE, ASKING, SPINNING, WALKING };

  void pass(State from, State to, void (Steps::*step)()) {
    if (_state != from) return;
    _state = to;  // first: the step may report the next event before it returns
    (_steps.*step)();
  }

  Steps& _steps;
  State _state = State::IDLE;
};

}  // namespace features::estate
