#pragma once

#include <map>
#include <optional>

#include "net/Pact.h"

namespace net {

/// The command table: for every command id the layout of its request and of its answer or push.
/// Negative ids are pushes. The rows stand in commands/, one file for a group of features.
class CmdProxy : public IPact {
 public:
  CmdProxy();

  /// Nothing when the table has no such layout.
  const Pact* getSendPact(int cmd) const override;
  const Pact* getReceivePact(int cmd) const override;
  std::vector<int> commands() const;

 private:
  struct Layouts {
    std::optional<Pact> send;
    Pact receive;
  };
  std::map<int, Layouts> _layouts;
};

}  // namespace net
