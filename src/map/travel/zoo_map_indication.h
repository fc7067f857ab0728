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

// The zoo also calls when an aviary has finished. Their timers stand still while another level is loaded, so the dates
// at which they end are noted in the zoo and kept in the save.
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
    std::optional<engine::DateTime> _closestFinishDate;  // for which a wait runs
    std::optional<Entities> _unlockedAviaries;
    std::optional<engine::CancelSource> _wait;
};

}  // namespace game
