/*
 * Starts the client: reads the settings, sets up file access from them, checks that the game's
 * files are there, and runs the window. The exit code is 2 for wrong arguments, unreadable
 * settings or missing game files, 1 without a display, and 0 after playing.
 */
#include <filesystem>
#include <fstream>
#include <iostream>
#include <iterator>

#include "app/GameUtil.h"
#include "app/Register.h"
#include "app/Settings.h"
#include "runtime/devices/Application.h"
#include "runtime/devices/Device.h"
#include "runtime/devices/Files.h"

namespace {

constexpr const char* Usage =
    "client [SETTINGS]   plays the game; SETTINGS is a JSON file, by default settings.json\n";

bool readSettings(const char* file) {
  std::error_code ignored;
  // A directory may open as a stream on some platforms, so it is refused first; a missing file
  // passes here and fails at the stream below.
  if (std::filesystem::is_directory(file, ignored)) return false;
  std::ifstream stream(file, std::ios::binary);
  const std::string json{std::istreambuf_iterator<char>(stream), {}};
  return stream && app::settings().read(json);
}

void startLog() {
#ifndef NDEBUG
  // Built only without NDEBUG; with it, the setting "log" has no effect here.
  app::GameUtil::console = std::make_shared<core::LineConsole>(
      [](const std::string& line) { std::cerr << line << std::endl; });
#endif
}

}  // namespace

int main(int argc, char** argv) {
  using namespace runtime;
  const char* file = argc > 1 ? argv[1] : "settings.json";
  if (argc > 2 || !readSettings(file)) {
    std::cerr << "No settings in " << file << ".\n" << Usage;
    return 2;
  }

  const app::Settings& settings = app::settings();
  device<Files>() = make<Files>(settings.game, settings.storage);
  if (!device<Files>()->exists(File::application() / "application.xml")) {
    std::cerr << "The game's files are not in " << settings.game
              << "; the setting \"game\" names their folder.\n";
    return 2;
  }

  if (settings.log) startLog();
  app::registerApp();
  const bool played =
      device<Application>()->run({settings.gameName, settings.windowWidth, settings.windowHeight},
                                 [](Stage& stage) { make<app::Trevane_ANDROID_ZK>(stage); });
  if (!played) std::cerr << "There is no display for the window; tools/walk plays without one.\n";
  return played ? 0 : 1;
}
