/*
 * Keeps the elements of a rich text in a table by position, apart from the layer that displays
 * them. A change of the table by `insertElement` or `adjustElementsIndex` is not seen until
 * `update` is called and its redraw has run.
 */
#pragma once

#include <map>

#include "runtime/display/Container.h"
#include "ui/richtext/IRichTextRender.h"

namespace ui {

/// The element layer. Only the elements of the visible lines are on the display.
class EleRender : public runtime::Counted, public IRichTextELERender {
 public:
  // Elements let touches through until `setInteract(true)`.
  EleRender() { setInteract(false); }

  runtime::Node& render() override { return *_layer; }
  void clear() override;
  void destroy() override;

  IRichTextTXTRender* txtRender() const override { return _txtRender.get(); }
  void setTxtRender(IRichTextTXTRender* txtRender) override { _txtRender = txtRender; }
  bool interact() const override { return _layer->touchable(); }
  void setInteract(bool interact) override;
  int numElements() const override { return static_cast<int>(_elements.size()); }

  void update() override;
  runtime::Node* getElement(int index) const override;
  int getElementIndex(const runtime::Node* element) const override;
  bool adjustElementsIndex(int changeIndex, int changeLength) override;
  void insertElement(const core::Ref<runtime::Node>& element, int index) override {
    _elements.emplace(index, element);
  }
  void removeElement(int index) override;

 private:
  void redraw();
  void place(runtime::Node& element, int index);

  core::Ref<runtime::Container> _layer = core::make<runtime::Container>();
  // Weak, so this layer does not keep the text alive; users of it check for null.
  core::Weak<IRichTextTXTRender> _txtRender;
  // Owns the elements, also those off the display. The order by position lets `redraw` take the
  // visible ones as one range.
  std::map<int, core::Ref<runtime::Node>> _elements;
};

}  // namespace ui
