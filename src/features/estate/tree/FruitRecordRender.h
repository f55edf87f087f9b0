/*
 * Writes one row of a log from either of two record types. Both carry a template id and an info
 * string, so show only finds out which type it has, and write looks up the template and sets the
 * text.
 */
#pragma once

#include "game/state/estate/DongfuUtil.h"
#include "game/widgets/lists/Lists.h"

namespace features::estate {

/// A line of the tree's log or of the servants'.
class FruitRecordRender : public ListRow<Ref<Counted>> {
 public:
  static constexpr int GAP = 2;
  FruitRecordRender() : ListRow("Dongfu.FruitRecordRender") {}

 private:
  // A record of neither type leaves the row's text untouched.
  void show(const Ref<Counted>& record) override {
    if (const auto growth = record.as<FruitGrowRecord>()) write(growth->templateId, growth->info);
    if (const auto town = record.as<DongfuRecord>()) write(town->templateId, town->info);
  }
  void write(int templateId, const std::string& info) {
    const auto words = LocalDataMgr::getCfg<FruitRecordConfig>(templateId);
    skin().text("contentTF")->setHtmlText(DongfuUtil::getFruitRecord(words, info));
  }
};

}  // namespace features::estate
