#pragma once

#include <cstdint>
#include <optional>
#include <string>

namespace runtime {

enum class TextAlign { Left, Center, Right };

/// How text looks. What is not set is left as it was where the format is applied.
struct TextFormat {
  std::optional<std::string> font;
  std::optional<double> size;
  std::optional<std::uint32_t> color;
  std::optional<bool> bold, italic, underline;
  std::optional<double> letterSpacing;  ///< extra pixels behind each character
  std::optional<double> leading;        ///< extra pixels between lines
  std::optional<TextAlign> align;       ///< of a paragraph, by its first character
  std::optional<std::string>
      url;  ///< "event:" and a text: a link that raises the field's link event

  /// This format, with the settings of `other` on top.
  TextFormat with(const TextFormat& other) const;
  /// Only the settings that both formats share.
  TextFormat commonWith(const TextFormat& other) const;
  friend bool operator==(const TextFormat&, const TextFormat&) = default;
};

}  // namespace runtime
