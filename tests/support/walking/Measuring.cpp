/*
 * Grows a rich account on the walker's server and reads how much memory the process uses. The heap
 * figure comes from the sanitizers' allocator when that is linked in, else from glibc, and the
 * resident figure from the kernel.
 */
#include "support/walking/Measuring.h"

#include <fstream>
#include <malloc.h>
#include <sanitizer/allocator_interface.h>
#include <unistd.h>

#include "server/Player.h"

// The sanitizers have a heap of their own; a build without them lacks this.
#pragma weak __sanitizer_get_current_allocated_bytes

namespace walking {

void logInHoarder(Walker& walker) {
  constexpr std::size_t Heroes = 300, Pieces = 500;
  walker.play("login veteran");
  server::Player& player = walker.player();
  for (std::size_t i = 1; player.heroList.size() < Heroes; ++i) {
    player.give({{ItemType::CARD, player.heroList[i]->base}});
  }
  for (std::size_t i = 0; player.userEquipList.size() < Pieces; ++i) {
    player.give({{ItemType::EQUIP, player.userEquipList[i]->baseId}});
  }
  // The gifts went straight to the server's player; logging in anew brings them to the client.
  walker.play("login veteran");
}

double heapKilobytes() {
  if (__sanitizer_get_current_allocated_bytes) {
    return static_cast<double>(__sanitizer_get_current_allocated_bytes()) / 1024;
  }
  const struct mallinfo2 heap = mallinfo2();
  // hblkhd adds the blocks that malloc mapped one by one, which uordblks leaves out.
  return static_cast<double>(heap.uordblks + heap.hblkhd) / 1024;
}

double residentKilobytes() {
  double pages = 0, resident = 0;
  std::ifstream("/proc/self/statm") >> pages >> resident;
  return resident * static_cast<double>(::sysconf(_SC_PAGESIZE)) / 1024;
}

}  // namespace walking
