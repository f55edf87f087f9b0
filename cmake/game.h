// What all code of the game includes, compiled once.
#include "cmake/standard.h"
#include "game/Words.h"
