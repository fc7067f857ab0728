#pragma once

#include "engine/time/date_time.h"
#include "framework/updates/i_updatable.h"

namespace game {

class IGlobalTime {
public:
    virtual ~IGlobalTime() = default;
    // In UTC, as of the last frame.
    virtual engine::DateTime Now() const = 0;
};

class GlobalTime : public IGlobalTime, public IUpdatable {
public:
    explicit GlobalTime(UpdateService& updates);

    engine::DateTime Now() const override { return _now; }
    void DoUpdate(float delta) override;

private:
    engine::DateTime _now;
};

}  // namespace game
