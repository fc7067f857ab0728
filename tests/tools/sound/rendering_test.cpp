#include <cmath>
#include <numbers>

#include "mastering.h"
#include "sound_parser.h"
#include "sound_renderer.h"

using namespace game;

namespace {

// How much of a frequency a sound holds.
double Strength(const std::vector<Frame>& sound, double hz) {
    double re = 0, im = 0;
    for (size_t i = 0; i < sound.size(); ++i) {
        double turn = 2 * std::numbers::pi * hz * static_cast<double>(i) / kSampleRate;
        re += sound[i].Left * std::cos(turn);
        im += sound[i].Left * std::sin(turn);
    }
    return std::hypot(re, im);
}

RenderedSound Render(const char* text, int transpose = 0) {
    return RenderSound(ParseSound("test", text, {}), transpose);
}

}  // namespace

TEST(SoundRendering, EveryWaveIsInTune) {
    for (const char* wave : {"sine", "triangle", "saw", "square", "pluck"}) {
        std::string text = std::string("instrument i\nlayer ") + wave + " decay=3\nplay i A4:2";
        for (int transpose : {-12, 0, 12}) {
            std::vector<Frame> sound = Render(text.c_str(), transpose).Frames;
            double hz = 440 * std::exp2(transpose / 12.0);
            double right = Strength(sound, hz);
            EXPECT_GT(right, 2 * Strength(sound, hz * 1.006)) << wave << " is sharp by 10 cents at " << hz;
            EXPECT_GT(right, 2 * Strength(sound, hz / 1.006)) << wave << " is flat by 10 cents at " << hz;
        }
    }
}

TEST(SoundRendering, LoudnessFollowsTheStandard) {
    // The standard's own example: 997 Hz at full level on one side measures -3.01.
    std::vector<Frame> tone(kSampleRate);
    for (size_t i = 0; i < tone.size(); ++i)
        tone[i].Left = static_cast<float>(std::sin(2 * std::numbers::pi * 997 * static_cast<double>(i) / kSampleRate));
    EXPECT_NEAR(MeasureLoudness(tone), -3.01, 0.05);
}

TEST(SoundRendering, ReachesItsLoudnessAndNeverClips) {
    RenderedSound soft = Render("loudness -24\ninstrument i\nlayer sine\nplay i A4:1 C5:1");
    EXPECT_NEAR(MeasureLoudness(soft.Frames), -24, 0.1);
    EXPECT_EQ(soft.PressedPeak, 0);

    RenderedSound hard = Render("loudness -6\ninstrument i\nlayer noise decay=0.1\nlayer sine decay=2\nplay i A4:1");
    EXPECT_GT(hard.PressedPeak, 3);
    for (Frame f : hard.Frames) ASSERT_LT(std::max(std::abs(f.Left), std::abs(f.Right)), 0.86f);
}

TEST(SoundRendering, ALoopGoesOnOverItsSeam) {
    RenderedSound loop =
        Render("loop\nreverb time=0.8\ninstrument i\nlayer sine decay=1.5 attack=0.01\nplay i -:.7 A4:.5");
    const std::vector<Frame>& sound = loop.Frames;
    ASSERT_EQ(sound.size(), static_cast<size_t>(1.2 * kSampleRate));
    float largestStep = 0;
    for (size_t i = 1; i < sound.size(); ++i)
        largestStep = std::max(largestStep, std::abs(sound[i].Left - sound[i - 1].Left));
    EXPECT_LE(std::abs(sound.front().Left - sound.back().Left), largestStep);
    float ringing = 0;
    for (size_t i = 0; i < 1000; ++i) ringing = std::max(ringing, std::abs(sound[i].Left));
    EXPECT_GT(ringing, 0.01f) << "the note of the end should ring on at the start";
}
