// What all tests of the ground include, compiled once.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "cmake/standard.h"
