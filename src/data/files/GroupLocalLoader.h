/*
 * Makes the group read local files; a stopped loader stays busy, so the end of its read must
 * restart the queue.
 */
#pragma once

#include "data/files/AsynLocalLoader.h"
#include "data/files/BaseGroupLoader.h"

namespace data {

class GroupLocalLoader : public BaseGroupLoader {
 public:
  using BaseGroupLoader::BaseGroupLoader;

 protected:
  Ref<IAsynLoader> creatAsynLoader() override {
    return core::make<AsynLocalLoader>(Callback<>(this, &GroupLocalLoader::exeQueue));
  }
};

}  // namespace data
