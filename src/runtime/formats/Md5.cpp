/*
 * Hashes the text in one OpenSSL call and spells each byte of the digest as two digits, the high
 * half first, so that 0xA7 becomes "a7".
 */
#include "runtime/formats/Md5.h"

#include <openssl/evp.h>
#include <stdexcept>

namespace runtime {

std::string md5(std::string_view text) {
  unsigned char digest[EVP_MAX_MD_SIZE];
  unsigned int length = 0;
  if (!EVP_Digest(text.data(), text.size(), digest, &length, EVP_md5(), nullptr)) {
    throw std::runtime_error("this machine computes no MD5");
  }
  std::string digits;
  for (unsigned int i = 0; i < length; ++i) {
    digits += "0123456789abcdef"[digest[i] >> 4];
    digits += "0123456789abcdef"[digest[i] & 15];
  }
  return digits;
}

}  // namespace runtime
