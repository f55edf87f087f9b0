#pragma once

#include <iterator>

namespace server {

/// Somebody whom nobody plays. The same ones are met in the chat, among the friends, on the escort
/// road and in the servant town.
struct Acquaintance {
  const char* name;
  int level, rank, icon, vip;

  int power() const { return level * level * 17; }
};

constexpr Acquaintance Acquaintances[] = {
    {"柳如烟", 41, 86, 201, 3},    {"铁无双", 46, 52, 301, 0},    {"南山樵", 44, 0, 202, 1},
    {"白鹤童子", 38, 240, 302, 0}, {"醉东风", 35, 511, 203, 5},   {"司空摘月", 58, 3, 401, 10},
    {"青衫客", 36, 0, 206, 0},     {"东篱散人", 37, 702, 304, 2}, {"小桃红", 34, 0, 205, 0},
    {"一叶知秋", 52, 17, 303, 7},  {"听雪", 49, 38, 405, 4},
};
constexpr int Everybody = std::size(Acquaintances);
constexpr int OldFriends = 4;  ///< the first ones, who are a veteran's friends
constexpr double FirstAcquaintanceId = 5'000'000'000;  ///< beyond 32 bits

}  // namespace server
