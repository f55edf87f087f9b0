/*
 * Shows one star by choosing its look from the node id and its lit state, then colouring the name
 * to match.
 */
#include "features/destiny/DestinyNode.h"

#include "game/state/Texts.h"
#include "game/state/destiny/DestinyConfig.h"

namespace features::destiny {

DestinyNode::DestinyNode() {
  _ant->setLoop(true);
  _ant->setSmoothEnable(true);
  addChildAt(_ant, 0);
  setVisible(false);
}

void DestinyNode::show(int nodeId, bool lit) {
  const auto row = LocalDataMgr::getCfg<DestinyConfig>(nodeId);
  setVisible(row != nullptr);
  // Lit node 6 gives 2 + 6 % 4 = look 4, which plays animation 22 and takes name colour 5.
  setLook(row && lit ? FIRST_LIT + nodeId % LIT_LOOKS : UNLIT);
  _skin.text("destinyTxt")->setHtmlText(row ? colored(row->name, _look + 1) : "");
}

void DestinyNode::setLook(int look) {
  // An unchanged look leaves the running animation alone; the initial -1 lets the first call
  // through.
  if (std::exchange(_look, look) == look) return;
  _ant->updateAnt("ui", EFFECT_TYPE[look]);
  look == UNLIT ? _ant->gotoAndStop(1) : _ant->play();
}

}  // namespace features::destiny
