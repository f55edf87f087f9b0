/*
 * Builds the path of the stored layer and walks the figure along it stone by stone. `update` picks
 * the target, `walk` calls itself through the avatar's callback until it is reached, and `arrive`
 * then fights, closes the layer or shows the find. Each of these ends reports through `_callback`,
 * which the owner waits for to finish its roll. `place` skips the walk and puts the figure
 * straight on the stored step.
 */
#include "features/estate/maze/MazeComp.h"

#include "data/types/EffectType.h"
#include "features/estate/results/EstateFight.h"
#include "game/state/estate/DongfuModel.h"
#include "game/state/estate/DongfuUtil.h"
#include "game/state/goods/items/ItemUtil.h"

namespace features::estate {

MazeComp::MazeComp(Callback<> callback) : _callback(std::move(callback)) {
  setTouchChildren(false);
  addChild(_avatar);
  addChild(_reward);
  _avatar->setVisible(false);
  _reward->setSmoothing(true);
  _flight->addCompleteScript({this, &MazeComp::hideReward});
}

void MazeComp::place() {
  const Ref<PlayerMaze> maze = DongfuModel::instance()->mazeInfo();
  if (!maze) return;
  // The same layer is not built again, but an empty board is, even if the number has not changed.
  if (maze->layer != _layer || !isInit()) layOut(maze->layer);
  standOn(maze->step);
}

void MazeComp::layOut(int layer) {
  for (const Ref<MazeNodeComp>& node : std::exchange(_nodes, {})) node->destroy();
  _skin.root()->removeChildren();
  _layer = layer;
  for (const std::vector<int>& coord : DongfuUtil::getMazaPath(layer)) {
    // `isInit` is still false for the first stone only, which makes it the start; the others are
    // steps.
    _nodes.push_back(make<MazeNodeComp>(isInit() ? MazeNodeComp::STEP : MazeNodeComp::START));
    _nodes.back()->setPos(coord);
  }

  const auto& rows = DongfuModel::instance()->cfgList();
  // Stone 0 has no row, so 21 stones and 18 rows give min(18, 20) = 18 as the last step. Stones
  // beyond it stay on the board but are not walked on.
  _lastStep = isInit() ? static_cast<int>(std::min(rows.size(), _nodes.size() - 1)) : 0;
  for (int step = 1; step <= _lastStep; ++step) _nodes[step]->update(rows[step - 1]);

  std::vector<Ref<MazeNodeComp>> backToFront = _nodes;
  // Stones further down are added later and so cover those behind them; at equal height the right
  // one goes first. Stones at (100, 40), (60, 40) and (80, 70) are added in just that order.
  std::ranges::stable_sort(backToFront, {},
                           [](const auto& node) { return std::pair(node->y(), -node->x()); });
  for (const Ref<MazeNodeComp>& node : backToFront) _skin.root()->addChild(node);
}

void MazeComp::standOn(int step) {
  _avatar->setVisible(isInit());
  if (!isInit()) return;
  _counter = std::clamp(step, 0, _lastStep);
  const Point anchor = _nodes[_counter]->anchor();
  _avatar->setPosition(anchor.x, anchor.y);
  _avatar->playStand();
}

// The walk

void MazeComp::update() {
  const Ref<DongfuModel> model = DongfuModel::instance();
  const int stored = model->mazeInfo()->step;
  // Step 0 is the start of the next layer: this one is walked as far as the roll goes
  _target = std::min(stored == 0 ? _counter + model->step : stored, _lastStep);
  // A target behind the figure can't be walked to. The board is then placed at once, and the
  // callback still runs, as the roll would otherwise never end.
  if (_target >= _counter && _target > 0) return walk();
  place();
  _callback();
}

void MazeComp::walk() {
  if (_counter >= _target) return arrive();
  // The counter moves on before the figure does, so during a move it names the stone ahead.
  const Point next = _nodes[++_counter]->anchor();
  _avatar->move(next.x, next.y, {this, &MazeComp::walk});
}

void MazeComp::arrive() {
  if (DongfuModel::instance()->fightReport)
    return _avatar->playMonster({this, &MazeComp::startFight});
  // Has to come before `place`, which may rebuild the stones and moves the counter to the stored
  // step.
  _counter == _lastStep ? reset() : announceReward();
  place();
  _callback();
}

void MazeComp::reset() {
  DongfuModel::instance()->mazeInfo()->step = 0;
}

void MazeComp::startFight() {
  constexpr int NextLayer = 1509, Lost = 1510;
  const Ref<DongfuModel> model = DongfuModel::instance();
  const bool closesLayer = _counter == _lastStep;
  // Taken out of the model, so that the next arrival does not fight the same battle again.
  const Ref<FightReport> report = std::exchange(model->fightReport, nullptr);
  const EstateFight fight{.type = EstateFight::MAZE,
                          .wonTip = closesLayer ? textOf(NextLayer) : "",
                          .lostTip = textOf(Lost),
                          .step = _nodes[_counter]->data()};
  if (closesLayer) reset();
  // Lets the page end its roll and close the touch cover before the fight is played.
  _callback();
  if (report) fight.play(report);
}

// The reward

void MazeComp::announceReward() {
  constexpr int Found = 1508;
  const std::optional<ItemInfo> goods = ItemUtil::getItemInfo(_nodes[_counter]->data()->reward);
  if (!goods) return;
  if (!goods->name.empty()) TipsView::showTips(textOf(Found, goods->name + "x" + goods->num));
  if (!goods->source.empty())
    Managers::loaders().load(Paths{goods->source}, {this, &MazeComp::flyReward, goods->source});
}

void MazeComp::flyReward(const std::string& icon) {
  constexpr double Inset = 10;
  _reward->setSource(icon);
  // Measured from the feet in the middle of the figure: at x 300 the icon starts at 300 - 62 + 10
  // = 248.
  _reward->setPosition(_avatar->x() - MazeAvatar::WIDTH / 2.0 + Inset, _avatar->y());
  _reward->setVisible(true);
  _flight->updateTween(_reward, EffectDataType::DONGFU_GET_REWARD_ITERM);
  _flight->gotoAndPlay(0);
  _avatar->playGetReward();
}

}  // namespace features::estate
