#pragma once

#include <gtest/gtest.h>

#include "game/formula/Compiler.h"

namespace game::formula {

/// A value as a formula would write it: 'text', [1, true], none.
inline std::string shown(const Value& value) {
  if (value.isNone()) return "none";
  if (value.isText()) return "'" + value.text() + "'";
  Ref<List> array = value.list();
  if (!array) return value.text();
  std::string text;
  for (const Value& item : array->items) text += (text.empty() ? "" : ", ") + shown(item);
  return "[" + text + "]";
}

/// Gathers what an interpreter tells: its errors as "202@3", the code and the line.
struct Heard : runtime::Counted {
  explicit Heard(MainCompiler& compiler) {
    compiler.on(CompilerEvent::ERROR, {this, &Heard::onError});
    compiler.on(CompilerEvent::PRINT, {this, &Heard::onPrint});
  }
  void onError(runtime::Event& event) {
    message = dynamic_cast<CompilerEvent&>(event).data.text();
    std::string line = message.substr(message.find("\t第 ") + 5);
    errors += " " + message.substr(6, 3) + "@" + line.substr(0, line.find(' '));
  }
  void onPrint(runtime::Event& event) {
    prints += dynamic_cast<CompilerEvent&>(event).data.text() + "\n";
  }
  std::string errors, message, prints;
};

/// What an expression gives with n1 = 10 and n2 = 4, and its errors.
inline std::string evaluated(const std::string& expression) {
  auto compiler = make<Compiler>(expression);
  auto heard = make<Heard>(*compiler);
  compiler->addParam({{"n1", 10}, {"n2", 4}});
  std::string value = shown(compiler->result());
  return value + heard->errors;
}

/// What a program leaves in the variable r, and its errors. A paused program goes on at once.
inline std::string ran(const std::string& program, int* pauses = nullptr) {
  auto compiler = make<MainCompiler>(program);
  auto heard = make<Heard>(*compiler);
  compiler->execute();
  for (; compiler->isDelay(); compiler->goonExecute()) {
    if (pauses) ++*pauses;
  }
  return shown(compiler->varList.getValue("r")) + heard->errors;
}

struct Case {
  std::string text, outcome;
};

}  // namespace game::formula
