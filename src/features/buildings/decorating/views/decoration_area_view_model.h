#pragma once

#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "features/buildings/decorating/decoration.h"
#include "features/buildings/decorating/views/base_decoration_view_model.h"

namespace engine {
class Object;
}

namespace game {

class Area;
class DecoratingUIService;
class GameState;

// Marks the root object of a place's look.
class AreaSkinController final : public engine::Component {
    RECORD_FROM(engine::Component, AreaSkinController)
};

// The look of a place in the scenery. The player can change it when the area is unlocked.
class DecorationAreaViewModel final : public BaseDecorationViewModel {
public:
    int AreaIndex = 0;

    void Construct(GameState& state, DecoratingUIService& marks);

    RECORD_FROM(BaseDecorationViewModel, DecorationAreaViewModel, AreaIndex, _visualParent)

private:
    void OnConstruct() override;
    engine::Task<> SyncVisual(Decoration decoration) override;
    bool IsReadyToShow() const override;
    void OnAreaUnlocked(const Area& area);

    engine::Ref<engine::Object> _visualParent;

    GameState* _state = nullptr;
    DecoratingUIService* _marks = nullptr;
    engine::Ref<engine::Object> _skin;
};

}  // namespace game
