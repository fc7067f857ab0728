#pragma once

#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "features/harbor/harbor_ships.h"

namespace engine {
class Animator;
}

namespace game {

class ResourceSourceBubbleInProgressViewModel;
class UIViewFactory;
struct GameUISettings;

// Keeps the mooring of a ship that is away, and counts its voyage down.
class BuoyVisual final : public engine::Component, public engine::IUpdated {
public:
    void Construct(UIViewFactory& factory, GameUISettings& settings) {
        _factory = &factory;
        _settings = &settings;
    }

    void Init(ShipPtr ship);
    void PlayAppear(bool withDelay);
    void PlayDisappear(bool withDelay);
    bool IsActive() const { return _isActive; }
    // Shows or hides the foam round the buoy's foot, which would shine through a tutorial's mask.
    void SetMaskState(bool isShown);
    void OnUpdate() override;

    RECORD_FROM(engine::Component, BuoyVisual, maskObject, animator, appearDelay, disappearDelay, appearUIDelay,
                uiParent)

private:
    void SetUIState(bool isShown);

    engine::Ref<engine::Object> maskObject;
    engine::Ref<engine::Animator> animator;
    float appearDelay = 0;
    float disappearDelay = 0;
    float appearUIDelay = 0;
    engine::Ref<engine::Object> uiParent;

    UIViewFactory* _factory = nullptr;
    GameUISettings* _settings = nullptr;
    ShipPtr _ship;
    engine::Ref<ResourceSourceBubbleInProgressViewModel> _bubble;
    engine::Tween _sequence;
    bool _isActive = false;
};

}  // namespace game
