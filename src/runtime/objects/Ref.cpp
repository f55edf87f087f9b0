#include "runtime/objects/Ref.h"

namespace runtime {
namespace {

/// The count while the destructor runs: references taken and dropped by it must not end it again.
constexpr int Dying = 1 << 30;

}  // namespace

Counted::~Counted() {
  --_living;
  dropWatchers();
}

void Counted::dropWatchers() {
  if (!_life) return;
  _life->alive = false;
  unwatch(std::exchange(_life, nullptr));
}

void Counted::dropRef() const noexcept {
  if (--_count > 0) return;
  _count = Dying;
  if (_life) _life->alive = false;
  delete this;
}

Counted::Life* Counted::watch() const {
  if (!_life) _life = new Life{.alive = _count < Dying / 2};
  ++_life->watchers;
  return _life;
}

void Counted::unwatch(Life* life) noexcept {
  if (life && --life->watchers == 0) delete life;
}

}  // namespace runtime
