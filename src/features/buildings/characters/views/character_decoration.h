#pragma once

#include "engine/graphics/sorting_layer.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "features/buildings/characters/order_phase.h"
#include "simulation/views/entity_view_visual.h"

namespace game {

class CharacterSkinController;

// Chooses the skin of a character, and passes the rest on to it. One that swaps skins tells each new skin the same.
class CharacterDecoration : public engine::Component {
public:
    virtual void Init() {}
    virtual void Dispose() {}
    virtual void SetFront(engine::SortingLayer layer);
    virtual void SetMaterial(VisualState state);
    virtual void SetPhase(OrderPhase phase);

    RECORD_FROM(engine::Component, CharacterDecoration, _skin)

protected:
    // As long as there are no looks to choose from, the one of the template.
    engine::Ref<CharacterSkinController> _skin;
};

}  // namespace game
