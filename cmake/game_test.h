// What all tests of the game include, compiled once.
#include "cmake/game.h"
#include "cmake/ground_test.h"
