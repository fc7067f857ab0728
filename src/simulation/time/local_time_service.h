#pragma once

#include <cstdint>

#include "simulation/time/i_time_service.h"

namespace game {

class CheatsDataProvider;
class GameClock;

// The saved clock, shifted by the seconds that the save's cheats section holds.
class LocalTimeService final : public ITimeService {
public:
    LocalTimeService(GameClock& clock, CheatsDataProvider& cheats) : _clock(clock), _cheats(cheats) {}

    void Initialize() override;
    engine::DateTime Current() const override;
    engine::DateTime CurrentLocal() const override;

    // False, and nothing changes, for a shift that the save can't hold.
    bool AddTime(int64_t seconds);

private:
    GameClock& _clock;
    CheatsDataProvider& _cheats;
    engine::TimeSpan _additionalTime;
};

}  // namespace game
