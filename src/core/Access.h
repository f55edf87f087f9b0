#pragma once

namespace app {
class GameUtil;
class Preloader;
}  // namespace app
namespace game {
struct LoginMsgUtil;
}
namespace net {
void registerNet();
}
namespace data {
class ResourceMgr;
class LoaderMgr;
void registerData();
}  // namespace data
namespace ui {
class BitText;
}

namespace core {

/// Key to the operations that only the framework itself may call. The classes named here can make
/// one; feature code cannot.
class LibInternal {
  LibInternal() = default;
  friend class Controller;
  friend class EnterFrameMgr;
  friend class Model;
  friend class SceneMgr;
  friend class SystemMgr;
  friend class app::Preloader;
  friend struct game::LoginMsgUtil;
  friend void net::registerNet();
  friend void data::registerData();
  friend class data::LoaderMgr;
  friend class data::ResourceMgr;
  friend class ui::BitText;
  friend struct TestKeys;
};

/// Key to the setters of data that the start-up fills in and everybody else only reads.
class DataAssign {
  DataAssign() = default;
  friend class app::GameUtil;
  friend struct TestKeys;
};

}  // namespace core
