/*
 * Holds the file paths of the content update and the texts it shows the player. Folders end in a
 * slash because some of them are joined to names by plain string concatenation.
 */
#pragma once

namespace app {

/// Paths and texts of the content update.
struct ResConsts {
  // In the application's folder
  static constexpr const char* CLIENT_RES_VSN_PATH = "res.vsn";

  // On the resource host
  static constexpr const char* UPD_RES_VSN_PATH = "vsn/res.vsn";
  static constexpr const char* RES_PKG_DIR = "package/";
  // The version and the type are appended: version 12 is package/pkg_V12.res.
  static constexpr const char* RES_PKG_NAME = "pkg_V";
  static constexpr const char* RES_PKG_TYPE = ".res";

  // In the storage
  static constexpr const char* CACHE_DIR = "resCache/";
  static constexpr const char* RES_FILE_CACHE_DIR = "resCache/resource/";
  // Lies inside the folder that packages are written to, so PkgWriter refuses package paths that
  // begin with it and keeps it when clearing.
  static constexpr const char* CACHE_RES_CFG_PATH = "resCache/resource/resConfig.kbf";
  // Lies outside the content folder, so PkgWriter's clearing does not reach it; written after the
  // map.
  static constexpr const char* CACHE_RES_VSN_PATH = "resCache/vsn/res.vsn";

  // What the update is doing
  static constexpr const char* MATTER_LOAD_CLIENT_VSN = "载入包内资源版本号";
  static constexpr const char* MATTER_LOAD_UPD_VSN = "载入资源更新版本号";
  static constexpr const char* MATTER_LOAD_CACHE_VSN = "载入缓存资源版本号";
  static constexpr const char* MATTER_UPD_RES_PKG = "更新资源包：";

  static constexpr const char* TIP_UPD_CONFIRM = "发现新游戏内容，请您确认是否更新？";

  // What went wrong
  static constexpr const char* TIP_CLIENT_VSN_DEL = "包内资源版本号文件被删除，请重新下载游戏！";
  static constexpr const char* TIP_CLIENT_VSN_LOAD = "包内资源版本文件载入异常，请退出游戏重试！";
  static constexpr const char* TIP_CACHE_CFG_LOAD = "缓存资源配置文件载入异常，请退出游戏重试！";
  static constexpr const char* TIP_CACHE_VSN_LOAD = "缓存资源版本文件载入异常，请退出游戏重试！";
  static constexpr const char* TIP_UPD_PKG_LOAD = "更新包载入异常，请检查网络设置重试！";
  static constexpr const char* TIP_UPD_PKG_WRITE = "更新包写入异常，请检查写入权限设置重试！";
  // At this point the package's files are written, but its version is not.
  static constexpr const char* TIP_CACHE_CFG_WRITE = "更新配置写入异常，请检查写入权限设置重试！";
  static constexpr const char* TIP_CACHE_VSN_WRITE =
      "更新包版本号写入异常，请检查写入权限设置重试！";
  static constexpr const char* TIP_CLIENT_VSN_ADNOR = "客户端资源版本解析异常，请退出游戏重试！";
  static constexpr const char* TIP_CACHE_CFG_ADNOR = "缓存资源配置文件解析异常，请退出游戏重试！";
  // For a package that was downloaded, but whose lengths or paths are not valid.
  static constexpr const char* TIP_PKG_ABNOR = "更新包解析异常，请退出游戏重试！";
};

}  // namespace app
