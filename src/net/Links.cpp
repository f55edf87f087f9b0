#include "net/Links.h"

namespace net {

Links& links() {
  static Links* all = new Links;  // managers may still use it while the process ends
  return *all;
}

}  // namespace net
