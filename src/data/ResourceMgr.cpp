/*
 * Keeps decoded files by path and counts their holders in quote. saveResource puts an entry in,
 * getResource with isWeak false raises its count and restoreResource lowers it. Falling to 0 alone
 * frees nothing: the entry stays until it is collected, replaced or cleaned up. Collections and
 * removals both go through collectResource, which decides what may go.
 */
#include "data/ResourceMgr.h"

#include "core/Console.h"

namespace core {

data::ResourceMgr& Managers::resources() {
  return getInstance<data::ResourceMgr>();
}

}  // namespace core

namespace data {

using core::Console;

void ResourceMgr::init(runtime::SymbolLibrary& symbolDomain) {
  _symbolDomain = &symbolDomain;
  // The cache is emptied as well, including what is static or referenced.
  cleanup();
}

Ref<runtime::Counted> ResourceMgr::getSymbolResource(const std::string& linkClass) const {
  Ref<runtime::Counted> symbol = _symbolDomain->create(linkClass);
  if (!symbol) {
    Console::print("==》-------------------------------------------未定义的资源：" + linkClass +
                   "----------------------------------------------");
  }
  return symbol;
}

Value ResourceMgr::getResource(const std::string& key, bool isWeak) {
  const Ref<Resource>* found = _resDic.find(key);
  if (!found) return {};
  if (!isWeak) ++(*found)->quote;
  return (*found)->content;
}

void ResourceMgr::restoreResource(const std::string& key, bool collect) {
  const Ref<Resource>* found = _resDic.find(key);
  if (!found) return;
  --(*found)->quote;
  // Taken twice, an entry has a quote of 2: the first return leaves 1 and it stays, the second
  // leaves 0 and frees it unless it is static.
  if (collect) collectResource(key, false);
}

void ResourceMgr::saveResource(const std::string& key, const Ref<Resource>& resource) {
  const Ref<Resource>* found = _resDic.find(key);
  Ref<Resource> older = found ? *found : nullptr;
  // Saving the same object again must stop here, or the content that is still cached would be
  // destroyed below.
  if (older == resource) return;
  if (older && older->quote > 0) return resource->destroy();
  _resDic.put(key, resource);
  if (older) older->destroy();
}

void ResourceMgr::removeResource(const std::string& key, bool isForce) {
  collectResource(key, isForce);
}

void ResourceMgr::setResourceStatic(core::LibInternal, const std::string& key, bool isStatic) {
  if (const Ref<Resource>* found = _resDic.find(key)) (*found)->isStatic = isStatic;
}

void ResourceMgr::collectMemory(core::LibInternal, const std::vector<std::string>* keys) {
  for (const std::string& key : keys ? *keys : _resDic.keys()) collectResource(key, false);
}

void ResourceMgr::collectResource(const std::string& key, bool force) {
  const Ref<Resource>* found = _resDic.find(key);
  if (!found) return;
  Ref<Resource> resource = *found;
  if (!force && (resource->quote > 0 || resource->isStatic)) return;
  Console::print("==》释放资源：", key);
  _resDic.remove(key);
  resource->destroy();
}

void ResourceMgr::cleanup() {
  Resources dropped;
  // Swapped out first, so a destroy that looks into the cache finds it empty.
  dropped.swap(_resDic);
  for (const auto& [path, resource] : dropped) resource->destroy();
}

}  // namespace data
