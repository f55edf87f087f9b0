/*
 * Shows one soul from the `SoulLook` made at construction and does not follow later changes of the
 * record. Both actions pass that soul on to another page and then close this one.
 */
#include "features/souls/MuhonSoulInfoView.h"

#include "game/state/Pages.h"
#include "game/state/goods/heroes/HeroModel.h"
#include "game/state/goods/lineup/BattleModel.h"
#include "game/state/goods/rules/MuhonUtil.h"
#include "game/state/goods/souls/MuhonModel.h"
#include "ui/utilities/LayoutUtil.h"

namespace features::souls {

MuhonSoulInfoView::MuhonSoulInfoView(const Ref<Muhon>& info, int type)
    : BaseEquipAlertWin("muhon.muhonInfoView"), _look(info) {
  using Mode = pages::SoulInfoMode;
  _look.showInPanel(_panel);
  _panel.text("descTxt")->setText(_look.row->desc);
  _panel.closeButton("closeBtn");
  // Each mode takes buttons away: `TYPE_STRENGTH` hides the change, `TYPE_CHANGE` the
  // strengthening and `TYPE_CLOSE` both. Any other mode leaves both, though a soul that cannot
  // grow never gets the second.
  _panel.button("changeBtn", {this, &MuhonSoulInfoView::change})
      ->setVisible(type != Mode::TYPE_STRENGTH && type != Mode::TYPE_CLOSE);
  _panel.button("strengthBtn", {this, &MuhonSoulInfoView::strengthen})
      ->setVisible(type != Mode::TYPE_CHANGE && type != Mode::TYPE_CLOSE && _look.canGrow());
  LayoutUtil::layoutByCount({_panel.part<Node>("changeBtn"), _panel.part<Node>("strengthBtn")},
                            _panel.root()->width());
}

void MuhonSoulInfoView::strengthen() {
  MuhonModel::instance()->updateStrengthView(_look.soul);
  pages::soulInfo.close();
}

void MuhonSoulInfoView::change() {
  const Ref<Muhon> soul = _look.soul;
  // The hero and position are set before the page opens, so that it cannot meet those of an
  // earlier choice.
  BattleModel::instance()->battleSelectEquipHeroId = soul->heroId;
  BattleModel::instance()->battleMuhonPosition = soul->position;
  MuhonUtil::openChangeMuhon(HeroModel::instance()->getHeroById(soul->heroId), soul->position);
  pages::soulInfo.close();
}

}  // namespace features::souls
