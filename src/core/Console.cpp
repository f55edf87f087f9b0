/*
 * Holds the process-wide sink for printed lines and joins values into one line; printing before a
 * sink is installed throws.
 */
#include "core/Console.h"

#include <stdexcept>

namespace core {
namespace {

std::shared_ptr<ICustomConsole>& installed() {
  static std::shared_ptr<ICustomConsole> sink;
  return sink;
}

}  // namespace

void LineConsole::print(const std::vector<Value>& values) {
  std::string line;
  // "a" and 1 become "a 1", with no space in front.
  for (const Value& value : values) line += (line.empty() ? "" : " ") + value.text();
  _write(line);
}

void Console::console(DataAssign, std::shared_ptr<ICustomConsole> sink) {
  installed() = std::move(sink);
}

ICustomConsole& Console::sink() {
  if (!installed()) throw std::logic_error("printing before a console is installed");
  return *installed();
}

}  // namespace core
