#pragma once

#include <string>
#include <string_view>

#include "sound_source.h"

namespace game {

// Reads the layers of one instrument file. Throws SourceError.
Instrument ParseInstrument(const std::string& fileName, std::string_view text);

// Reads a sound; `shared` are the instruments that every sound may play. Throws SourceError.
SoundSource ParseSound(const std::string& fileName, std::string_view text, const InstrumentSet& shared);

}  // namespace game
