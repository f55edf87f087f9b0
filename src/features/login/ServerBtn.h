#pragma once

#include "game/state/player/LoginVerifyData.h"
#include "runtime/display/Picture.h"
#include "ui/buttons/Button.h"
#include "ui/scroll/IListRenderer.h"

namespace features::login {

/// A game server in the list of them: its name, and a badge that tells whether it is new, busy or
/// closed.
class ServerBtn : public ui::Button, public ui::IRollTileRenderer {
 public:
  ServerBtn();

  /// The index is the server's place in the whole list, which has the newest first.
  void update(const core::Ref<game::ServerInfoData>& serverInfo, int index);
  const core::Ref<game::ServerInfoData>& serverInfo() const { return _serverInfo; }

  /// As a tile it takes a dictionary of `info` and `order`.
  core::Value data() const override { return _data; }
  void setData(const core::Value& data) override;
  bool isFill() const override { return !_data.isNone(); }
  void initialize() override { _data = {}; }
  void clear() override {}
  void destroy() override;
  bool selected() const override { return Button::selected(); }
  void setSelected(bool selected) override { Button::setSelected(selected); }

  // Those of the skin, whatever the badge covers
  double width() const override { return _width; }
  double height() const override { return _height; }

 private:
  double _width = 0, _height = 0;
  core::Ref<game::ServerInfoData> _serverInfo;
  core::Value _data;
  core::Ref<runtime::Node> _badge;
};

}  // namespace features::login
