/*
 * Keeps the souls that nobody wears in a scrolling grid and lets a newly caught one fly to its
 * cell. expect() appends the soul and hides its cell, flyIn() sends a second render of it across,
 * and fly() moves that render once a frame. land() ends every such state: it stops the frame
 * handler, reveals the cell and drops the render, which is why rebuild() and append() call it
 * before they touch the list.
 */
#include "features/souls/SoulPile.h"

#include "features/souls/SoulLook.h"
#include "game/state/Pages.h"
#include "game/state/goods/souls/MuhonModel.h"
#include "game/widgets/Discard.h"
#include "game/widgets/lists/Lists.h"

namespace features::souls {
namespace {

class MuhonSoulInfoRender : public ListRow<Ref<Muhon>, VOptRenderBase> {
 public:
  MuhonSoulInfoRender() : ListRow("muhon.muhonSelectItem") {}

 private:
  void build() override { on(PointerEvent::Click, {this, &MuhonSoulInfoRender::openInfo}); }
  void show(const Ref<Muhon>& soul) override {
    SoulLook(soul).showIn(skin());
    skin().text("numTxt")->setText(std::to_string(soul->level));
  }
  void openInfo() { pages::soulInfo.open(row(), pages::SoulInfoMode::TYPE_STRENGTH); }
};

}  // namespace

SoulPile::SoulPile(const Rect& place)
    : _place(place),
      _roller(make<VOptExpandRoller>(
          make<VOptExpandCanvas>(classOf<MuhonSoulInfoRender>(), make<VOptLayout>(5, 4, 0)))) {
  _roller->setSize(place.width, place.height);
  addChild(_roller);
}

void SoulPile::rebuild() {
  // A soul that waits for its flight is noted before land() forgets it, and its cell is hidden
  // again once the list is new. One already in the air just lands. hideLast() takes the last cell,
  // so the model has to list the waiting soul last.
  const Ref<Muhon> caught = _flyer ? nullptr : _expected;
  land();
  const Ref<MuhonModel> model = MuhonModel::instance();
  const auto free = make<List>();
  for (double id : model->huntMuhonIdsArr()) {
    if (const Ref<Muhon> soul = model->getMuhonById(id); !isWorn(*soul)) free->push(soul);
  }
  _roller->setDataProvider(free);
  scrollToEnd();
  if (caught) hideLast(caught);
}

void SoulPile::append(const std::vector<Ref<Muhon>>& souls) {
  land();
  _roller->expandData(listOf(souls)->items);
  scrollToEnd();
}

void SoulPile::scrollToEnd() {
  // A canvas shorter than the window would give a negative offset. 500 of canvas in a window of
  // 300 scrolls to 200.
  _roller->setPosition(std::max(0.0, _roller->canvas()->height() - _place.height));
}

Ref<VOptRenderBase> SoulPile::lastCell() const {
  return _roller->getItem(_roller->canvas()->numChildren() - 1);
}

void SoulPile::expect(const Ref<Muhon>& soul) {
  append({soul});
  hideLast(soul);
}

void SoulPile::hideLast(const Ref<Muhon>& soul) {
  _waitingCell = lastCell();
  if (!_waitingCell) return;
  _expected = soul;
  _waitingCell->setAlpha(0);
}

void SoulPile::flyIn(Point from) {
  if (!_expected || _flyer) return;
  addChild(_flyer = make<MuhonSoulInfoRender>());
  _flyer->holdData(_expected);
  _flyer->setShown(true);
  _from = {from.x - x(), from.y - y()};
  _framesFlown = 0;
  on(Event::Frame, {this, &SoulPile::fly});
  fly();
}

void SoulPile::fly() {
  constexpr double FirstScale = 0.2, FirstAlpha = 0.5;
  if (_framesFlown >= MOVE_COUNT) return land();
  // Steps 0 to 7 are drawn and the next call lands. At step 7 the way is 7/8 but the growth 7/7,
  // so the render is full and opaque just before the real cell replaces it.
  const double way = 1.0 * _framesFlown / MOVE_COUNT, grown = 1.0 * _framesFlown / (MOVE_COUNT - 1);
  const Point to{_waitingCell->x(), _waitingCell->y() - _roller->position()};
  _flyer->setPosition(std::lerp(_from.x, to.x, way), std::lerp(_from.y, to.y, way));
  _flyer->setScale(std::lerp(FirstScale, 1.0, grown));
  _flyer->setAlpha(std::lerp(FirstAlpha, 1.0, grown));
  ++_framesFlown;
}

void SoulPile::land() {
  off(Event::Frame, {this, &SoulPile::fly});
  _expected = nullptr;
  if (const auto cell = std::exchange(_waitingCell, nullptr)) cell->setAlpha(1);
  discard(_flyer);
}

}  // namespace features::souls
