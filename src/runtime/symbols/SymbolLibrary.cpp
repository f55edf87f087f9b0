/*
 * Keeps named symbols from one or more XML sources and builds them when they are asked for. add
 * parses a source, enters its looks, colours and symbols, and makes it the newest source only if
 * no problem came up. symbol expands an entry into plain elements and gives them to the Builder of
 * its source, which calls back into symbol for the symbols it needs. The result or its problems
 * stay in the entry for later calls. Sources form a chain through before, which unload follows
 * back to the last permanent one.
 */
#include "runtime/symbols/SymbolLibrary.h"

#include "runtime/formats/Compress.h"
#include "runtime/objects/OrderedMap.h"
#include "runtime/objects/Report.h"
#include "runtime/symbols/Builder.h"
#include "runtime/symbols/Builtin.h"
#include "runtime/text/Fonts.h"

namespace runtime {

using symbols::Builder;
using symbols::Looks;
using symbols::Palette;
using symbols::PictureSymbol;
using symbols::Problems;
using symbols::Scope;

namespace {

constexpr std::size_t MostBytes = 16 << 20;  // of a source
constexpr std::string_view PackedMark = "skins 1\n";

/// What one call of `load` brought. Its own looks and colours come before those loaded earlier.
struct Source : Counted {
  // The copied looks point into the documents of earlier sources, and this reference keeps those
  // documents alive.
  Ref<Source> before;  // whose looks this one knows too
  pugi::xml_document document;
  Looks looks;
  // One budget pays for defining the symbols of this source and later for building them.
  symbols::Budget budget;
  std::shared_ptr<Palette> palette = std::make_shared<Palette>();
  std::unique_ptr<Builder> builder;
};

struct Entry {
  // Keeps the document alive that the element below belongs to.
  Ref<Source> source;
  pugi::xml_node element;
  Scope scope;
  Ref<const Symbol> symbol = nullptr;
  Problems problems = Problems();  // why there is no symbol
  bool building = false;
};

Ref<Node> nodeOf(const Ref<const Symbol>& symbol) {
  Ref<Node> made = symbol ? symbol->make() : nullptr;
  // Clips are handed out standing still; playing them is up to the caller.
  if (auto* clip = dynamic_cast<Clip*>(made.get())) clip->stop();
  return made;
}

std::string parseMistake(std::string_view xml, const pugi::xml_parse_result& result) {
  auto line = std::ranges::count(xml.substr(0, static_cast<std::size_t>(result.offset)), '\n') + 1;
  return "line " + std::to_string(line) + ": " + result.description();
}

}  // namespace

struct SymbolLibrary::Content {
  OrderedMap<std::string, Entry> entries;
  Ref<Source> last;
  Ref<Source> builtin;  // the last one that stays for good
  int nested = 0;       // symbols that are being built for one another

  bool add(std::string_view xml, bool check, Problems& problems);
  Ref<Source> parse(std::string_view xml, Problems& problems);
  void define(const Ref<Source>& source, pugi::xml_node element, const Scope& scope,
              std::vector<std::string>& names, Problems& problems);
  Ref<const Symbol> symbol(std::string_view name, Problems& problems);
  Ref<const Symbol> wanted(std::string_view name);
};

// Success is judged by problems being empty, so it must be empty on entry. names collects only
// what this call entered, so a failure takes back its own entries and leaves earlier ones alone.
bool SymbolLibrary::Content::add(std::string_view xml, bool check, Problems& problems) {
  Ref<Source> source = parse(xml, problems);
  if (!source) return false;
  std::vector<std::string> names;
  Problems ofTheSource("", &source->budget);
  const auto defineAll = [&](auto& again, pugi::xml_node parent, const Scope& scope,
                             int depth) -> void {
    constexpr int DeepestEach = 3;
    for (pugi::xml_node element : parent) {
      // Three levels of nested loops are run; a loop inside the third goes to define like an
      // ordinary element.
      if (std::string_view(element.name()) != "each" || depth == DeepestEach) {
        define(source, element, scope, names, ofTheSource);
        continue;
      }
      symbols::eachRound(element, scope, ofTheSource,
                         [&](const Scope& round) { again(again, element, round, depth + 1); });
    }
  };
  defineAll(defineAll, source->document.child("skins"), {}, 0);
  problems.add(ofTheSource);
  // Symbols are built after everything is defined, so they may use looks and symbols that stand
  // further down in the source. Without check, mistakes in a symbol show when it is first wanted.
  for (std::size_t i = 0; check && i < names.size() && !problems.full(); ++i)
    symbol(names[i], problems);
  if (problems.empty()) {
    last = source;
  } else {
    for (const std::string& name : names) entries.remove(name);
  }
  return problems.empty();
}

Ref<Source> SymbolLibrary::Content::parse(std::string_view xml, Problems& problems) {
  auto source = make<Source>();
  if (xml.size() > MostBytes) {
    problems.add("the source is too long");
    return nullptr;
  }
  // load_buffer works on a copy, so the caller's text may go away after this call.
  pugi::xml_parse_result result = source->document.load_buffer(
      xml.data(), xml.size(), pugi::parse_default, pugi::encoding_utf8);
  if (!result || !source->document.child("skins")) {
    problems.add(result ? "there is no <skins>" : parseMistake(xml, result));
    return nullptr;
  }
  // Looks and colours are copied, so that new definitions do not change what symbols of the
  // earlier source are built from.
  if (last) {
    source->before = last;
    source->looks = last->looks;
    *source->palette = *last->palette;
  }
  // The callback keeps a pointer to this Content, which must therefore stay at its address as long
  // as the builder is used.
  source->builder = std::make_unique<Builder>(source->palette, [this](std::string_view name) {
    Problems ofItsOwn;  // told when that skin itself is asked for
    return symbol(name, ofItsOwn);
  });
  return source;
}

void SymbolLibrary::Content::define(const Ref<Source>& source, pugi::xml_node element,
                                    const Scope& scope, std::vector<std::string>& names,
                                    Problems& problems) {
  problems.spend(symbols::Budget::Symbol + scope.size());
  if (problems.full()) return;
  std::string_view kind = element.name();
  // In a loop the name can hold braces: n="1..3" with "gem{n}" gives gem1, gem2 and gem3. A name
  // that cannot be resolved is told as missing.
  std::string name = scope.resolve(element.attribute("name").value()).value_or("");
  if (name.empty()) {
    problems.add("<" + std::string(kind) + "> has no name");
  } else if (kind == "look") {
    source->looks.define(element, problems);
  } else if (kind == "color") {
    const char* value = element.attribute("value").value();
    // Colours are entered in the order of the source, so one can build only on those before it or
    // on those of earlier sources.
    if (!source->palette->define(name, value)) problems.add(name + " is no colour: " + value);
  } else if (!entries.contains(name)) {
    entries.put(name, {source, element, scope});
    names.push_back(name);
  } else if (entries.find(name)->source == source) {
    problems.add("\"" + name + "\" is there twice");
  }
}

/// Built when it is first asked for; nothing while that is under way.
Ref<const Symbol> SymbolLibrary::Content::symbol(std::string_view name, Problems& problems) {
  constexpr int MostNested = 40;
  Entry* entry = entries.find(std::string(name));
  // The building flag breaks circles in which a symbol needs itself, and the count bounds long
  // chains. Neither case stores anything in the entry, so it can still be built later.
  if (!entry || entry->building || nested >= MostNested) return nullptr;
  // An entry with problems is not tried again; its stored problems are told once more below.
  if (!entry->symbol && entry->problems.empty()) {
    ++nested;
    entry->building = true;
    entry->problems = Problems(std::string(name), &entry->source->budget);
    // This document lasts only for the block, so a symbol must not keep nodes of it.
    pugi::xml_document plain;
    entry->source->looks.expand(entry->element, entry->scope, plain, entry->problems);
    if (entry->problems.empty()) {
      entry->symbol = entry->source->builder->build(plain.first_child(), entry->problems);
    }
    entry->building = false;
    --nested;
  }
  problems.add(entry->problems);
  return entry->symbol;
}

Ref<const Symbol> SymbolLibrary::Content::wanted(std::string_view name) {
  Problems problems;
  Ref<const Symbol> found = symbol(name, problems);
  if (!problems.empty()) reportError(problems.text());
  // An unknown name leaves problems empty, so it needs a report of its own.
  if (!entries.contains(std::string(name))) reportMissing("skin", std::string(name));
  return found;
}

SymbolLibrary::SymbolLibrary() : _content(std::make_unique<Content>()) {
  // A static value registers the font once for the program, however many libraries are made.
  static const bool hasTitleFont =
      fonts::registerFont("title", "/usr/share/fonts/truetype/arphic-gkai00mp/gkai00mp.ttf",
                          /*withLatin*/ false);
  if (!hasTitleFont) reportError("The font of the titles is missing");
  if (!load(symbols::LooksXml)) reportError("looks.xml: " + _error);
  // unload stops at this source, so the common looks stay.
  _content->builtin = _content->last;
}

SymbolLibrary::~SymbolLibrary() = default;

SymbolLibrary& SymbolLibrary::program() {
  // The library is never deleted, so it can still be used while other static objects are
  // destroyed.
  static SymbolLibrary* library = [] {
    auto* made = new SymbolLibrary;
    Problems problems;
    made->_content->add(symbols::BuiltinXml, false, problems);
    // Moves the mark forward, so that unload keeps these symbols too.
    made->_content->builtin = made->_content->last;
    return made;
  }();
  return *library;
}

bool SymbolLibrary::load(std::string_view xml) {
  Problems problems;
  bool added = _content->add(xml, true, problems);
  _error = problems.text();
  return added;
}

bool SymbolLibrary::loadPacked(std::string_view bytes) {
  Problems problems;
  std::optional<std::string> xml;
  // A wrong mark leaves xml without a value, as does a failed inflation, so both end in the same
  // message. The limit bounds the size after unpacking.
  if (bytes.starts_with(PackedMark)) xml = inflated(bytes.substr(PackedMark.size()), MostBytes);
  if (!xml) problems.add("this is no packed library, or a damaged one");
  bool added = xml && _content->add(*xml, false, problems);
  _error = problems.text();
  return added;
}

void SymbolLibrary::unload() {
  auto& [entries, last, builtin, nested] = *_content;
  // Goes from the newest source to older ones. The loop ends because builtin was itself once the
  // newest and so lies in the chain.
  for (; last != builtin; last = last->before) {
    for (const std::string& name : entries.keys()) {
      if (entries.find(name)->source == last) entries.remove(name);
    }
  }
}

// Tells that the name is defined, not that its symbol can be built.
bool SymbolLibrary::contains(std::string_view name) const {
  return _content->entries.contains(std::string(name));
}

std::vector<std::string> SymbolLibrary::names() const {
  return _content->entries.keys();
}

Ref<Counted> SymbolLibrary::create(std::string_view name) {
  Ref<const Symbol> symbol = _content->wanted(name);
  // A picture comes as a bitmap with pixels of its own, which the caller may change without
  // touching those shared by nodes. createNode gives a node for it instead.
  if (auto* picture = dynamic_cast<const PictureSymbol*>(symbol.get())) return picture->copy();
  return nodeOf(symbol);
}

Ref<Node> SymbolLibrary::createNode(std::string_view name) {
  return nodeOf(_content->wanted(name));
}

std::string SymbolLibrary::packed(std::string_view xml) {
  // loadPacked looks for this mark before it unpacks the rest.
  return std::string(PackedMark) + deflated(xml);
}

}  // namespace runtime
