#include "sound_renderer.h"

#include <cmath>
#include <map>
#include <tuple>

#include "decibels.h"
#include "mastering.h"
#include "reverb.h"

namespace game {
namespace {

// Sounds are added up here; what rings past the end of a loop goes on at its start.
class MixBuffer {
public:
    explicit MixBuffer(const SoundSource& source) : _isLoop(source.IsLoop) {
        if (_isLoop) Frames.resize(static_cast<size_t>(std::lround(source.Length * kSampleRate)));
    }

    void Add(const std::vector<Frame>& sound, size_t start, float left, float right) {
        if (!_isLoop && Frames.size() < start + sound.size()) Frames.resize(start + sound.size());
        size_t at = start % Frames.size();
        for (const Frame& f : sound) {
            Frames[at].Left += f.Left * left;
            Frames[at].Right += f.Right * right;
            if (++at == Frames.size()) at = 0;
        }
    }

    std::vector<Frame> Frames;

private:
    bool _isLoop;
};

// A number from 0 to 1 that is always the same for the same note.
float Chance(size_t note, uint32_t salt) {
    uint32_t x = (static_cast<uint32_t>(note) + salt) * 2654435761u;
    x = (x ^ (x >> 15)) * 2246822519u;
    return static_cast<float>((x ^ (x >> 13)) & 0xffff) / 0xffff;
}

void AddTrack(const Track& track, int transpose, MixBuffer& dry, MixBuffer& room) {
    // Equal notes are rendered once.
    std::map<std::tuple<float, float, double>, std::vector<const Note*>> groups;
    for (const Note& note : track.Notes) groups[{note.Pitch.From, note.Pitch.To, note.Length}].push_back(&note);
    float roomGain = ToGain(track.Room);
    for (const auto& [key, notes] : groups) {
        Glide pitch{std::get<0>(key) + transpose, std::get<1>(key) + transpose};
        std::vector<Frame> sound = RenderNote(track.Player, pitch, std::get<2>(key));
        for (const Note* note : notes) {
            size_t index = static_cast<size_t>(note - track.Notes.data());
            size_t inChord = 0;
            while (inChord < index && track.Notes[index - inChord - 1].Start == note->Start) ++inChord;
            // Hands are a little late and not always equally strong.
            float late = track.Loose * Chance(index, 1);
            float weaker = track.Loose > 0 ? 2.5f * Chance(index, 2) : 0;
            float gain = ToGain(track.Level + note->Level - weaker);
            float left = gain * std::min(1.f, 1 - track.Pan), right = gain * std::min(1.f, 1 + track.Pan);
            double time = note->Start + late + track.Strum * static_cast<float>(inChord);
            size_t start = static_cast<size_t>(time * kSampleRate);
            dry.Add(sound, start, left, right);
            room.Add(sound, start, left * roomGain, right * roomGain);
        }
    }
}

}  // namespace

RenderedSound RenderSound(const SoundSource& source, int transpose) {
    MixBuffer dry(source), room(source);
    for (const Track& track : source.Tracks) AddTrack(track, transpose, dry, room);
    if (source.Room.Level > -100) {
        if (!source.IsLoop)
            room.Frames.resize(room.Frames.size() + static_cast<size_t>(source.Room.Time * kSampleRate));
        dry.Add(RenderReverb(room.Frames, source.Room, source.IsLoop), 0, 1, 1);
    }
    RenderedSound result{std::move(dry.Frames)};
    result.PressedPeak = Master(result.Frames, source.Loudness, source.IsLoop);
    if (!source.IsLoop) TrimEnd(result.Frames);
    return result;
}

}  // namespace game
