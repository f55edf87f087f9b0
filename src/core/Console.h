#pragma once

#include <functional>
#include <string>
#include <vector>

#include "core/Access.h"
#include "core/Contracts.h"

namespace core {

/// Where printed lines go.
class ICustomConsole {
 public:
  virtual ~ICustomConsole() = default;
  virtual void print(const std::vector<Value>& values) = 0;
};

/// Makes each call one line, its values joined by spaces.
class LineConsole : public ICustomConsole {
 public:
  explicit LineConsole(std::function<void(const std::string&)> write) : _write(std::move(write)) {}
  void print(const std::vector<Value>& values) override;

 private:
  std::function<void(const std::string&)> _write;
};

/// Log lines for development. Nothing in the system reads them back.
class Console {
 public:
  template <class... T>
  static void print(T&&... values) {
    sink().print({Value(std::forward<T>(values))...});
  }
  /// To be installed before anything prints.
  static void console(DataAssign, std::shared_ptr<ICustomConsole> sink);

 private:
  static ICustomConsole& sink();
};

}  // namespace core
