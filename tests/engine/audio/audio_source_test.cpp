/*
 * Checks how long sources play, and what stops them, without opening a sound device. The frame
 * loop moves their time on, and the list of voices in Audio shows what would be heard. A source
 * depends on its object as well: hiding or destroying the object ends the sound. The last test
 * covers the volumes of the mixer groups.
 */
#include "engine/audio/audio_source.h"

#include <gtest/gtest.h>

#include "engine/audio/audio.h"
#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/scenes.h"

namespace {

using namespace engine;

class AudioSourceTest : public testing::Test {
protected:
    // Returns the seconds until the sound is over, in frames of 1/50 s.
    float PlayToEnd() {
        float time = 0;
        // The limit of two seconds turns a sound that never ends into a failed check instead of a
        // hanging test.
        for (; _source.IsPlaying() && time < 2; time += 0.02f) _loop.RunFrame(0.02f);
        return time;
    }

    // The order matters: _object and _source refer into _scenes, and the scenes are destroyed
    // before the audio that their sources use.
    FrameLoop _loop;
    Audio _audio{"tests/engine/audio/clips"};
    Scenes _scenes;
    Object& _object = _scenes.Active().Add("Speaker");
    AudioSource& _source = _object.Add<AudioSource>();
};

TEST_F(AudioSourceTest, LastsItsLengthWithoutADevice) {
    _source.Clip = AudioClipRef("short");
    _source.Play();
    EXPECT_NEAR(PlayToEnd(), 0.5f, 0.021f);

    _source.Pitch = 2;
    _source.Play();
    EXPECT_NEAR(PlayToEnd(), 0.25f, 0.021f);

    _source.Pitch = 1;
    _source.Loop = true;
    _source.Play();
    _loop.RunFor(1.7f);
    EXPECT_TRUE(_source.IsPlaying());
    // 1.7 seconds are three rounds of the half-second clip and 0.2 of the fourth.
    EXPECT_NEAR(_source.Time(), 0.2f, 0.02f);
    _source.Stop();
    EXPECT_FALSE(_source.IsPlaying());
}

TEST_F(AudioSourceTest, WhileTheGameIsAwayLoopsWaitWhereTheyAre) {
    AudioSource& music = _object.Add<AudioSource>();
    music.Clip = AudioClipRef("long");
    music.Loop = true;
    // Starts three seconds into the clip.
    music.Play(3);
    _source.Clip = AudioClipRef("short");
    _source.Play();
    _loop.RunFor(0.2f);
    _audio.SetResting(true);
    EXPECT_TRUE(_audio.Voices().empty());
    _loop.RunFor(20);
    // A sound that does not loop runs out while the game is away and is not heard late. The loop
    // goes on at 3 + 0.2, as if the 20 seconds had not passed.
    EXPECT_FALSE(_source.IsPlaying());
    _audio.SetResting(false);
    ASSERT_EQ(_audio.Voices().size(), 1u);
    EXPECT_NEAR(_audio.Voices()[0].From, 3.2f, 0.02f);
}

TEST_F(AudioSourceTest, EndsWithItsObject) {
    _source.Clip = AudioClipRef("long");
    _source.Play();
    _object.SetActive(false);
    EXPECT_FALSE(_source.IsPlaying());
    _source.Play();
    EXPECT_FALSE(_source.IsPlaying()) << "a hidden object makes no sound";

    _object.SetActive(true);
    _source.Play();
    _object.Destroy();
    _loop.RunFor(0.1f);  // the audio must have forgotten the freed source
}

TEST_F(AudioSourceTest, EndsWithAnObjectThatWasNeverEnabled) {
    // Plays and hides its object while it is still being created, so the usual call on disabling
    // may never come. Destroying the object must end the sound all the same.
    struct Shy : AudioSource {
        void OnCreated() override {
            Clip = AudioClipRef("short");
            Play();
            Owner().SetActive(false);
        }
    };
    Shy& shy = _object.Add<Shy>();
    _object.Destroy();
    EXPECT_FALSE(shy.IsPlaying());
}

TEST_F(AudioSourceTest, AMissingSoundIsSilentAndLoggedOnce) {
    int logged = 0;
    LogHook hook([&](const LogEntry& entry) { logged += entry.Text.find("\"Nowhere\"") != std::string::npos; });
    SetLogToConsole(false);
    for (int i = 0; i < 3; ++i) {
        // A new reference each time shows that the failed search is remembered outside the
        // reference.
        _source.Clip = AudioClipRef("Nowhere");
        _source.Play();
        EXPECT_FALSE(_source.IsPlaying());
    }
    // The console is switched back on for the tests that follow.
    SetLogToConsole(true);
    EXPECT_EQ(logged, 1);
}

TEST_F(AudioSourceTest, GroupsHaveVolumesByName) {
    AudioMixer& mixer = _audio.Mixer;
    float decibels = 1;
    // An unknown group is reported by the result, both on reading and on setting.
    EXPECT_FALSE(mixer.GetVolume("Voices", decibels));
    EXPECT_FALSE(mixer.SetVolume("Voices", 0));
    EXPECT_TRUE(mixer.SetVolume("Master", -6));
    EXPECT_TRUE(mixer.SetVolume("Music", -20));
    EXPECT_TRUE(mixer.GetVolume("Music", decibels));
    EXPECT_EQ(decibels, -20);
    // Gains include the master volume: -20 and -6 make -26 dB, which is 10^(-26/20) = 0.0501.
    // GetVolume returns the group's own -20.
    EXPECT_NEAR(mixer.Gain(AudioGroup::Music), 0.0501f, 0.001f);
    EXPECT_NEAR(mixer.Gain(AudioGroup::Sound), 0.501f, 0.001f);
    mixer.SetVolume("Music", AudioMixer::kSilence);
    // kSilence gives exactly zero, not just a very small gain.
    EXPECT_EQ(mixer.Gain(AudioGroup::Music), 0);
}

}  // namespace
