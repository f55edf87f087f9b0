#include "core/Links.h"

namespace core {

Links& links() {
  static Links* all = new Links;  // managers may still use it while the process ends
  return *all;
}

}  // namespace core
