#include "engine/audio/audio_clip.h"

#include <algorithm>

#include "engine/audio/vorbis_stream.h"

namespace engine {
namespace {

constexpr float kLongestDecoded = 2;  // seconds: 0.35 MB

int16_t ToSample(float value) { return static_cast<int16_t>(std::clamp(value, -1.f, 1.f) * 32767); }

}  // namespace

AudioClip DecodeClip(std::string name, ReadableFile file) {
    AudioClip clip{.Name = std::move(name)};
    {
        VorbisStream stream(file);
        clip.Rate = stream.Rate();
        clip.Length = static_cast<float>(stream.FrameCount()) / static_cast<float>(clip.Rate);
        if (clip.Length <= kLongestDecoded) {
            clip.Samples.reserve(stream.FrameCount() * 2);
            AudioFrame frames[1024];
            while (size_t count = stream.Read(frames, std::size(frames))) {
                for (size_t i = 0; i < count; ++i) {
                    clip.Samples.push_back(ToSample(frames[i].Left));
                    clip.Samples.push_back(ToSample(frames[i].Right));
                }
            }
            return clip;
        }
    }
    clip.Stream = std::move(file);
    return clip;
}

}  // namespace engine
