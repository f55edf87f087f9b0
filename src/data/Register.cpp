/*
 * Fills the function slots of core::links() with calls to the data managers, which are looked up
 * anew on each call, and then registers the configs.
 */
#include "data/Register.h"

#include "core/Links.h"
#include "data/LoaderMgr.h"
#include "data/ResourceMgr.h"
#include "data/tables/Configs.h"

namespace data {

using core::Managers;

void registerData() {
  core::Links& links = core::links();
  // No options are passed, so the defaults of LoadOptions hold: a covering view after 1000 ms and
  // priority 0.
  links.load = [](const Paths& paths, QueueLoader::CompleteCall complete) {
    Managers::loaders().load(paths, std::move(complete));
  };
  links.stopLoad = [](const std::string& path, const QueueLoader::CompleteCall& complete) {
    Managers::loaders().stop(path, complete);
  };
  links.hideload = [](const std::string& path, Callback<> complete) {
    Managers::loaders().hideload(path, std::move(complete), {}, LoadType::SYN);
  };
  links.contains = [](const std::string& path) { return Managers::resources().contains(path); };
  // Takes no reference, so a collection may free the entry later.
  links.getResource = [](const std::string& path) {
    return Managers::resources().getResource(path);
  };
  // Without force, a static or referenced entry stays.
  links.removeResource = [](const std::string& path) {
    Managers::resources().removeResource(path);
  };
  links.collectMemory = [](const Paths* onlyThese) {
    Managers::resources().collectMemory(core::LibInternal(), onlyThese);
  };

  registerConfigs();
}

}  // namespace data
