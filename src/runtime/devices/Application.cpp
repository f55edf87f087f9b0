#include "runtime/devices/Application.h"

#include <SDL.h>
#undef SDL_VIDEO_DRIVER_X11  // whose headers define common words as macros
#include <SDL_syswm.h>
#include <algorithm>
#include <cmath>
#include <optional>
#include <string_view>
#include <vector>
#include <wayland-client-core.h>

#include "runtime/devices/Loop.h"
#include "runtime/display/BitmapData.h"
#include "runtime/display/Stage.h"
#include "runtime/objects/Report.h"
#include "runtime/text/TextField.h"

namespace runtime {
namespace {

static_assert(KeyEvent::Back == SDLK_ESCAPE && KeyEvent::Enter == SDLK_RETURN &&
              KeyEvent::Backspace == SDLK_BACKSPACE && KeyEvent::Delete == SDLK_DELETE &&
              KeyEvent::Home == SDLK_HOME && KeyEvent::End == SDLK_END &&
              KeyEvent::ArrowLeft == SDLK_LEFT && KeyEvent::ArrowRight == SDLK_RIGHT &&
              KeyEvent::ArrowUp == SDLK_UP && KeyEvent::ArrowDown == SDLK_DOWN);

int keyOf(SDL_Keycode code) {
  if (code == SDLK_AC_BACK) return KeyEvent::Back;
  if (code == SDLK_KP_ENTER) return KeyEvent::Enter;
  return code;
}

bool isPhone() {
  std::string_view system = SDL_GetPlatform();
  return system == "Android" || system == "iOS";
}

/// The numbers that the stage knows fingers by: the first one down is 0, the pointer.
class Fingers {
 public:
  int press(SDL_FingerID finger) {
    int number = 0;
    while (std::ranges::count(_down, number, &Finger::number)) ++number;
    _down.push_back({finger, number});
    return number;
  }
  /// Nothing for one that was down before the program was there.
  std::optional<int> find(SDL_FingerID finger) const {
    auto found = std::ranges::find(_down, finger, &Finger::id);
    return found == _down.end() ? std::nullopt : std::optional(found->number);
  }
  void release(SDL_FingerID finger) {
    std::erase_if(_down, [&](const Finger& one) { return one.id == finger; });
  }

 private:
  struct Finger {
    SDL_FingerID id;
    int number;
  };
  std::vector<Finger> _down;
};

/// Without a display SDL falls back on a driver that shows nothing.
bool hasDisplay() {
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return false;
  const std::string_view driver = SDL_GetCurrentVideoDriver();
  return SDL_GetHint(SDL_HINT_VIDEODRIVER) || (driver != "offscreen" && driver != "dummy");
}

bool isShownBy(std::string_view driver) {
  return SDL_GetCurrentVideoDriver() == driver;
}

/// False once the desktop has gone, or has thrown the window out. Under Wayland the library that
/// draws title bars would then wait for it for ever, and no signal would end the program.
bool isConnected(SDL_Window* window) {
  SDL_SysWMinfo system;
  SDL_VERSION(&system.version);
  return !SDL_GetWindowWMInfo(window, &system) || system.subsystem != SDL_SYSWM_WAYLAND ||
         wl_display_get_error(system.info.wl.display) == 0;
}

/// As large as fits in the middle of an area, with its proportions kept.
Matrix fitted(Point size, Point area) {
  const double scale = std::min(area.x / size.x, area.y / size.y);
  return {scale,
          0,
          0,
          scale,
          std::floor((area.x - size.x * scale) / 2),
          std::floor((area.y - size.y * scale) / 2)};
}

/// The largest window of that shape on the desktop, with room for its title bar.
Point largestWindow(Point shape) {
  SDL_Rect usable;
  if (SDL_GetDisplayUsableBounds(0, &usable) != 0) return shape;
  // Wayland tells neither what panels take nor always how dense the screen is.
  const int forTheFrame = isShownBy("wayland") ? usable.h / 10 : 48;
  const double scale = fitted(shape, {double(usable.w), double(usable.h - forTheFrame)}).a;
  return {std::round(shape.x * scale), std::round(shape.y * scale)};
}

/// On a desktop the stage keeps the size that it began with, and the window shows it as large as
/// fits.
class SdlApplication : public Application {
 public:
  bool run(const Window& window, Callback<Stage&> start) override {
    if (!open(window)) return false;
    guard([&] { start(*_stage); });
    while (!_ending) turn();
    SDL_DestroyWindow(std::exchange(_window, nullptr));
    return true;
  }

  void exit() override { _ending = true; }

  /// The window asked for it when it was opened.
  bool turnUpright() override { return isPhone(); }

  void setKeepAwake(bool awake) override {
    awake ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
  }

 protected:
  bool browse(const std::string& address) override { return SDL_OpenURL(address.c_str()) == 0; }

 private:
  bool open(const Window& window) {
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");  // a finger is told once, as a finger
    SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");  // the click that raises the window counts
    SDL_SetHint(SDL_HINT_ORIENTATIONS, "Portrait PortraitUpsideDown");
    if (!hasDisplay()) return false;
    // X copies a few changed areas faster without the detour over a texture. Wayland and phones
    // know no other way, and would show nothing.
    if (isShownBy("x11")) SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
    const bool full = window.width <= 0 || window.height <= 0;
    const Point size =
        full ? Point() : largestWindow({double(window.width), double(window.height)});
    const Uint32 flags =
        SDL_WINDOW_ALLOW_HIGHDPI | (full ? SDL_WINDOW_FULLSCREEN_DESKTOP : SDL_WINDOW_RESIZABLE);
    const int anywhere = SDL_WINDOWPOS_CENTERED;
    _window =
        SDL_CreateWindow(window.title.c_str(), anywhere, anywhere, int(size.x), int(size.y), flags);
    if (!_window || !SDL_GetWindowSurface(_window)) return false;  // it would play unseen
    SDL_EnableScreenSaver();
    _stage = make<Stage>(int(pixels().x), int(pixels().y));
    _stage->setTouchSupported(isPhone());
    return true;
  }

  /// Sleeps until something happens or is due, and does it.
  void turn() {
    if (!isConnected(_window)) return exit();
    SDL_Event event;
    if (SDL_WaitEventTimeout(&event, int(std::ceil(Loop::instance().rest())))) {
      do handle(event);
      while (!_ending && SDL_PollEvent(&event));
    }
    bool frame = Loop::instance().turn();
    followFocus();
    if (frame && visible()) show(_stage->render());
  }

  void handle(const SDL_Event& event) {
    switch (event.type) {
      case SDL_QUIT:
        return exit();
      case SDL_WINDOWEVENT:
        return handleWindow(event.window);
      case SDL_KEYDOWN:
        return handleKey(event.key);
      case SDL_TEXTINPUT:
        return _stage->enterText(event.text.text);
      case SDL_MOUSEMOTION:
      case SDL_MOUSEBUTTONDOWN:
      case SDL_MOUSEBUTTONUP:
        return handleMouse(event);
      case SDL_FINGERDOWN:
      case SDL_FINGERMOTION:
      case SDL_FINGERUP:
        return handleFinger(event.tfinger);
    }
  }

  void handleWindow(const SDL_WindowEvent& event) {
    switch (event.event) {
      case SDL_WINDOWEVENT_MINIMIZED:
      case SDL_WINDOWEVENT_HIDDEN:
      case SDL_WINDOWEVENT_RESTORED:
      case SDL_WINDOWEVENT_SHOWN:
        return _stage->setActive(visible());
      case SDL_WINDOWEVENT_SIZE_CHANGED:
        if (isPhone()) return _stage->resize(int(pixels().x), int(pixels().y));
        return showAll();
      case SDL_WINDOWEVENT_EXPOSED:
        return showAll();
    }
  }

  /// A window without the focus counts as well: the player may be watching.
  bool visible() const {
    return !(SDL_GetWindowFlags(_window) & (SDL_WINDOW_HIDDEN | SDL_WINDOW_MINIMIZED));
  }

  void handleKey(const SDL_KeyboardEvent& event) {
    int key = keyOf(event.keysym.sym);
    bool allowed = _stage->pressKey(key, event.keysym.mod & KMOD_SHIFT);
    if (!allowed) return;
    if (key == KeyEvent::Back && !event.repeat) exit();
    if (key == SDLK_v && (event.keysym.mod & (KMOD_CTRL | KMOD_GUI))) paste();
  }

  void paste() {
    char* text = SDL_GetClipboardText();
    _stage->enterText(text);
    SDL_free(text);
  }

  void handleMouse(const SDL_Event& event) {
    if (event.type == SDL_MOUSEMOTION) {
      Point at = inPixels(event.motion.x, event.motion.y);
      return _stage->movePointer(at.x, at.y);
    }
    if (event.button.button != SDL_BUTTON_LEFT) return;
    Point at = inPixels(event.button.x, event.button.y);
    if (event.type == SDL_MOUSEBUTTONDOWN) {
      _stage->pressPointer(at.x, at.y);
    } else {
      _stage->releasePointer(at.x, at.y);
    }
  }

  void handleFinger(const SDL_TouchFingerEvent& event) {
    const auto [x, y] = onStage(event.x, event.y);
    if (event.type == SDL_FINGERDOWN) {
      return _stage->pressPointer(x, y, _fingers.press(event.fingerId));
    }
    std::optional<int> finger = _fingers.find(event.fingerId);
    if (!finger) return;
    if (event.type == SDL_FINGERMOTION) return _stage->movePointer(x, y, *finger);
    _fingers.release(event.fingerId);
    _stage->releasePointer(x, y, *finger);
  }

  Point inPixels(int x, int y) const { return onStage(x / points().x, y / points().y); }
  /// The system may count a window in points that are larger than pixels.
  Point points() const {
    int width = 1, height = 1;
    SDL_GetWindowSize(_window, &width, &height);
    return {double(width), double(height)};
  }

  /// From shares of the window's width and height.
  Point onStage(double across, double down) const {
    return stageIn(pixels()).inverse().apply(Point{across * pixels().x, down * pixels().y});
  }
  Matrix stageIn(Point window) const {
    return fitted({double(_stage->stageWidth()), double(_stage->stageHeight())}, window);
  }
  /// Of what is drawn into; not every SDL gives it all the pixels of a dense screen.
  Point pixels() const {
    const SDL_Surface* window = SDL_GetWindowSurface(_window);
    return window ? Point{double(window->w), double(window->h)} : points();
  }

  /// Typing is on while a text field can take it; on a phone that raises the keyboard.
  void followFocus() {
    auto* field = dynamic_cast<TextField*>(_stage->focus());
    bool typing = field && field->editable() && (field->needsSoftKeyboard() || !isPhone());
    if (typing != bool(SDL_IsTextInputActive())) {
      typing ? SDL_StartTextInput() : SDL_StopTextInput();
    }
    if (typing && !isPhone()) placeSuggestions(*field);
    _stage->setSoftKeyboard(SDL_IsScreenKeyboardShown(_window) ? keyboardArea() : Rect{});
  }

  /// What the typed letters may stand for, as in Chinese, the system offers beside the field.
  void placeSuggestions(const TextField& field) {
    const Rect area = stageIn(points()).apply(field.getBounds(nullptr)).wholePixels();
    if (area == std::exchange(_typedIn, area)) return;
    const SDL_Rect rect{int(area.x), int(area.y), int(area.width), int(area.height)};
    SDL_SetTextInputRect(&rect);
  }

  /// SDL tells only that the keyboard is up; the usual ones take two fifths of an upright screen.
  Rect keyboardArea() const {
    double width = _stage->stageWidth(), height = _stage->stageHeight();
    return {0, height * 3 / 5, width, height * 2 / 5};
  }

  void showAll() {
    SDL_Surface* window = SDL_GetWindowSurface(_window);
    if (!window) return;
    SDL_FillRect(window, nullptr, 0);
    copy(_stage->frame()->bounds(), *window);
    SDL_UpdateWindowSurface(_window);
  }

  void show(const std::vector<Rect>& areas) {
    SDL_Surface* window = SDL_GetWindowSurface(_window);
    if (areas.empty() || !window) return;
    std::vector<SDL_Rect> changed;
    for (const Rect& area : areas) changed.push_back(copy(area, *window));
    SDL_UpdateWindowSurfaceRects(_window, changed.data(), int(changed.size()));
  }

  /// Copies an area of the stage into the window, and tells where it came.
  SDL_Rect copy(const Rect& area, SDL_Surface& window) {
    const Matrix place = stageIn(pixels());
    const Rect to =
        place.apply(area.grown(1)).wholePixels().shared({0, 0, double(window.w), double(window.h)});
    SDL_Rect rect{int(to.x), int(to.y), int(to.width), int(to.height)};
    if (to.empty()) return rect;
    const bool asItIs = place.a == 1 && place.tx == 0 && place.ty == 0;
    const Ref<BitmapData> source = asItIs ? _stage->frame() : scaledPart(place, to);
    SDL_Surface* from = SDL_CreateRGBSurfaceWithFormatFrom(
        cairo_image_surface_get_data(source->surface()), source->width(), source->height(), 32,
        cairo_image_surface_get_stride(source->surface()), SDL_PIXELFORMAT_RGB888);
    SDL_BlitSurface(from, asItIs ? &rect : nullptr, &window, &rect);
    SDL_FreeSurface(from);
    return rect;
  }

  Ref<BitmapData> scaledPart(const Matrix& place, const Rect& inWindow) const {
    auto part = make<BitmapData>(int(inWindow.width), int(inWindow.height));
    cairo_t* cairo = cairo_create(part->surface());
    cairo_translate(cairo, place.tx - inWindow.x, place.ty - inWindow.y);
    cairo_scale(cairo, place.a, place.d);
    cairo_set_source_surface(cairo, _stage->frame()->surface(), 0, 0);
    cairo_pattern_set_filter(cairo_get_source(cairo), CAIRO_FILTER_BILINEAR);
    cairo_paint(cairo);
    cairo_destroy(cairo);
    return part;
  }

  SDL_Window* _window = nullptr;
  Ref<Stage> _stage;
  Fingers _fingers;
  Rect _typedIn;
  bool _ending = false;
};

}  // namespace

bool Application::openAddress(const std::string& address) {
  auto startsWith = [&](const char* scheme) {
    return SDL_strncasecmp(address.c_str(), scheme, SDL_strlen(scheme)) == 0;
  };
  return (startsWith("http://") || startsWith("https://")) && browse(address);
}

Ref<Application> Application::standard() {
  return make<SdlApplication>();
}

}  // namespace runtime
