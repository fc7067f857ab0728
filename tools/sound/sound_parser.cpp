/*
 * Turns the text of a sound or an instrument into the structures that the renderer plays, or
 * throws a SourceError that names the line. ReadStatements cuts the text into statements;
 * SoundParser looks up the first word of each in kStatements and calls the matching method, which
 * adds to the sound being built. Statements act in the order they stand in: a play line uses the
 * instruments, phrases, tempo and bar known at that point. Both entry points share the free
 * function ParseLayer, so layers follow the same rules in either kind of text.
 */
#include "sound_parser.h"

#include <algorithm>
#include <functional>
#include <span>

#include "notes.h"
#include "source_reader.h"

namespace game {
namespace {

// Ties an option's name to the float member it sets. A new float option needs only a new row in a
// table; SetOption finds it there and also lists it in its error message.
template <class T>
struct Property {
    std::string_view Name;
    float T::* Member;
};

constexpr Property<Layer> kLayerProperties[] = {
    {"level", &Layer::Level},         {"pan", &Layer::Pan},
    {"ratio", &Layer::Ratio},         {"hz", &Layer::Hz},
    {"delay", &Layer::Delay},         {"attack", &Layer::Attack},
    {"decay", &Layer::Decay},         {"sustain", &Layer::Sustain},
    {"release", &Layer::Release},     {"keydamp", &Layer::KeyDamp},
    {"bend", &Layer::Bend},           {"bendtime", &Layer::BendTime},
    {"vibrato", &Layer::Vibrato},     {"vibratorate", &Layer::VibratoRate},
    {"fmratio", &Layer::FmRatio},     {"fmdepth", &Layer::FmDepth},
    {"fmdecay", &Layer::FmDecay},     {"q", &Layer::Q},
    {"sweeptime", &Layer::SweepTime}, {"bright", &Layer::Bright},
    {"touch", &Layer::Touch},
};
constexpr Property<Track> kTrackProperties[] = {{"level", &Track::Level},
                                                {"pan", &Track::Pan},
                                                {"room", &Track::Room},
                                                {"strum", &Track::Strum},
                                                {"loose", &Track::Loose}};
constexpr Property<Reverb> kReverbProperties[] = {
    {"level", &Reverb::Level}, {"time", &Reverb::Time}, {"damping", &Reverb::Damping}};

constexpr std::pair<std::string_view, Wave> kWaves[] = {{"sine", Wave::Sine},   {"triangle", Wave::Triangle},
                                                        {"saw", Wave::Saw},     {"square", Wave::Square},
                                                        {"noise", Wave::Noise}, {"pluck", Wave::Pluck}};
constexpr std::pair<std::string_view, FilterKind> kFilters[] = {
    {"lowpass", FilterKind::Lowpass}, {"highpass", FilterKind::Highpass}, {"bandpass", FilterKind::Bandpass}};

// Takes the first element of each entry, so that it serves both the constant tables and the map of
// instruments.
std::string Join(const auto& names) {
    std::string text;
    for (const auto& entry : names) text.append(text.empty() ? "" : ", ").append(std::get<0>(entry));
    return text;
}

bool IsOption(const Word& word) { return word.Text.find('=') != std::string::npos; }

// Sets the member that an option such as "level=-6" names.
template <class T>
void SetOption(const SourceFile& file, const Word& word, std::span<const Property<T>> properties, T& target) {
    size_t equals = word.Text.find('=');
    if (equals == std::string::npos) file.Fail(word, "'" + word.Text + "' should be an option, such as level=-6");
    std::string_view name = std::string_view(word.Text).substr(0, equals);
    for (const Property<T>& property : properties) {
        if (property.Name != name) continue;
        target.*property.Member = file.Number(word, std::string_view(word.Text).substr(equals + 1));
        return;
    }
    std::string known;
    for (const Property<T>& property : properties) known.append(known.empty() ? "" : ", ").append(property.Name);
    file.Fail(word, "there is no option '" + std::string(name) + "' here, only " + known);
}

// Returns false, with the layer unchanged, when the word is no filter option, so that ParseLayer
// can hand it to SetOption. A bare "lowpass" without '=' ends up there too and gets its error
// message.
bool SetFilter(const SourceFile& file, const Word& word, Layer& layer) {
    std::string_view text = word.Text;
    size_t equals = text.find('=');
    auto filter = std::ranges::find(kFilters, text.substr(0, equals), &std::pair<std::string_view, FilterKind>::first);
    if (equals == text.npos || filter == std::end(kFilters)) return false;
    text.remove_prefix(equals + 1);
    // "lowpass=400~3000" glides from 400 to 3000, while "lowpass=800" sets both ends to 800, which
    // keeps the cutoff still.
    size_t wave = text.find('~');
    layer.Filter = filter->second;
    layer.Cutoff.From = file.Number(word, text.substr(0, wave));
    layer.Cutoff.To = wave == text.npos ? layer.Cutoff.From : file.Number(word, text.substr(wave + 1));
    if (layer.Cutoff.From < 10 || layer.Cutoff.To < 10) file.Fail(word, "a filter needs frequencies from 10 Hz up");
    return true;
}

Layer ParseLayer(const SourceFile& file, const Statement& words) {
    if (words.size() < 2) file.Fail(words[0], "a layer needs its wave: " + Join(kWaves));
    auto wave = std::ranges::find(kWaves, words[1].Text, &std::pair<std::string_view, Wave>::first);
    if (wave == std::end(kWaves)) file.Fail(words[1], "'" + words[1].Text + "' is no wave, only " + Join(kWaves));
    Layer layer;
    layer.Shape = wave->second;
    for (const Word& word : std::span(words).subspan(2))
        if (!SetFilter(file, word, layer)) SetOption<Layer>(file, word, kLayerProperties, layer);
    // Checked after all options are set, so it covers the final values whatever order the words
    // came in.
    if (layer.Decay <= 0 || layer.Attack < 0 || layer.Release <= 0 || layer.Delay < 0 || layer.Q <= 0)
        file.Fail(words[0], "decay, release and q must be above 0, attack and delay not below");
    return layer;
}

// Holds what the statements read so far have set up. One object serves one Parse, because that
// moves the sound out at the end. The shared instruments are copied, so a sound can replace one of
// them without changing the caller's set.
class SoundParser {
public:
    SoundParser(const std::string& fileName, const InstrumentSet& shared) : _file{fileName}, _instruments(shared) {}

    SoundSource Parse(std::string_view text) {
        for (const Statement& words : ReadStatements(text)) {
            auto parse = std::ranges::find(kStatements, words[0].Text, &StatementKind::Name);
            if (parse == std::end(kStatements))
                _file.Fail(words[0], "'" + words[0].Text + "' begins no statement, only " + StatementNames());
            // MinWords counts the keyword too. It lets the methods with a minimum of 2 or more
            // read words[1] without a check of their own.
            if (words.size() < parse->MinWords) _file.Fail(words[0], "'" + words[0].Text + "' says too little");
            (this->*parse->Parse)(words);
        }
        if (_sound.Tracks.empty()) throw SourceError(_file.Name, 1, "this sound plays nothing: it needs a 'play' line");
        return std::move(_sound);
    }

private:
    struct StatementKind {
        std::string_view Name;
        size_t MinWords;
        void (SoundParser::*Parse)(const Statement&);
    };
    static const StatementKind kStatements[10];

    static std::string StatementNames() {
        std::string text;
        for (const StatementKind& kind : kStatements) text.append(text.empty() ? "" : ", ").append(kind.Name);
        return text;
    }

    void ParseLoudness(const Statement& words) { _sound.Loudness = _file.Number(words[1], words[1].Text); }
    // ParsePlay compares lengths only once this flag is set, so the loop line belongs above the
    // play lines.
    void ParseLoop(const Statement&) { _sound.IsLoop = true; }

    void ParseTempo(const Statement& words) {
        // ParsePlay has already turned the notes of earlier tracks into seconds, so a later tempo
        // could no longer reach them.
        if (!_sound.Tracks.empty()) _file.Fail(words[0], "the tempo must stand above the first 'play'");
        float tempo = _file.Number(words[1], words[1].Text);
        if (tempo <= 0) _file.Fail(words[1], "the tempo must be above 0");
        // 120 beats a minute give 0.5 seconds per beat.
        _secondsPerBeat = 60 / tempo;
    }

    void ParseBar(const Statement& words) {
        // Holds for the phrase and play lines below; those above were read with the earlier value.
        _beatsPerBar = _file.Number(words[1], words[1].Text);
        if (_beatsPerBar <= 0) _file.Fail(words[1], "a bar needs beats");
    }

    // Adds to the 0 that the list starts with, so "variants 1 2" gives 0, 1 and 2. A fraction is
    // cut off.
    void ParseVariants(const Statement& words) {
        for (const Word& word : std::span(words).subspan(1))
            _sound.Variants.push_back(static_cast<int>(_file.Number(word, word.Text)));
    }

    void ParseReverb(const Statement& words) {
        // The default of -1000 means no reverb, so the statement alone switches it on at 0 dB,
        // which a level option may then override.
        _sound.Room.Level = 0;
        for (const Word& word : std::span(words).subspan(1))
            SetOption<Reverb>(_file, word, kReverbProperties, _sound.Room);
        if (_sound.Room.Time <= 0) _file.Fail(words[0], "a reverb's time must be above 0");
    }

    void ParseInstrument(const Statement& words) {
        _ownInstrument = words[1].Text;
        // Starts without layers even if a shared instrument has this name. Tracks parsed earlier
        // hold their own copy and keep the old layers.
        _instruments[_ownInstrument] = {};
    }

    void ParseLayer(const Statement& words) {
        if (_ownInstrument.empty()) _file.Fail(words[0], "a layer belongs below an 'instrument' line");
        // The game:: is needed, because inside the class the plain name means this method.
        _instruments[_ownInstrument].Layers.push_back(game::ParseLayer(_file, words));
    }

    void ParsePhrase(const Statement& words) {
        // The right side is evaluated first, so a new phrase isn't in the table yet while its own
        // notes are read. A second phrase of the same name replaces the first.
        _phrases[words[1].Text] = ReadNotes(_file, std::span(words).subspan(2), _phrases, _beatsPerBar);
    }

    void ParsePlay(const Statement& words) {
        auto instrument = _instruments.find(words[1].Text);
        if (instrument == _instruments.end())
            _file.Fail(words[1], "there is no instrument '" + words[1].Text + "', only " + Join(_instruments));
        if (instrument->second.Layers.empty())
            _file.Fail(words[1], "'" + words[1].Text + "' has no layers; an indented line continues the one above");
        Track track{instrument->first, instrument->second};
        size_t at = 2;
        // Options must come before the notes: the first word without '=' ends them, and everything
        // from there on goes to ReadNotes.
        for (; at < words.size() && IsOption(words[at]); ++at)
            SetOption<Track>(_file, words[at], kTrackProperties, track);
        Phrase phrase = ReadNotes(_file, std::span(words).subspan(at), _phrases, _beatsPerBar);
        if (phrase.Notes.empty()) _file.Fail(words[0], "this line plays no notes");
        // The notes arrive in beats; from here on the track holds seconds, as the renderer
        // expects.
        for (Note& note : phrase.Notes) {
            note.Start *= _secondsPerBeat;
            note.Length *= _secondsPerBeat;
        }
        track.Notes = std::move(phrase.Notes);
        double length = phrase.Beats * _secondsPerBeat;
        // The tolerance of a millisecond absorbs rounding. Without a loop the lines may differ,
        // and the longest sets the length.
        if (_sound.IsLoop && !_sound.Tracks.empty() && std::abs(length - _sound.Length) > 1e-3)
            _file.Fail(words[0], "in a loop all lines last equally long; this one has " + std::to_string(phrase.Beats) +
                                     " beats, the first " + std::to_string(_sound.Length / _secondsPerBeat));
        _sound.Length = std::max(_sound.Length, length);
        _sound.Tracks.push_back(std::move(track));
    }

    SourceFile _file;
    InstrumentSet _instruments;
    PhraseSet _phrases;
    std::string _ownInstrument;
    double _secondsPerBeat = 1;
    float _beatsPerBar = 4;
    SoundSource _sound;
};

// A layer has a minimum of 1, although it needs a wave too, because ParseLayer reports the missing
// wave itself and lists the choices.
const SoundParser::StatementKind SoundParser::kStatements[10] = {
    {"loudness", 2, &SoundParser::ParseLoudness},     {"loop", 1, &SoundParser::ParseLoop},
    {"tempo", 2, &SoundParser::ParseTempo},           {"bar", 2, &SoundParser::ParseBar},
    {"variants", 2, &SoundParser::ParseVariants},     {"reverb", 1, &SoundParser::ParseReverb},
    {"instrument", 2, &SoundParser::ParseInstrument}, {"layer", 1, &SoundParser::ParseLayer},
    {"phrase", 3, &SoundParser::ParsePhrase},         {"play", 3, &SoundParser::ParsePlay},
};

}  // namespace

Instrument ParseInstrument(const std::string& fileName, std::string_view text) {
    SourceFile file{fileName};
    Instrument instrument;
    for (const Statement& words : ReadStatements(text)) {
        if (words[0].Text != "layer") file.Fail(words[0], "an instrument consists of 'layer' lines");
        instrument.Layers.push_back(ParseLayer(file, words));
    }
    if (instrument.Layers.empty()) throw SourceError(fileName, 1, "this instrument has no layers");
    return instrument;
}

SoundSource ParseSound(const std::string& fileName, std::string_view text, const InstrumentSet& shared) {
    return SoundParser(fileName, shared).Parse(text);
}

}  // namespace game
