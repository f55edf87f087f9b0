#pragma once

#include "net/Message.h"
#include "runtime/objects/Classes.h"

namespace game {

/// The fields of an answer, as its handler reads them. Fields that the server left out are none.
class Answer {
 public:
  explicit Answer(const net::Message& message) : _fields(message.serverData()) {}

  /// Whether the result, which is the first field of most answers, is success. Any other is told to
  /// the player.
  bool succeeded(int cmd) const;
  int result() const {
    return _fields && _fields->size() > 0 ? _fields->at(0).integer() : NoAnswer;
  }

  core::Value operator[](std::size_t index) const {
    return _fields ? _fields->at(index) : core::Value();
  }
  int integer(std::size_t index) const { return (*this)[index].integer(); }
  /// A list of records, without what is none.
  template <class T>
  std::vector<core::Ref<T>> records(std::size_t index) const {
    std::vector<core::Ref<T>> records;
    runtime::FieldType<std::vector<core::Ref<T>>>::set(records, (*this)[index]);
    std::erase(records, nullptr);
    return records;
  }

 private:
  static constexpr int NoAnswer = -1;  ///< "the server did not answer as expected"

  core::Ref<core::List> _fields;
};

}  // namespace game
