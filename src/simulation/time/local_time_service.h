#pragma once

#include <cstdint>

#include "simulation/time/i_time_service.h"

namespace game {

class CheatsDataProvider;
class GameClock;

// The game's clock, shifted by the seconds in the cheats section of the save.
class LocalTimeService final : public ITimeService {
public:
    LocalTimeService(GameClock& clock, CheatsDataProvider& cheats) : _clock(clock), _cheats(cheats) {}

    void Initialize() override;
    engine::DateTime Current() const override;
    engine::DateTime CurrentLocal() const override;

    // False if the save can't store the shift. Then nothing changes.
    bool AddTime(int64_t seconds);

private:
    GameClock& _clock;
    CheatsDataProvider& _cheats;
    engine::TimeSpan _additionalTime;
};

}  // namespace game
