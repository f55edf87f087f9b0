/*
 * Pins down the table of commands and the layouts that its entries hold. Totals guard against a
 * lost entry, and a few requests and answers are checked against bytes written out by hand. No
 * connection is involved: the helpers of ProtocolTest look up a command's layout and run the coder
 * on it.
 */
#include <algorithm>
#include <gtest/gtest.h>

#include "ProtocolTest.h"
#include "net/Cmd.h"

namespace net {
namespace {

class Commands : public ProtocolTest {};

TEST_F(Commands, HaveALayoutEachWay) {
  CmdProxy table;
  std::vector<int> ids = table.commands();
  EXPECT_EQ(ids.size(), 277u);
  // The remaining nine of the 277 cannot be sent, having no layout for requests.
  EXPECT_EQ(std::ranges::count_if(ids, [&](int id) { return table.getSendPact(id) != nullptr; }),
            268);
  for (int unknown : {0, 999, -999}) {
    EXPECT_FALSE(table.getSendPact(unknown)) << unknown;
    EXPECT_FALSE(table.getReceivePact(unknown)) << unknown;
  }
  EXPECT_FALSE(table.getSendPact(UserCmd::PUSH_OFFLINE));
}

TEST_F(Commands, CarryTheirFields) {
  EXPECT_EQ(request(HeroCmd::LIST_HEROS, nullptr), "");
  EXPECT_EQ(request(BagCmd::USE_ITEM, runtime::list(5, 2)), hex("00000000 00000005 0002"));

  auto reload = answer(SystemCmd::PUSH_RELOAD, "");
  EXPECT_FALSE(reload);

  // The quick-buy counts come behind a list whose pairs hold one number only.
  auto bought = answer(ShopCmd::PERSON_BUY_INFO,
                       hex("0000  0001 0001 0002  0000  0001 0007  0001 0003 0004"));
  ASSERT_EQ(bought->size(), 5u);
  EXPECT_EQ(bought->at(4).list()->at(0).list()->at(1).integer(), 4);
}

TEST_F(Commands, RefuseALayoutWithAnUnknownName) {
  EXPECT_NO_THROW(readPact("SHORT [HeroVOD]"));
  EXPECT_THROW(readPact("SHORT [HreoVOD]"), std::logic_error);
}

}  // namespace
}  // namespace net
