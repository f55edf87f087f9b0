/*
 * Packs and unpacks whole strings with zlib. Unpacking grows its buffer round by round up to the
 * limit, since a zlib stream does not tell how long its content is; packing needs one call, into a
 * buffer of the largest size the result can have.
 */
#include "runtime/formats/Compress.h"

#include <algorithm>
#include <limits>
#include <stdexcept>
#include <zlib.h>

namespace runtime {
namespace {

/// zlib counts in 32 bits.
uInt portion(std::size_t bytes) {
  return static_cast<uInt>(std::min<std::size_t>(bytes, std::numeric_limits<uInt>::max()));
}

}  // namespace

std::optional<std::string> inflated(std::string_view stream, std::size_t limit) {
  z_stream state{};
  if (inflateInit(&state) != Z_OK) return std::nullopt;
  const std::size_t firstGuess = stream.size() * 5 / 4 + 64;  // the large ones are pictures
  std::string content;
  std::size_t filled = 0;
  int result = Z_OK;
  while (result == Z_OK) {
    if (filled == content.size()) {  // one byte more than allowed shows that it is too long
      // For 1000 bytes the guess is 1314, so 1315 are reserved; once they are full, 2631, unless
      // the limit cuts this down.
      content.resize(std::min(limit, std::max(2 * filled, firstGuess)) + 1);
    }
    uInt room = portion(content.size() - filled), given = portion(stream.size());
    // Set anew in each round, because `resize` may have moved the buffer.
    state.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(stream.data()));
    state.avail_in = given;
    state.next_out = reinterpret_cast<Bytef*>(content.data() + filled);
    state.avail_out = room;
    result = inflate(&state, Z_NO_FLUSH);
    // Input that is left over waits for the next round. A stream that was cut off ends the loop,
    // as zlib reports an error when it can make no progress.
    stream.remove_prefix(given - state.avail_in);
    filled += room - state.avail_out;
    if (filled > limit) result = Z_BUF_ERROR;
  }
  inflateEnd(&state);
  if (result != Z_STREAM_END) return std::nullopt;
  content.resize(filled);
  return content;
}

std::string deflated(std::string_view content) {
  uLongf length = compressBound(content.size());
  std::string stream(length, '\0');
  int result = compress2(reinterpret_cast<Bytef*>(stream.data()), &length,
                         reinterpret_cast<const Bytef*>(content.data()), content.size(),
                         Z_DEFAULT_COMPRESSION);
  if (result != Z_OK) throw std::runtime_error("no memory to compress with");
  stream.resize(length);
  return stream;
}

}  // namespace runtime
