#pragma once

#include <string>

#include "engine/scene/ref.h"
#include "simulation/views/level_object_view.h"
#include "ui/entity/bubble_data.h"

namespace engine {
class Container;
}

namespace game {

class BaseDecorationViewModel;
class DecoratingUIService;
class DecorationBubbleViewModel;
class GameState;
class IDecoratingService;
struct GameUISettings;

// A place whose look can be changed. A tap shows a bubble, which opens the page for this place.
class DecorationLevelObject final : public LevelObjectView {
public:
    void Construct(GameState& state, const GameUISettings& settings, IDecoratingService& decorating,
                   DecoratingUIService& marks, engine::Container& container);

    std::string Id() const override;
    void Init() override;
    void InitDecoration();
    void OnSelect() override;
    void OnDeselect() override;

    RECORD_FROM(LevelObjectView, DecorationLevelObject, _decoration, _bubbleData)

private:
    void OnCleanup() override;
    void OpenWindow();

    engine::Ref<BaseDecorationViewModel> _decoration;
    BubbleData _bubbleData;

    GameState* _state = nullptr;
    const GameUISettings* _settings = nullptr;
    IDecoratingService* _decorating = nullptr;
    DecoratingUIService* _marks = nullptr;
    engine::Container* _container = nullptr;
    engine::Ref<DecorationBubbleViewModel> _bubble;
};

}  // namespace game
