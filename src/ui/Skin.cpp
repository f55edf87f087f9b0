/*
 * Finds the named parts of a skin clip and puts live texts, buttons and pictures in place of what
 * is drawn there. Dotted paths are resolved step by step from the root clip. What replaces a
 * placeholder takes over its name, so the same path can lead to it later. A missing skin is
 * reported and stands as an empty clip, so the root is there for all other methods.
 */
#include "ui/Skin.h"

#include "core/views/SceneMgr.h"
#include "core/views/Window.h"
#include "data/tables/LanguageMgr.h"
#include "runtime/objects/Report.h"
#include "runtime/symbols/SymbolLibrary.h"
#include "ui/text/StaticEmfontTF.h"

namespace ui {

using runtime::Clip;
using runtime::Container;
using runtime::make;
using runtime::Node;
using runtime::Ref;
using runtime::TextField;

namespace {

void closeWindowOf(const runtime::Event& event) {
  for (auto* node = dynamic_cast<Node*>(event.currentTarget()); node; node = node->parent()) {
    auto* window = dynamic_cast<core::Window*>(node);
    // A window with id 0 is passed over and the search goes on to its parents; without any other
    // window nothing closes.
    if (window && window->id() != 0) return window->close();
  }
}

void goBackOneScene() {
  core::SceneMgr::instance().back();
}

}  // namespace

Skin::Skin(Container& owner, const std::string& name) : Skin(name) {
  owner.addChild(_root);
}

Skin::Skin(const std::string& name)
    : _root(runtime::SymbolLibrary::program().create<Clip>(name)), _name(name) {
  if (_root) return;
  runtime::reportError("there is no skin " + name);
  _root = make<Clip>();
}

// The name is read from _root because `clip` has been moved from by then; the clip must not be
// null.
Skin::Skin(Ref<Clip> clip) : _root(std::move(clip)), _name(_root->name()) {}

Skin Skin::in(Path path) const {
  Skin inner(part(path));
  // Only for messages: the part "list" of the skin "shop" reports itself as "shop/list".
  inner._name = _name + "/" + std::string(path);
  return inner;
}

Node* Skin::lookUp(Path path) const {
  // Takes one name per round: "row.name" looks for "row" in the root and for "name" within it. A
  // missing step, or one that holds no children, ends the search with null.
  for (Container* within = _root.get(); within;) {
    const std::size_t dot = path.find('.');
    Node* node = within->child(path.substr(0, dot));
    if (dot == Path::npos) return node;
    // The parts of a button lie in its first child, so a path goes through it without naming it.
    if (auto* button = dynamic_cast<ButtonBase*>(node)) node = button->childAt(0);
    within = dynamic_cast<Container*>(node);
    path.remove_prefix(dot + 1);
  }
  return nullptr;
}

void Skin::reportLack(Path path) const {
  // Looks again to tell a part of the wrong type from one that is not there.
  const char* what = lookUp(path) ? " has another kind of part as " : " has no part ";
  runtime::reportError("the skin " + _name + what + std::string(path));
}

runtime::Rect Skin::area(Path path) const {
  const Ref<Node> node = part<Node>(path);
  return {node->x(), node->y(), node->width(), node->height()};
}

// Texts

Ref<EmfontTF> Skin::text(Path path) const {
  // A text made earlier is handed back, so asking twice does not make a second one.
  if (Ref<EmfontTF> made = find<EmfontTF>(path)) return made;
  const Ref<TextField> field = part<TextField>(path);
  auto made = make<EmfontTF>(field);
  made->setName(field->name());
  made->setVisible(field->visible());
  return made;
}

void Skin::label(Path path, int textId) const {
  text(path)->setHtmlText(data::textOf(textId));
}

void Skin::labels() const {
  // Goes over a copy, so that changes to the children during the loop do not disturb it.
  for (const Ref<Node>& child : std::vector(_root->children())) {
    const Ref<TextField> field = child.as<TextField>();
    // Empty fields and fields for typing are left as they are.
    if (!field || field->length() == 0 || field->editable()) continue;
    auto drawn = make<StaticEmfontTF>(field);
    drawn->setName(field->name());
    drawn->setVisible(field->visible());
  }
}

// Buttons

void Skin::dress(ButtonBase& button, Path path) const {
  const Ref<Clip> clip = part(path);
  button.setSkinByMovie(clip);
  button.setName(clip->name());
  // The button takes over the clip's visibility and the clip itself is then shown; if it stayed
  // hidden, showing the button later would reveal nothing. The state must be read before it is
  // overwritten.
  button.setVisible(clip->visible());
  clip->setVisible(true);
}

void Skin::listen(Node& node, const char* type, const Clicked& clicked) {
  // An empty callback adds no listener. The lambda keeps a copy, since the parameter is a
  // reference that may end before the click.
  if (clicked) node.on(type, [clicked] { clicked(); });
}

Ref<Button> Skin::closeButton(Path path) const {
  Ref<Button> made = button(path);
  made->on(ClickEvent::BUTTON_CLICK, &closeWindowOf);
  return made;
}

Ref<Button> Skin::backButton(Path path) const {
  return button(path, &goBackOneScene);
}

void Skin::onTap(Path path, Clicked tapped) const {
  listen(*part<Node>(path), runtime::PointerEvent::Click, tapped);
}

// Placeholders

void Skin::replace(Path path, const Ref<Node>& node) const {
  const Ref<Node> place = part<Node>(path);
  node->setName(place->name());
  node->setPosition(place->x(), place->y());
  Container* parent = place->parent();
  // A placeholder without a parent passes on its name and position, but the node is added nowhere.
  if (!parent) return;
  // Added before the placeholder goes, while its index still tells the depth at which the node
  // must stand.
  parent->addChildAt(node, parent->indexOf(place.get()));
  place->removeFromParent();
}

Ref<FittedImg> Skin::image(Path path) const {
  if (Ref<FittedImg> made = find<FittedImg>(path)) return made;
  const runtime::Rect box = area(path);
  // The placeholder's size becomes the box of the picture.
  return widget<FittedImg>(path, box.width, box.height);
}

Ref<SimpleImg> Skin::background(const std::string& source) const {
  auto picture = make<SimpleImg>();
  picture->setSource(source);
  // Index 0 puts the picture behind all other parts.
  _root->addChildAt(picture, 0);
  return picture;
}

}  // namespace ui
