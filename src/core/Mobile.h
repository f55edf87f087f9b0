#pragma once

#include <cmath>
#include <string>

#include "runtime/display/Stage.h"

namespace core {

/// An instant as the game server's wall clock shows it. Months count from 0, week days from Sunday.
struct ServerDate {
  int year, month, date, day;
  int hours, minutes, seconds, milliseconds;
};

/// Facts about the device and the application, set while the program starts, and the conversion
/// between instants (milliseconds since 1970 UTC) and the server's wall clock.
class Mobile {
 public:
  static void initRoot(runtime::Ref<runtime::Container> root, runtime::Ref<runtime::Stage> stage);
  static void initDevice(double deviceWidth, double deviceHeight);
  /// In milliseconds west of UTC: -28800000 for UTC+8.
  static void initTimezone(double timezoneOffset);
  /// Reads id, name and version from `application.xml` in the application folder.
  static void initConfig(bool isIOS, bool isAndroid);

  static bool isIOS() { return facts().isIOS; }
  static bool isAndroid() { return facts().isAndroid; }
  static bool isMobile() { return isIOS() || isAndroid(); }
  static const std::string& appId() { return facts().appId; }
  static const std::string& appName() { return facts().appName; }
  static const std::string& version() { return facts().version; }
  /// Version 1.2.3 as 1002003; not a number when the version has fewer than three parts.
  static double versionNumber() { return facts().versionNumber; }

  static double deviceWidth() { return facts().deviceWidth; }  ///< the full screen, in pixels
  static double deviceHeight() { return facts().deviceHeight; }
  static runtime::Container* root() { return facts().root.get(); }
  static runtime::Stage* stage() { return facts().stage.get(); }

  /// The view port: its size in design pixels and its scale to device pixels.
  static double rootWidth() { return facts().rootWidth; }
  static double rootHeight() { return facts().rootHeight; }
  static double rootScale() { return facts().rootScale; }

  static double serverTimezoneOffset() { return facts().serverTimezoneOffset; }
  /// How far the device's wall clock is ahead of the server's at a date, by default now.
  static double getLocalJetlag(double date = NAN);
  static ServerDate fixTimezone(double time);
  /// The instant at which the server's clock shows `time` with the given fields in place of its
  /// own.
  static double transTime(double time, double ms = NAN, double seconds = NAN, double minutes = NAN,
                          double hours = NAN, double date = NAN, double month = NAN,
                          double year = NAN);
  /// The same from the server's present time: (0, 0, 0, 0) is the start of its day.
  static double configServerDate(double ms = NAN, double seconds = NAN, double minutes = NAN,
                                 double hours = NAN, double date = NAN, double month = NAN,
                                 double year = NAN);

 private:
  friend class SystemMgr;

  struct Facts {
    bool isIOS = false, isAndroid = false;
    std::string appId, appName, version;
    double versionNumber = NAN;
    double deviceWidth = 0, deviceHeight = 0;
    runtime::Ref<runtime::Container> root;
    runtime::Ref<runtime::Stage> stage;
    double rootWidth = 640, rootHeight = 960, rootScale = 1;
    double serverTimezoneOffset = 0;
  };
  static Facts& facts();

  static void setRootWidth(double width) { facts().rootWidth = width; }
  static void setRootHeight(double height) { facts().rootHeight = height; }
  static void setRootScale(double scale) { facts().rootScale = scale; }
};

}  // namespace core
