/*
 * Makes stretchable panels from named pictures, each function giving its own cutting lines to one
 * helper, which loads the picture and resolves lines counted from the far edges.
 */
#include "ui/pictures/NineGridUtil.h"

#include "data/ResourceMgr.h"
#include "runtime/display/BitmapData.h"

namespace ui {
namespace {

/// The lines that cut a picture. Negative ones are counted from its lower and its right edge.
struct Lines {
  // The values in the braces below follow this order, which puts both horizontal lines before the
  // vertical ones.
  int top, bottom, left, right, overlap;
};

NineGridUtil::Panel panel(const std::string& picture, const Lines& lines) {
  auto source = core::Managers::resources().getSymbolResource<runtime::BitmapData>(picture);
  if (!source) return nullptr;
  // For a picture 100 high, -10 puts the line at 90, so the lower border keeps its 10 pixels
  // whatever the picture's height.
  int bottom = lines.bottom < 0 ? source->height() + lines.bottom : lines.bottom;
  int right = lines.right < 0 ? source->width() + lines.right : lines.right;
  return runtime::make<BitmapScale9Grid>(*source, lines.top, bottom, lines.left, right,
                                         lines.overlap);
}

}  // namespace

NineGridUtil::Panel NineGridUtil::getYellowBorderNineGrid() {
  // Only the 10 rows from 130 to 140 and the 20 columns from 100 to 120 stretch. Such fixed lines
  // need a picture at least that large.
  return panel("BORDER.YELLOW", {130, 140, 100, 120, 2});
}
NineGridUtil::Panel NineGridUtil::getItemRewardBorderNineGrid() {
  return panel("Item.GetRewardBorder", {150, 310, 25, 500, 2});
}
NineGridUtil::Panel NineGridUtil::getItemRewardAlphaBorderNineGrid() {
  return panel("Item.GetRewardAlphaBorder", {5, 170, 5, 488, 2});
}
NineGridUtil::Panel NineGridUtil::getViewsBlueBgNineGrid() {
  return panel("views.viewBlueBg", {10, -10, 10, -10, 2});
}
NineGridUtil::Panel NineGridUtil::getAtrovirensBorderNineGrid() {
  return panel("BORDER.ATORVIRENS", {25, -25, 25, -25, 2});
}
NineGridUtil::Panel NineGridUtil::getTipsViewBorder() {
  return panel("Tips.Border", {20, -20, 55, -55, 0});
}
NineGridUtil::Panel NineGridUtil::getActivityItemTitleBorder() {
  return panel("Activity.ItemTitleBorder", {1, -1, 55, -55, 1});
}
NineGridUtil::Panel NineGridUtil::getTipsRankActTitle() {
  // The same picture as in getActivityItemTitleBorder, but with borders of 15 and 40 pixels
  // instead of 1 and 55, and no overlap.
  return panel("Activity.ItemTitleBorder", {15, -15, 40, -40, 0});
}
NineGridUtil::Panel NineGridUtil::getChatMsgBorder(const std::string& direction) {
  // The direction goes into the middle of the name: "L" gives "Chat.MsgLBorder".
  return panel("Chat.Msg" + direction + "Border", {40, -40, 15, -15, 1});
}

}  // namespace ui
