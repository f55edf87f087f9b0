/*
 * Drives the sound manager and single sound controls against a fake output device, with time moved
 * by hand through steps. Requests for a sound that is not cached queue a load; finishLoads fills
 * the cache and calls back, and only then does a channel start on the output. The tests read the
 * output's playing channels, its recorded volumes and the printed messages. The manager is one
 * shared instance, so the fixture has to undo mute and device changes after each test.
 */
#include <gmock/gmock.h>

#include "core/sound/SoundManager.h"
#include "runtime/devices/Device.h"
#include "support/ManagedTest.h"

namespace {

using namespace core;
using runtime::SoundChannel;
using runtime::SoundData;
using runtime::SoundOutput;
using runtime::SoundTransform;
using testing::ElementsAre;
using testing::IsEmpty;

/// Can run out of channels, and can refuse to stop one.
struct Output : SoundOutput {
  struct Stubborn : SoundChannel {
    using SoundChannel::SoundChannel;
    // The base stops the channel before the throw, so the sound is really gone although the caller
    // sees an error.
    void stop() override {
      SoundChannel::stop();
      throw std::runtime_error("device lost");
    }
  };
  Ref<SoundChannel> start(const Ref<SoundData>& sound, double startTime, int repeats,
                          SoundTransform transform) override {
    // Null stands for a device without a free channel; the manager has to report it and go on.
    if (full) return nullptr;
    if (stubborn) return make<Stubborn>(sound, startTime, repeats, transform);
    return SoundOutput::start(sound, startTime, repeats, transform);
  }
  void setVolume(double volume) override {
    SoundOutput::setVolume(volume);
    volumes.push_back(volume);
  }
  bool full = false, stubborn = false;
  std::vector<double> volumes;
};

/// Every sound but "missing" can be loaded; it lasts a second, "BGM1" and "BGM2" an hour.
struct Sounds : support::ManagedTest {
  // Puts the fake device in place and replaces both resource hooks, so that nothing is read from
  // disk. A load for "missing" also completes, but leaves no cache entry.
  Sounds() {
    runtime::device<SoundOutput>() = output;
    links().getResource = [this](const std::string& path) {
      return cache.contains(path) ? Value(cache[path]) : Value();
    };
    links().hideload = [this](const std::string& path, auto complete) {
      double length = path.find("BGM") == std::string::npos ? 1000 : 3600000;
      // The path is captured by copy because the load runs long after hideload has returned, when
      // the reference may be dead.
      loads.push_back([=, this] {
        if (path != "resource/music/missing.mp3") cache[path] = make<SoundData>(length);
        complete();
      });
    };
  }
  // Mute outlives Managers::dispose, so it is lifted explicitly, while the fake device is still
  // installed. The former device comes back last.
  ~Sounds() override {
    sounds.setMuted(false);
    Managers::dispose();
    runtime::device<SoundOutput>() = _outputBefore;
  }
  void finishLoads() {
    // The list is emptied before the loads run, so a completion that queues another load adds to a
    // fresh list and does not disturb this loop.
    for (auto& load : std::exchange(loads, {})) load();
  }
  void play(const std::string& effect) {
    sounds.normalPlay(effect);
    finishLoads();
  }
  // Reads the first playing channel, so music must have started before any effect; with nothing
  // playing, at() throws.
  double musicVolume() const { return output->playing().at(0)->transform().volume; }

  Ref<Output> output = make<Output>();
  std::map<std::string, Ref<SoundData>> cache;
  std::vector<std::function<void()>> loads;
  SoundManager& sounds = SoundManager::instance();

 private:
  // Member initializers run before the constructor body, so this still catches the device that was
  // there before the fake one.
  Ref<SoundOutput> _outputBefore = runtime::device<SoundOutput>();
};

TEST_F(Sounds, PlayOnceLoadedForEveryRequestMeanwhile) {
  sounds.normalPlay("hit");
  sounds.normalPlay("hit");
  sounds.normalPlay("missing");
  EXPECT_THAT(output->playing(), IsEmpty());
  finishLoads();
  EXPECT_EQ(output->playing().size(), 2u);
  sounds.normalPlay("hit");
  EXPECT_THAT(loads, IsEmpty());
  EXPECT_EQ(output->playing().size(), 3u);
}

TEST_F(Sounds, OfMusicComeInSlowlyAndGoOnForEver) {
  cache["resource/music/BGM1.mp3"] = make<SoundData>(20000.0);
  sounds.bgPlay("BGM1");
  EXPECT_EQ(musicVolume(), 0);
  // The expected volumes fit a fade over 15 s that slows towards its end: 1 - (1 - 7500/15000)² =
  // 0.75. The next run ends at 15100 ms, just past it.
  steps.run(7500);
  EXPECT_NEAR(musicVolume(), 0.75, 0.005);
  steps.run(7600);
  EXPECT_EQ(musicVolume(), 1);
  // 35100 ms have now passed, more than the 20000 ms of the track, so it must have been started
  // again.
  steps.run(20000);
  EXPECT_EQ(output->playing().size(), 1u);
}

TEST_F(Sounds, OfNewMusicFollowAFadeThatRuns) {
  sounds.bgPlay("BGM1");
  finishLoads();
  steps.run(5000);
  sounds.bgPlay("BGM2", false);
  finishLoads();
  EXPECT_EQ(output->playing().size(), 1u);
  EXPECT_EQ(musicVolume(), 1);
  // BGM2 starts at full volume, yet the fade begun for BGM1 still runs and takes it over: after 5
  // of 15 s it stands at 1 - (2/3)² = 5/9.
  steps.run(50);
  EXPECT_NEAR(musicVolume(), 5 / 9.0, 0.01);
}

TEST_F(Sounds, OfMusicFadeOutAndStop) {
  sounds.bgPlay("BGM1", false);
  finishLoads();
  sounds.bgStop();
  // Halfway through a fade of 10 s the volume is (1 - 0.5)² = 0.25; 50 ms past its end the channel
  // must be stopped.
  steps.run(5000);
  EXPECT_NEAR(musicVolume(), 0.25, 0.01);
  steps.run(5050);
  EXPECT_THAT(output->playing(), IsEmpty());

  sounds.bgPlay("BGM1", false);
  sounds.bgStop(false);
  EXPECT_THAT(output->playing(), IsEmpty());
}

TEST_F(Sounds, OfEffectsTakeASeventhControlWhenSixAreBusy) {
  for (const char* effect : {"1", "2", "3", "4", "5", "6"}) play(effect);
  EXPECT_THAT(printed(), IsEmpty());
  play("7");
  EXPECT_EQ(printed().size(), 1u);  // the pool tells of each control it makes
  // Effects last 1000 ms, so all seven are over and their controls free. Six more plays then print
  // nothing new, which shows that controls are reused.
  steps.run(1100);
  EXPECT_THAT(output->playing(), IsEmpty());
  for (const char* effect : {"7", "6", "5", "4", "3", "2"}) play(effect);
  EXPECT_EQ(printed().size(), 1u);
}

TEST_F(Sounds, OfOneEffectOverlapAndStopTogether) {
  play("hit");
  steps.run(100);
  play("hit");
  EXPECT_EQ(output->playing().size(), 2u);
  // At 1050 ms the first play has ended at 1000, while the second, begun at 100, lasts until 1100.
  steps.run(950);
  EXPECT_EQ(output->playing().size(), 1u);
  sounds.normalStop("hit");
  sounds.normalStop("never played");
  EXPECT_THAT(output->playing(), IsEmpty());
}

TEST_F(Sounds, AreSilencedByTheMasterMuteThroughARestart) {
  sounds.bgPlay("BGM1", false);
  play("hit");
  sounds.setMuted(true);
  // The repeated call must not reach the device: its volumes are just 0 and 1 at the end.
  sounds.setMuted(true);
  Managers::dispose();
  EXPECT_THAT(output->playing(), IsEmpty());
  EXPECT_TRUE(sounds.muted());
  sounds.setMuted(false);
  EXPECT_THAT(output->volumes, ElementsAre(0, 1));
}

TEST_F(Sounds, GoOnWhenTheDeviceFails) {
  output->full = true;
  play("hit");
  EXPECT_THAT(printed(), ElementsAre("声道分配失败！！"));
  output->full = false;
  output->stubborn = true;
  play("hit");
  sounds.normalStop("hit");
  EXPECT_EQ(printed().back(), "声道停止异常！！");
  EXPECT_THAT(output->playing(), IsEmpty());
}

// One control

struct Control : Sounds {
  // The members declared below are initialized before this body runs, so done and control exist
  // already. Each test thus begins with a sound of 1000 ms at volume 0.5.
  Control() {
    control->play(make<SoundData>(1000.0), 0, 0, true, 0.5, 0, {this->done, &Done::ended});
  }
  struct Done : runtime::Counted {
    void ended() { ++times; }
    int times = 0;
  };
  Ref<Done> done = make<Done>();
  Ref<SoundControl> control = make<SoundControl>();
};

TEST_F(Control, GoesOnWhereItWasPaused) {
  steps.run(400);
  control->pause();
  EXPECT_TRUE(control->isPaused());
  EXPECT_FALSE(control->isPlaying());
  steps.run(5000);
  control->resume();
  // The 5000 ms of pause do not count. From 400 the sound reaches 900 without ending, then passes
  // 1000 in the next 150 ms and reports once.
  EXPECT_EQ(control->position(), 400);
  steps.run(500);
  EXPECT_EQ(done->times, 0);
  steps.run(150);
  EXPECT_EQ(done->times, 1);
  EXPECT_FALSE(control->isPlaying());
  control->resume();
  EXPECT_THAT(output->playing(), IsEmpty());
}

TEST_F(Control, RepeatsForEverAlsoOverAnEarlierPlay) {
  // A second play on the same control does not cut off the first: the one-second sound is still
  // heard at 700 ms and has ended by 1400.
  control->play(make<SoundData>(300.0), 0, -1);
  steps.run(700);
  EXPECT_EQ(output->playing().size(), 2u);
  steps.run(700);
  EXPECT_EQ(output->playing().size(), 1u);
}

TEST_F(Control, TakesTheRestOfEndlessMusicOffTheDeviceButNotThatOfAnEffect) {
  output->stubborn = true;  // tells of every stop
  // Messages add up over both rounds, so the effect, which ends without a stop, must come before
  // the endless sound, whose restart stops the old channel once.
  for (const int loops : {0, -1}) {
    control->play(make<SoundData>(300.0), 0, loops);
    steps.run(350);
    EXPECT_EQ(printed().size(), loops < 0 ? 1u : 0u);
  }
}

TEST_F(Control, JumpsToAPosition) {
  control->setPosition(900);
  EXPECT_EQ(output->playing().size(), 1u);
  steps.run(150);
  EXPECT_EQ(done->times, 1);
}

TEST_F(Control, KeepsVolumeAndPanInRangeAndWhileMute) {
  auto heard = [this] { return output->playing().at(0)->transform(); };
  EXPECT_EQ(heard().volume, 0.5);
  control->setMute(true);
  // Values out of range are clamped, 7 to 1 and -7 to -1, and kept while mute; only the heard
  // volume is 0 until mute is lifted.
  control->setVolume(7);
  control->setPan(-7);
  EXPECT_EQ(heard(), (SoundTransform{0, -1}));
  control->setMute(false);
  EXPECT_EQ(heard(), (SoundTransform{1, -1}));
}

}  // namespace
