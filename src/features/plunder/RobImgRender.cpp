#include "features/plunder/RobImgRender.h"

#include "game/guide/GuideMgr.h"
#include "game/state/Texts.h"
#include "game/state/goods/rules/TreasureUtil.h"
#include "game/state/plunder/RobModel.h"
#include "game/state/plunder/RobUtil.h"
#include "game/state/rules/OpenPageUtil.h"

namespace features::plunder {

void RobImgRender::build() {
  _places.emplace("Rob.ChipCount");
  skin().onTap("pictureTouch", {this, &RobImgRender::pictureTouched});
}

void RobImgRender::show(const Ref<TreasureConfig>& treasure) {
  skin().text("nameTF")->setHtmlText(colored(treasure->name, treasure->star));
  skin().image("chipImg")->setSource(TreasureUtil::getTreasurePathl(treasure->icon));
  showChips();
}

void RobImgRender::showChips() {
  RobUtil::setChipCountByBaseId(*_places->root(), row()->id);
  const auto& places = _places->root()->children();
  const auto chips = TreasureUtil::getTreasureChipList(row()->id);
  showCircle(static_cast<int>(places.size()));
  while (_cells.size() < places.size())
    skin().root()->addChild(_cells.emplace_back(make<RobChipItemBox>()));
  for (std::size_t i = 0; i < _cells.size(); ++i) {
    _cells[i]->setVisible(i < places.size());
    if (i >= places.size()) continue;
    _cells[i]->setPosition(places[i]->x(), places[i]->y());
    if (i < chips.size()) _cells[i]->update(chips[i]);
  }
}

void RobImgRender::showCircle(int places) {
  const Ref<Clip> ground = skin().part("circle");
  while (!ground->children().empty()) ground->children().back()->removeFromParent();
  if (const Ref<Node> circle = RobUtil::getChipBg(places)) ground->addChild(circle);
}

void RobImgRender::pictureTouched() {
  GuideMgr::instance().nextStep();
  OpenPageUtil::openTreasureInfoWin(Unset, row()->id);
}

void RobImgRender::updateCompound() {
  if (!row()) return;
  OpenPageUtil::openTreasureInfoWin(Unset, row()->id);
  showChips();
  RobModel::instance()->updateRobCombine();
}

Ref<Node> RobImgRender::getItemByIndex(int index) const {
  return index >= 0 && index < std::ssize(_cells) ? _cells[index] : nullptr;
}

}  // namespace features::plunder
