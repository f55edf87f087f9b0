/*
 * Reads whole files and renders a display node into a .png file. Both functions report failure by
 * throwing an error that names the file.
 */
#include "Files.h"

#include <fstream>
#include <stdexcept>

#include "runtime/display/BitmapData.h"

std::string readFile(const std::filesystem::path& file) {
  std::ifstream stream(file, std::ios::binary);
  if (!stream) throw std::runtime_error("cannot read " + file.string());
  return {std::istreambuf_iterator<char>(stream), {}};
}

void savePicture(const runtime::Node& content, const std::filesystem::path& file) {
  constexpr double Rim = 16;
  constexpr std::uint32_t Ground = 0xFF46566B;
  runtime::Rect bounds = content.bounds();
  // Twice the rim, because the content is shifted by one rim: a right edge at 100 gives a width of
  // 132, with the drawing ending at 116.
  auto picture = runtime::make<runtime::BitmapData>(int(bounds.right() + 2 * Rim),
                                                    int(bounds.bottom() + 2 * Rim), Ground);
  picture->draw(content, {1, 0, 0, 1, Rim, Rim});
  std::vector<std::uint8_t> png = picture->encodePng();
  std::ofstream stream(file, std::ios::binary);
  stream.write(reinterpret_cast<const char*>(png.data()), std::ssize(png));
  // Closing flushes the buffer, so that a late write error shows in the check below.
  stream.close();
  if (png.empty() || !stream) throw std::runtime_error("cannot write " + file.string());
}
