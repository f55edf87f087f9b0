/*
 * Empties the content before letting go of it, so a second destroy finds nothing left to free.
 */
#include "data/Resource.h"

#include "data/BitmapDataPreserver.h"

namespace data {

void Resource::destroy() {
  Value released = std::exchange(content, {});
  if (auto owner = released.as<core::IDestroy>()) owner->destroy();
  if (auto bitmap = released.as<runtime::BitmapData>()) {
    core::Managers::bmdPreservers().remove(bitmap);
  }
}

}  // namespace data
