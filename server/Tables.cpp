/*
 * Reads the game's tables and lends them to `LocalDataMgr` while an `OwnTables` lives. One flag
 * for the whole process lets nested ones leave the swapping to the outermost.
 */
#include "server/Tables.h"

#include "data/decoders/SynDecoders.h"
#include "data/tables/Configs.h"
#include "game/state/Register.h"
#include "records/Register.h"

namespace server {
namespace {

bool swapped = false;

}  // namespace

LocalDataMgr::Tables readTables(const std::string& gameFolder) {
  registerRecords();
  registerConfigs();
  registerState();
  static auto* read = new std::map<std::string, LocalDataMgr::Tables>;  // tests start many servers
  // A failed read is kept as well, as empty tables, so it is reported once per folder.
  if (!read->contains(gameFolder)) {
    const Ref<Bytes> bytes =
        make<Files>(gameFolder, "")->read(File::application() / LocalDataMgr::PATH);
    const Ref<Dictionary> file = bytes ? KBFDecoder::decode(*bytes).dictionary() : nullptr;
    if (!file) reportError("there are no tables in " + gameFolder);
    (*read)[gameFolder] = file ? LocalDataMgr::read(*file) : LocalDataMgr::Tables();
  }
  return read->at(gameFolder);
}

OwnTables::OwnTables(LocalDataMgr::Tables& tables)
    : _tables(tables), _outermost(!std::exchange(swapped, true)) {
  if (_outermost) LocalDataMgr::swap(_tables);
}

OwnTables::~OwnTables() {
  if (!_outermost) return;
  // The second swap puts back what was there before.
  LocalDataMgr::swap(_tables);
  swapped = false;
}

}  // namespace server
