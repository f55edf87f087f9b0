/*
 * Chains asynchronous reads to decide which resource version, if any, should be installed. The
 * order is the program's own version, the table of installed files, the host's version, then the
 * installed version; a finished step starts the next one, and the numbers wait in members until
 * compare(). A local file that cannot be read raises an alert and ends the chain without calling
 * the completion callback, while a host that does not answer ends it with an empty list.
 */
#include "app/update/VersionValidator.h"

#include "app/update/RemoteFormater.h"
#include "app/update/ResConsts.h"
#include "app/update/ResUpdater.h"
#include "runtime/devices/Device.h"
#include "runtime/formats/Amf3.h"
#include "runtime/objects/Numbers.h"
#include "runtime/text/Pattern.h"

namespace app {

using core::Value;
using runtime::device;
using runtime::File;
using runtime::Files;

namespace {

/// The number in a version file, 0 where it holds none; nothing when that is no text at all.
std::optional<int> versionIn(const runtime::Bytes& file) {
  static const runtime::Pattern whiteSpace("[\\s\\uFEFF]+");
  const std::string& text = file.content();
  // Bytes that are not valid UTF-8 do not survive the round trip through UTF-16 unchanged, so a
  // difference means the file is no text.
  if (runtime::toUtf8(runtime::toUtf16(text)) != text) return std::nullopt;
  // White space and byte order marks are removed wherever they stand, so "120\r\n" reads as 120.
  return Value(whiteSpace.replaceAll(text, "")).integer();
}

// Gives null when the bytes cannot be decoded, when the value is no dictionary, and when the
// dictionary is not in map form.
Ref<Dictionary> decodedConfigs(runtime::Bytes& file) {
  std::optional<Value> value = runtime::readAmf3(file);
  Ref<Dictionary> configs = value ? value->dictionary() : nullptr;
  return configs && configs->form == Dictionary::Form::Map ? configs : nullptr;
}

}  // namespace

void VersionValidator::verify(Callback<const Versions&> completeCall,
                              Callback<double> progressCall) {
  // Both callbacks are stored before the first read starts, because its handlers use them.
  _completeCall = std::move(completeCall);
  _progressCall = std::move(progressCall);
  _panel->updateMatter(ResConsts::MATTER_LOAD_CLIENT_VSN);
  File file = File::application() / ResConsts::CLIENT_RES_VSN_PATH;
  if (!device<Files>()->exists(file)) {
    return ResUpdater::errorAlert(ResConsts::TIP_CLIENT_VSN_DEL);
  }
  read(file, &VersionValidator::clientVersionRead, ResConsts::TIP_CLIENT_VSN_LOAD);
}

void VersionValidator::clientVersionRead(const std::string&, const Ref<Bytes>& bytes) {
  const std::optional<int> version = versionIn(*bytes);
  // Only a file that is no text stops here; text without a number counts as version 0 and the
  // chain goes on.
  if (!version) return ResUpdater::errorAlert(ResConsts::TIP_CLIENT_VSN_ADNOR);
  _clientResVersion = *version;
  stepComplete();
  loadCacheConfigs();
}

void VersionValidator::loadCacheConfigs() {
  File file = File::storage() / ResConsts::CACHE_RES_CFG_PATH;
  if (device<Files>()->exists(file)) {
    return read(file, &VersionValidator::cacheConfigsRead, ResConsts::TIP_CACHE_CFG_LOAD);
  }
  // Without a table nothing has been installed, and an empty dictionary keeps cacheResConfigs()
  // from being null.
  _cacheResConfigs = core::make<Dictionary>();
  loadRemoteVersion();
}

void VersionValidator::cacheConfigsRead(const std::string&, const Ref<Bytes>& bytes) {
  _cacheResConfigs = decodedConfigs(*bytes);
  if (!_cacheResConfigs) {
    ResUpdater::forgetCache();
    return ResUpdater::errorAlert(ResConsts::TIP_CACHE_CFG_ADNOR);
  }
  stepComplete();
  loadRemoteVersion();
}

void VersionValidator::loadRemoteVersion() {
  _panel->updateMatter(ResConsts::MATTER_LOAD_UPD_VSN);
  _remoteLoader->start({RemoteFormater::format(ResConsts::UPD_RES_VSN_PATH),
                        {this, &VersionValidator::remoteVersionRead},
                        {this, &VersionValidator::remoteVersionMissing},
                        {this, &VersionValidator::stepProgress}});
}

/// A hotspot may answer in the host's place, with a page in any encoding.
void VersionValidator::remoteVersionRead(const std::string&, const Ref<Bytes>& bytes) {
  // An answer that is no text becomes 0, which cannot exceed a local version of 0 or more, so
  // nothing gets installed from it.
  _remoteResVersion = versionIn(*bytes).value_or(0);
  stepComplete();
  loadCacheVersion();
}

void VersionValidator::loadCacheVersion() {
  _panel->updateMatter(ResConsts::MATTER_LOAD_CACHE_VSN);
  File file = File::storage() / ResConsts::CACHE_RES_VSN_PATH;
  // Without this file _cacheResVersion keeps its initial 0, and the program's own version decides.
  if (!device<Files>()->exists(file)) return compare();
  read(file, &VersionValidator::cacheVersionRead, ResConsts::TIP_CACHE_VSN_LOAD);
}

void VersionValidator::cacheVersionRead(const std::string&, const Ref<Bytes>& bytes) {
  _cacheResVersion = versionIn(*bytes).value_or(0);  // a damaged one is mended by installing again
  stepComplete();
  compare();
}

void VersionValidator::compare() {
  // With 120 in the program and 125 installed, a remote 130 gives {130}, and a remote 125 gives an
  // empty list.
  bool isNewer = _remoteResVersion > std::max(_clientResVersion, _cacheResVersion);
  // The braces make a list holding the version; parentheses would make a list with that many
  // zeros.
  end(isNewer ? Versions{_remoteResVersion} : Versions());
}

void VersionValidator::end(const Versions& toInstall) {
  // The member is emptied before the call, so a callback that starts verify() again does not have
  // its new callback wiped afterwards.
  std::exchange(_completeCall, {})(toInstall);
}

void VersionValidator::read(const File& file, Parse parse, const char* failure) {
  // The lambda keeps the pointer and not the text, so `failure` must stay valid until the load
  // ends.
  _localLoader->start({file,
                       {this, parse},
                       [failure] { ResUpdater::errorAlert(failure); },
                       {this, &VersionValidator::stepProgress}});
}

void VersionValidator::stepProgress(const std::string&, double loaded, double total) {
  // A total of 0 gives no fraction to report and would divide by zero.
  if (total > 0) _progressCall(_steps.ratio(loaded / total));
}

void VersionValidator::stepComplete() {
  ++_steps.done;
  _progressCall(_steps.ratio());
}

void VersionValidator::destroy() {
  _localLoader->destroy();
  _remoteLoader->destroy();
  _completeCall = {};
  _progressCall = {};
}

}  // namespace app
