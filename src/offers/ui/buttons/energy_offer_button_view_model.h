/*
 * Binds a visibility flag and a click handler to a view, with services passed in through Construct
 * and subscriptions that last until the component is destroyed.
 */
#pragma once

#include <string>

#include "engine/binding/property.h"
#include "engine/math/vector.h"
#include "framework/disposables/disposable_collection.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IConfigManager;
class IEventRouter;
class MapLevelService;
class OffersDataProvider;
class OffersUIService;
struct OfferCommonConfig;

// The button of the running offer that is marked EnergyButtonOverride.
class EnergyOfferButtonViewModel final : public ViewModelBehaviour {
public:
    engine::Property<bool> IsVisible{this};

    void Construct(IEventRouter& events, IConfigManager& configs, OffersDataProvider& section, OffersUIService& ui,
                   MapLevelService& mapLevels);
    void OnButtonClicked();

    BOUND(IsVisible, OnButtonClicked)
    RECORD_FROM(ViewModelBehaviour, EnergyOfferButtonViewModel)

private:
    void OnCreated() override;
    // Ends the subscriptions along with the component, so that handlers don't run on a destroyed
    // button.
    void OnDestroyed() override { _subscriptions.Dispose(); }
    // Returns whether the button shows an offer now.
    bool TryHold(const std::string& offerId);
    void Search();

    // Null by default, so Construct must come before any use. These are plain pointers, which
    // don't keep the services alive.
    IEventRouter* _events = nullptr;
    const IConfigManager* _configs = nullptr;
    const OffersDataProvider* _section = nullptr;
    OffersUIService* _ui = nullptr;
    const MapLevelService* _mapLevels = nullptr;
    const OfferCommonConfig* _current = nullptr;
    DisposableCollection _subscriptions;
};

}  // namespace game
