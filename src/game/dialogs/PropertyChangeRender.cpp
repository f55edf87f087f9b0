/*
 * Lays out one changed value as a row of pictures. setData replaces the previous line with an
 * empty one and resets the measures; show then appends arrow, property name, sign and digits from
 * left to right through append, which widens _width and raises _height as it goes. Vertical
 * placement comes last, since it needs the final height.
 */
#include "game/dialogs/PropertyChangeRender.h"

#include "game/widgets/Discard.h"
#include "game/widgets/numbers/NumberComp.h"
#include "runtime/symbols/SymbolLibrary.h"

namespace game {

// numberToFixed gives five decimals, so a point stops the trimming of zeros: 2.5 becomes
// "2.50000", then "2.5", split into "2" and "5"; 10 becomes "10." and has an empty fraction.
PropertyChangeRender::Digits PropertyChangeRender::digitsOf(double value) {
  constexpr int Decimals = 5;
  std::string text = numberToFixed(std::abs(value), Decimals);
  text.erase(text.find_last_not_of('0') + 1);
  const std::size_t point = text.find('.');
  return {text.substr(0, point), point == text.npos ? "" : text.substr(point + 1)};
}

void PropertyChangeRender::setData(const Value& data) {
  RenderBase::setData(data);
  discard(_line);
  addChild(_line = make<View>());
  _width = _height = 0;
  if (const auto change = unbox<PropertyChangeData>(data)) show(*change);
}

void PropertyChangeRender::show(const PropertyChangeData& change) {
  constexpr double WordGap = 10, SignGap = 5, PointLift = 5, DigitsWidth = 500;
  const std::string sign = change.value > 0 ? "Add" : "Sub";
  const std::string prefix = "property.property" + sign;
  auto picture = [&](const std::string& name) -> Ref<Node> {
    return SymbolLibrary::program().createNode(prefix + name);
  };
  auto number = [&](const std::string& digits) {
    const auto made = make<NumberComp>(prefix + "Num", DigitsWidth);
    made->setDigits(digits);
    return made;
  };

  const Digits digits = digitsOf(change.value);
  append(picture("Arr"), 0);
  append(picture(change.key), WordGap);
  append(picture(sign), WordGap);
  append(number(digits.whole), SignGap);
  Ref<Node> point, fraction;
  if (!digits.fraction.empty()) {
    point = append(picture("Dian"), SignGap);
    fraction = append(number(digits.fraction), SignGap);
  }
  if (change.percent) append(picture("Per"), SignGap);

  // Only now is _height that of the tallest part, so centring could not happen inside append.
  for (const Ref<Node>& part : _line->children())
    part->setY(std::floor((_height - part->height()) / 2));
  // The point sits near the foot of the digits instead of the middle. A point exists only together
  // with a fraction.
  if (point) point->setY(fraction->y() + fraction->height() - PointLift - point->height());
}

Ref<Node> PropertyChangeRender::append(const Ref<Node>& part, double gap) {
  // A part without a picture is skipped together with its gap, so the next one moves up.
  if (!part) return nullptr;
  part->setX(_width + gap);
  _line->addChild(part);
  _width = part->x() + part->width();
  _height = std::max(_height, part->height());
  return part;
}

}  // namespace game
