/*
 * Keeps a font configuration of its own, built from the device's files and the program's, and
 * hands out Pango contexts that shape text with it. One Library, made on first use, holds the
 * configuration, the font map, the character sets of registered fonts and a cache of faces.
 * registerFont renames a font's entry in the configuration; face then puts that name in front of
 * the device's families, and Pango goes down this list for signs that a font lacks. A font has to
 * be registered before face can use it, otherwise the device's font is taken.
 */
#include "runtime/text/Fonts.h"

#include <array>
#include <fontconfig/fontconfig.h>
#include <map>
#include <pango/pangocairo.h>
#include <pango/pangofc-fontmap.h>
#include <tuple>

#include "runtime/objects/Report.h"

#if __has_feature(address_sanitizer)
#include <sanitizer/lsan_interface.h>

/// These hide from the leak checker what they keep.
extern "C" const char* __lsan_default_suppressions() {
  return "leak:libfontconfig\nleak:libdbus";
}
extern "C" const char* __lsan_default_options() {
  return "print_suppressions=0";
}
#endif

namespace runtime::fonts {
namespace {

/// The device's font and, behind it, what has the signs that it lacks.
constexpr std::array DeviceFiles = {"/usr/share/fonts/truetype/wqy/wqy-microhei.ttc",
                                    "/usr/share/fonts/truetype/dejavu/DejaVuSans.ttf"};
constexpr const char* DeviceFamilies = "WenQuanYi Micro Hei,DejaVu Sans";

/// Fonts without a bold or an italic face are thickened and slanted.
constexpr const char* Rules = R"(<?xml version="1.0"?><fontconfig>
<match target="font">
  <test name="weight" compare="less_eq"><const>medium</const></test>
  <test target="pattern" name="weight" compare="more_eq"><const>bold</const></test>
  <edit name="embolden" mode="assign"><bool>true</bool></edit>
</match>
<match target="font">
  <test name="slant"><const>roman</const></test>
  <test target="pattern" name="slant" compare="not_eq"><const>roman</const></test>
  <edit name="matrix" mode="assign"><times><name>matrix</name>
    <matrix><double>1</double><double>0.2</double><double>0</double><double>1</double></matrix>
  </times></edit>
</match></fontconfig>)";

const FcChar8* bytes(const char* text) {
  return reinterpret_cast<const FcChar8*>(text);
}

struct Library {
  Library();
  static Library& instance() {
    static Library* library = new Library;  // usable until the process has ended
    return *library;
  }
  FcPattern* add(const std::string& file);

  using Style = std::tuple<std::string, double, bool, bool>;  // families, size, bold, italic
  Face makeFace(const Style& style) const;

  FcConfig* config = FcConfigCreate();
  PangoFontMap* map = nullptr;
  // Owned copies of the characters in each registered file. A name in here also tells `face` that
  // the font can be used.
  std::map<std::string, FcCharSet*, std::less<>> own;
  // Holds the one reference to each face's context, which `face` gives up when it empties the
  // cache.
  std::map<Style, Face> faces;
};

Library::Library() {
  FcConfigParseAndLoadFromMemory(config, bytes(Rules), FcTrue);
  for (const char* file : DeviceFiles) {
    if (!add(file)) reportError(std::string("The font is missing: ") + file);
  }
  FcConfigSetCurrent(config);  // Pango would read the machine's own one otherwise
  // The FreeType kind is asked for by name because the cast below needs a map that works with
  // fontconfig.
  map = pango_cairo_font_map_new_for_font_type(CAIRO_FONT_TYPE_FT);
  pango_fc_font_map_set_config(PANGO_FC_FONT_MAP(map), config);
}

/// The font's description within the configuration; nothing when the file is no font.
FcPattern* Library::add(const std::string& file) {
  FcFontSet* before = FcConfigGetFonts(config, FcSetApplication);
  int count = before ? before->nfont : 0;
  if (!FcConfigAppFontAddFile(config, bytes(file.c_str()))) return nullptr;
  FcFontSet* all = FcConfigGetFonts(config, FcSetApplication);
  // New fonts are appended, so the first one of this file stands at the old count: after 2 fonts
  // it is fonts[2]. A collection may add several, of which just the first is returned. The set
  // keeps owning it.
  return all && all->nfont > count ? all->fonts[count] : nullptr;
}

Face Library::makeFace(const Style& style) const {
  auto& [families, size, bold, italic] = style;
  PangoFontDescription* description = pango_font_description_new();
  pango_font_description_set_family(description, families.c_str());
  // An absolute size is in device units, not points, and is scaled by 1024: size 20 is passed as
  // 20480.
  pango_font_description_set_absolute_size(description, size * PANGO_SCALE);
  pango_font_description_set_weight(description, bold ? PANGO_WEIGHT_BOLD : PANGO_WEIGHT_NORMAL);
  pango_font_description_set_style(description, italic ? PANGO_STYLE_ITALIC : PANGO_STYLE_NORMAL);
  cairo_font_options_t* options = cairo_font_options_create();
  cairo_font_options_set_antialias(options, CAIRO_ANTIALIAS_GRAY);
  cairo_font_options_set_hint_style(options, CAIRO_HINT_STYLE_SLIGHT);
  cairo_font_options_set_hint_metrics(options, CAIRO_HINT_METRICS_OFF);

  PangoContext* context = pango_font_map_create_context(map);
  pango_cairo_context_set_font_options(context, options);
  pango_context_set_font_description(context, description);
  pango_context_set_language(context, pango_language_from_string("zh-cn"));
  // These values remain when no font can be loaded: size 20 then has an ascent of 18 and a descent
  // of 4.
  cairo_font_extents_t extents{0.9 * size, 0.2 * size, size, size, 0};
  if (PangoFont* font = pango_context_load_font(context, description)) {
    cairo_scaled_font_extents(pango_cairo_font_get_scaled_font(PANGO_CAIRO_FONT(font)), &extents);
    g_object_unref(font);
  }
  // The context has its own copies of the options and the description, so both can go. Its
  // reference passes to the caller.
  cairo_font_options_destroy(options);
  pango_font_description_free(description);
  return {context, std::round(extents.ascent), std::round(extents.descent)};
}

// Removes the signs from "!" to "~" from what the font claims to have, so that Pango takes them
// from the next family in the list. The space is not among them.
void takeLatinFromDevice(FcPattern* font, const FcCharSet* characters) {
  FcCharSet* latin = FcCharSetCreate();
  for (FcChar32 sign = '!'; sign <= '~'; ++sign) FcCharSetAddChar(latin, sign);
  // `characters` belongs to the pattern, so the difference has to be computed before the entry is
  // deleted.
  FcCharSet* others = FcCharSetSubtract(characters, latin);
  FcPatternDel(font, FC_CHARSET);
  FcPatternAddCharSet(font, FC_CHARSET, others);
  FcCharSetDestroy(others);
  FcCharSetDestroy(latin);
}

}  // namespace

bool registerFont(const std::string& name, const std::string& file, bool withLatin) {
  Library& library = Library::instance();
  if (library.own.contains(name)) return true;
  FcPattern* font = library.add(file);
  FcCharSet* characters = nullptr;
  if (!font || FcPatternGetCharSet(font, FC_CHARSET, 0, &characters) != FcResultMatch) return false;
  // Copied while the pattern still has its full set. `hasGlyphs` thus answers for what the file
  // holds, also when Latin is taken from the device.
  library.own[name] = FcCharSetCopy(characters);
  if (!withLatin) takeLatinFromDevice(font, characters);
  FcPatternDel(font, FC_FAMILY);
  FcPatternAddString(font, FC_FAMILY, bytes(name.c_str()));
  // The map may have cached results from before the renaming; this makes it look again.
  pango_fc_font_map_config_changed(PANGO_FC_FONT_MAP(library.map));
  return true;
}

bool hasGlyphs(const std::string& name, std::string_view text) {
  auto& own = Library::instance().own;
  auto found = own.find(name);
  if (found == own.end()) return false;
  const char* end = text.data() + text.size();
  for (const char* at = text.data(); at < end; at = g_utf8_next_char(at)) {
    // Broken or cut-off UTF-8 gives a value beyond Unicode, which is in no set, so the loop ends
    // before it could step past the end.
    gunichar character = g_utf8_get_char_validated(at, end - at);
    if (!FcCharSetHasChar(found->second, character)) return false;
  }
  return true;
}

const Face& face(const TextFormat& format, bool embedded) {
  Library& library = Library::instance();
  std::string families = DeviceFamilies;
  // With a registered font "Brush" the list becomes "Brush,WenQuanYi Micro Hei,DejaVu Sans". An
  // unregistered name leaves the device's list alone, so a face cached earlier is not found under
  // the new list after registration.
  if (embedded && format.font && library.own.contains(*format.font)) {
    families = *format.font + "," + families;
  }
  constexpr double Largest = 512;
  double size = std::clamp(format.size.value_or(20), 1.0, Largest);
  Library::Style style{families, size, format.bold.value_or(false), format.italic.value_or(false)};
  auto found = library.faces.find(style);
  if (found != library.faces.end()) return found->second;
  constexpr std::size_t Most = 256;  // sizes come from outside too
  if (library.faces.size() >= Most) {
    // A full cache is emptied as a whole, which ends the contexts it held unless others have
    // references to them. References returned earlier are invalid from here on.
    for (auto& [key, old] : library.faces) g_object_unref(old.context);
    library.faces.clear();
  }
  return library.faces.emplace(style, library.makeFace(style)).first->second;
}

}  // namespace runtime::fonts
