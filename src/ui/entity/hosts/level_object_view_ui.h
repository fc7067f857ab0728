#pragma once

#include "engine/scene/object.h"

namespace engine {
class CanvasGroup;
}

namespace game {

class LevelObjectView;
struct EntityUIServices;

// The base of the bubbles over a part of the level's layout that isn't an entity.
class LevelObjectViewUI : public engine::Component {
public:
    void Construct(EntityUIServices& services) { _services = &services; }
    // The Init of a derived kind calls this first.
    void Init(LevelObjectView& view);

    engine::Object& UIParent() const { return _uiParent ? *_uiParent : Owner(); }

protected:
    EntityUIServices& Services() const { return *_services; }

    engine::Ref<LevelObjectView> _levelObjectView;
    engine::Ref<engine::CanvasGroup> _canvasGroup;  // null unless it has its own UI parent

private:
    engine::Ref<engine::Object> _uiParent;
    EntityUIServices* _services = nullptr;

    RECORD_FROM(engine::Component, LevelObjectViewUI, _uiParent)
};

}  // namespace game
