#include "features/floating/commands/floating_commands.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "framework/events/catalogue/harbor_events.h"
#include "framework/events/i_event_provider.h"
#include "save/config/world/transport_configs.h"
#include "save/sections/floating_data.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_processor.h"
#include "simulation/game_state.h"
#include "simulation/time/i_time_service.h"

DEFINE_RECORD(game::ResetFloatingIntervalsCommand)
DEFINE_RECORD(game::CalculateFloatingIntervalCommand)

namespace game {

using namespace engine;

FloatingMapData* FindFloatingData(FloatingDataProvider& saved, std::string_view mapId) {
    std::vector<FloatingMapData>& maps = saved.Data.GetOrCreate().MapData;
    auto found = std::ranges::find(maps, mapId, &FloatingMapData::MapID);
    return found == maps.end() ? nullptr : &*found;
}

int CheckedIntervalIndex(int index, const FloatingGiftsConfig& config) {
    const int count = static_cast<int>(config.IntervalTimeMin.size());
    if (index < count) return index;
    LogError(Format("Floating interval index {0} >= max {1}. Using max-1", index, count));
    return count - 1;
}

Task<> ResetFloatingIntervalsCommandHandler::Process(ResetFloatingIntervalsCommand&, const CommandContext&) {
    const std::string& mapId = _mapLevel.Data->LevelId;
    FloatingMapData* map = FindFloatingData(_saved, mapId);
    if (!map) co_return LogError("[Floatings] Can't find data for map id " + mapId + ". Can't reset interval");
    map->IntervalResetTime = _time.Current();
    map->IntervalIndex = 0;
}

Task<> CalculateFloatingIntervalCommandHandler::Process(CalculateFloatingIntervalCommand& command,
                                                        const CommandContext&) {
    const std::string& mapId = _mapLevel.Data->LevelId;
    FloatingMapData* map = FindFloatingData(_saved, mapId);
    if (!map) co_return LogError("[Floatings] Can't find data for map id " + mapId + ". Can't lengthen interval");
    const int last = static_cast<int>(command.Config->IntervalTimeMin.size()) - 1;
    map->IntervalIndex = std::min(CheckedIntervalIndex(map->IntervalIndex, *command.Config) + 1, last);
}

Task<> CreateResourceFromFloatingGiftCommandHandler::Process(CreateResourceFromFloatingGiftCommand& command,
                                                             const CommandContext&) {
    const Vector2Int cell = command.Position;
    if (std::ranges::any_of(_state.Entities, [cell](const EntityPtr& entity) { return entity->Position() == cell; }))
        LogError(Format("Floating: Cant add at ({0}, {1})", cell.X, cell.Y));
    EntityPtr entity = _entities.Create(command.ResourceId, cell.X, cell.Y)
                           .WithView(AppearSpawnMethod{.Delay = command.Delay})
                           .WithAnalytics("floating_gift_reward")
                           .Build();
    _events.Trigger<FloatingCollectedEvent>(entity);
    co_return;
}

}  // namespace game
