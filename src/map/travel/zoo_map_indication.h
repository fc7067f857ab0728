#pragma once

#include <optional>

#include "engine/tasks/cancel.h"
#include "engine/tasks/task.h"
#include "engine/time/date_time.h"
#include "map/travel/base_map_indication.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AviaryTrackDataProvider;
class GameState;
class ITimeService;
class IWallet;

// For the zoo, aviaries that have finished count, too. Their timers stop while another map is loaded. So the save
// remembers when they will end.
class ZooMapIndication final : public BaseMapIndication {
public:
    ZooMapIndication(MapIndicationSources& sources, ITimeService& time, AviaryTrackDataProvider& tracks,
                     GameState& state, IWallet& wallet);

    std::string_view MapID() const override { return Constants::kZooMap; }
    bool HasIndication() override;

private:
    bool IsInit() const;
    void OnLevelLoaded(std::string_view levelId);
    engine::Task<> UpdateAviaryStatusNextFrame();
    void UpdateAviaryStatus();
    void TrackAviary(const GameEntity& aviary);
    void TrackAviaryOnCurrentSession();
    engine::Task<> UpdateAt(engine::DateTime date);
    void OnDispose() override;

    ITimeService& _time;
    AviaryTrackDataProvider& _tracks;
    GameState& _state;
    IWallet& _wallet;
    std::optional<engine::DateTime> _closestFinishDate;  // the date that it waits for
    std::optional<Entities> _unlockedAviaries;
    std::optional<engine::CancelSource> _wait;
};

}  // namespace game
