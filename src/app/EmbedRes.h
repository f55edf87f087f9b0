#pragma once

#include "runtime/Device.h"
#include "runtime/Files.h"
#include "runtime/Sound.h"
#include "ui/FontEmbed.h"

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
