#pragma once

#include <optional>

#include "engine/graphics/sorting_layer.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "features/buildings/characters/order_phase.h"
#include "features/buildings/decorating/decoration.h"
#include "features/buildings/decorating/views/base_decoration_view_model.h"
#include "simulation/views/entity_view_visual.h"

namespace engine {
class Object;
}

namespace game {

class CharacterSkinController;

// The look of a neighbour. When the skin changes, the new one gets the same states as the old one.
class DecorationCharacterViewModel final : public BaseDecorationViewModel {
public:
    void SetFront(engine::SortingLayer layer);
    void SetMaterial(VisualState state);
    void SetPhase(OrderPhase phase);

    RECORD_FROM(BaseDecorationViewModel, DecorationCharacterViewModel, _skinParent)

private:
    engine::Task<> SyncVisual(Decoration decoration) override;
    bool IsReadyToShow() const override { return true; }

    engine::Ref<engine::Object> _skinParent;

    engine::Ref<CharacterSkinController> _skin;
    std::optional<engine::SortingLayer> _layer;
    VisualState _state{};
    OrderPhase _phase{};
};

}  // namespace game
