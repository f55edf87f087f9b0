#pragma once

#include "game/Words.h"
#include "game/state/player/LoginVerifyData.h"
#include "ui/scroll/IListRenderer.h"

namespace features::login {

/// A game server in the list of them: its name, and a badge that tells whether it is new, busy or
/// closed.
class ServerBtn : public Button, public IRollTileRenderer {
 public:
  ServerBtn();

  /// The index is the server's place in the whole list, which has the newest first.
  void update(const Ref<ServerInfoData>& serverInfo, int index);
  const Ref<ServerInfoData>& serverInfo() const { return _serverInfo; }

  /// What it takes as a tile.
  struct Tile {
    Ref<ServerInfoData> info;
    int order = 0;
  };
  Value data() const override { return _data; }
  void setData(const Value& data) override;
  bool isFill() const override { return !_data.isNone(); }
  void initialize() override { _data = {}; }
  void clear() override {}
  bool selected() const override { return Button::selected(); }
  void setSelected(bool selected) override { Button::setSelected(selected); }

  // Those of the skin, whatever the badge covers
  double width() const override { return _width; }
  double height() const override { return _height; }
  void destroy() override { Button::destroy(); }

 private:
  double _width = 0, _height = 0;
  Ref<ServerInfoData> _serverInfo;
  Value _data;
  Ref<Node> _badge;
};

}  // namespace features::login
