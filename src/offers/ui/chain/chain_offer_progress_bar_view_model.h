#pragma once

#include <optional>
#include <vector>

#include "engine/binding/property.h"
#include "engine/events/event.h"
#include "engine/math/vector.h"
#include "engine/motion/tween.h"
#include "engine/scene/ref.h"
#include "engine/scene/template.h"
#include "framework/disposables/disposable_collection.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Container;
class Object;
}  // namespace engine

namespace game {

class ChainOfferProcessor;
class ChainOfferRewardViewModel;
class IEventRouter;
class OfferRewardIconHelper;
struct OfferChainConfig;

// A reward on a chain's bar. It glows while it can be claimed.
class ChainOfferMarker final : public ViewModelBehaviour {
public:
    engine::Ref<ChainOfferRewardViewModel> Tile;
    engine::Ref<engine::Object> Lights;
    engine::Property<bool> Completed{this};
    engine::Property<bool> Interactable{this};
    engine::Event<> Claimed;

    void Claim() { Claimed(); }

    BOUND(Completed, Interactable, Claim)
    RECORD_FROM(ViewModelBehaviour, ChainOfferMarker, Tile, Lights)
};

// The score of a chain, with a marker for each reward at its cost. It is updated while it is shown.
class ChainOfferProgressBarViewModel final : public ViewModelBehaviour {
public:
    engine::Property<float> FillAmount{this};
    engine::Event<int> MarkerClaimed;  // the argument is the reward's index

    void Construct(engine::Container& container, IEventRouter& events, OfferRewardIconHelper& icons);
    void Fill(const ChainOfferProcessor& chain);

    BOUND(FillAmount)
    RECORD_FROM(ViewModelBehaviour, ChainOfferProgressBarViewModel, _markerTemplate, _markersParent, _fillDuration,
                _lightsScaleDuration)

private:
    void OnDisabled() override;
    void Follow(const OfferChainConfig& config);
    void SetLights(int index, bool areOn);

    engine::TemplateRef _markerTemplate;
    engine::Ref<engine::Object> _markersParent;
    float _fillDuration = 0;
    float _lightsScaleDuration = 0;
    engine::Container* _container = nullptr;
    IEventRouter* _events = nullptr;
    const OfferRewardIconHelper* _icons = nullptr;
    std::vector<engine::Ref<ChainOfferMarker>> _markers;
    engine::Tween _filling;
    std::optional<DisposableCollection> _subscriptions;
};

}  // namespace game
