#pragma once

#include <array>

#include "game/formula/Expressions.h"

namespace game::formula {

/// Statements in their order. "return", "break" and "continue" end the list; whatever holds it
/// looks at the list's state. Function definitions go into the interpreter's table instead.
class Sentences final : public Element<Sentences> {
 public:
  using Element::Element;
  /// Up to the end or to a "}". Nothing when there is no statement.
  static Ref<Command> check(MainCompiler& compiler, const std::string& scope = "");
  /// "{" statements "}", for the statement of that line.
  static Part checkBlock(MainCompiler& compiler, std::uint32_t line, const std::string& scope);

 private:
  void run(bool fromBegin) override;

  std::vector<Part> _sentList;
};

/// var name, var name = value: always a variable of the present scope.
class VarSent final : public Element<VarSent> {
 public:
  using Element::Element;
  static Ref<Command> check(MainCompiler& compiler, const std::string& scope);

 private:
  void run(bool fromBegin) override;

  Ref<Iden> _iden;
  Part _value;
};

/// name = value, name[index] = value: never makes a variable.
class EvalSent final : public Element<EvalSent> {
 public:
  using Element::Element;
  static Ref<Command> check(MainCompiler& compiler, const std::string& scope);

 private:
  void run(bool fromBegin) override;

  Ref<Iden> _iden;
  std::vector<Part> _parts;  ///< the index, if there is one, and the value
};

/// if (condition) { … } else { … }
class IfSent final : public Element<IfSent> {
 public:
  using Element::Element;
  static Ref<Command> check(MainCompiler& compiler, const std::string& scope);

 private:
  void run(bool fromBegin) override;

  Part _bool, _sents, _elseSents;
};

/// for (first; condition; step) { … }, where everything may be missing.
class ForSent final : public Element<ForSent> {
 public:
  using Element::Element;
  static Ref<Command> check(MainCompiler& compiler, const std::string& scope);

 private:
  static constexpr std::uint32_t Init = 0, Lim = 1, Sent = 2, Over = 3;
  void run(bool fromBegin) override;

  std::array<Part, 4> _phases;
};

/// break, continue: end the statement lists up to the next loop.
template <Command::State Kind>
class Jump final : public Element<Jump<Kind>> {
 public:
  using Element<Jump>::Element;
  static Ref<Command> check(MainCompiler& compiler, const std::string& scope);

 private:
  void run(bool) override { this->_state = Kind; }
};
using Break = Jump<Command::BREAK>;
using Continue = Jump<Command::CONTINUE>;

}  // namespace game::formula
