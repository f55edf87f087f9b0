/*
 * Rewrites a described element into plain elements without looks, loops or braces. Expansion walks
 * the source tree recursively and appends to a target tree: a loop visits its children once a
 * round with a scope of its own, a look puts its element in the place of its use, and other
 * elements are copied with resolved attributes. Once the problems are full the walk ends early and
 * the target is incomplete, so callers must check for problems before they use it.
 */
#include "runtime/symbols/Looks.h"

#include <algorithm>
#include <cmath>

#include "runtime/objects/Numbers.h"
#include "runtime/symbols/Element.h"

namespace runtime::symbols {
namespace {

// Expansion searches the looks before it copies an element, so a look called "clip" would take the
// place of the plain clip.
constexpr std::string_view PlainNames[] = {"each",  "clip",    "frame", "text", "picture",
                                           "area",  "use",     "box",   "oval", "path",
                                           "ridge", "letters", "group", "look", "color"};
constexpr int MostElements = 20000;  // in one symbol
// This also ends a look that uses itself, directly or through another one.
constexpr int MostNested = 40;
constexpr int MostRounds = 1000;

std::string resolved(pugi::xml_node element, pugi::xml_attribute attribute, const Scope& scope,
                     Problems& problems) {
  if (problems.full()) return {};
  const std::string_view written = attribute.value();
  std::optional<std::string> value =
      written.size() <= Scope::MostText ? scope.resolve(written) : std::nullopt;
  // Both the text read and the text produced are paid for, since a short attribute can grow long
  // through its names.
  problems.spend(static_cast<double>(written.size() + (value ? value->size() : 0)));
  if (value && value->size() <= Scope::MostText) return *value;
  problems.add(std::string("<") + element.name() + "> cannot read " + attribute.name() + "=\"" +
               std::string(attribute.value()).substr(0, 80) + "\"");
  return {};
}

// "1..4" gives the words 1, 2, 3 and 4; a range that runs downwards gives none.
std::vector<std::string> words(const std::string& text) {
  std::vector<std::string> all;
  std::size_t dots = text.find("..");
  double from = textToNumber(text.substr(0, dots));
  double to = dots == std::string::npos ? NAN : textToNumber(text.substr(dots + 2));
  // Without ".." the difference is not-a-number and the test fails, so the text is split at
  // blanks. The same happens to a range that is too long, such as "0..1000", which stays one word.
  if (to - from < MostRounds) {
    for (int i = 0; i <= to - from; ++i) all.push_back(numberToText(from + i));
    return all;
  }
  for (std::string_view word : splitWords(text)) all.emplace_back(word);
  return all;
}

void setAttribute(pugi::xml_node element, const char* name, const std::string& value) {
  pugi::xml_attribute attribute = element.attribute(name);
  if (!attribute) attribute = element.append_attribute(name);
  attribute.set_value(value.c_str());
}

/// The sum of two positions "x y". One that is none stays as it is, to be told later.
std::string shifted(std::string_view a, std::string_view b) {
  std::vector<std::string_view> from = splitWords(a), by = splitWords(b);
  if (from.empty() || by.empty()) return std::string(from.empty() ? b : a);
  // A single number counts for both directions: "10 20" and "5" give "15 25".
  double x = textToNumber(from.front()) + textToNumber(by.front());
  double y = textToNumber(from.back()) + textToNumber(by.back());
  if (std::isnan(x + y)) return std::string(b);
  return numberToText(x) + " " + numberToText(y);
}

bool isPlaceAttribute(std::string_view name) {
  return std::ranges::find(PlaceAttributes, name) != std::end(PlaceAttributes);
}

/// One run of `Looks::expand`.
class Expansion {
 public:
  Expansion(const Looks& looks, Problems& problems) : _looks(looks), _problems(problems) {}

  void element(pugi::xml_node source, const Scope& scope, pugi::xml_node target, int depth) {
    if (source.type() != pugi::node_element || _problems.full()) return;
    const auto attributes =
        static_cast<double>(std::distance(source.attributes_begin(), source.attributes_end()));
    // The square stands for setAttribute, which searches the attributes already written for each
    // new one.
    _problems.spend(Budget::Element + attributes * attributes);
    if (_problems.full()) return;
    if (++_count > MostElements || depth > MostNested) {
      return _problems.add(std::string("<") + source.name() +
                           "> is nested too deep or repeated too often");
    }
    if (std::string_view(source.name()) == "each") {
      // The children go straight into the target, so the loop leaves no element of its own.
      eachRound(source, scope, _problems,
                [&](const Scope& inner) { children(source, inner, target, depth); });
    } else if (pugi::xml_node look = _looks.find(source.name())) {
      useLook(look, source, scope, target, depth);
    } else {
      pugi::xml_node plain = target.append_child(source.name());
      for (pugi::xml_attribute attribute : source.attributes()) {
        setAttribute(plain, attribute.name(), resolved(source, attribute, scope, _problems));
      }
      children(source, scope, plain, depth);
    }
  }

 private:
  void children(pugi::xml_node source, const Scope& scope, pugi::xml_node target, int depth) {
    for (pugi::xml_node child : source.children()) element(child, scope, target, depth + 1);
  }

  void useLook(pugi::xml_node look, pugi::xml_node use, const Scope& scope, pugi::xml_node target,
               int depth) {
    Scope inner;
    for (pugi::xml_attribute parameter : look.attributes()) {
      if (std::string_view(parameter.name()) == "name") continue;
      pugi::xml_attribute given = use.attribute(parameter.name());
      // Given values are resolved in the scope of the use, defaults in the scope being filled. A
      // default may thus build on parameters listed before it: after w="100", h="{w/2}" becomes
      // 50.
      inner.set(parameter.name(), given ? resolved(use, given, scope, _problems)
                                        : resolved(look, parameter, inner, _problems));
    }
    element(look.first_child(), inner, target, depth + 1);
    pugi::xml_node root = target.last_child();
    for (pugi::xml_attribute given : use.attributes()) {
      std::string_view name = given.name();
      // Parameters have been used up above. The name passes although the look has such an
      // attribute too, because there it is the name of the look itself.
      if (look.attribute(given.name()) && name != "name") continue;
      if (!isPlaceAttribute(name)) {
        _problems.add(std::string("<") + use.name() + "> takes no " + given.name());
        continue;
      }
      std::string value = resolved(use, given, scope, _problems);
      // A position is added to the one that the look's element has; the other place attributes
      // replace what is there.
      setAttribute(root, given.name(),
                   name == "at" ? shifted(root.attribute("at").value(), value) : value);
    }
  }

  const Looks& _looks;
  Problems& _problems;
  int _count = 0;
};

}  // namespace

void eachRound(pugi::xml_node each, const Scope& scope, Problems& problems,
               const std::function<void(const Scope&)>& visit) {
  std::vector<std::vector<std::string>> lists;
  for (pugi::xml_attribute attribute : each.attributes()) {
    // Lists are resolved in the outer scope, so one list cannot refer to another of the same
    // element.
    lists.push_back(words(resolved(each, attribute, scope, problems)));
    if (lists.back().size() != lists.front().size()) {
      return problems.add("<each> has lists of unequal length");
    }
  }
  std::size_t rounds = lists.empty() ? 0 : lists.front().size();
  for (std::size_t round = 0; round < rounds && !problems.full(); ++round) {
    // Pays for the copy of the scope and for the searches by name when the round's values are set.
    problems.spend(Budget::Element + scope.size() +
                   static_cast<double>(lists.size() * lists.size()));
    // A fresh copy keeps the values of one round out of the next round and out of the caller's
    // scope.
    Scope inner = scope;
    auto list = lists.begin();
    for (pugi::xml_attribute attribute : each.attributes())
      inner.set(attribute.name(), (*list++)[round]);
    visit(inner);
  }
}

void Looks::define(pugi::xml_node look, Problems& problems) {
  std::string name = look.attribute("name").value();
  if (std::ranges::find(PlainNames, name) != std::end(PlainNames)) {
    return problems.add("<look> cannot be called " + name + ", which has a meaning already");
  }
  // useLook expands just the first child and puts the place attributes on one root, so there must
  // be exactly one element.
  if (look.first_child().type() != pugi::node_element || look.first_child().next_sibling()) {
    return problems.add("<look> " + name + " needs one element");
  }
  _looks[name] = look;
}

pugi::xml_node Looks::find(std::string_view name) const {
  auto found = _looks.find(name);
  return found == _looks.end() ? pugi::xml_node() : found->second;
}

void Looks::expand(pugi::xml_node element, const Scope& scope, pugi::xml_node target,
                   Problems& problems) const {
  // A new Expansion starts counting at zero, so the limit on elements holds for each call by
  // itself.
  Expansion(*this, problems).element(element, scope, target, 0);
}

}  // namespace runtime::symbols
