#pragma once

#include "game/Words.h"

namespace game {

/// An answer or a push, as its handler reads it. Fields that the server left out are none.
class Answer {
 public:
  Answer(int cmd, const Message& message) : _cmd(cmd), _message(message) {}

  int cmd() const { return _cmd; }
  bool isPush() const { return _message.type() == MessageType::PUSH; }
  /// Neither a push nor the login's replay: the server tells what it was asked for, and all of it.
  bool wasAskedFor() const { return _message.type() == MessageType::RECIEVE; }
  const Ref<List>& fields() const { return _message.serverData(); }

  /// Whether the result, which is the first field of most answers, is success. Any other is told to
  /// the player.
  bool succeeded() const;
  /// The same, and a refusal is not told.
  bool succeededQuietly() const;
  int result() const;
  /// Tells `CmdReqMgr`, so that those who ask for this only once ask no more.
  void markAnswered() const { CmdReqMgr::instance().setCmdReq(_cmd); }

  Value operator[](std::size_t index) const { return fields() ? fields()->at(index) : Value(); }
  int integer(std::size_t index) const { return (*this)[index].integer(); }
  double number(std::size_t index) const { return (*this)[index].number(); }
  std::string text(std::size_t index) const { return (*this)[index].heldText(); }
  template <class T>
  Ref<T> record(std::size_t index) const {
    return (*this)[index].as<T>();
  }
  /// A list of numbers or texts.
  template <class T>
  std::vector<T> values(std::size_t index) const {
    std::vector<T> values;
    FieldType<std::vector<T>>::set(values, (*this)[index]);
    return values;
  }
  /// A list of records, without what is none.
  template <class T>
  std::vector<Ref<T>> records(std::size_t index) const {
    std::vector<Ref<T>> records = values<Ref<T>>(index);
    std::erase(records, nullptr);
    return records;
  }
  /// A list of rows of two numbers.
  std::vector<std::pair<int, int>> pairs(std::size_t index) const;

  /// What `requestWith` was given, also when the answer comes after its time-out. The second answer
  /// to a request that was sent again has nothing.
  template <class T>
  std::optional<T> sent() const {
    const std::optional<T> sent = unbox<T>(_message.clientData());
    if (!sent && !_message.clientData().isNone()) reportForeignData();
    return sent;
  }

 private:
  void reportForeignData() const;

  int _cmd;
  Message _message;
};

/// Sends a command with one value for each field of its request; the player waits for the answer.
template <class... T>
void request(int cmd, const T&... values) {
  Managers::sockets().send(cmd, sizeof...(T) ? list(values...) : nullptr);
}

/// The same, and the handler finds `sent` again by `Answer::sent`. That is one number or record, or
/// a named struct which stands beside the one function that sends the command.
template <class Sent, class... T>
void requestWith(Sent sent, int cmd, const T&... values) {
  Managers::sockets().send(cmd, sizeof...(T) ? list(values...) : nullptr, box(std::move(sent)));
}

/// Without the waiting indicator: it never times out, and carries nothing along.
template <class... T>
void requestQuietly(int cmd, const T&... values) {
  Managers::sockets().send(cmd, sizeof...(T) ? list(values...) : nullptr, {}, false);
}

/// A vector as one value: a field of a request, the rows of a list.
template <class T>
Ref<List> listOf(const std::vector<T>& values) {
  auto made = make<List>();
  for (const T& value : values) made->push(box(value));
  return made;
}

}  // namespace game
