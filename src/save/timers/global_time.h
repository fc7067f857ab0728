#pragma once

#include "engine/time/date_time.h"
#include "framework/updates/i_updatable.h"

namespace game {

class GameClock;

class IGlobalTime {
public:
    virtual ~IGlobalTime() = default;
    // In UTC, as of the last frame.
    virtual engine::DateTime Now() const = 0;
};

class GlobalTime : public IGlobalTime, public IUpdatable {
public:
    GlobalTime(UpdateService& updates, GameClock& clock);

    engine::DateTime Now() const override { return _now; }
    void DoUpdate(float delta) override;

private:
    GameClock& _clock;
    engine::DateTime _now;
};

}  // namespace game
