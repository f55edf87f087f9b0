/*
 * Shows the escort's ranking together with the player's own place and points. Opening the window
 * requests LIST_RANK, and both parts are filled from EscortModel once UPDATE_ESCORT_RANK is heard.
 * The rows only format their entries.
 */
#include "features/escort/EscortRankWin.h"

#include "features/escort/Looks.h"
#include "game/state/Texts.h"
#include "game/state/escort/EscortModel.h"
#include "game/widgets/lists/Lists.h"
#include "game/widgets/lists/RowParts.h"
#include "net/commands/EscortCmd.h"

namespace features::escort {
namespace {

class EscortRankRender : public ListRow<Ref<EscortRank>> {
 public:
  EscortRankRender() : ListRow("Escort.EscortComp") {}

 private:
  void show(const Ref<EscortRank>& entry) override {
    showPlace(skin(), "medal", "rankTF", entry->rank);
    skin().text("nameTF")->setHtmlText(coloured(entry->name, ColorType::GREEN));
    skin().text("lvTF")->setText(shortLevelText(entry->level));
    skin().text("fightTF")->setText(std::to_string(entry->fightCapcity));
    skin().text("pointTF")->setHtmlText(coloured(entry->score, ColorType::GREEN));
  }
};

}  // namespace

EscortRankWin::EscortRankWin() : BaseEquipAlertWin("Escort.RankWin") {
  constexpr int MyPlace = 16029;
  _panel.closeButton("closeBtn");
  _panel.label("rankDescTF", MyPlace);
  request(EscortCmd::LIST_RANK);
}

void EscortRankWin::updateData(const Topics& typeStack) {
  if (!typeStack.contains(UpdateType::UPDATE_ESCORT_RANK)) return;
  const Ref<EscortModel> model = EscortModel::instance();
  // The player's own data is separate from the ranking and may be absent. The list is then shown
  // all the same, and the two fields keep what they had.
  if (const Ref<PlayerEscort> own = model->myInfo()) {
    _panel.text("rankTF")->setText(placeText(own->rank));
    _panel.text("pointTF")->setText(std::to_string(own->score));
  }
  // Nothing is sorted here: the entries go in as the model holds them, and each row shows the rank
  // its entry carries, not its position in the list.
  listIn<EscortRankRender>(_panel, "list", 0)->updateData(listOf(model->rankList()));
  _panel.show("empty", model->rankList().empty());
}

}  // namespace features::escort
