/*
 * Measures the mix as a whole, through a simulated phone speaker and track by track, and writes
 * the results as text.
 */
#include "sound_report.h"

#include <cstdio>

#include "filter.h"
#include "mastering.h"
#include "sound_renderer.h"

namespace game {
namespace {

// Simulates a phone's speaker, which plays almost nothing below 450 Hz.
std::vector<Frame> OnAPhone(std::vector<Frame> sound) {
    for (float Frame::* side : {&Frame::Left, &Frame::Right}) {
        for (float q : {0.54f, 1.31f}) {  // together, they are one steep filter
            // A new filter for each side, so that nothing left over from one channel leaks into
            // the other.
            Filter slope(FilterKind::Highpass, q);
            slope.SetCutoff(450);
            for (Frame& frame : sound) frame.*side = slope.Next(frame.*side);
        }
    }
    return sound;
}

}  // namespace

std::string DescribeSound(const std::string& name, const SoundSource& source) {
    std::vector<Frame> whole = MixSound(source, 0);
    float loudness = MeasureLoudness(whole, source.IsLoop);
    char line[160];
    // The LUFS figure is the loudness the source asks for, while the phone's loss compares two
    // measurements of the unmastered mix.
    std::snprintf(line, sizeof line, "%s: %.1f s, %.1f LUFS, a phone loses %.1f dB\n", name.c_str(),
                  static_cast<double>(RenderSound(source, 0).Frames.size()) / kSampleRate, source.Loudness,
                  loudness - MeasureLoudness(OnAPhone(whole), source.IsLoop));
    std::string text = line;
    for (const Track& track : source.Tracks) {
        // The copy keeps loop and reverb, so a track is measured as it sounds in the mix; -6 means
        // 6 dB quieter than the whole.
        SoundSource alone = source;
        alone.Tracks = {track};
        std::snprintf(line, sizeof line, "  %-12s %6.1f dB\n", track.Name.c_str(),
                      MeasureLoudness(MixSound(alone, 0), source.IsLoop) - loudness);
        text += line;
    }
    return text;
}

}  // namespace game
