#pragma once

#include <filesystem>
#include <string>

#include "runtime/display/Node.h"

/// What the tools read and write. These throw when a file cannot be read or written.

std::string readFile(const std::filesystem::path& file);

/// Draws something on grey ground into a .png file, for looking at one's work without a display.
void savePicture(const runtime::Node& content, const std::filesystem::path& file);
