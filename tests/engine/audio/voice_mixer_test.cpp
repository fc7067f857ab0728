/*
 * Mixes voices into memory and measures the samples. Show takes the full list of voices that
 * should sound, and Mix produces the next stretch of sound: a new ID starts a voice, and one that
 * is missing from the list fades out. Peaks tell whether something sounds, and the steps between
 * samples reveal clicks. The library that supplies the clips is tested here too, with its rule for
 * which of them stay in memory.
 */
#include "engine/audio/voice_mixer.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>

#include "engine/audio/audio_library.h"

namespace {

using namespace engine;

constexpr int kRate = 44100;

// Both clips are the same even tone, half a second and nine seconds long: the second one is decoded while it plays.
class VoiceMixerTest : public testing::Test {
protected:
    // The ID identifies one playing of a clip, so a test that wants to hear the clip again needs a
    // new one.
    VoiceState Tone(const char* name, uint32_t id = 1) { return {.Id = id, .Clip = _library.Find(name)}; }

    // Asks for blocks of at most 512 frames, so that voices have to continue correctly from one
    // call to the next. The last block may be shorter.
    std::vector<AudioFrame> Mix(float seconds) {
        std::vector<AudioFrame> all(static_cast<size_t>(seconds * kRate));
        for (size_t at = 0; at < all.size(); at += 512)
            _mixer.Mix({all.data() + at, std::min<size_t>(512, all.size() - at)}, kRate);
        return all;
    }

    static float Peak(std::span<const AudioFrame> sound) {
        float peak = 0;
        for (AudioFrame f : sound) peak = std::max({peak, std::abs(f.Left), std::abs(f.Right)});
        return peak;
    }
    // The greatest step between two samples. A click would be greater than the steps of the tone itself.
    static float LargestStep(std::span<const AudioFrame> sound) {
        float largest = 0;
        for (size_t i = 1; i < sound.size(); ++i)
            largest = std::max(largest, std::abs(sound[i].Left - sound[i - 1].Left));
        return largest;
    }

    AudioLibrary _library{"tests/engine/audio/clips"};
    VoiceMixer _mixer;
};

TEST(AudioLibrary, HoldsMusicOnlyWhileItPlaysAndShortSoundsWhileThereIsRoom) {
    AudioLibrary roomy("tests/engine/audio/clips"), tight("tests/engine/audio/clips", 1000);
    auto isKept = [](AudioLibrary& library, const char* name) {
        // The shared pointer from Find dies at the end of this statement, so the clip lives on
        // only if the library itself holds it.
        std::weak_ptr<const AudioClip> clip = library.Find(name);
        return !clip.expired();
    };
    EXPECT_TRUE(isKept(roomy, "short"));
    EXPECT_FALSE(isKept(roomy, "long"));
    EXPECT_FALSE(isKept(tight, "short"));
    std::shared_ptr<const AudioClip> playing = roomy.Find("long");
    // While somebody holds the music, a second search returns the same clip and does not load
    // another.
    EXPECT_EQ(roomy.Find("long"), playing);
}

TEST_F(VoiceMixerTest, ALoopHasNoSeam) {
    uint32_t id = 0;
    for (const char* name : {"short", "long"}) {
        VoiceState tone = Tone(name, ++id);
        tone.Loops = true;
        _mixer.Show({&tone, 1});
        // Two and a half rounds contain two seams. The first 2000 frames lie well before the first
        // one and give the tone's own step.
        std::vector<AudioFrame> sound = Mix(2.5f * tone.Clip->Length);
        float toneStep = LargestStep({sound.data(), 2000});
        // The encoding changes the last sample a little. With a missing block, the step would be thirty times as great
        // as the tone's own.
        EXPECT_LT(LargestStep(sound), 2.5f * toneStep) << name;
        float peak = Peak({sound.data() + 4000, 2000});
        // Windows of 441 frames, a hundredth of a second, would reveal a short gap or a drop in
        // volume that the step alone might miss.
        for (size_t at = 4000; at + 441 < sound.size(); at += 441)
            ASSERT_NEAR(Peak({sound.data() + at, 441}), peak, 0.05f * peak) << name << " after " << at;
        // Lets the voice fade out, so that nothing of it is left in the next clip's measurements.
        _mixer.Show({});
        Mix(0.1f);
    }
}

TEST_F(VoiceMixerTest, EndsByItselfAndDoesNotBeginAgainWhileStillShown) {
    VoiceState tone = Tone("short");
    _mixer.Show({&tone, 1});
    std::vector<AudioFrame> sound = Mix(0.6f);
    EXPECT_GT(Peak({sound.data(), 20000}), 0.1f);
    // Half a second is 22050 frames, so from 23000 on there must be complete silence.
    EXPECT_EQ(Peak({sound.data() + 23000, 3000}), 0);
    // The owner may show a finished voice a little longer. The same ID must not start it again;
    // only the new one below does.
    _mixer.Show({&tone, 1});
    EXPECT_EQ(Peak(Mix(0.3f)), 0);
    tone.Id = 2;
    _mixer.Show({&tone, 1});
    EXPECT_GT(Peak(Mix(0.3f)), 0.1f);
}

TEST_F(VoiceMixerTest, StoppingAndChangingTheVolumeDoNotClick) {
    VoiceState tone = Tone("long");
    _mixer.Show({&tone, 1});
    std::vector<AudioFrame> sound = Mix(0.5f);
    float toneStep = LargestStep(sound);

    tone.Left = tone.Right = 0.25f;
    _mixer.Show({&tone, 1});
    std::vector<AudioFrame> softer = Mix(0.5f);
    // The first 1000 frames are skipped, because the volume glides to its new value.
    EXPECT_NEAR(Peak({softer.data() + 1000, 10000}), Peak(sound) / 4, 0.02f);
    _mixer.Show({});
    std::vector<AudioFrame> end = Mix(0.1f);
    EXPECT_EQ(end.back().Left, 0);

    // The three parts are joined so that the steps where the volume changes and where the voice
    // stops are measured as well.
    sound.insert(sound.end(), softer.begin(), softer.end());
    sound.insert(sound.end(), end.begin(), end.end());
    EXPECT_LT(LargestStep(sound), 1.1f * toneStep);
}

TEST_F(VoiceMixerTest, ASoundThatBeginsInItsMiddleDoesNotClick) {
    uint32_t id = 0;
    for (const char* name : {"short", "long"}) {
        VoiceState tone = Tone(name, ++id);
        // Only the last tenth of a second is left, 4410 frames: sound is expected between 1000 and
        // 3000, silence from 5000.
        tone.From = tone.Clip->Length - 0.1f;
        _mixer.Show({&tone, 1});
        std::vector<AudioFrame> sound = Mix(0.3f);
        EXPECT_GT(Peak({sound.data() + 1000, 2000}), 0.1f) << name;
        EXPECT_EQ(Peak({sound.data() + 5000, 3000}), 0) << name;
        // The tone may be at any height in the middle of a clip, so the voice has to fade in from
        // near zero.
        EXPECT_LT(std::abs(sound[0].Left), 0.01f) << name;
    }
}

TEST_F(VoiceMixerTest, PitchChangesTheLengthAndPanTheSides) {
    VoiceState tone = Tone("short");
    tone.Pitch = 2;
    tone.Left = 0;
    _mixer.Show({&tone, 1});
    std::vector<AudioFrame> sound = Mix(0.5f);
    // At double pitch, 22050 frames shrink to 11025: the tone still sounds up to 10500 and is gone
    // by 12000.
    EXPECT_GT(Peak({sound.data() + 9000, 1500}), 0.1f);
    EXPECT_EQ(Peak({sound.data() + 12000, 9000}), 0);
    // The left side must be exactly zero from the first frame on, with no trace of a glide from
    // full volume.
    EXPECT_TRUE(std::ranges::all_of(sound, [](AudioFrame f) { return f.Left == 0; }));
}

TEST_F(VoiceMixerTest, ManySoundsAtOnceNeverClip) {
    std::vector<VoiceState> crowd;
    for (uint32_t i = 1; i <= 20; ++i) crowd.push_back(Tone("short", i));
    _mixer.Show(crowd);
    // Twenty equal tones in step add up. With a peak above 0.1 each, the plain sum would exceed 2,
    // so the mixer has to hold it down to 1.
    EXPECT_LE(Peak(Mix(0.4f)), 1);
}

}  // namespace
