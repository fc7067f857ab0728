#pragma once

#include "save/store/section_provider.h"

namespace game {

// The volume sliders, each from 0 to 1.
struct SoundOptions {
    float Master = 1;
    float Music = 1;
    float Sound = 1;
    RECORD(SoundOptions, Master, Music, Sound)
};

// The options are there from the start, and after a load of "null" too.
class SoundOptionsProvider : public SectionProvider<SoundOptions, "SoundOptions"> {
public:
    SoundOptionsProvider() { Data.GetOrCreate(); }
    SoundOptions& Options() { return Data.GetOrCreate(); }
};

}  // namespace game
