#pragma once

#include <functional>

#include "game/formula/IFunction.h"

namespace game::formula {

/// The values of a call's arguments. One that was not given is no value.
class Arguments {
 public:
  explicit Arguments(std::span<const Part> expressions) : _expressions(expressions) {}

  std::size_t size() const { return _expressions.size(); }
  const Value& operator[](std::size_t i) const {
    static const Value none;
    return i < size() ? _expressions[i]->result() : none;
  }

  double number(std::size_t i) const { return toNumber((*this)[i]); }
  std::string text(std::size_t i) const { return toText((*this)[i]); }
  Ref<List> list(std::size_t i) const { return (*this)[i].list(); }

 private:
  std::span<const Part> _expressions;
};

/// A function that runs all its arguments, from left to right, and computes its value from theirs.
class FunctionBase final : public IFunction {
 public:
  using Compute = std::function<Value(const Arguments&)>;

  FunctionBase(std::string name, Compute compute)
      : _name(std::move(name)), _compute(std::move(compute)) {}

  Value call(std::span<const Part> param) override;
  Value callFromDelay() override { return runArguments(false); }
  Ref<IFunction> copy() const override { return make<FunctionBase>(_name, _compute); }
  void destroy() override { _compute = nullptr; }

  std::string name() const override { return _name; }
  Command::State state() const override { return _state; }

 private:
  Value runArguments(bool fromBegin);

  std::string _name;
  Compute _compute;
  std::span<const Part> _param;
  std::size_t _runAt = 0;
  Command::State _state = Command::NORMAL;
};

}  // namespace game::formula
