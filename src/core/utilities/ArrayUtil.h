#pragma once

#include <algorithm>

#include "core/utilities/ObjectUtil.h"

namespace core {

struct ArrayUtil {
  template <class T>
  static std::vector<T> clone(const std::vector<T>& source) {
    return source;
  }
  template <class T>
  static std::vector<T> mergeArray(std::vector<T> array1, const std::vector<T>& array2) {
    array1.insert(array1.end(), array2.begin(), array2.end());
    return array1;
  }
  /// The distinct elements by their last places, the last first: 1 2 1 3 gives 3 1 2.
  template <class T>
  static std::vector<T> noRepeat(const std::vector<T>& source) {
    std::vector<T> distinct;
    for (auto element = source.rbegin(); element != source.rend(); ++element) {
      if (std::ranges::find(distinct, *element) == distinct.end()) distinct.push_back(*element);
    }
    return distinct;
  }

  template <class T>
  static bool compareArray(const std::vector<T>& arr1, const std::vector<T>& arr2) {
    return arr1 == arr2;
  }
  /// A number equals its decimal text; false when either list is missing.
  static bool compareArray(const Ref<List>& arr1, const Ref<List>& arr2) {
    return arr1 && arr2 && std::ranges::equal(arr1->items, arr2->items, runtime::looselyEqual);
  }

  /// The first element whose fields of these names loosely equal these values, or -1. Empty
  /// references are passed over.
  template <class T>
  static int findDataIndexByProperty(const std::vector<T>& source,
                                     const std::vector<std::string_view>& propertys,
                                     const std::vector<Value>& values) {
    auto matches = [&](const Value& element) {
      for (std::size_t i = 0; i < propertys.size(); ++i) {
        Value wanted = i < values.size() ? values[i] : Value();
        if (!ObjectUtil::matchProperty(element, propertys[i], wanted)) return false;
      }
      return !element.isNone();
    };
    auto found = std::ranges::find_if(source, matches);
    return found == source.end() ? -1 : static_cast<int>(found - source.begin());
  }
};

}  // namespace core
