#pragma once

#include "data/files/AsynLocalWriter.h"
#include "data/types/HabitType.h"
#include "game/Words.h"

namespace game {

struct DatabasePath {
  static constexpr std::string_view HABIT_PATH = "database/#/habit.vkq";  ///< "#" is the account
};

/// The player's small choices, by `HabitType`, kept on the device for each account.
class HabitMgr : public Counted, public IManager {
 public:
  static HabitMgr& instance() { return Managers::getInstance<HabitMgr>(); }

  /// Reads the account's file. What was set before it is read wins over it.
  void init(const std::string& account, Callback<> initComplete);
  bool isInit() const { return _isInit; }

  void setHabitById(int id, const Value& value, bool save = true);
  Value getHabitById(int id) const { return _habits->at(keyOf(id)); }  ///< none when it is absent
  bool hasHabitById(int id) const { return _isInit && _habits->contains(keyOf(id)); }
  void saveData();

  void cleanup() override;

 private:
  static constexpr const char* HABIT_KEY = "habit_key_";
  static std::string keyOf(int id) { return HABIT_KEY + std::to_string(id); }
  static Ref<Dictionary> noHabits() { return make<Dictionary>(Dictionary::Form::Record); }
  void fileRead(const Ref<Bytes>& bytes);
  void fileWritten();

  File _file;
  Ref<Dictionary> _habits = noHabits();
  bool _isInit = false;
  Callback<> _initComplete;
  std::optional<int> _reading;
  Ref<AsynLocalWriter> _writer = make<AsynLocalWriter>();
  bool _writeAgain = false;  // something changed while the writer was busy
};

}  // namespace game
