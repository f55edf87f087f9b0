#pragma once

#include "core/Managers.h"
#include "data/tables/Table.h"

namespace data {

/// Every text that the player reads, by its id.
class LanguageMgr : public Counted, public core::IManager {
 public:
  static LanguageMgr& instance() { return core::Managers::getInstance<LanguageMgr>(); }

  /// The text with its marks #1, #2 … replaced by the arguments; a null argument leaves its mark,
  /// and only the first of several equal marks is replaced. "" when there is no such text.
  template <class... T>
  std::string getString(int id, const T&... args) {
    return fill(text(id), {Value(args)...});
  }

  void cleanup() override { _table = nullptr; }

 private:
  std::string text(int id);
  static std::string fill(std::string text, const std::vector<Value>& args);

  Ref<Table> _table;  // kept from the first text on, until a restart
};

/// The text of that id with its marks filled, as `LanguageMgr::getString` gives it.
template <class... T>
std::string textOf(int id, const T&... args) {
  return LanguageMgr::instance().getString(id, args...);
}

}  // namespace data
