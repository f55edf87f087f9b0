/*
 * Runs the hunt page as a loop between the buttons, the model and the animations. A tap goes
 * through `hunt`, which sends the request and sets `_isHuntSend`; the answer comes back as
 * `updateView` for realm and prices, then `updateMuhon` for the souls. A single catch plays the
 * effect of its quality, and `caught` then turns the ladder and lets the soul fly to the pile.
 * Several at once go straight into the pile. The model's `oneMuhonMove` tells a fresh catch from
 * any other change of the souls.
 */
#include "features/souls/MuhonHuntView.h"

#include "data/types/ResPath.h"
#include "features/souls/HuntRules.h"
#include "features/souls/SoulLook.h"
#include "game/state/Texts.h"
#include "game/state/goods/GoodsTypes.h"
#include "game/state/goods/rules/Properties.h"
#include "game/state/player/PlayerAttributeKeys.h"
#include "runtime/devices/Device.h"

namespace features::souls {
namespace {

// Ties each button to its kind of hunt, both for wiring the taps and for paling the buttons, so
// the names must match the skin's parts.
constexpr std::pair<const char*, int> Hunts[] = {{"getSoulBtn", HuntType::ORDINARY},
                                                 {"getTenBtn", HuntType::TENCATCH},
                                                 {"getPurleBtn", HuntType::PURPLE},
                                                 {"getBlueBtn", HuntType::BLUE}};

/// A realm, in a glow that pulses out of step with the others'.
class MuhonHuntBallItem : public View {
 public:
  explicit MuhonHuntBallItem(int quality)
      : _skin(*this, "muhon.muhonQuality" + std::to_string(quality)) {
    constexpr int BeforeFirstGlow = 70;
    _skin.replace("glow", _glow);
    // Glow ids follow the quality: 71 for quality 1, 75 for quality 5.
    _glow->updateAnt("ui", BeforeFirstGlow + quality);
    _glow->setLoop(true);
    _glow->addEnterFrameScript(0, {this, &MuhonHuntBallItem::scatter});
    _glow->play();
    on(Event::Frame, {this, &MuhonHuntBallItem::showName});
  }
  double width() const override { return _size.width * scaleX(); }
  double height() const override { return _size.height * scaleY(); }

 private:
  /// The far realms stand too close together for their names.
  void showName() {
    constexpr double FarScale = 0.75;
    _skin.show("realm", scaleX() > FarScale);
  }

  // Removes itself before it jumps; otherwise each return to frame 0 would throw the loop to
  // another random frame.
  void scatter() {
    _glow->removeAllEnterFrameScript();
    _glow->gotoAndPlay(toInt32(randomNumber() * _glow->totalFrames()));
  }

  const Skin _skin;
  // Measured once, before the constructor's body puts the glow in, so the glow does not count in
  // the size. It reads `_skin` and must stay declared after it.
  const Rect _size = _skin.root()->bounds();
  const Ref<EAnt> _glow = make<EAnt>();
};

}  // namespace

MuhonHuntView::MuhonHuntView() {
  _skin.background(UI_BG::MUHON_HUNT_BG);
  for (const auto& [button, kind] : Hunts)
    _bottom.button(button, {this, &MuhonHuntView::hunt, kind});
  buildLadder();
  buildCatchEffects();
  _pile = _skin.widget<SoulPile>("positionTxt", _skin.area("positionTxt"));
  // Drops a catch left over from before this page existed, so that the next change of the souls is
  // not played as a new one.
  MuhonModel::instance()->oneMuhonMove = false;
  // Needs the ladder, and `rebuild` needs the pile, so both come after the building. As no hunt
  // has been sent yet, the ladder jumps to the realm instead of turning.
  MuhonHuntView::updateView();
  _pile->rebuild();
}

void MuhonHuntView::buildLadder() {
  constexpr std::array Bends{-20, -10, 0, 15};
  const auto ball = [this](int quality) {
    const auto made = make<MuhonHuntBallItem>(quality);
    made->on(PointerEvent::Click, {this, &MuhonHuntView::ballTapped, quality});
    return made;
  };
  _ladder = _skin.widget<BendMoveComp>("ladder", MUHON_COUNT, ball, 50, 640, 100, 0.1);
  // Index 0 gets -20, 1 gets -10, 2 gets 0 and 3 gets 15.
  for (int pair = 0; int bend : Bends) _ladder->correctPointByIndex(pair++, 0, bend);
  _ladder->gotoItemIndex(0);
}

void MuhonHuntView::buildCatchEffects() {
  constexpr int FirstCatch = 77;
  for (int i = 0; i < MUHON_COUNT; ++i) {
    const Ref<EAnt> effect = _catchEffects.emplace_back(make<EAnt>());
    // Effect ids run from 77 for quality 1 to 81 for quality 5, while the vector counts from 0:
    // quality 3 has id 79 at index 2.
    effect->updateAnt("ui", FirstCatch + i);
    effect->addCompleteScript({this, &MuhonHuntView::caught});
    effect->setVisible(false);
    _skin.part("effects")->addChild(effect);
  }
}

void MuhonHuntView::updateView() {
  constexpr int BlueHuntsLeft = 5008;
  const Ref<MuhonModel> model = MuhonModel::instance();
  showPrices();
  _bottom.text("soulgetTxt")->setHtmlText(countdownLine());
  _bottom.text("vipTimesTxt")->setHtmlText(textOf(BlueHuntsLeft, blueHuntsLeft()));
  _bottom.button("getBlueBtn")->setEnabled(blueHuntsLeft() > 0);
  _bottom.button("getPurleBtn")->setEnabled(model->canCallPurpleMuhon);
  for (const auto& [button, kind] : Hunts)
    _bottom.button(button)->setPale(obstacleToHunt(kind).has_value());

  // The flag is used up here, so one sent hunt accounts for one update. Without it the realm is
  // merely shown: realm 3 puts index 2 in place at once.
  if (!std::exchange(_isHuntSend, false)) return _ladder->gotoItemIndex(model->muhonQuility - 1);
  // A turn still under way is brought to its end first, so that the next one starts from a resting
  // place.
  if (_ladder->isMoving()) {
    _ladder->stopMoveEffect();
    _ladder->gotoItemIndex(_ladder->destinateIndex());
  }
  // Other hunts with a result leave the turn to `updateMuhon`, which makes it once the catch has
  // been shown.
  if (model->muhonHuntType == HuntType::BLUE || model->muhonHuntResult.empty()) turnLadder();
}

// A row that is not found leaves its price text as it was.
void MuhonHuntView::showPrices() {
  if (const auto row = realmRow(MuhonModel::instance()->muhonQuility))
    _bottom.text("silverTxt")->setHtmlText(priceText(PlayerAttributeKeys::SILVER, row->costSilver));
  if (const auto row = LocalDataMgr::getCfg<MuhonRealmConfig>(MuhonRealmType::BUY_PRUPLE))
    _bottom.text("goldTxt_1")->setHtmlText(priceText(PlayerAttributeKeys::GOLDEN, row->costGolden));
  if (const auto row = LocalDataMgr::getCfg<MuhonRealmConfig>(MuhonRealmType::BLIGHT_BLUE))
    _bottom.text("goldTxt_0")->setHtmlText(priceText(PlayerAttributeKeys::GOLDEN, row->costGolden));
}

void MuhonHuntView::hunt(int kind) {
  constexpr int Busy = 22;
  // A new hunt has to wait for the turn and for the expected soul, since both belong to the catch
  // before it.
  if (_ladder->isMoving() || _pile->isExpecting()) return TipsView::showTips(textOf(Busy));
  if (tryHunt(kind)) _isHuntSend = true;
}

// Only the ball of the reached realm hunts; taps on the others do nothing.
void MuhonHuntView::ballTapped(int quality) {
  if (quality == MuhonModel::instance()->muhonQuility) hunt(HuntType::ORDINARY);
}

void MuhonHuntView::updateMuhon() {
  const Ref<MuhonModel> model = MuhonModel::instance();
  const Muhons& result = model->muhonHuntResult;
  // The exchange comes first in the condition so that the flag is cleared even when the result is
  // empty. With no fresh catch the pile is built anew, without animation.
  if (!std::exchange(model->oneMuhonMove, false) || result.empty()) return _pile->rebuild();
  if (result.size() == 1) return catchOne(result.front());
  _pile->append(result);
  turnLadder();
}

void MuhonHuntView::catchOne(const Ref<Muhon>& soul) {
  // The pile must know of the soul before the effect ends, because `caught` then tells it to fly
  // in.
  _pile->expect(soul);
  const int quality = SoulLook(soul).row->quality;
  for (int each = 1; const Ref<EAnt>& effect : _catchEffects) {
    effect->stop();
    effect->setVisible(each++ == quality);
  }
  // A quality outside 1 to 5 has no effect whose end could call `caught`, so it is called
  // directly. Otherwise the pile would go on waiting and `hunt` would refuse further hunts.
  if (quality < 1 || quality > MUHON_COUNT) return caught();
  _catchEffects[quality - 1]->gotoAndPlay(0);
}

void MuhonHuntView::caught() {
  for (const Ref<EAnt>& effect : _catchEffects) effect->setVisible(false);
  turnLadder();
  _pile->flyIn({_skin.part("effects")->x(), _skin.part("effects")->y()});
}

void MuhonHuntView::turnLadder() {
  _ladder->moveToItemIndex(MuhonModel::instance()->muhonQuility - 1);
}

}  // namespace features::souls
