/*
 * Supplies chat texts that strain a parser or a layout: unclosed or split tags, huge sizes,
 * endless breaks, broken UTF-8 and nothing at all. A test runs through the list and uses each
 * entry as message or name.
 */
#pragma once

#include <string>
#include <vector>

namespace features::chat {

// A count of zero or less gives an empty text.
inline std::string timesOver(int count, const std::string& piece) {
  std::string text;
  while (count-- > 0) text += piece;
  return text;
}

/// What a changed client may send.
inline const std::vector<std::string> HostileLines = {
    "<font color='#ff0000'><b><i>never closed",
    "half a tag <font size='9999",
    timesOver(5000, "<b>") + "deep",
    "<font size='9999'>huge</font>",
    "<fo<x>nt size='9999'>huge",
    "<FONT color='#ffffff' SIZE=9999>huge",
    "<[Gif1]font size='9999'>huge",
    timesOver(40, "&#10;") + "low",
    timesOver(40, "&[Gif1]#xA;") + "low",
    timesOver(100, "\u2028") + "low",
    timesOver(1000, "囧"),
    timesOver(1000, "[Gif1]"),
    timesOver(2000, "<br>") + timesOver(200, "\n"),
    timesOver(300, "\n") + "low",
    timesOver(20000, "W"),
    "<img src='../../secret.png'>\xff\xfe\xc3 no text",
    timesOver(400, "<"),
    "",
};

}  // namespace features::chat
