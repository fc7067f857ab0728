#pragma once

#include <vector>

#include "liveops/framework/records/i_record_service.h"
#include "save/config/i_config_requester.h"
#include "save/sections/records_data.h"

namespace game {

class ICommandsProcessor;
class IConfigManager;
class PlayerExperienceService;
struct RecordRewardConfig;

class RecordService final : public IRecordService, public IConfigRequester {
public:
    RecordService(IConfigManager& configs, RecordDataProvider& section, PlayerExperienceService& experience,
                  ICommandsProcessor& commands)
        : _configs(configs), _section(section), _experience(experience), _commands(commands) {}

    void LoadConfigs() override;

    int LoadRecord(std::string_view recordKey) const override;
    void UpdateRecord(const std::string& recordKey, int currentRecord) override;
    GiveRewardResult TryGetRewardIfRecordBroken(const std::string& recordKey) override;

    // One of the rewards for the player's level on the main map, at random. Null only when there are none at all.
    const RecordRewardConfig* GetRewardForRecord() const;

private:
    const RecordData* Find(std::string_view recordKey) const;

    const IConfigManager& _configs;
    const RecordDataProvider& _section;
    const PlayerExperienceService& _experience;
    ICommandsProcessor& _commands;
    std::vector<const RecordRewardConfig*> _rewards;
};

}  // namespace game
