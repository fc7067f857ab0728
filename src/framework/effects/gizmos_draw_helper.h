#pragma once

#include "engine/container/injected.h"
#include "engine/scene/component.h"

namespace game {

// A system that can draw debug shapes to show what it does.
class IGizmosDrawer {
public:
    virtual ~IGizmosDrawer() = default;
    virtual void DrawGizmos(bool isSelected) = 0;
};

// Gives a tool that draws debug shapes access to all drawers of a scene.
class GizmosDrawHelper final : public engine::Component {
public:
    RECORD_FROM(engine::Component, GizmosDrawHelper)

    void Construct(engine::All<IGizmosDrawer> drawers) { _gizmosDrawers = std::move(drawers); }
    void DrawGizmos();

private:
    engine::All<IGizmosDrawer> _gizmosDrawers;
};

}  // namespace game
