#pragma once

#include <span>
#include <vector>

#include "game/formula/Conversions.h"
#include "game/formula/ErrorInfo.h"

namespace game::formula {

class MainCompiler;

/// What can be run and has a result.
class ICommand {
 public:
  virtual ~ICommand() = default;
  virtual void execute(bool fromBegin = true) = 0;
  virtual const Value& result() const = 0;
};

/// An element of a parsed text: an expression, a statement, or a part of one. Each class has a
/// `check` that takes its tokens from the front of the interpreter's list and gives the element, or
/// nothing when they are no such element.
///
/// A call of "delay" pauses the run: every element on the way to it remembers which of its parts
/// paused and returns. `execute(false)` goes on there.
class Command : public runtime::Counted, public ICommand {
 public:
  enum State { NORMAL, DELAY, RETURN, BREAK, CONTINUE };

  /// A part of an element, copied with it.
  class Part {
   public:
    Part() = default;
    Part(std::nullptr_t) {}
    template <class T>
    Part(const Ref<T>& element) : _element(element) {}
    Part(const Part& other) : _element(other ? other->copy() : nullptr) {}
    Part(Part&&) = default;
    Part& operator=(Part other) noexcept {
      std::swap(_element, other._element);
      return *this;
    }
    const Ref<Command>& element() const { return _element; }
    Command* operator->() const { return _element.get(); }
    explicit operator bool() const { return bool(_element); }

   private:
    Ref<Command> _element;
  };

  explicit Command(MainCompiler& compiler);

  void execute(bool fromBegin = true) final {
    if (!fromBegin && _state != DELAY) return;
    _state = NORMAL;
    run(fromBegin);
  }
  /// What the last run gave.
  const Value& result() const final { return _result; }
  State state() const { return _state; }
  /// Each call of a function runs a copy of the function's elements.
  virtual Ref<Command> copy() const = 0;

  const std::uint32_t lineNum;

 protected:
  virtual void run(bool fromBegin) = 0;

  /// Runs a part; false when it paused, and this element with it. After a pause only the first part
  /// that runs goes on, those behind it begin.
  bool runPart(const Part& part, bool& fromBegin) {
    part->execute(std::exchange(fromBegin, true));
    if (part->state() == DELAY) _state = DELAY;
    return _state != DELAY;
  }
  /// Runs parts in their order, after a pause from the one that paused.
  bool runParts(std::span<const Part> parts, bool fromBegin);

  void error(ErrorCode code) const;
  /// Reports an error of `check` and gives its result.
  std::nullptr_t fail(ErrorCode code) const;

  MainCompiler* _compiler;
  State _state = NORMAL;
  std::uint32_t _runAt = 0;  ///< the part that runs or paused
  Value _result;
};

using Part = Command::Part;

/// Gives an element class its `copy`.
template <class T>
class Element : public Command {
 public:
  using Command::Command;
  Ref<Command> copy() const override { return make<T>(static_cast<const T&>(*this)); }
};

}  // namespace game::formula
