/*
 * Takes three pictures of each panel: at the size it comes with, at a size from the table, and
 * after a size of zero is asked for.
 */
#include "Gallery.h"
#include "ui/pictures/NineGridUtil.h"

using namespace ui;

namespace {

const Exhibition panels("panels", [](Gallery& gallery) {
  struct {
    const char* name;
    NineGridUtil::Panel panel;
    double width, height;
  } const all[] = {{"yellow border", NineGridUtil::getYellowBorderNineGrid(), 560, 360},
                   {"goods received", NineGridUtil::getItemRewardBorderNineGrid(), 560, 420},
                   {"its box", NineGridUtil::getItemRewardAlphaBorderNineGrid(), 560, 240},
                   {"blue ground", NineGridUtil::getViewsBlueBgNineGrid(), 320, 96},
                   {"green border", NineGridUtil::getAtrovirensBorderNineGrid(), 320, 160},
                   {"notice", NineGridUtil::getTipsViewBorder(), 480, 96},
                   {"entry title", NineGridUtil::getActivityItemTitleBorder(), 480, 40},
                   {"ranking title", NineGridUtil::getTipsRankActTitle(), 480, 40},
                   {"others' words", NineGridUtil::getChatMsgBorder("L"), 400, 120},
                   {"own words", NineGridUtil::getChatMsgBorder("R"), 400, 120}};
  // The entries are const, but a panel is changed through its reference, so one object serves for
  // the three pictures.
  for (auto& [name, panel, width, height] : all) {
    gallery.newRow();
    gallery.take(name, *panel);
    panel->setSize(width, height);
    gallery.take("larger", *panel);
    // With 0 by 0 asked for, what is still seen is the least that the panel draws.
    panel->setSize(0, 0);
    gallery.take("smallest", *panel);
  }
});

}  // namespace
