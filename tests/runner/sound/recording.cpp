#include "runner/sound/recording.h"

#include <algorithm>
#include <cmath>

#include "engine/audio/audio.h"
#include "engine/loop/frame_loop.h"
#include "engine/strings/format.h"
#include "ogg_file.h"

using namespace engine;

namespace {

float Peak(const game::Frame& frame) { return std::max(std::abs(frame.Left), std::abs(frame.Right)); }

}  // namespace

std::shared_ptr<Recording> Recording::Begin() {
    auto recording = std::make_shared<Recording>();
    FrameLoop& loop = FrameLoop::Current();
    loop.On(Phase::Draw, [&loop, weak = std::weak_ptr(recording)] {
        if (auto self = weak.lock()) self->Listen(loop.Clock().UnscaledDelta);
    });
    return recording;
}

void Recording::Listen(float seconds) {
    _due += seconds * game::kSampleRate;
    _frame.resize(static_cast<size_t>(_due));
    _due -= static_cast<double>(_frame.size());

    std::map<std::string, std::vector<VoiceState>> clips;
    const float now = static_cast<float>(_sound.size()) / game::kSampleRate;
    uint32_t newest = _newest;
    for (const VoiceState& voice : Audio::Current().Voices()) {
        clips[voice.Clip->Name].push_back(voice);
        if (voice.Id > _newest) {
            std::string& starts = _clips[voice.Clip->Name].Starts;
            starts += Format(" {0:F2}", now);
            if (voice.From > 0) starts += Format(" (from {0:F0} s on)", voice.From);
        }
        newest = std::max(newest, voice.Id);
    }
    _newest = newest;
    for (auto& [name, heard] : _clips) Mix(heard.Mixer, clips[name], heard.Meter);
    Mix(_mixer, Audio::Current().Voices(), _meter);
    for (AudioFrame frame : _frame) _sound.push_back({frame.Left, frame.Right});
}

void Recording::Mix(VoiceMixer& mixer, std::span<const VoiceState> voices, game::LoudnessMeter& meter) {
    mixer.Show(voices);
    if (!_frame.empty()) mixer.Mix(_frame, game::kSampleRate);
    for (AudioFrame frame : _frame) meter.Add({frame.Left, frame.Right});
}

float Recording::SecondsBent() const {
    auto isBent = [](const game::Frame& frame) { return Peak(frame) > VoiceMixer::kKnee; };
    return static_cast<float>(std::ranges::count_if(_sound, isBent)) / game::kSampleRate;
}

void Recording::Write(const std::filesystem::path& file) const { game::WriteOgg(file, _sound, {}); }

std::string Recording::Report() const {
    float peak = 1e-6f;
    for (const game::Frame& frame : _sound) peak = std::max(peak, Peak(frame));
    std::string text = Format("{0:F1} s, {1:F1} LUFS, loudest moment {2:F1}, peak {3:F1} dB, bent for {4:F3} s\n",
                              static_cast<double>(_sound.size()) / game::kSampleRate, _meter.Whole(), _meter.Loudest(),
                              20 * std::log10(peak), SecondsBent());
    std::vector<std::pair<float, std::string>> lines;
    for (const auto& [name, heard] : _clips) {
        const float loudest = heard.Meter.Loudest();
        lines.emplace_back(-loudest, Format("{0:F1}  {1} at{2}", loudest, name, heard.Starts));
    }
    std::ranges::sort(lines);
    for (const auto& [loudness, line] : lines) text += line + "\n";
    return text;
}
