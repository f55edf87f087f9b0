/*
 * Tests sound at two levels. The Channels tests play made-up sounds of known length and compare
 * positions and endings with the time that steps.run() moves on. The Speaker tests have SDL write
 * its samples to a file in place of a device, wait with heard() until that file has grown enough,
 * and read the loudness from its bytes. There the channels' clock and the device's pace are two
 * things, so the clock can be past a sound's end while the file still lacks part of it.
 */
#include "runtime/devices/Sound.h"

#include <SDL.h>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <iterator>

#include "support/Steps.h"
#include "support/Turns.h"

using namespace runtime;

namespace {

std::string fileContent(const std::string& path) {
  std::ifstream file(path, std::ios::binary);
  return {std::istreambuf_iterator<char>(file), {}};
}

const std::string beep = fileContent("tests/fixtures/beep.mp3");  // 200 ms at half volume

TEST(SoundData, KnowsItsLength) {
  Ref<SoundData> sound = SoundData::decode(beep);
  ASSERT_TRUE(sound);
  EXPECT_EQ(sound->length(), 200);
}

TEST(SoundData, IsNothingWithoutSound) {
  EXPECT_FALSE(SoundData::decode(""));
  EXPECT_FALSE(SoundData::decode(std::string(5000, 'x')));
  EXPECT_FALSE(SoundData::decode("ID3\x04\0\0\x7f\x7f\x7f\x7f"));
}

struct Channels : testing::Test {
  // A test may end while a sound still runs, as the last play() in LiveWhileTheyPlayAndAreLimited
  // does, so whatever still plays is stopped here.
  ~Channels() override {
    for (const Ref<SoundChannel>& channel : output->playing()) channel->stop();
  }
  void noteEnd(SoundChannel& channel) { ended.push_back(&channel); }

  support::Steps steps;
  Ref<SoundOutput> output = make<SoundOutput>();
  Ref<SoundData> sound = make<SoundData>(1000);
  std::vector<SoundChannel*> ended;
};

TEST_F(Channels, RunTheirTimeAndTellTheirEnd) {
  Ref<SoundChannel> once = output->play(sound);
  Ref<SoundChannel> thrice = output->play(sound, 400, 2);  // 3 times 600 ms
  for (SoundChannel* channel : {once.get(), thrice.get()}) {
    channel->onComplete([&](SoundChannel& channel) { noteEnd(channel); });
  }
  steps.run(990);
  EXPECT_EQ(once->position(), 990);
  // The first round runs from 400 to 1000 and takes 600 ms. The other 390 ms belong to the second
  // round, which begins at 400 again: 400 + 390 = 790.
  EXPECT_EQ(thrice->position(), 790);
  EXPECT_TRUE(ended.empty());
  steps.run(10);
  EXPECT_THAT(ended, testing::ElementsAre(once.get()));
  EXPECT_EQ(once->position(), 1000);
  EXPECT_THAT(output->playing(), testing::ElementsAre(thrice));
  steps.run(800);
  EXPECT_THAT(ended, testing::ElementsAre(once.get(), thrice.get()));
}

TEST_F(Channels, AStoppedOneKeepsItsPlaceAndTellsNothing) {
  Ref<SoundChannel> channel = output->play(sound);
  channel->onComplete([&](SoundChannel& channel) { noteEnd(channel); });
  steps.run(300);
  channel->stop();
  steps.run(2000);
  EXPECT_EQ(channel->position(), 300);
  EXPECT_FALSE(channel->playing());
  EXPECT_TRUE(ended.empty());
}

TEST_F(Channels, LiveWhileTheyPlayAndAreLimited) {
  int completions = 0;
  for (std::size_t i = 0; i < SoundOutput::MostChannels; ++i) {
    // The returned Ref is dropped at once, so the completions counted below show that the output
    // itself keeps a playing channel alive.
    output->play(sound)->onComplete([&] { ++completions; });
  }
  // Beyond the limit play() gives a null Ref. Room returns once the channels have ended.
  EXPECT_FALSE(output->play(sound));
  steps.run(1000);
  EXPECT_EQ(completions, int(SoundOutput::MostChannels));
  EXPECT_TRUE(output->play(sound));
}

/// What the standard output sends to the sound device, here a file.
struct Speaker : testing::Test {
  Speaker() {
    SDL_setenv("SDL_DISKAUDIOFILE", path.c_str(), 1);
    SDL_setenv("SDL_DISKAUDIODELAY", "1", 1);
    SDL_SetHintWithPriority(SDL_HINT_AUDIODRIVER, "disk", SDL_HINT_OVERRIDE);
  }
  ~Speaker() override {
    // SDL has to let go of the file before it is removed, and the driver hint must not reach later
    // tests.
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
    SDL_ResetHint(SDL_HINT_AUDIODRIVER);
    std::filesystem::remove(path);
  }

  /// The loudest sample of each ear, once the output has ended.
  std::pair<float, float> loudest() {
    std::string bytes = fileContent(path);
    float most[2] = {0, 0};
    // Samples are floats with left and right in turn: byte 12 starts sample 3, which is odd and so
    // belongs to the right. A last sample that is cut short is left out.
    for (std::size_t i = 0; i + sizeof(float) <= bytes.size(); i += sizeof(float)) {
      float sample;
      std::memcpy(&sample, bytes.data() + i, sizeof sample);
      float& ear = most[i / sizeof(float) % 2];
      ear = std::max(ear, std::abs(sample));
    }
    return {most[0], most[1]};
  }
  bool heard(std::size_t bytes) {
    return support::turnUntil([&] {
      std::error_code missing;
      std::size_t size = std::filesystem::file_size(path, missing);
      return !missing && size >= bytes;
    });
  }

  std::string path = testing::TempDir() + "speaker.raw";
};

TEST_F(Speaker, HearsSoundsWithTheirVolumeAndPan) {
  support::Steps steps;
  Ref<SoundOutput> output = SoundOutput::standard();
  output->setVolume(0.5);
  output->play(SoundData::decode(beep), 50, 1, {0.5, -1});
  ASSERT_TRUE(heard(100'000));
  output = nullptr;
  steps.run(2000);  // the channel lets go of the device
  auto [left, right] = loudest();
  // The beep's own 0.5, the output's 0.5 and the channel's 0.5 multiply to 0.125. A pan of -1
  // leaves the right side without sound.
  EXPECT_NEAR(left, 0.125, 0.01);
  EXPECT_EQ(right, 0);
}

/// By the clock it has ended, but the device is behind, as after the machine slept.
TEST_F(Speaker, KeepsNothingOfASoundThatIsStoppedAfterItsEnd) {
  constexpr int Repeats = 50;
  SDL_setenv("SDL_DISKAUDIODELAY", "5", 1);
  support::Steps steps;
  Ref<SoundOutput> output = SoundOutput::standard();
  const Ref<SoundChannel> silent = output->play(SoundData::decode(beep), 0, Repeats, {0, 0});
  // The sound is played 51 times, 10,200 ms in all, so by the clock it is over whatever the device
  // has taken so far.
  steps.run(200 * (Repeats + 1));
  ASSERT_FALSE(silent->playing());
  silent->stop();
  // Full volume would make anything of the beep that is still to be sent audible in the file.
  silent->setTransform({1, 0});
  ASSERT_TRUE(heard(200'000));
  output = nullptr;
  EXPECT_EQ(loudest(), std::pair(0.f, 0.f));
}

}  // namespace
