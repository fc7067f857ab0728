#pragma once

#include <string>
#include <vector>

#include "save/store/section_provider.h"

namespace game {

// A best result of the player.
struct RecordData {
    std::string Key;
    int CurrentRecord = 0;
    int PreviousRecord = 0;
    RECORD(RecordData, Key, CurrentRecord, PreviousRecord)
};

struct RecordsData {
    std::vector<RecordData> Records;
    RECORD(RecordsData, Records)
};

class RecordDataProvider : public SectionProvider<RecordsData, "Records"> {};

}  // namespace game
