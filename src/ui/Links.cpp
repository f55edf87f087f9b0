#include "ui/Links.h"

namespace ui {

Links& links() {
  static Links* all = new Links;  // texts may still change while the process ends
  return *all;
}

}  // namespace ui
