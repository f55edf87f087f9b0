#include "game/formula/CompilerEvent.h"

namespace game::formula {

void CompilerEvent::dispatch() {
  CompilerEventPool::getInstance().dispatch(*this);
}

CompilerEventPool& CompilerEventPool::getInstance() {
  static auto* pool = new CompilerEventPool;  // usable until the process has ended
  return *pool;
}

}  // namespace game::formula
