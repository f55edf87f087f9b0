/*
 * Shows the player's own records of one kind as text lines of varying height in a scroller. The
 * constructor requests the records, and the topic for loaded records triggers a rebuild of the
 * lines from the model.
 */
#include "features/history/ShopRecordWins.h"

#include "game/state/history/RecordModel.h"
#include "game/state/history/RecordUtil.h"
#include "game/widgets/lists/Lists.h"

namespace features::history {

namespace {

/// As tall as its message needs.
class ShopRecordBaseComp : public View {
 public:
  ShopRecordBaseComp(const std::string& skinName, const RecordInfoVO& record) {
    const Skin skin(*this, skinName);
    const Ref<EmfontTF> message = skin.text("msg");
    skin.text("time")->setText(RecordUtil::handlerTime(record.createTime));
    message->setHtmlText(RecordUtil::messageOf(record));
    // The border goes right below the message, so the text must be set first: at y 10 with a
    // height of 30 the border lands at 40.
    skin.part<Node>("dBorder")->setY(message->y() + message->height());
  }
};

}  // namespace

ShopRecordBaseWin::ShopRecordBaseWin(int kind, const std::string& skinName, std::string rowSkin)
    : BaseEquipAlertWin(skinName),
      _kind(kind),
      _rowSkin(std::move(rowSkin)),
      _scroller(scrollerOver(_panel, "list", _lines)) {
  _panel.closeButton("close");
  RecordUtil::loadRecords(kind);
}

void ShopRecordBaseWin::updateData(const Topics& typeStack) {
  if (typeStack.contains(UpdateType::UPDATE_LOAD_RECORDS)) update();
}

void ShopRecordBaseWin::update() {
  const Ref<RecordData> records = RecordModel::ins()->recordHash.getValue(_kind);
  if (!records) return;
  // The old lines are removed first, or a second load would stack its lines over them.
  DisplayRemover::clearContainer(_lines);
  double top = 0;
  for (const Ref<RecordInfoVO>& record : records->myRecordInfoVO) {
    const auto line = make<ShopRecordBaseComp>(_rowSkin, *record);
    line->setY(top);
    // Heights add up to the next position: after lines of 40 and 60 the third starts at 100.
    top += line->height();
    _lines->addChild(line);
  }
  // The scroller learns of the new content height once all lines are in.
  _scroller->contentUpdate();
  _panel.show("empty", records->myRecordInfoVO.empty());
}

}  // namespace features::history
