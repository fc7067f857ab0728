/*
 * Turns the words of a melody into a Phrase, with times in beats. ReadNotes feeds them in order to
 * one NoteReader, whose state carries over: the beats so far are the start of the next note, a
 * stated length holds until another is given, and the size of the last chord tells '_' which notes
 * to extend. Phrases in brackets are copied from the given set. The code after a call of Fail
 * relies on it not to return.
 */
#include "notes.h"

#include <cmath>

namespace game {
namespace {

constexpr float kAccent = 4;  // decibels of one '!' or '?'

// The place of a letter in kLetters is its distance from C in semitones, with a space for each
// black key. "F#4" gives 5 + 1 + 12 * 5 = 66, and "A4" gives 69, the same as "x".
float ReadPitch(const SourceFile& file, const Word& word, std::string_view text) {
    if (text == "x") return 69;  // for instruments without a pitch
    constexpr std::string_view kLetters = "C D EF G A B";
    // A space must be ruled out first, since find would take it for a letter.
    size_t step = text.empty() || text[0] == ' ' ? kLetters.npos : kLetters.find(text[0]);
    if (step != kLetters.npos) {
        text.remove_prefix(1);
        float pitch = static_cast<float>(step);
        if (text.starts_with('#'))
            ++pitch, text.remove_prefix(1);
        else if (text.starts_with('b'))
            --pitch, text.remove_prefix(1);
        // Just one digit may be left, so "C10" fails. A flat may cross the octave: "Cb4" is 59,
        // the same as "B3".
        if (text.size() == 1 && text[0] >= '0' && text[0] <= '9')
            return pitch + 12 * static_cast<float>(text[0] - '0' + 1);
    }
    file.Fail(word, "'" + word.Text + "' is no note; notes look like C5, F#4:0.5, C4+E4+G4, C4~C5, x or -");
}

class NoteReader {
public:
    NoteReader(const SourceFile& file, const PhraseSet& phrases, float beatsPerBar)
        : _file(file), _phrases(phrases), _beatsPerBar(beatsPerBar) {}

    void Read(const Word& word) {
        if (word.Text == "|") return CheckBar(word);
        if (word.Text[0] == '(') return InsertPhrase(word);
        std::string_view text = word.Text;
        if (size_t colon = text.find(':'); colon != text.npos) {
            _length = _file.Number(word, text.substr(colon + 1));
            if (_length <= 0) _file.Fail(word, "a note needs a length above 0");
            text = text.substr(0, colon);
        }
        if (text == "_") {
            if (_chordSize == 0) _file.Fail(word, "'_' holds the note before it, and there is none");
            // The notes of the last chord are the last ones in the list. _chordSize stays, so
            // holds add up: "C4 _ _" is one note of 3 beats.
            for (size_t i = _phrase.Notes.size() - _chordSize; i < _phrase.Notes.size(); ++i)
                _phrase.Notes[i].Length += _length;
        } else {
            // A rest leaves this at 0, so '_' can't reach back over it.
            _chordSize = 0;
            if (text != "-") ReadChord(word, text);
        }
        // A chord counts once here, however many notes it has.
        _phrase.Beats += _length;
    }

    Phrase Take() { return std::move(_phrase); }

private:
    void ReadChord(const Word& word, std::string_view text) {
        float level = 0;
        // The marks stand after the last note but count for the whole chord: "C4+E4!!" raises both
        // notes by 8 decibels.
        for (; !text.empty() && (text.back() == '!' || text.back() == '?'); text.remove_suffix(1))
            level += text.back() == '!' ? kAccent : -kAccent;
        while (true) {
            size_t plus = text.find('+');
            std::string_view one = text.substr(0, plus);
            size_t wave = one.find('~');
            Note note{_phrase.Beats, _length, {}, level};
            note.Pitch.From = ReadPitch(_file, word, one.substr(0, wave));
            note.Pitch.To = wave == one.npos ? note.Pitch.From : ReadPitch(_file, word, one.substr(wave + 1));
            _phrase.Notes.push_back(note);
            ++_chordSize;
            if (plus == text.npos) return;
            text.remove_prefix(plus + 1);
        }
    }

    // Counts from the start of the phrase, not from the last bar line. With 4 beats in a bar, 8
    // beats give 2 and pass, while 7.5 give 1.875 and fail. The tolerance is for lengths such as
    // thirds, whose sums aren't exact.
    void CheckBar(const Word& word) {
        double bars = _phrase.Beats / _beatsPerBar;
        if (std::abs(bars - std::round(bars)) > 1e-4)
            _file.Fail(word, "this bar line comes after " + std::to_string(_phrase.Beats) + " beats; bars have " +
                                 std::to_string(static_cast<int>(_beatsPerBar)));
    }

    // "(name)", "(name+12)" or "(name-2*4)": transposed by semitones, repeated.
    void InsertPhrase(const Word& word) {
        std::string_view text = word.Text;
        if (!text.ends_with(')')) _file.Fail(word, "'" + word.Text + "' lacks its closing bracket");
        text = text.substr(1, text.size() - 2);
        int count = 1;
        float shift = 0;
        // The count is cut off before the shift, as it stands last: "name-2*4" gives 4, then -2,
        // then "name".
        if (size_t star = text.find('*'); star != text.npos) {
            count = static_cast<int>(_file.Number(word, text.substr(star + 1)));
            text = text.substr(0, star);
        }
        if (size_t sign = text.find_first_of("+-"); sign != text.npos) {
            shift = _file.Number(word, text.substr(sign));
            text = text.substr(0, sign);
        }
        auto found = _phrases.find(std::string(text));
        if (found == _phrases.end()) _file.Fail(word, "no phrase '" + std::string(text) + "' stands above this line");
        for (int i = 0; i < count; ++i) {
            for (Note note : found->second.Notes) {
                note.Start += _phrase.Beats;
                note.Pitch.From += shift;
                note.Pitch.To += shift;
                _phrase.Notes.push_back(note);
            }
            // Uses the stored beats rather than the end of the last note, so that a rest at the
            // end of the phrase is kept in each repeat.
            _phrase.Beats += found->second.Beats;
        }
        // A '_' after an inserted phrase fails, unless a new note comes first.
        _chordSize = 0;
    }

    const SourceFile& _file;
    const PhraseSet& _phrases;
    float _beatsPerBar;
    Phrase _phrase;
    double _length = 1;
    size_t _chordSize = 0;
};

}  // namespace

Phrase ReadNotes(const SourceFile& file, std::span<const Word> words, const PhraseSet& phrases, float beatsPerBar) {
    NoteReader reader(file, phrases, beatsPerBar);
    for (const Word& word : words) reader.Read(word);
    return reader.Take();
}

}  // namespace game
