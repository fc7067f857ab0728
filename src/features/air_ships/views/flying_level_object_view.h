#pragma once

#include "engine/graphics/drawable.h"
#include "engine/scene/object.h"
#include "simulation/views/level_object_view.h"

namespace game {

// An airship on the map. Its sorting group puts it in front of a mask.
class FlyingLevelObjectView : public LevelObjectView {
public:
    void SetFront(bool isFront) override {
        using engine::SortingLayer;
        Owner().Get<engine::SortingGroup>()->Layer =
            isFront ? SortingLayer::SelectedFlyingObjects : SortingLayer::FlyingObjects;
    }

    RECORD_FROM(LevelObjectView, FlyingLevelObjectView)
};

}  // namespace game
