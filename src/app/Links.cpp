#include "app/Links.h"

namespace app {

Links& links() {
  static Links* all = new Links;  // managers may still use it while the process ends
  return *all;
}

}  // namespace app
