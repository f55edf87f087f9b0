#pragma once

#include "runtime/devices/Device.h"
#include "runtime/devices/Files.h"
#include "runtime/devices/Sound.h"
#include "ui/text/FontEmbed.h"

namespace app {

/// What the program has from its first moment on.
struct EmbedRes {
  /// The click of every button.
  static runtime::Ref<runtime::SoundData> BTN_SOUND() {
    auto file = runtime::device<runtime::Files>()->read(runtime::File::application() /
                                                        "resource/music/click.mp3");
    return file ? runtime::SoundData::decode(file->content()) : nullptr;
  }
  static constexpr const char* FONT = ui::FontEmbed::FONT;
};

}  // namespace app
