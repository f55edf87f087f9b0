#pragma once

#include <string>
#include <string_view>

namespace runtime {

/// The MD5 digest of a text's UTF-8 bytes, as 32 lower-case hexadecimal digits.
std::string md5(std::string_view text);

}  // namespace runtime
