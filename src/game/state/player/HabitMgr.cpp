/*
 * Keeps a dictionary of habits in memory and mirrors it to one file for each account. init must
 * come first: it sets the path and reads the file, and until fileRead has run, saveData writes
 * nothing. After that each save writes the whole dictionary, one write at a time, and changes made
 * during a write are gathered into one more write by fileWritten. cleanup returns the object to
 * its empty state, ready for another init.
 */
#include "game/state/player/HabitMgr.h"

#include "runtime/devices/Device.h"
#include "runtime/formats/Amf3.h"

namespace game {
namespace {

/// The account's text comes from the web, and must name one folder whatever it holds.
std::string folderOfAccount(std::string_view account) {
  // No other account can get this folder, since a "%" in an account is itself written as "%25".
  if (account.empty()) return "%";
  constexpr std::string_view Digits = "0123456789ABCDEF", PlainSigns = "_-.@";
  // "." and ".." consist of plain signs but would name another folder, so they are encoded whole:
  // ".." becomes "%2E%2E".
  const bool leadsElsewhere = account == "." || account == "..";
  std::string folder;
  for (unsigned char sign : account) {
    const bool plain = (sign < 0x80 && std::isalnum(sign)) || PlainSigns.find(sign) != folder.npos;
    if (plain && !leadsElsewhere) {
      folder += sign;
    } else {
      // Two hexadecimal digits for each byte: "/" is 0x2F, so "a/b" becomes "a%2Fb".
      folder += {'%', Digits[sign / 16], Digits[sign % 16]};
    }
  }
  return folder;
}

}  // namespace

void HabitMgr::init(const std::string& account, Callback<> initComplete) {
  std::string path(DatabasePath::HABIT_PATH);
  _file = File::storage() / path.replace(path.find('#'), 1, folderOfAccount(account));
  _initComplete = std::move(initComplete);
  // Without a file initComplete is called before init returns.
  if (!device<Files>()->exists(_file)) return fileRead(nullptr);
  _reading = device<Files>()->load(_file, {this, &HabitMgr::fileRead});
}

void HabitMgr::fileRead(const Ref<Bytes>& bytes) {
  _reading.reset();
  const Value content = bytes ? readAmf3(*bytes).value_or(Value()) : Value();
  // A missing or unreadable file gives no dictionary here, and the habits stay as they were set.
  if (const Ref<Dictionary> stored = content.dictionary()) {
    for (const auto& [key, value] : stored->items) {
      if (!_habits->contains(key)) _habits->put(key, value);
    }
  }
  _isInit = true;
  // Taken out of the field before the call, so that the callback runs once and may itself call
  // init.
  std::exchange(_initComplete, {})();
}

void HabitMgr::setHabitById(int id, const Value& value, bool save) {
  _habits->put(keyOf(id), value);
  if (save) saveData();
}

void HabitMgr::saveData() {
  // Writing before the file is read would replace the stored habits with just the few set so far.
  if (!_isInit) return;
  _writeAgain = _writer->isRunning();
  if (_writeAgain) return;
  // Success and failure both lead to fileWritten, so a failed write does not hold up a change that
  // waits.
  _writer->write(_file, writeAmf3(_habits), {this, &HabitMgr::fileWritten},
                 {this, &HabitMgr::fileWritten});
}

void HabitMgr::fileWritten() {
  if (_writeAgain) saveData();
}

void HabitMgr::cleanup() {
  // A read that ended later would put this account's habits into the emptied dictionary.
  if (_reading) device<Files>()->cancel(*std::exchange(_reading, std::nullopt));
  // Files are written in the order asked, so the last change still follows the running write.
  if (std::exchange(_writeAgain, false)) device<Files>()->save(_file, writeAmf3(_habits), {});
  std::exchange(_writer, make<AsynLocalWriter>())->stop();
  _file = {};
  _habits = noHabits();
  _isInit = false;
  _initComplete = {};
}

}  // namespace game
