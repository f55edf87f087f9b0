#pragma once

#include <algorithm>
#include <string>
#include <string_view>
#include <vector>

namespace core {

/// What changed in the models, each topic once. Topics carry no data: who cares reads the models.
class Topics : public std::vector<std::string> {
 public:
  using vector::vector;
  bool contains(std::string_view topic) const { return std::ranges::find(*this, topic) != end(); }
  bool containsAny(std::initializer_list<std::string_view> topics) const {
    return std::ranges::find_first_of(*this, topics) != end();
  }
};

/// A view that wants to know what changed in the models while it is on the stage.
class ICareData {
 public:
  virtual ~ICareData() = default;
  virtual void updateData(const Topics& typeStack) = 0;
};

}  // namespace core
