#include <cmath>
#include <numbers>
#include <numeric>

#include "mastering.h"
#include "reverb.h"
#include "sound_parser.h"
#include "sound_renderer.h"
#include "sound_report.h"

using namespace game;

namespace {

// The strength of a frequency in a sound.
double Strength(const std::vector<Frame>& sound, double hz) {
    double re = 0, im = 0;
    for (size_t i = 0; i < sound.size(); ++i) {
        double turn = 2 * std::numbers::pi * hz * static_cast<double>(i) / kSampleRate;
        re += sound[i].Left * std::cos(turn);
        im += sound[i].Left * std::sin(turn);
    }
    return std::hypot(re, im);
}

RenderedSound Render(const char* text, int steps = 0) { return RenderSound(ParseSound("test", text, {}), steps); }

}  // namespace

TEST(SoundRendering, EveryWaveIsInTune) {
    for (const char* wave : {"sine", "triangle", "saw", "square", "pluck"}) {
        std::string text = std::string("instrument i\nlayer ") + wave + " decay=3\nplay i A4:2";
        for (int octave : {-1, 0, 1}) {
            std::vector<Frame> sound = Render(text.c_str(), 5 * octave).Frames;
            double hz = 440 * std::exp2(octave);
            double right = Strength(sound, hz);
            EXPECT_GT(right, 2 * Strength(sound, hz * 1.006)) << wave << " is sharp by 10 cents at " << hz;
            EXPECT_GT(right, 2 * Strength(sound, hz / 1.006)) << wave << " is flat by 10 cents at " << hz;
        }
    }
}

TEST(SoundRendering, HighStringsSoundAsLongAsLowOnesAndAsLoud) {
    const char* harp = "instrument i\nlayer pluck decay=2\nplay i A2:1";
    Instrument string = ParseSound("test", harp, {}).Tracks[0].Player;
    float low = MeasureLoudness(RenderNote(string, {45, 45}, 1, 0));
    for (float pitch : {57.f, 69.f, 81.f, 93.f, 98.f}) {
        std::vector<Frame> sound = RenderNote(string, {pitch, pitch}, 1, 0);
        EXPECT_NEAR(MeasureLoudness(sound), low, 4) << pitch;
        float later = MeasureLoudness({sound.begin() + kSampleRate, sound.end()});
        EXPECT_NEAR(MeasureLoudness(sound) - later, 30, 6) << pitch << " should fall by 30 dB in a second";
    }
}

TEST(SoundRendering, VariantsStayOnTheCommonScale) {
    const char* text = "instrument i\nlayer sine decay=2\nplay i E5:.1";
    double notes[] = {440 * std::exp2(3 / 12.0), 440 * std::exp2(5 / 12.0), 440 * std::exp2(7 / 12.0),
                      440 * std::exp2(10 / 12.0), 880};  // C5 D5 E5 G5 A5
    for (int steps = -2; steps <= 2; ++steps) {
        std::vector<Frame> sound = Render(text, steps).Frames;
        for (double other : notes) {
            if (other == notes[steps + 2]) continue;
            EXPECT_GT(Strength(sound, notes[steps + 2]), 2 * Strength(sound, other)) << steps;
        }
    }
}

TEST(SoundRendering, ANoteStruckAgainDoesNotPileUp) {
    const char* repeated = "loudness -20\ninstrument i\nlayer sine decay=20\nplay i A4:.5 A4 A4 A4 A4 A4 A4 A4";
    std::vector<Frame> sound = Render(repeated).Frames;
    float first = MeasureLoudness({sound.begin(), sound.begin() + kSampleRate / 2});
    float last = MeasureLoudness({sound.begin() + 3 * kSampleRate, sound.begin() + 7 * kSampleRate / 2});
    EXPECT_NEAR(first, last, 1);
}

TEST(SoundRendering, ARoomFavoursNoNote) {
    std::vector<float> levels;
    for (int pitch = 48; pitch < 84; ++pitch) {
        double hz = 440 * std::exp2((pitch - 69) / 12.0);
        std::vector<Frame> tone(3 * kSampleRate);
        for (size_t i = 0; i < tone.size(); ++i) {
            float value =
                static_cast<float>(std::sin(2 * std::numbers::pi * hz * static_cast<double>(i) / kSampleRate));
            tone[i] = {value, value};
        }
        std::vector<Frame> room = RenderReverb(tone, {.Level = 0, .Time = 1.9f, .Damping = 20000}, false);
        double power = 0;
        for (size_t i = kSampleRate; i < room.size(); ++i) power += room[i].Left * room[i].Left;
        levels.push_back(static_cast<float>(10 * std::log10(power)));
    }
    float mean = std::accumulate(levels.begin(), levels.end(), 0.f) / static_cast<float>(levels.size());
    double spread = 0;
    for (float level : levels) spread += (level - mean) * (level - mean);
    EXPECT_LT(std::sqrt(spread / static_cast<double>(levels.size())), 4.5);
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

TEST(SoundReport, TellsWhichLineNobodyHearsAndWhatAPhoneLoses) {
    const char* text = "instrument i\nlayer sine decay=1\nplay i A2:1\nplay i level=-24 A2:1";
    std::string report = DescribeSound("Thud", ParseSound("test", text, {}));
    float lost = 0, loud = 0, soft = 0;
    ASSERT_EQ(std::sscanf(report.c_str(), "Thud: %*f s, -20.0 LUFS, a phone loses %f dB i %f dB i %f dB", &lost, &loud,
                          &soft),
              3)
        << report;
    EXPECT_GT(lost, 30);
    EXPECT_NEAR(loud - soft, 24, 0.2);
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
