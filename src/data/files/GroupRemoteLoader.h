/*
 * Makes the group download its files; these loaders are free right after `stop` and need no such
 * callback.
 */
#pragma once

#include "data/files/BaseGroupLoader.h"
#include "data/files/RemoteLoader.h"

namespace data {

class GroupRemoteLoader : public BaseGroupLoader {
 public:
  using BaseGroupLoader::BaseGroupLoader;

 protected:
  Ref<IAsynLoader> creatAsynLoader() override { return core::make<RemoteLoader>(); }
};

}  // namespace data
