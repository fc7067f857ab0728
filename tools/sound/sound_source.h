#pragma once

#include <map>
#include <string>
#include <vector>

namespace game {

inline constexpr int kSampleRate = 44100;

// A value that may move while a note sounds: "400~3000" starts at 400 and ends at 3000.
struct Glide {
    float From = 0;
    float To = 0;
};

enum class Wave { Sine, Triangle, Saw, Square, Noise, Pluck };
enum class FilterKind { None, Lowpass, Highpass, Bandpass };

// One of the layers that an instrument plays together for a note. Times are in seconds, levels in decibels.
struct Layer {
    Wave Shape = Wave::Sine;
    float Level = 0;
    float Pan = 0;    // -1 left, 1 right
    float Ratio = 1;  // to the note's frequency
    float Hz = 0;     // a fixed frequency whatever the note; 0: follow the note
    float Delay = 0;
    float Attack = 0.002f;
    float Decay = 1;            // time to fall by 60 dB
    float Sustain = kRingsOut;  // level until the note ends, relative to the peak
    float Release = 0.1f;
    float KeyDamp = 0;  // 1: a note that is an octave higher rings half as long
    float Touch = 0;    // 1: a note that is 4 dB louder has 8 dB more of this layer, so that force makes it brighter
    float Bend = 0;     // semitones away from the note at its start …
    float BendTime = 0.05f;  // … and the time to get there
    float Vibrato = 0;       // semitones
    float VibratoRate = 5;
    float FmRatio = 0;  // frequency modulation: the modulator's ratio, its depth and its decay
    float FmDepth = 0;
    float FmDecay = 0.2f;
    FilterKind Filter = FilterKind::None;
    Glide Cutoff;
    float Q = 0.7f;
    float SweepTime = 0;  // of the cutoff; 0: the note's length
    float Bright = 0.5f;  // of a plucked string, 0 to 1

    static constexpr float kRingsOut = -1000;
    bool IsHeld() const { return Sustain > kRingsOut; }
};

struct Instrument {
    std::vector<Layer> Layers;
};

struct Note {
    double Start = 0;
    double Length = 0;
    Glide Pitch;  // in semitones, 69 is the A of 440 Hz
    float Level = 0;
};

struct Track {
    std::string Name;  // of its instrument
    Instrument Player;
    float Level = 0;
    float Pan = 0;
    float Room = 0;   // how much goes to the reverb
    float Strum = 0;  // time between the notes of a chord
    float Loose = 0;  // up to this many seconds late, like a real player
    std::vector<Note> Notes;
};

struct Reverb {
    float Level = -1000;
    float Time = 1;        // to fall by 60 dB
    float Damping = 4000;  // higher tones fade sooner
};

struct SoundSource {
    float Loudness = -20;  // in LUFS, of its loudest moment or of the whole loop
    bool IsLoop = false;
    double Length = 0;  // of the written notes, without the reverb after them
    Reverb Room;
    std::vector<Track> Tracks;
    std::vector<int> Variants{0};  // one clip for each, this many notes higher on the common scale
};

using InstrumentSet = std::map<std::string, Instrument>;

}  // namespace game
