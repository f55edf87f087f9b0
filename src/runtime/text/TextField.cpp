/*
 * Holds a styled text in a box and answers for its size, lines, scrolling and drawing. Setters
 * change the shared content and call `contentChanged`, which drops the layout; `layout` builds it
 * again when something next asks for it. With automatic size that step also writes the box's width
 * or height back, so these are current only after `layout` has run. `textOrigin` leads from the
 * layout's coordinates to those of the field, for hit tests as well as for painting.
 */
#include "runtime/text/TextField.h"

#include <algorithm>
#include <cmath>

#include "runtime/display/Painter.h"
#include "runtime/objects/Numbers.h"
#include "runtime/text/Html.h"
#include "runtime/text/TextFieldContent.h"

namespace runtime {

TextField::TextField() : _content(std::make_unique<Content>()) {}
// The header only declares Content, so the destructor that deletes it has to stand where the type
// is complete.
TextField::~TextField() = default;

// Content

int TextField::length() const {
  return _content->text.size();
}
std::string TextField::text() const {
  return toUtf8(_content->text.units());
}

void TextField::setText(const std::string& text) {
  StyledText next;
  next.append(shownUnits(text), _content->format);
  setContent(std::move(next));
}

std::string TextField::htmlText() const {
  return writeHtml(_content->text, _content->format);
}

void TextField::setHtmlText(const std::string& html) {
  setContent(readHtml(html, _content->format));
  listenToLinks();
}

void TextField::setContent(StyledText text) {
  // The same units in the same formats change nothing, so the caret and selection stay where they
  // are. Otherwise both go to the end of the new text.
  if (text == _content->text) return;
  _content->text = std::move(text);
  _content->anchor = _content->caret = length();
  contentChanged();
}

void TextField::appendText(const std::string& text) {
  replaceText(length(), length(), text);
}

void TextField::replaceText(int begin, int end, const std::string& text) {
  Content& content = *_content;
  std::u16string units = shownUnits(text);
  begin = std::clamp(begin, 0, length());
  // Clamped from `begin` on, so an end that lies before it turns the call into an insertion.
  end = std::clamp(end, begin, length());
  if (units.empty() && begin == end) return;
  content.text.replace(begin, end, units, content.format);
  for (int* place : {&content.anchor, &content.caret}) {
    // Replacing 2 to 5 by one unit moves a caret at 7 to 5. One at 3, inside the removed part,
    // lands at 3, behind the new unit; one at 2 stays.
    if (*place > begin) *place = std::max(begin, *place - end + begin) + int(units.size());
  }
  contentChanged();
}

/// Called for every change of what the layout depends on.
void TextField::contentChanged() {
  Content& content = *_content;
  content.layout = nullptr;
  if (content.autoSize == AutoSize::None) return lookChanged();
  areaChanged();
  if (!content.growsWide() || content.autoSize == AutoSize::Left) return;
  // The old width has to be read before `layout` overwrites it. From 100 to 60 the shift is 40,
  // which keeps the right edge in place, or 20 for the middle. It runs along the field's own x
  // axis, hence both matrix entries.
  double before = content.width;
  layout();
  double shift = before - content.width;
  if (content.autoSize == AutoSize::Center) shift /= 2;
  if (shift == 0) return;
  Node::setX(matrix().tx + matrix().a * shift);
  Node::setY(matrix().ty + matrix().b * shift);
}

const TextLayout& TextField::layout() const {
  Content& content = *_content;
  // The reference that callers get holds until the next `contentChanged`.
  if (content.layout) return *content.layout;
  TextLayout::Box box{.wrap = content.wordWrap,
                      .embedded = content.embedFonts,
                      .hidden = content.hidden,
                      .typed = content.editable};
  if (!content.growsWide()) box.width = content.innerWidth();
  content.layout = std::make_unique<TextLayout>(content.text, content.format, box);
  if (content.growsWide()) content.width = content.layout->width() + 2 * Gutter;
  if (content.autoSize != AutoSize::None)
    content.height = content.topMargin + content.layout->height() + 2 * Gutter;
  return *content.layout;
}

// Look

const TextFormat& TextField::defaultTextFormat() const {
  return _content->format;
}

void TextField::setDefaultTextFormat(const TextFormat& format) {
  TextFormat next = _content->format.with(format);
  if (next == _content->format) return;
  _content->format = std::move(next);
  contentChanged();
}

void TextField::setTextFormat(const TextFormat& format, int begin, int end) {
  if (end < 0) end = length();
  _content->text.apply(format, std::clamp(begin, 0, length()), std::min(end, length()));
  listenToLinks();
  contentChanged();
}

TextFormat TextField::getTextFormat(int begin, int end) const {
  const StyledText& text = _content->text;
  if (end < 0 || end > length()) end = length();
  begin = std::max(begin, 0);
  if (begin >= end) return _content->format;
  TextFormat common = *text.formatAt(begin);
  // A run counts if it overlaps the range: with ends 3 and 6, the range 3 to 5 takes only the
  // second. `at` moves on for skipped runs too, as it is where the next one begins.
  for (int at = begin; const StyledText::Run& run : text.runs()) {
    if (run.end > begin && at < end) common = common.commonWith(run.format);
    at = run.end;
  }
  return common;
}

std::uint32_t TextField::textColor() const {
  return *_content->format.color;
}

void TextField::setTextColor(std::uint32_t color) {
  setDefaultTextFormat({.color = color});
  setTextFormat({.color = color});
}

bool TextField::embedFonts() const {
  return _content->embedFonts;
}
void TextField::setEmbedFonts(bool embed) {
  change(_content->embedFonts, embed);
}

// Box

void TextField::setWidth(double width) {
  // The width is meant as seen from the parent: 200 at a scale of 2 stores 100. A scale of 0 gives
  // infinity or no number, which `setSide` turns away.
  setSide(_content->width, width / std::abs(scaleX()));
}
void TextField::setHeight(double height) {
  setSide(_content->height, height / std::abs(scaleY()));
}

void TextField::setSide(double& side, double size) {
  if (!std::isfinite(size) || size < 0 || side == size) return;
  side = size;
  // Needed here because `contentChanged` reports only a new look when the size is not automatic.
  areaChanged();
  contentChanged();
}

TextField::AutoSize TextField::autoSize() const {
  return _content->autoSize;
}
void TextField::setAutoSize(AutoSize autoSize) {
  change(_content->autoSize, autoSize);
}
void TextField::setTopMargin(double margin) {
  change(_content->topMargin, margin);
}
bool TextField::multiline() const {
  return _content->multiline;
}
void TextField::setMultiline(bool multiline) {
  _content->multiline = multiline;
}
bool TextField::wordWrap() const {
  return _content->wordWrap;
}
void TextField::setWordWrap(bool wrap) {
  change(_content->wordWrap, wrap);
}
bool TextField::shrinks() const {
  return _content->shrinks;
}
void TextField::setShrinks(bool shrinks) {
  change(_content->shrinks, shrinks);
}

Rect TextField::contentBounds() const {
  // An automatic size is written by `layout`, so it must run before the sides are read.
  if (_content->autoSize != AutoSize::None) layout();
  return {0, 0, _content->width, _content->height};
}

// Metrics

double TextField::textWidth() const {
  return layout().width();
}
double TextField::textHeight() const {
  return layout().height();
}
int TextField::numLines() const {
  return static_cast<int>(layout().lines().size());
}

TextField::LineMetrics TextField::getLineMetrics(int line) const {
  if (line < 0 || line >= numLines()) return {};
  const TextLayout::Line& found = layout().lines()[line];
  double height = found.ascent + found.descent + found.leading;
  return {found.x + Gutter, found.width, height, found.ascent, found.descent, found.leading};
}

int TextField::getLineOffset(int line) const {
  return line < 0 || line >= numLines() ? -1 : layout().lines()[line].begin;
}

int TextField::getLineLength(int line) const {
  if (line < 0 || line >= numLines()) return 0;
  return layout().lines()[line].end - layout().lines()[line].begin;
}

int TextField::getLineIndexOfChar(int index) const {
  return index < 0 || index >= length() ? -1 : layout().lineOf(index);
}

std::optional<Rect> TextField::getCharBoundaries(int index) const {
  if (index < 0 || index >= length()) return std::nullopt;
  Rect cell = layout().cell(index);
  Point origin = textOrigin();
  return Rect{cell.x + origin.x, cell.y + origin.y, cell.width, cell.height};
}

int TextField::getCharIndexAtPoint(Point point) const {
  Point origin = textOrigin();
  return layout().characterAt({point.x - origin.x, point.y - origin.y});
}

/// Where the first line's top left corner is; outside the box when the text is scrolled.
Point TextField::textOrigin() const {
  // Moves the first visible line to the top: if it lies at y 40 and there is no margin, the origin
  // is at 2 - 40 = -38. This counts on a layout with at least one line, even for an empty text.
  return {Gutter - _content->scrollH,
          Gutter + _content->topMargin - layout().lines()[scrollV() - 1].y};
}

// Scrolling

int TextField::scrollV() const {
  // The upper limit is applied on reading, as it changes with the text; the stored line stays as
  // it was set.
  return std::min(_content->scrollV, maxScrollV());
}

void TextField::setScrollV(int line) {
  if (std::exchange(_content->scrollV, std::max(line, 1)) != line) lookChanged();
}

int TextField::bottomScrollV() const {
  const std::vector<TextLayout::Line>& lines = layout().lines();
  int first = scrollV();
  double bottom = lines[first - 1].y + _content->innerHeight();
  auto beyond = std::ranges::upper_bound(lines, bottom, {}, &TextLayout::Line::bottom);
  return std::max(first, static_cast<int>(beyond - lines.begin()));
}

int TextField::maxScrollV() const {
  const std::vector<TextLayout::Line>& lines = layout().lines();
  // Finds the first line from which the rest fits. Five lines of 10 with room for 25 give a top of
  // 25; the next line begins at 30, so the answer is 4. If even the last line is too high, the
  // limit is that line.
  double top = lines.back().bottom() - _content->innerHeight();
  auto first = std::ranges::lower_bound(lines, top, {}, &TextLayout::Line::y);
  return std::min(static_cast<int>(first - lines.begin()) + 1, numLines());
}

// Drawing

void TextField::paint(Painter& painter) const {
  const Content& content = *_content;
  const TextLayout& text = layout();
  Point origin = textOrigin();
  cairo_t* context = painter.context();
  if (content.shrinks && text.width() > content.innerWidth()) return paintSmaller(painter);
  bool overflows = text.width() > content.innerWidth() || text.height() > content.innerHeight();
  if (overflows) {
    cairo_save(context);
    cairo_rectangle(context, 0, 0, content.width, content.height);
    cairo_clip(context);
  }
  cairo_translate(context, origin.x, origin.y);
  if (content.focused) paintSelection(painter, context);
  // Of a line that is cut off nothing is shown unless it is the greater part.
  auto middle = [](const TextLayout::Line& line) { return (line.y + line.bottom()) / 2; };
  // In a box 50 high with the origin at 2, the edge is at 48 in the layout. Lines of 20 have their
  // middles at 10, 30 and 50, so the third is left out; a height of 54 would show it. The first
  // visible line is drawn in any case.
  auto below = std::ranges::upper_bound(text.lines(), content.height - origin.y, {}, middle);
  int first = scrollV() - 1, end = static_cast<int>(below - text.lines().begin());
  text.draw(painter, context, first, std::max(first + 1, end));
  if (overflows) cairo_restore(context);
}

/// As wide as the box, in the middle of the height that the text has.
void TextField::paintSmaller(Painter& painter) const {
  const TextLayout& text = layout();
  const double scale = _content->innerWidth() / text.width();
  // Without room inside the box there is nothing to draw, and a scale of 0 would put the cairo
  // context into an error state.
  if (scale <= 0) return;
  cairo_t* context = painter.context();
  cairo_save(context);
  // At half size a text 20 high takes up 10, so it starts 5 lower to stay in the middle.
  cairo_translate(context, Gutter, Gutter + _content->topMargin + text.height() * (1 - scale) / 2);
  cairo_scale(context, scale, scale);
  text.draw(painter, context, 0, numLines());
  cairo_restore(context);
}

}  // namespace runtime
