/*
 * Lays the values of a JSON object over a Settings that already holds its defaults; settings()
 * hands out the one instance that the process shares.
 */
#include "app/Settings.h"

#include "app/Json.h"

namespace app {

using runtime::Dictionary;
using runtime::Ref;
using runtime::Value;

namespace {

void take(const Dictionary& from, const char* key, std::string& setting) {
  if (Value value = from.at(key); !value.isNone()) setting = value.text();
}

void take(const Dictionary& from, const char* key, int& setting) {
  if (Value value = from.at(key); !value.isNone()) setting = value.integer();
}

void takeAddress(const Dictionary& from, const char* key, std::string& setting) {
  take(from, key, setting);
  if (setting.find("://") == std::string::npos) setting = "https://" + setting;
}

}  // namespace

bool Settings::read(std::string_view json) {
  Ref<Dictionary> all = readJson(json).dictionary();
  if (!all) return false;
  takeAddress(*all, "webApi", webApi);
  takeAddress(*all, "resources", resources);
  take(*all, "game", game);
  take(*all, "storage", storage);
  // Assigned even when the key is missing, unlike the values read through take.
  log = all->at("log").flag();
  // Both numbers are replaced together once the key holds a list.
  if (auto size = all->at("window").list()) {
    windowWidth = size->at(0).integer();
    windowHeight = size->at(1).integer();
  }
  if (auto channel = all->at("channel").dictionary()) {
    take(*channel, "developerId", developerId);
    take(*channel, "gameId", gameId);
    take(*channel, "gameName", gameName);
    take(*channel, "account", account);
  }
  return true;
}

Settings& settings() {
  static auto* settings = new Settings;  // read until the process has ended
  return *settings;
}

}  // namespace app
