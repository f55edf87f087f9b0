#include "Gallery.h"
#include "ui/NineGridUtil.h"

using namespace ui;

namespace {

const Exhibition panels("panels", [](Gallery& gallery) {
  const std::pair<const char*, NineGridUtil::Panel> all[] = {
      {"yellow border", NineGridUtil::getYellowBorderNineGrid()},
      {"goods received", NineGridUtil::getItemRewardBorderNineGrid()},
      {"its box", NineGridUtil::getItemRewardAlphaBorderNineGrid()},
      {"blue ground", NineGridUtil::getViewsBlueBgNineGrid()},
      {"green border", NineGridUtil::getAtrovirensBorderNineGrid()},
      {"notice", NineGridUtil::getTipsViewBorder()},
      {"entry title", NineGridUtil::getActivityItemTitleBorder()},
      {"ranking title", NineGridUtil::getTipsRankActTitle()},
      {"others' words", NineGridUtil::getChatMsgBorder("L")},
      {"own words", NineGridUtil::getChatMsgBorder("R")},
  };
  for (auto& [name, panel] : all) {
    gallery.newRow();
    for (auto [width, height] : {std::pair{0, 0}, {300, 120}, {560, 300}}) {
      panel->setSize(width, height);
      gallery.take(name, *panel);
    }
  }
});

}  // namespace
