#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "runtime/display/Node.h"

namespace runtime {

/// Skins and pictures by name. Sources hold data only, as assets/skins/README.md tells; several can
/// be loaded one after the other, and a name that is there already keeps its meaning.
class SymbolLibrary : public Counted {
 public:
  /// The program's own library. It begins with the built-in skins; loaded ones join them.
  static SymbolLibrary& program();

  /// An empty library, which knows the shared looks.
  SymbolLibrary();
  ~SymbolLibrary() override;

  /// Adds a source written in XML. When anything in it is wrong, nothing of it is added and `error`
  /// tells why, one mistake a line.
  bool load(std::string_view xml);
  /// Adds one that `packed` made. Its skins were checked then and are built when they are wanted.
  bool loadPacked(std::string_view bytes);
  const std::string& error() const { return _error; }
  /// Drops all that was loaded, so that others can take its place; what is built in stays, and so
  /// do the instances that were made.
  void unload();

  bool contains(std::string_view name) const;
  std::vector<std::string> names() const;  ///< in the order of loading

  /// A new instance: a clip that stands on its first frame, or for a picture the `BitmapData`,
  /// which is the caller's own. Nothing for an unknown name, which is reported as missing.
  Ref<Counted> create(std::string_view name);
  template <class T>
  Ref<T> create(std::string_view name) {
    return create(name).template as<T>();
  }
  /// The same as something to put on the display, also for a picture.
  Ref<Node> createNode(std::string_view name);

  /// A source for `loadPacked`; it should be one that `load` takes.
  static std::string packed(std::string_view xml);

 private:
  struct Content;
  std::unique_ptr<Content> _content;
  std::string _error;
};

}  // namespace runtime
