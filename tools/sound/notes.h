#pragma once

#include <map>
#include <span>
#include <string>
#include <vector>

#include "sound_source.h"
#include "source_reader.h"

namespace game {

// Notes with their times in beats, from the start of the phrase.
struct Phrase {
    std::vector<Note> Notes;
    double Beats = 0;
};

using PhraseSet = std::map<std::string, Phrase>;

// Reads notes such as "C5:.5 E5 G4+B4:2 - | (verse+12)"; a bar line checks the count of beats before it.
Phrase ReadNotes(const SourceFile& file, std::span<const Word> words, const PhraseSet& phrases, float beatsPerBar);

}  // namespace game
