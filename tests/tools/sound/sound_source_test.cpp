/*
 * Feeds short source texts to ParseSound and checks the message of each rejected text and the
 * notes of an accepted one. Both tests pass the same instrument set, which holds just "tone", so
 * any other instrument has to be declared in the text itself.
 */
#include "sound_parser.h"
#include "source_reader.h"

using namespace game;

namespace {

struct BadSource {
    const char* Text;
    const char* Error;
};

// Error is a part of the expected message, so a case may leave out the file and line. In the bar
// case the first bar fills its 3 beats, the second holds 2, and its bar line therefore comes after
// 5 instead of 6.
const BadSource kBadSources[] = {
    {"loudness loud\nplay tone C5", "a.sound:1: 'loud' in 'loud' is no number"},
    {"\nplya tone C5", "a.sound:2: 'plya' begins no statement"},
    {"play flute C5", "a.sound:1: there is no instrument 'flute', only tone"},
    {"instrument paper\n  layer noise\nplay paper x", "a.sound:3: 'paper' has no layers"},
    {"play tone levle=-3 C5", "a.sound:1: there is no option 'levle' here, only level, pan"},
    {"play tone C5\n  H5", "a.sound:2: 'H5' is no note"},
    {"play tone C5:0", "a note needs a length above 0"},
    {"play tone - -", "this line plays no notes"},
    {"play tone _ C5", "'_' holds the note before it"},
    {"bar 3\nphrase a C5 D5 E5 | F5 G5 |", "a.sound:2: this bar line comes after 5"},
    {"play tone (verse)", "no phrase 'verse' stands above"},
    {"loop\nplay tone C5:4\nplay tone C5:3", "a.sound:3: in a loop all lines last equally long"},
    {"instrument own\nlayer sinus", "a.sound:2: 'sinus' is no wave"},
    {"instrument own\nlayer noise lowpass=0", "a filter needs frequencies from 10 Hz up"},
    {"layer sine", "belongs below an 'instrument' line"},
    {"loudness -20", "this sound plays nothing"},
};

const InstrumentSet kTone{{"tone", {{Layer{}}}}};

}  // namespace

TEST(SoundSource, ErrorsNameFileLineAndCure) {
    for (const BadSource& bad : kBadSources) {
        try {
            ParseSound("a.sound", bad.Text, kTone);
            // Without this a source that parses would pass unnoticed, since the check stands in
            // the catch block.
            ADD_FAILURE() << "accepted: " << bad.Text;
        } catch (const SourceError& error) {
            EXPECT_NE(std::string(error.what()).find(bad.Error), std::string::npos) << error.what();
        }
    }
}

TEST(SoundSource, ReadsNotesWithTempoPhrasesAndHolds) {
    SoundSource sound = ParseSound("a.sound",
                                   "tempo 120\n"
                                   "phrase p  C4+E4:.5 F#4!  # a comment\n"
                                   "play tone level=-6  (p+12*2) -:1 Bb3:2 _:1 A4~A5\n",
                                   kTone);
    const std::vector<Note>& notes = sound.Tracks.at(0).Notes;
    // The phrase has three notes and is played twice, 12 semitones up, which makes six; Bb3 and A4
    // complete the eight.
    ASSERT_EQ(notes.size(), 8u);
    EXPECT_EQ(notes[0].Pitch.From, 72);
    EXPECT_EQ(notes[1].Pitch.From, 76);
    EXPECT_EQ(notes[1].Start, 0);
    EXPECT_EQ(notes[2].Pitch.From, 78);
    EXPECT_GT(notes[2].Level, notes[1].Level);
    // At tempo 120 a beat lasts 0.5 s. F#4 keeps the length .5 of the chord before it, so one pass
    // of the phrase takes one beat.
    EXPECT_DOUBLE_EQ(notes[3].Start, 0.5);
    EXPECT_EQ(notes[6].Pitch.From, 58);
    EXPECT_DOUBLE_EQ(notes[6].Start, 1.5);
    // Two beats and the one held by '_' make 3 beats, or 1.5 s. The note ends at 3.0 s, and the
    // last one adds a beat, which gives 3.5 s in all.
    EXPECT_DOUBLE_EQ(notes[6].Length, 1.5);
    EXPECT_EQ(notes[7].Pitch.To, 81);
    EXPECT_DOUBLE_EQ(sound.Length, 3.5);
}
