/*
 * Checks the two sides of notices: broadcast lines, which are filled from templates and wait in a
 * queue, and the notice page, which opens by itself for titles not seen before. Both work on the
 * shared NoticeModel, so the steps within a test build on each other.
 */
#include "game/state/notices/NoticeUtil.h"
#include "support/StateTest.h"

namespace {

using namespace game;
using testing::ElementsAre;
using testing::IsEmpty;

struct NoticeState : support::StateTest {
  NoticeState() {
    rows("NoticeTemplateConfig", {"id", "content"},
         {{1, "#1:#2"}, {2, "<font color='#FFFFFF'>#2</font>#1#1"}});
  }
  static Ref<Broadcast> broadcast(int id, const char* content) {
    auto made = make<Broadcast>();
    made->id = id;
    made->content = content;
    return made;
  }
  // Closes the page before returning, so that the next call starts without an open one.
  std::vector<std::string> opensFor(const std::vector<const char*>& titles) {
    NoticeModel::Notices notices;
    for (const char* title : titles) notices.emplace_back(make<Notice>())->title = title;
    model->setNoticeInfos(notices);
    model->updateNotice();
    pages::notice.close();
    return spies.take();
  }

  const Ref<NoticeModel> model = NoticeModel::instance();
};

TEST_F(NoticeState, FillsATemplateInOnePass) {
  rows("ItemConfig", {"id", "name", "quality"}, {{7, "仙露", 3}});
  auto purple = [](const char* text) { return StringUtil::setHtmlString(text, 0xFF00FF); };
  auto green = [](const char* text) { return StringUtil::setHtmlString(text, 0x00FF00); };
  // Parameters are split at the bar, and the part before the first underscore picks the kind: 0_7
  // is looked up as item 7, while 50_甲_x keeps 甲_x whole. A parameter replaces one occurrence,
  // hence the #1 left over in the fourth case.
  const std::tuple<int, const char*, std::string> cases[] = {
      {1, "50_甲_x|0_7", purple("甲_x") + ":" + green("仙露")},
      {1, "50_#2</font>|51_乙", purple("#2&lt;/font&gt;") + ":" + green("乙")},
      {1, "a", "a:#2"},
      {2, "a|b|c", "<font color='#FFFFFF'>b</font>a#1"},
      {9, "a", ""},
  };
  for (const auto& [id, content, line] : cases) {
    EXPECT_EQ(NoticeUtil::lineOf(*broadcast(id, content)), line);
  }
}

TEST_F(NoticeState, QueuesEachBroadcastOnceWhileItWaits) {
  model->appendBroadcastInfo({broadcast(9, "a|b"), broadcast(1, "a|b"), broadcast(1, "a|c")});
  model->appendBroadcastInfo({broadcast(1, "a|b")});
  EXPECT_EQ(NoticeUtil::nextLine(), "a:b");  // the one without a template is passed over
  // The same line may queue again once its first copy has been taken, and it goes behind a:c.
  model->appendBroadcastInfo({broadcast(1, "a|b")});
  for (const char* line : {"a:c", "a:b", ""}) EXPECT_EQ(NoticeUtil::nextLine(), line);
  rows("LoadingDescConfig", {"id", "content"}, {{1, "tip"}});
  EXPECT_EQ(NoticeUtil::nextLine(), "tip");
}

TEST_F(NoticeState, OpensByItselfForNewTitlesFromItsLevelOn) {
  constants({{299, 0}});
  spies.watch<pages::notice>();
  EXPECT_THAT(opensFor({}), IsEmpty());
  EXPECT_THAT(opensFor({"a"}), ElementsAre("notice false"));
  EXPECT_THAT(opensFor({"a"}), IsEmpty());

  constants({{299, 5}});
  EXPECT_THAT(opensFor({"b", "a", "c"}), IsEmpty());
  EXPECT_THAT(toasts.take(), IsEmpty());
  constants({{299, 0}});
  // Titles held back by the level do not count as seen, so they open the page now.
  EXPECT_THAT(opensFor({"b", "a", "c"}), ElementsAre("notice false"));
  EXPECT_THAT(opensFor({"c"}), IsEmpty());
}

}  // namespace
