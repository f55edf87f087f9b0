#pragma once

#include <functional>
#include <string>

#include "core/Managers.h"
#include "core/sound/SoundTween.h"

namespace core {

/// Plays music and effects by name. A sound that is not in the cache is loaded first; one that
/// cannot be loaded is not heard.
class SoundManager : public runtime::Counted, public IManager {
 public:
  SoundManager();
  static SoundManager& instance() { return Managers::getInstance<SoundManager>(); }
  static std::string getSoundPath(const std::string& type) { return ROOT_FILE + type + ".mp3"; }

  /// One music plays at a time, for ever, and comes in slowly unless told otherwise.
  void bgPlay(const std::string& type, bool fadeIn = true);
  void bgStop(bool fadeOut = true);

  /// Effects play once and over each other, the same one too.
  void normalPlay(const std::string& type);
  void normalStop(const std::string& type);

  /// Silences everything. It outlives a restart.
  bool muted() const { return _muted; }
  void setMuted(bool muted);

  void cleanup() override;

 private:
  static constexpr const char* ROOT_FILE = "resource/music/";
  using Play = std::function<void(const Ref<runtime::SoundData>&)>;
  void whenLoaded(const std::string& type, Play play);

  Ref<SoundControl> _bgSC = make<SoundControl>();
  Ref<SoundTween> _bgTween = make<SoundTween>(_bgSC);
  runtime::OrderedMap<std::string, Ref<SoundControl>> _normalControls;  // those that play, by name
  Pool<SoundControl> _normalControlsPool;
  bool _muted = false;
};

}  // namespace core
