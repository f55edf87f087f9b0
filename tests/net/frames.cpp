/*
 * Tests how the hub turns packets into frames and a stream of bytes back into frames, without a
 * manager or a real connection. The test fills Wire's arrived text and reads its written text, and
 * the hub works on that wire when sent or received calls it. The hub keeps the unfinished end of
 * the stream between calls, so what one call of received leaves behind matters to the next;
 * several tests depend on this.
 */
#include <gmock/gmock.h>

#include "net/Frame.h"
#include "net/NetDataHub.h"
#include "net/commands/ChatCmd.h"
#include "net/commands/DungeonCmd.h"
#include "net/commands/SystemCmd.h"
#include "records/Register.h"
#include "runtime/formats/Compress.h"
#include "support/Hex.h"
#include "support/ManagedTest.h"

namespace net {
namespace {

using runtime::list;
using testing::ElementsAre;
using testing::IsEmpty;

/// A connection whose other end the test holds.
struct Wire : runtime::Socket {
  void connect(const std::string&, int) override {}
  bool connected() const override { return true; }
  void close() override {}
  void write(std::string_view bytes) override { written += bytes; }
  // Hands each byte over once, so a second read without new input gives an empty text.
  std::string read() override { return std::exchange(arrived, {}); }
  std::string arrived, written;
};

struct Frames : support::ManagedTest {
  void SetUp() override { records::registerRecords(); }

  std::string sent(int sn, int cmd, Ref<List> data) {
    hub.send(*wire, *make<SendPacket>(sn, cmd, data, Value(), true));
    return std::exchange(wire->written, {});
  }
  /// The frames that are complete once these bytes have arrived: "sn:command first field".
  std::vector<std::string> received(std::string_view bytes) {
    std::vector<std::string> frames;
    wire->arrived = bytes;
    hub.update(*wire, [&](int cmd, int sn, const Ref<List>& data) {
      std::string first = data ? data->at(0).text() : "nothing";
      frames.push_back(std::to_string(sn) + ":" + std::to_string(cmd) + " " + first);
    });
    return frames;
  }

  const Ref<Wire> wire = make<Wire>();
  NetDataHub hub;
  const std::string payload = hex("00000000 00000007");
};

TEST_F(Frames, CarryRequests) {
  // The length 000D counts what follows it: number 2, flag 1, check code 4, command 2 and session
  // id 4, 13 in all. The SHORT of the next request makes it 000F, and its session id -2 goes out
  // as FFFFFFFE.
  EXPECT_EQ(sent(1, SystemCmd::HEART_BEAT, nullptr),
            hex("CAFE 000D  0001 02 BFFF590A 0001 00000000"));
  hub.setSessionId(-2);
  EXPECT_EQ(sent(30000, DungeonCmd::LOAD_POINT_INFO, list(2)),
            hex("CAFE 000F  7530 02 2D94EF77 02C0 FFFFFFFE  0002"));
}

TEST_F(Frames, AreNotWrittenWithoutALayoutOrBeyondTheirSize) {
  EXPECT_EQ(sent(1, 999, nullptr), "");
  EXPECT_THAT(printed(), ElementsAre("[指令号: 999 ] 未定义编码协议！"));
  std::string text(40000, 'x');
  // Two texts of 40000 bytes exceed the 65535 that the length field can hold, so nothing is
  // written, not even a part. With one of them it is 17 bytes of frame, 40000 of text and 5 for
  // the number and the two text lengths.
  EXPECT_EQ(sent(1, ChatCmd::SEND_MESSAGE, list(1, text, text)), "");
  EXPECT_EQ(sent(1, ChatCmd::SEND_MESSAGE, list(1, text, "")).size(), 40022u);
}

TEST_F(Frames, AreNumberedUpTo30000) {
  for (int sn = 1; sn <= 30000; ++sn) ASSERT_EQ(hub.getSendSn(), sn);
  // Back to 1 and not to 0, since a number below 1 marks a push.
  EXPECT_EQ(hub.getSendSn(), 1);
}

TEST_F(Frames, AreReadHoweverTheyAreCut) {
  std::string both = frame(5, SystemCmd::HEART_BEAT, payload) + frame(0, SystemCmd::PUSH_RELOAD);
  EXPECT_THAT(received(both), ElementsAre("5:1 7", "0:-3 nothing"));
  for (std::size_t cut = 1; cut < both.size(); ++cut) {
    // The first frame is 17 bytes long, 9 and the payload of 8, so it is told early from a cut at
    // 17 on. A shorter cut leaves it to the second call.
    std::vector<std::string> frames = received(both.substr(0, cut));
    EXPECT_EQ(frames.size(), cut < 17 ? 0u : 1u) << cut;
    for (const std::string& later : received(both.substr(cut))) frames.push_back(later);
    EXPECT_THAT(frames, ElementsAre("5:1 7", "0:-3 nothing")) << cut;
  }
}

// A long queue must not hold up the screen, nor may a sender fill the memory with it.
TEST_F(Frames, AreToldInSeveralTurnsWhenTheyTakeLong) {
  const std::string beat = frame(1, SystemCmd::HEART_BEAT), half = beat.substr(0, 5);
  int told = 0;
  // Three tellings take 9 ms and end the turn, so update returns true. It does so the second time
  // too, though nothing whole is left; the third call finds that out.
  auto slowly = [&] { ++told, steps.clock->time += 3; };
  wire->arrived = beat + beat + beat + beat + half;
  EXPECT_TRUE(hub.update(*wire, slowly));
  EXPECT_EQ(told, 3);
  wire->arrived = beat.substr(5) + beat;
  EXPECT_TRUE(hub.update(*wire, slowly));
  EXPECT_EQ(told, 6);
  EXPECT_FALSE(hub.update(*wire, slowly));

  wire->arrived = beat + beat + beat + beat + half;
  hub.update(*wire, slowly);
  // Drops the half frame but not the whole one still queued. That one and the new beat bring the
  // count from 9 to 11.
  hub.endStream(*wire);
  wire->arrived = beat;
  EXPECT_FALSE(hub.update(*wire, slowly));
  EXPECT_EQ(told, 11);  // all whole ones, and nothing of the half
}

TEST_F(Frames, HoldACompressedPayloadWhereTheFlagSaysSo) {
  std::string packed = runtime::deflated(payload);
  for (int flag : {0x10, 0x7F}) {
    EXPECT_THAT(received(frame(1, 1, packed, flag)), ElementsAre("1:1 7")) << flag;
  }
  // As signed bytes these are 15, -128 and -1, and they mean a plain payload, while 16 and 127
  // above mean a compressed one.
  for (int flag : {0x0F, 0x80, 0xFF}) {
    EXPECT_THAT(received(frame(1, 1, payload, flag)), ElementsAre("1:1 7")) << flag;
  }
  EXPECT_THAT(received(frame(1, 1, "", 0x10)), ElementsAre("1:1 nothing"));
}

TEST_F(Frames, ThatCannotBeReadAreSkipped) {
  const std::string good = frame(3, SystemCmd::HEART_BEAT, payload);
  const std::pair<const char*, std::string> cases[] = {
      {"wrong head mark", hex("0000 000D 0001 CA")},
      {"half a head mark", hex("CA")},
      {"no command", hex("CAFE 0004 0001 00 00")},
      {"empty body", hex("CAFE 0000")},
      {"damaged stream", frame(1, 1, payload, 0x10)},
      {"cut stream", frame(1, 1, runtime::deflated(payload).substr(0, 8), 0x10)},
      {"stream that grows a thousandfold",
       frame(1, 1, runtime::deflated(std::string(1u << 20, '\0')), 0x10)},
      {"policy text", "<?xml version=\"1.0\"?>"},
  };
  for (const auto& [name, bytes] : cases) {
    EXPECT_THAT(received(bytes), IsEmpty()) << name;
    // Read by the same hub, so the remains of the bad bytes must not swallow the good frame.
    EXPECT_THAT(received(good), ElementsAre("3:1 7")) << name;
  }
  // CAFF starts like a head mark, and the lone CA stands right before a real one; the search has
  // to go on byte by byte to find it.
  EXPECT_THAT(received(hex("CAFF CA") + good + hex("FE") + good), ElementsAre("3:1 7", "3:1 7"));
  EXPECT_THAT(received(frame(4, 999, payload)), ElementsAre("4:999 nothing"));
}

}  // namespace
}  // namespace net
