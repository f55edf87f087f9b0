/*
 * Puts up five alerts in turn, with different answers and options, and takes a picture after each,
 * the last one of the whole screen.
 */
#include "Gallery.h"
#include "ui/alert/AlertMgr.h"
#include "ui/alert/AlertUI.h"

using namespace ui;
using core::Managers;

namespace {

const Exhibition alerts("alerts", [](Gallery& gallery) {
  AlertMgr& service = Managers::alerts();
  service.setAltert(core::classOf<AlertUI>(), core::LayerType::POP);
  // Looks the window up by the class registered above, anew for each picture, and dereferences it;
  // so a show() has to come first.
  auto take = [&](const char* caption) {
    gallery.take(caption, *Managers::guis().getGuiByClass<AlertUI>());
  };

  service.show("确定要退出吗？");
  take("usual answers");
  service.show("当前网络不可用，请检查您的网络设置！", {AFlagType::SURE}, {},
               {.time = 65, .modalAble = true, .close = true});
  take("countdown and close button");
  service.show(
      "背包已满，<font color='#F7D445'>请先整理</font>后再领取。奖励会在邮件中保留七天，"
      "过期后不能再领取。",
      {AFlagType::TIDY, AFlagType::RELOGIN}, {}, {.recodeId = "key"});
  take("not to be asked again");
  service.show("请求超时", {AFlagType::RELOGIN, AFlagType::RETRY}, {},
               {.time = 3600, .recodeId = "key", .close = true});
  take("everything");
  service.show("网络已断开", {AFlagType::SURE}, {}, {.modalAble = true});
  gallery.newRow();
  // The root shows what lies around the window as well.
  gallery.take("over its backdrop", *gallery.screen.root);
});

}  // namespace
