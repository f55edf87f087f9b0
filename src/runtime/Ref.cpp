#include "runtime/Ref.h"

namespace runtime {

Counted::~Counted() {
  if (!_life) return;
  _life->alive = false;
  unwatch(_life);
}

void Counted::dropRef() const noexcept {
  if (--_count > 0) return;
  _count = 1 << 30;  // references taken and dropped by the destructor must not end it again
  if (_life) _life->alive = false;
  delete this;
}

Counted::Life* Counted::watch() const {
  if (!_life) _life = new Life;
  ++_life->watchers;
  return _life;
}

void Counted::unwatch(Life* life) noexcept {
  if (life && --life->watchers == 0) delete life;
}

}  // namespace runtime
