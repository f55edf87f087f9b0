/*
 * Lists the announcements that NoticeModel holds, in rows as high as their texts. The window shows
 * what is held at once, and may ask the server for a new list. When UPDATE_NOTICE_INFOS arrives,
 * the list is filled again from the model.
 */
#include "home/notices/NoticeView.h"

#include "game/state/Answer.h"
#include "game/state/Pages.h"
#include "game/state/notices/NoticeModel.h"
#include "net/commands/NoticeCmd.h"

namespace home {
namespace {

/// A notice on a ground that grows with its text.
class NoticeRender : public ListRow<Ref<Notice>> {
 public:
  static constexpr const char* SKIN = "notice.noticeItem";

  NoticeRender() : ListRow(SKIN) {}

  // Measures on a skin made just for this. It goes through the same fill() as the shown row, so
  // that the height reserved in the list and the height of the ground agree.
  static double heightOf(const Notice& notice) { return fill(Skin(SKIN), notice); }

 private:
  /// Gives the height that it takes.
  static double fill(const Skin& row, const Notice& notice) {
    constexpr double Margin = 15;
    row.text("titleTxt")->setHtmlText(notice.title);
    row.text("timeTxt")->setText(TimeFormater::format(notice.createDate));
    const Ref<EmfontTF> body = row.text("contextTxt");
    body->setHtmlText(notice.content);
    // The texts must be set before the height is read. A body at y 60 that is 120 high gives 60 +
    // 120 + 15 = 195.
    return body->y() + body->height() + Margin;
  }

  void show(const Ref<Notice>& notice) override {
    _height = fill(skin(), *notice);
    skin().part<Node>("ground")->setHeight(_height);
  }
};

}  // namespace

NoticeView::NoticeView(bool sendCmd) {
  for (const char* button : {"closeBtn", "enterBtn"})
    _skin.button(button, [] { pages::notice.close(); });
  updateAlign(Align::CENTER_MIDDLE);
  showNotices();
  if (sendCmd) request(NoticeCmd::LIST_NOTICE_INFO);
}

void NoticeView::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_NOTICE_INFOS)) showNotices();
}

void NoticeView::showNotices() {
  constexpr int Gap = 5;
  const NoticeModel::Notices notices = NoticeModel::instance()->noticeInfos();
  listIn<NoticeRender>(_skin, "positionTxt", Gap)
      ->updateData(listOf(notices), 0, [](IListRenderer&, const Value& notice) {
        return NoticeRender::heightOf(**unbox<Ref<Notice>>(notice));
      });
  _skin.show("empty", notices.empty());
}

}  // namespace home
