#pragma once

#include <functional>
#include <string>

#include "runtime/display/Container.h"
#include "support/Pointer.h"
#include "support/Screen.h"

/// A screen on which controls are brought into their states, and the pictures taken of them.
class Gallery {
 public:
  /// Puts a control on the screen, so that the pointer reaches it.
  template <class T>
  runtime::Ref<T> put(runtime::Ref<T> control, double x = 0, double y = 0) {
    control->setPosition(x, y);
    screen.root->addChild(control);
    return control;
  }

  /// Takes a picture of a node as it looks now, with its caption, beside the last one.
  void take(const std::string& caption, const runtime::Node& node);
  void newRow();

  void save(const std::string& file) const;

  support::Steps steps;
  support::Screen screen;
  support::Pointer pointer{*screen.stage, steps};

 private:
  runtime::Ref<runtime::Container> _pictures = runtime::make<runtime::Container>();
  double _x = 0, _y = 0, _below = 0;
};

/// A group of controls. Each has a file here, which defines one of these:
///
///     static const Exhibition bars("bars", [](Gallery& gallery) { … });
struct Exhibition {
  using Show = std::function<void(Gallery&)>;
  Exhibition(std::string name, Show show);
};
