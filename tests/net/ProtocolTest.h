#pragma once

#include <gtest/gtest.h>

#include "net/CmdProxy.h"
#include "records/Register.h"
#include "support/Hex.h"

namespace net {

/// Base of the tests that read what the server sends, written out by hand.
class ProtocolTest : public testing::Test {
 protected:
  void SetUp() override { records::registerRecords(); }

  /// The record that these bytes hold, which it must use up.
  template <class T>
  static runtime::Ref<T> decode(const char* coder, const std::string& content) {
    runtime::Bytes bytes(content);
    runtime::Ref<T> record = RecordCoder::find(coder)->decode(bytes).as<T>();
    EXPECT_EQ(bytes.bytesAvailable(), 0u) << coder;
    return record;
  }
  /// What the answer to a command, or a push, holds.
  static runtime::Ref<runtime::List> answer(int cmd, const std::string& content) {
    runtime::Bytes bytes(content);
    runtime::Ref<runtime::List> values =
        PactDecoder().decode(bytes, *CmdProxy().getReceivePact(cmd));
    EXPECT_EQ(bytes.bytesAvailable(), 0u) << cmd;
    return values;
  }
  /// The payload of a request.
  static std::string request(int cmd, const runtime::Ref<runtime::List>& arguments) {
    runtime::Bytes bytes;
    PactEncoder().encode(bytes, arguments, *CmdProxy().getSendPact(cmd));
    return bytes.content();
  }
  /// Each record must take that many bytes when its texts and lists are empty.
  static void expectWidths(std::initializer_list<std::pair<const char*, std::size_t>> widths) {
    for (const auto& [name, width] : widths) {
      const RecordCoder* coder = RecordCoder::find(name);
      ASSERT_TRUE(coder) << name;
      runtime::Bytes bytes(std::string(100, '\0'));
      coder->decode(bytes);
      EXPECT_EQ(bytes.position(), width) << name;
    }
  }
};

}  // namespace net
