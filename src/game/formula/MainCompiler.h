#pragma once

#include "core/Contracts.h"
#include "core/utilities/HashMap.h"
#include "game/formula/CheckWord.h"
#include "game/formula/Command.h"
#include "game/formula/CompilerEvent.h"
#include "game/formula/PartList.h"
#include "game/formula/VarList.h"

namespace game::formula {

class FuncSent;
class IFunction;

/// The keyed table of the interpreter: what it does not hold reads as null.
template <class T>
using CompilerHash = core::HashMap<runtime::MapKey, T>;

/// Interpreter of the formula language: runs a text as a program of statements. A program can pause
/// by calling "delay"; its host then lets it go on.
///
/// Only the first error of a run is told, as a `CompilerEvent::ERROR`. A text that does not parse
/// does not run; an error while running gives up only the expression that it is in.
class MainCompiler : public runtime::EventDispatcher, public core::IDestroy {
 public:
  explicit MainCompiler(std::string script = "");
  ~MainCompiler() override;

  virtual void execute();
  void goonExecute();
  bool isDelay() const;

  /// Replaces a function of the same name.
  void addSystemFunction(const Ref<IFunction>& fn);
  void destroy() override;

  std::string script;
  // Of the present run, by their scoped names.
  VarList varList;
  CompilerHash<Ref<FuncSent>> functionList;
  CompilerHash<Ref<IFunction>> systemFunction;

  // For the elements
  PartList& partList() { return _partList; }
  void error(std::uint32_t lineNum, ErrorCode code);

  /// Lives while a user function runs; throws when too many run within each other.
  class Depth {
   public:
    explicit Depth(MainCompiler& compiler);
    ~Depth() { --_calls; }

   private:
    int& _calls;
  };

 protected:
  using Check = Ref<Command>(MainCompiler&, const std::string&);
  /// Starts a run: nothing of an earlier one is left.
  void clearRun();
  /// The text as one element, or nothing when it is none or has an error.
  Ref<Command> parse(Check* check);
  /// Runs a text's element. One that grows beyond all bounds is stopped.
  void run(const Ref<Command>& program, bool fromBegin);

  bool _hasNewFunctions = false;

 private:
  void scan();

  PartList _partList;
  Ref<Command> _program;
  bool _hasError = false;
  int _calls = 0;
};

}  // namespace game::formula
