#pragma once

#include "engine/records/describe.h"
#include "save/store/i_save_data_provider.h"

namespace game {

struct SaveMetaData {
    int SaveVersion = 0;  // decides between the local save and the server's
    RECORD(SaveMetaData, SaveVersion)
};

// Unlike other sections it always has its record.
class SaveMetaLoader final : public ISaveDataProvider {
public:
    static constexpr std::string_view kKey = "SaveMeta";

    SaveMetaData MetaData;

    std::string_view Key() const override { return kKey; }
    std::string GetData() override;
    void SetData(std::string_view jsonData) override;
};

}  // namespace game
