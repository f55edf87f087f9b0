#pragma once

#include <functional>

#include "core/views/Page.h"
#include "core/views/Window.h"

namespace support {

/// Binds pages to blank screens while it exists, and notes what they are opened with: the page's
/// name, and behind it the numbers and texts that it was given, as in "energyShortage 4".
///
///     spies.watch<pages::bag, pages::goldShortage>();
///     spies.watch<pages::hall>([](const pages::HallTab& tab) { return tab.kind; });
class PageSpies {
 public:
  PageSpies() { notes().clear(); }
  ~PageSpies() {
    for (auto undo = _undo.rbegin(); undo != _undo.rend(); ++undo) (*undo)();
  }

  template <auto&... page>
  void watch() {
    (watch<page>([](const auto&... args) { return wordsOf(args...); }), ...);
  }
  /// `tell` makes one number or text of what the page is given.
  template <auto& page, class Tell>
  void watch(Tell) {
    _undo.push_back([before = page] { page = before; });
    if constexpr (requires { page.visit(); }) {
      page.template bind<SpyScene<page, Tell>>();
    } else {
      []<class... Args>(core::Page<Args...>& opened) {
        opened.template bind<SpyWindow<page, Tell, Args...>>();
      }(page);
    }
  }

  /// Those since the last call.
  std::vector<std::string> take() { return std::exchange(notes(), {}); }

 private:
  template <auto& page, class Tell, class... Args>
  struct SpyWindow : core::Window {
    explicit SpyWindow(const Args&... args) { note(page.name(), Tell()(args...)); }
  };
  template <auto& page, class Tell>
  struct SpyScene : core::Scene {
    void refresh(const core::Value& sceneData) override {
      const auto data = page.dataOf(sceneData);
      note(page.name(), data ? core::Value(Tell()(*data)) : "");
    }
  };

  template <class... Args>
  static std::string wordsOf(const Args&... args) {
    std::string words;
    [[maybe_unused]] auto add = [&]<class T>(const T& arg) {
      if constexpr (std::is_arithmetic_v<T> || std::is_same_v<T, std::string>)
        words += (words.empty() ? "" : " ") + core::Value(arg).text();
    };
    (add(args), ...);
    return words;
  }
  static void note(const std::string& name, const core::Value& given) {
    notes().push_back(given.text().empty() ? name : name + " " + given.text());
  }
  static std::vector<std::string>& notes() {
    static std::vector<std::string> all;
    return all;
  }

  std::vector<std::function<void()>> _undo;
};

}  // namespace support
