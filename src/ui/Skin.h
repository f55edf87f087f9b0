#pragma once

#include <string>
#include <string_view>

#include "ui/buttons/Button.h"
#include "ui/pictures/FittedImg.h"
#include "ui/text/EmfontTF.h"

namespace ui {

/// A skin and the way to its parts:
///
///     Skin skin(*this, "Item.UseItemPanel");
///     _count = skin.text("countTF");
///     skin.button("useBtn", {this, &ItemUseWin::use});
///     skin.closeButton("closeBtn");
///
/// "cost.totalTF" is a part of a part. What it makes stands in the part's place under the part's
/// name, so asking again gives the same object and a view may keep its skin in place of many
/// fields. A skin or part that is not there is reported as an error; a blank one stands in for it.
class Skin {
 public:
  using Path = std::string_view;
  using Clicked = runtime::Callback<>;
  template <class T>
  using Ref = runtime::Ref<T>;

  /// A new instance of the skin, on top of what the owner has or not yet on the display.
  Skin(runtime::Container& owner, const std::string& name);
  explicit Skin(const std::string& name);
  /// For a clip that is there already.
  explicit Skin(Ref<runtime::Clip> clip);

  const Ref<runtime::Clip>& root() const { return _root; }
  /// A part as a skin of its own.
  Skin in(Path path) const;

  template <class T = runtime::Clip>
  Ref<T> part(Path path) const {
    if (Ref<T> found = find<T>(path)) return found;
    reportLack(path);
    if constexpr (std::is_same_v<T, runtime::Node>) {
      return runtime::make<runtime::Clip>();
    } else {
      return runtime::make<T>();
    }
  }
  /// For a part that some skins or frames are meant to lack.
  template <class T = runtime::Clip>
  Ref<T> find(Path path) const {
    return dynamic_cast<T*>(lookUp(path));
  }
  /// Where a part lies in its parent.
  runtime::Rect area(Path path) const;
  void show(Path path, bool visible) const { part<runtime::Node>(path)->setVisible(visible); }

  // Texts
  Ref<EmfontTF> text(Path path) const;
  /// Shows the text of that id, for good.
  void label(Path path, int textId) const;
  /// Draws the skin's own fixed labels once, as pictures. Worth it where they move, as in a row.
  void labels() const;

  // Buttons. Their clicks also bubble
  Ref<Button> button(Path path, Clicked clicked = {}) const {
    return button<Button>(path, clicked);
  }
  /// Of another class, made with these arguments: a check box, a feature button.
  template <class T, class... P>
  Ref<T> button(Path path, Clicked clicked, P&&... args) const {
    Ref<T> made = find<T>(path);
    if (!made) dress(*(made = runtime::make<T>(std::forward<P>(args)...)), path);
    listen(*made, ClickEvent::BUTTON_CLICK, clicked);
    return made;
  }
  /// Closes the window that it stands in.
  Ref<Button> closeButton(Path path) const;
  /// Goes back one scene.
  Ref<Button> backButton(Path path) const;
  /// A tap on a part that is no button.
  void onTap(Path path, Clicked tapped) const;

  // What takes the place of a placeholder, which goes
  void replace(Path path, const Ref<runtime::Node>& node) const;
  template <class T, class... P>
  Ref<T> widget(Path path, P&&... args) const {
    Ref<T> made = runtime::make<T>(std::forward<P>(args)...);
    replace(path, made);
    return made;
  }
  /// A picture file, fitted into the placeholder.
  Ref<FittedImg> image(Path path) const;
  /// A picture file behind all parts.
  Ref<SimpleImg> background(const std::string& source) const;

 private:
  runtime::Node* lookUp(Path path) const;
  void reportLack(Path path) const;
  void dress(ButtonBase& button, Path path) const;
  static void listen(runtime::Node& node, const char* type, const Clicked& clicked);

  Ref<runtime::Clip> _root;
  std::string _name;
};

}  // namespace ui
