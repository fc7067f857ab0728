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

// For those who only read the records.
class IRecordDataProvider {
public:
    virtual ~IRecordDataProvider() = default;
    // Null until the section is loaded or made.
    virtual const RecordsData* Records() const = 0;
};

class RecordDataProvider : public SectionProvider<RecordsData, "Records">, public IRecordDataProvider {
public:
    const RecordsData* Records() const override { return Data.Get(); }
};

}  // namespace game
