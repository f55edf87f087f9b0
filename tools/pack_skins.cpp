/*
 * Packs a folder's skins into one library; a wrong call ends with 2, a failure with 1.
 */
#include <iostream>

#include "Skins.h"

int main(int argc, char** argv) {
  if (argc != 3) {
    std::cerr << "pack_skins FOLDER LIBRARY   packs the skins of a folder into one library file\n";
    return 2;
  }
  try {
    packSymbols(argv[1], argv[2]);
  } catch (const std::exception& error) {
    std::cerr << error.what() << '\n';
    return 1;
  }
}
