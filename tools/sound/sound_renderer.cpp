/*
 * Turns a parsed sound into stereo frames. MixSound lets AddTrack render the notes of each track
 * into two buffers, one heard directly and one that feeds the reverb, whose output is then added
 * to the first. RenderSound goes on to master that mix and to trim the end of a sound that doesn't
 * loop. The small irregularities of a player come from a hash of the note's index, so repeated
 * renders place the notes alike.
 */
#include "sound_renderer.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdint>
#include <limits>
#include <map>
#include <span>
#include <tuple>

#include "decibels.h"
#include "mastering.h"
#include "reverb.h"

namespace game {
namespace {

// Adds up all sounds. In a loop, everything after the end continues at the start.
class MixBuffer {
public:
    // A loop has its final size from the start, such as 88200 frames for 2 seconds; otherwise Add
    // lets the buffer grow.
    explicit MixBuffer(const SoundSource& source) : _isLoop(source.IsLoop) {
        if (_isLoop) Frames.resize(static_cast<size_t>(std::lround(source.Length * kSampleRate)));
    }

    // Adds only the first `length` frames, with a fade-out.
    void Add(std::span<const Frame> sound, size_t start, float left, float right, size_t length = SIZE_MAX) {
        constexpr size_t kFade = kSampleRate / 30;
        bool isCut = length < sound.size();
        if (isCut) sound = sound.first(length);
        if (!_isLoop && Frames.size() < start + sound.size()) Frames.resize(start + sound.size());
        // In a loop a start beyond the end wraps around. Otherwise the buffer has just been made
        // long enough, and the remainder changes nothing.
        size_t at = start % Frames.size();
        for (size_t i = 0; i < sound.size(); ++i) {
            // Only a sound that is cut fades, over its last 1470 frames: 735 frames before the
            // end, half the level is left.
            float rest = isCut ? std::min(1.f, static_cast<float>(sound.size() - i) / kFade) : 1;
            Frames[at].Left += sound[i].Left * left * rest;
            Frames[at].Right += sound[i].Right * right * rest;
            if (++at == Frames.size()) at = 0;
        }
    }

    std::vector<Frame> Frames;

private:
    bool _isLoop;
};

// A number from 0 to 1 that is always the same for the same note.
float Chance(size_t note, uint32_t salt) {
    // The salt gives one note several unrelated numbers: AddTrack uses 1 for the delay and 2 for
    // the force.
    uint32_t x = (static_cast<uint32_t>(note) + salt) * 2654435761u;
    x = (x ^ (x >> 15)) * 2246822519u;
    return static_cast<float>((x ^ (x >> 13)) & 0xffff) / 0xffff;
}

// Moves a pitch up the scale. One between two notes of the scale stays between the next two.
float Climb(float pitch, int steps) {
    // The closing 12 is the next octave's first note, so that kScale[step + 1] exists for the top
    // step too. Pitch 69 has tone 9 and step 4; one step up makes target 5, which becomes step 0
    // an octave higher, pitch 72.
    constexpr std::array<float, 6> kScale{0, 2, 4, 7, 9, 12};
    if (steps == 0) return pitch;
    float octave = std::floor(pitch / 12), tone = pitch - 12 * octave;
    int step = static_cast<int>(std::ranges::upper_bound(kScale, tone) - kScale.begin()) - 1;
    float part = (tone - kScale[step]) / (kScale[step + 1] - kScale[step]);
    int target = step + steps;
    // Rounds down below zero as well: target -1 gives octave -1 and step 4, where a plain division
    // would give octave 0.
    int octaves = target >= 0 ? target / 5 : (target - 4) / 5;
    target -= 5 * octaves;
    return 12 * (octave + static_cast<float>(octaves)) + kScale[target] + part * (kScale[target + 1] - kScale[target]);
}

// For each note of an instrument that rings out: the seconds until the same string or bar is struck again, which ends
// the old sound. Otherwise equal notes would add up.
std::vector<double> RingTimes(const SoundSource& source, const Track& track) {
    std::vector<double> times(track.Notes.size(), std::numeric_limits<double>::infinity());
    // A held layer stops with its note, so there is nothing to cut.
    if (std::ranges::any_of(track.Player.Layers, &Layer::IsHeld)) return times;
    std::map<float, std::vector<size_t>> samePitch;
    for (size_t i = 0; i < times.size(); ++i) samePitch[track.Notes[i].Pitch.From].push_back(i);
    for (const auto& [pitch, notes] : samePitch) {
        // Relies on notes of the same pitch standing in order of their start.
        for (size_t i = 0; i + 1 < notes.size(); ++i)
            times[notes[i]] = track.Notes[notes[i + 1]].Start - track.Notes[notes[i]].Start;
        // The last note rings until the first returns in the next round: with starts at 0.5 and
        // 1.5 in a loop of 2 seconds, that is 1 second.
        if (source.IsLoop)
            times[notes.back()] = track.Notes[notes.front()].Start + source.Length - track.Notes[notes.back()].Start;
    }
    return times;
}

void AddTrack(const SoundSource& source, const Track& track, int steps, MixBuffer& dry, MixBuffer& room) {
    // Renders equal notes only once.
    bool hasTouch = std::ranges::any_of(track.Player.Layers, [](const Layer& layer) { return layer.Touch != 0; });
    // The level belongs to the key only if a layer reacts to touch; otherwise the gain below is
    // enough to tell loud notes from soft ones.
    std::map<std::tuple<float, float, double, float>, std::vector<const Note*>> groups;
    for (const Note& note : track.Notes)
        groups[{note.Pitch.From, note.Pitch.To, note.Length, hasTouch ? note.Level : 0}].push_back(&note);
    std::vector<double> ringTimes = RingTimes(source, track);
    float roomGain = ToGain(track.Room);
    for (const auto& [key, notes] : groups) {
        auto [from, to, length, force] = key;
        std::vector<Frame> sound = RenderNote(track.Player, {Climb(from, steps), Climb(to, steps)}, length, force);
        for (const Note* note : notes) {
            size_t index = static_cast<size_t>(note - track.Notes.data());
            // Counts the notes just before this one with the same start, so a strum of 0.02 delays
            // the third note of a chord by 0.04 seconds.
            size_t inChord = 0;
            while (inChord < index && track.Notes[index - inChord - 1].Start == note->Start) ++inChord;
            // Real players are a little late and don't strike equally hard.
            float late = track.Loose * Chance(index, 1);
            float weaker = track.Loose > 0 ? 2.5f * Chance(index, 2) : 0;
            float gain = ToGain(track.Level + note->Level - weaker);
            // Pan only lowers the far side: 0.5 halves the left and leaves the right as it is.
            float left = gain * std::min(1.f, 1 - track.Pan), right = gain * std::min(1.f, 1 + track.Pan);
            double time = note->Start + late + track.Strum * static_cast<float>(inChord);
            size_t start = static_cast<size_t>(time * kSampleRate);
            // The cap of 60 seconds also replaces infinity, which can't be converted to a whole
            // number.
            size_t rings = static_cast<size_t>(std::min(ringTimes[index], 60.) * kSampleRate);
            dry.Add(sound, start, left, right, rings);
            room.Add(sound, start, left * roomGain, right * roomGain, rings);
        }
    }
}

}  // namespace

std::vector<Frame> MixSound(const SoundSource& source, int steps) {
    MixBuffer dry(source), room(source);
    for (const Track& track : source.Tracks) AddTrack(source, track, steps, dry, room);
    if (source.Room.Level > -100) {
        // Makes space for the reverb to fade after the last note. A loop keeps its length.
        if (!source.IsLoop)
            room.Frames.resize(room.Frames.size() + static_cast<size_t>(source.Room.Time * kSampleRate));
        dry.Add(RenderReverb(room.Frames, source.Room, source.IsLoop), 0, 1, 1);
    }
    // The move is needed, because returning a member of a local object would copy it.
    return std::move(dry.Frames);
}

RenderedSound RenderSound(const SoundSource& source, int steps) {
    RenderedSound result{MixSound(source, steps)};
    result.PressedPeak = Master(result.Frames, source.Loudness, source.IsLoop);
    // Trimming a loop would shift the point where it starts again.
    if (!source.IsLoop) TrimEnd(result.Frames);
    return result;
}

}  // namespace game
