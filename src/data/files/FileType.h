#pragma once

namespace data {

/// The ends of paths, which choose the decoder.
struct FileType {
  static constexpr const char* SYMBOLS = ".skins";
  static constexpr const char* JPG = ".jpg";
  static constexpr const char* PNG = ".png";
  static constexpr const char* KBF = ".kbf";
  static constexpr const char* BMV = ".bmv";  ///< reserved; nothing decodes it
  static constexpr const char* AM = ".am";
  static constexpr const char* AD = ".ad";
  static constexpr const char* FAD = ".fad";
  static constexpr const char* IMG = ".img";
  static constexpr const char* MP3 = ".mp3";
};

}  // namespace data
