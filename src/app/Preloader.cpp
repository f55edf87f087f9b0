/*
 * Loads the common files in two rounds and hands them over once they have been checked. The
 * animation map comes first, because the list of fight files is drawn up only after that map has
 * been set; the second round fetches everything else together. loaded() then judges by what the
 * cache holds, and either alerts and restarts or goes on to handOver(). The list of fight files is
 * kept from the second round until handOver() has passed it on, so clear() belongs after the
 * completion callback has begun.
 */
#include "app/Preloader.h"

#include <array>

#include "app/update/ResUpdater.h"
#include "core/sound/SoundManager.h"
#include "data/LoaderMgr.h"
#include "data/ResourceMgr.h"
#include "data/tables/ForbidWordMgr.h"
#include "data/tables/LocalDataMgr.h"
#include "data/types/ResPath.h"
#include "data/types/SoundType.h"
#include "fight/replay/FightGlobals.h"
#include "fight/replay/loading/FightCache.h"
#include "game/state/Links.h"
#include "ui/alert/AlertMgr.h"
#include "ui/players/AntDataMgr.h"
#include "ui/players/FADataMgr.h"

namespace app {

using core::Callback;
using core::Managers;
using data::LocalDataMgr;
using data::UI_BG;
using ui::AntDataMgr;
using ui::FADataMgr;

namespace {

constexpr const char* UI_SYMBOLS = "resource/skins/allUI.skins";
constexpr const char* NEEDED_SKIN = "Main.MenuView";
constexpr std::array NEEDED_TABLES{"KeyConfig", "LanguageConfig", "RoleConfig"};
constexpr std::array BACKGROUNDS{UI_BG::NOR_UI, UI_BG::RI_CHANG_DI_TU, UI_BG::DUO_BAO,
                                 UI_BG::ZHEN_RONG, UI_BG::SHANG_DIAN};

std::string mainMusic() {
  return core::SoundManager::getSoundPath(data::BackgroundSound::BGM1);
}

template <class T>
bool has(const std::string& path) {
  // Null stands for a missing file as well as for one that decoded to another type, so both count
  // as not there.
  return Managers::resources().getResource(path).as<T>() != nullptr;
}

/// A file that decodes may still lack what no screen can do without.
bool hasRows() {
  const auto tables = Managers::resources().getResource(LocalDataMgr::PATH).dictionary();
  // Each needed table may be a dictionary or a list, and an empty one counts as missing: two
  // filled tables and an empty RoleConfig give false.
  return tables && std::ranges::all_of(NEEDED_TABLES, [&](const char* name) {
           const core::Value rows = tables->at(name);
           return rows.dictionary() ? rows.dictionary()->items.size() > 0
                                    : rows.list() && rows.list()->size() > 0;
         });
}

/// They stay for the life of the program, or until an update brings others.
bool hasSkins() {
  return Managers::resources().symbolDomain().contains(NEEDED_SKIN);
}

/// Has a file stay in the cache until the next restart.
void keep(const std::string& path) {
  Managers::resources().getResource(path, false);
}

}  // namespace

Preloader::Preloader() {
  FADataMgr::instance().setFadPath("resource/fad/");
  AntDataMgr::instance().setAntDataMapPath("resource/ant/");
  AntDataMgr::instance().setMaterialDir("resource/ant/res/");
}

void Preloader::load(Callback<> completeCall) {
  _completeCall = std::move(completeCall);
  // The files of a fight's animations are known only once this one is there
  Callback<> next{this, &Preloader::antDataLoaded};
  // The same continuation is passed twice, so the chain leads on to antDataLoaded() either way;
  // whether the map is really there is judged in loaded().
  Managers::loaders().hideload(AntDataMgr::instance().antDataMapPath(), next, next,
                               data::LoadType::SYN);
}

void Preloader::antDataLoaded() {
  AntDataMgr& ants = AntDataMgr::instance();
  ants.setAntDataMap(
      Managers::resources().getResource(ants.antDataMapPath()).as<data::AntDataMap>());

  _fightFiles = fight::FightCache::getStaticLoads();
  data::Paths paths{FADataMgr::instance().fadPath(), LocalDataMgr::PATH, mainMusic()};
  // Skins outlive a restart, so a second pass through here usually finds them and leaves the
  // symbol file out.
  if (!hasSkins()) paths.emplace_back(UI_SYMBOLS);
  paths.insert(paths.end(), _fightFiles.begin(), _fightFiles.end());
  paths.insert(paths.end(), BACKGROUNDS.begin(), BACKGROUNDS.end());
  Managers::loaders().load(paths, {this, &Preloader::loaded}, {.loadingBrook = 0});
}

void Preloader::loaded() {
  const bool hasTables = has<core::Dictionary>(LocalDataMgr::PATH);
  const bool hasAll = hasRows() && hasSkins() &&
                      has<data::FADataMap>(FADataMgr::instance().fadPath()) &&
                      has<data::AntDataMap>(AntDataMgr::instance().antDataMapPath());
  // What an update brought may be the damaged one; else only the tables cannot be done without
  const bool mayBeMended = !hasAll && ResUpdater::forgetCache();
  if (hasTables && !mayBeMended) return handOver();
  Managers::alerts().show("游戏配置文件载入异常，请重试！", {ui::AFlagType::SURE},
                          [] { game::links().restart(); });
}

void Preloader::handOver() {
  FADataMgr& tweens = FADataMgr::instance();
  tweens.setFaDataMap(Managers::resources().getResource(tweens.fadPath()).as<data::FADataMap>());
  LocalDataMgr::init();
  data::ForbidWordMgr::instance().init();
  // The files to be kept are marked before collectMemory() runs below.
  keep(mainMusic());
  for (const char* background : BACKGROUNDS) keep(background);
  fight::FightCache::init(_fightFiles);
  fight::FightGlobals::init();
  Managers::resources().collectMemory(core::LibInternal());
  // The member is emptied before the call, because the callback may call clear(), which would
  // otherwise destroy the callable while it runs.
  std::exchange(_completeCall, {})();
}

void Preloader::clear() {
  _completeCall = {};
  _fightFiles.clear();
}

}  // namespace app
