/*
 * Keeps a reference to every manager entered, so that dispose() can clean them up.
 */
#include "core/Managers.h"

#include <vector>

#include "runtime/objects/Report.h"

namespace core {
namespace {

std::vector<Ref<IManager>>& created() {
  static auto* managers = new std::vector<Ref<IManager>>;  // never destroyed, like its members
  return *managers;
}

}  // namespace

void Managers::enter(Ref<IManager> manager) {
  created().push_back(std::move(manager));
}

void Managers::dispose() {
  // Walks a copy, since a cleanup() may create another manager and grow the list.
  for (const Ref<IManager>& manager : std::vector(created())) {
    runtime::guard([&] { manager->cleanup(); });
  }
}

}  // namespace core
