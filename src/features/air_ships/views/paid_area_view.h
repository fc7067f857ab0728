#pragma once

#include <memory>

#include "features/air_ships/views/flying_level_object_view.h"

namespace game {

class AirShipServiceAdapter;
class Area;
class PaidAreaAnimator;

// The airship over a locked area that is taken as a whole. It offers the area, and leaves once that is unlocked.
class PaidAreaView final : public FlyingLevelObjectView {
public:
    using LevelObjectView::Init;
    void Init(game::Area& area, AirShipServiceAdapter& airShips);
    void Unlock();
    void Destroy();

    std::string Id() const override;
    bool IsUnlocked() const;
    const game::Area& Area() const { return *_area; }

    RECORD_FROM(FlyingLevelObjectView, PaidAreaView, _animator)

private:
    engine::Ref<PaidAreaAnimator> _animator;  // may be absent
    std::shared_ptr<game::Area> _area;
    AirShipServiceAdapter* _airShips = nullptr;
};

}  // namespace game
