#pragma once

#include <functional>
#include <map>
#include <memory>

#include "runtime/symbols/Looks.h"
#include "runtime/symbols/Parts.h"

namespace runtime::symbols {

/// Makes symbols of plain elements. Equal elements become one symbol, so that equal pictures share
/// their pixels and a part written alike on two frames of a clip is one object.
class Builder {
 public:
  /// Another symbol by its name; nothing when there is none or when it is being built itself.
  using Find = std::function<Ref<const Symbol>(std::string_view name)>;

  Builder(std::shared_ptr<const Palette> palette, Find find)
      : _palette(std::move(palette)), _find(std::move(find)) {}

  /// Nothing when something is wrong. The element is used up.
  Ref<const Symbol> build(pugi::xml_node element, Problems& problems);

 private:
  using Make = Ref<const Symbol> (Builder::*)(const Element&);

  struct Part {
    ClipFrames::Part kind;
    ClipFrames::Place place;
  };
  /// Parts of a clip that stand on one `<frame>`, or on every frame.
  struct Layer {
    pugi::xml_node frame;
    std::vector<Part> parts;
  };

  Ref<const Symbol> symbol(const Element& element);
  std::vector<Part> parts(const std::vector<pugi::xml_node>& elements);
  Ref<const Symbol> clip(const Element& element);
  Ref<ClipFrames> arranged(const std::vector<Layer>& layers,
                           const std::vector<pugi::xml_node>& shown);
  Ref<const Symbol> text(const Element& element);
  Ref<const Symbol> picture(const Element& element);
  Ref<const Symbol> area(const Element& element);
  Ref<const Symbol> use(const Element& element);
  TextFormat format(const Element& element) const;

  std::shared_ptr<const Palette> _palette;
  Find _find;
  std::map<std::string, Ref<const Symbol>> _made;  // by source text
  Problems* _problems = nullptr;
};

}  // namespace runtime::symbols
