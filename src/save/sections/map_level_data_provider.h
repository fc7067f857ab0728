#pragma once

#include <string>
#include <string_view>

#include "engine/collections/ordered_map.h"
#include "save/sections/map_level_data.h"
#include "save/store/i_save_data_provider.h"
#include "save/store/section_record.h"

namespace game {

class PlayerDataProvider;
struct RewardObject;

// The player's progress on every map level, saved as a list.
class MapLevelDataProvider : public ISaveDataProvider {
public:
    static constexpr std::string_view kKey = "MapLevel";
    using Levels = engine::OrderedMap<std::string, SectionRecord<MapLevelData>>;

    explicit MapLevelDataProvider(PlayerDataProvider& player) : _player(player) {}

    // The record of the current map level. A load doesn't change it: InitLevel or SetLevel must follow.
    SectionRecord<MapLevelData> Data;

    const Levels& DataByLevelId() const { return _levels; }
    // Logs an error and gives null for a level without a record.
    MapLevelData* GetLevelData(std::string_view levelId) const;
    void TryCreateLevelData(std::string_view levelId);
    void SetLevel(std::string_view levelId);
    // Makes the level that the player is on the current one; Data is absent when it has no record.
    void InitLevel();
    // The object appears when that level is loaded next.
    void AddRewardObjectToCreate(std::string_view levelId, const RewardObject& rewardObject);

    std::string_view Key() const override { return kKey; }
    std::string GetData() override;
    void SetData(std::string_view jsonData) override;

private:
    PlayerDataProvider& _player;
    Levels _levels;
};

}  // namespace game
