#pragma once

#include <type_traits>

#include "core/Contracts.h"

namespace net {
class HttpMgr;
class NetworkMgr;
class SocketMgr;
}  // namespace net
namespace data {
class BitmapDataPreserver;
class LoaderMgr;
class LoadingMgr;
class ResourceMgr;
}  // namespace data
namespace ui {
class AlertMgr;
class AnimationMgr;
}  // namespace ui

namespace core {

class ControllerMgr;
class EnterFrameMgr;
class GuiMgr;
class LayerMgr;
class MaintimeMgr;
class ModelMgr;
class SimpleTimer;
class SystemMgr;
class WindowMgr;

/// The registry of managers: each is created on first use and kept for the life of the process.
class Managers {
 public:
  template <class T>
  static T& getInstance() {
    static_assert(std::is_base_of_v<IManager, T>, "only managers live in the registry");
    static T* instance = [] {
      Ref<T> made = make<T>();
      enter(made);
      return made.get();
    }();
    return *instance;
  }

  /// Empties every manager created so far, in no defined order. They all stay registered.
  static void dispose();

  // Each is defined beside its manager.
  static SystemMgr& systems();
  static MaintimeMgr& maintimes();
  static SimpleTimer& timers();
  static EnterFrameMgr& enterframes();
  static ui::AnimationMgr& animations();
  static LayerMgr& layers();
  static GuiMgr& guis();
  static WindowMgr& windows();
  static ui::AlertMgr& alerts();
  static data::LoadingMgr& loadings();
  static ControllerMgr& controllers();
  static ModelMgr& models();
  static net::NetworkMgr& netwroks();
  static net::SocketMgr& sockets();
  static net::HttpMgr& https();
  static data::BitmapDataPreserver& bmdPreservers();
  static data::ResourceMgr& resources();
  static data::LoaderMgr& loaders();

 private:
  static void enter(Ref<IManager> manager);
};

}  // namespace core
