/*
 * Opens or closes the strip, the player bar and the bottom menu, each by whether its number is in
 * the list.
 */
#include "home/parts/MenuProxy.h"

#include "home/parts/MainAnnounceView.h"
#include "home/parts/MainInfoView.h"
#include "home/parts/MainMenuView.h"

namespace home {
namespace {

template <class Part>
void showPart(bool shown) {
  if (shown) {
    Managers::guis().open<Part>(LayerType::MENU);
  } else {
    Managers::guis().close(classOf<Part>());
  }
}

}  // namespace

void MenuProxy::handle(const std::vector<int>& proxys) {
  // Order and duplicates in the list do not matter. An empty list closes all three parts.
  auto listed = [&](int part) { return std::ranges::count(proxys, part) > 0; };
  showPart<MainAnnounceView>(listed(POST));
  showPart<MainInfoView>(listed(INFO));
  showPart<MainMenuView>(listed(MENU));
}

bool MenuProxy::newsRun() {
  return Managers::guis().contains(classOf<MainAnnounceView>(), true);
}

}  // namespace home
