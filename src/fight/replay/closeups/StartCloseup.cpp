/*
 * Shows a title and a wave count over a background clip. Two frame tweens move them, and the one
 * of the count ends the show. The clip is not among the pieces, so start and clear must run and
 * stop it themselves.
 */
#include "fight/replay/closeups/StartCloseup.h"

#include "fight/replay/FightConst.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/effects/FightLinksDepot.h"

namespace fight {

ProcessCom::ProcessCom() {
  _delimiter->setBitmapData(FightLinksDepotVar->glyph("fight.Delimiter"));
  addChild(_process);
  addChild(_delimiter);
  addChild(_total);
}

void ProcessCom::update(int process, int total) {
  constexpr double DelimiterY = -10;
  _process->init(FightLinksDepotVar->getMathNums(process, Colors::RED));
  _total->init(FightLinksDepotVar->getMathNums(total, Colors::RED));
  // The sign and the total each stand on the width of what is before them, so the digits must be
  // set first.
  _delimiter->setPosition(_process->width(), DelimiterY);
  _total->setX(_delimiter->x() + _delimiter->width());
}

StartCloseup::StartCloseup() {
  // Without the skin an empty clip stands in, so start and clear need no null check.
  if (!_backgroundMc) _backgroundMc = make<Clip>();
  addChild(_backgroundMc);
  const auto title = make<Container>();
  title->addChild(_titleTF);
  addTweened(title, FightConst::A_START_TITLE);
  endWith(*addTweened(_processCom, FightConst::A_START_PROCESS));
}

void StartCloseup::start(const std::string& title, int process, int total,
                         Callback<> completeCallback) {
  constexpr double TitleWidth = 432;
  _titleTF->setText(title);
  // A title 100 wide starts at (432 - 100) / 2 = 166.
  _titleTF->setX(toInt32(TitleWidth - _titleTF->width()) >> 1);
  _processCom->update(process, total);
  _backgroundMc->gotoAndPlay(1);
  begin(std::move(completeCallback));
}

void StartCloseup::clear() {
  _backgroundMc->stop();
  CloseupAbs::clear();
}

}  // namespace fight
