#pragma once

#include <memory>
#include <string_view>
#include <vector>

#include "net/RecordCoder.h"
#include "runtime/objects/Value.h"

namespace net {

struct PactItem;

/// The layout of a payload: typed fields in order, without names or tags.
using Pact = std::vector<PactItem>;

/// One field: a basic type, a record, or a counted list. In a list one item is one value an
/// element, several are a row each. An item that is none of the three reads nothing and yields
/// none.
struct PactItem {
  runtime::Wire wire = runtime::Wire::None;
  const RecordCoder* coder = nullptr;
  std::shared_ptr<const Pact> list;
};

/// Reads a layout from its text, as "SHORT HeroVOD [LONG SHORT]"; "-" stands for the item of no
/// type. An unknown name is a programming error.
Pact readPact(std::string_view text);

/// Where the layouts of each command id come from.
class IPact {
 public:
  virtual ~IPact() = default;
  virtual const Pact* getSendPact(int cmd) const = 0;
  virtual const Pact* getReceivePact(int cmd) const = 0;
};

class PactEncoder {
 public:
  /// Appends the arguments by the layout. No arguments at all write nothing; missing ones are
  /// empty.
  void encode(runtime::Bytes& questBytes, const runtime::Ref<runtime::List>& data,
              const Pact& pact) const;
};

class PactDecoder {
 public:
  /// The values that the bytes hold, fewer than the layout has when they end early; nothing when
  /// there are no bytes.
  runtime::Ref<runtime::List> decode(runtime::Bytes& msg, const Pact& pact) const;
};

}  // namespace net
