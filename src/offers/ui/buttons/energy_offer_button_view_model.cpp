#include "offers/ui/buttons/energy_offer_button_view_model.h"

#include <algorithm>

#include "engine/scene/define_component.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/catalogue/offer_events.h"
#include "framework/events/i_event_router.h"
#include "map/levels/map_level_service.h"
#include "offers/ui/offers_ui_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/offer_configs.h"
#include "save/sections/offers_data.h"

DEFINE_COMPONENT(game::EnergyOfferButtonViewModel)

namespace game {

using namespace engine;

void EnergyOfferButtonViewModel::Construct(IEventRouter& events, IConfigManager& configs, OffersDataProvider& section,
                                           OffersUIService& ui, MapLevelService& mapLevels) {
    _events = &events;
    _configs = &configs;
    _section = &section;
    _ui = &ui;
    _mapLevels = &mapLevels;
}

void EnergyOfferButtonViewModel::OnCreated() {
    auto onOver = [this](const std::string& id) {
        if (_current && _current->Id == id) Search();
    };
    _events->Get<OfferLaunchedEvent>()
        .Subscribe([this](const OfferLaunchedEventData& offer) {
            if (!_current) IsVisible = TryHold(offer.Id);
        })
        .AddTo(_subscriptions);
    _events->Get<OfferCooldownEvent>().Subscribe(onOver).AddTo(_subscriptions);
    _events->Get<OfferEndedEvent>().Subscribe(onOver).AddTo(_subscriptions);
    _events->Get<LevelLoadedEvent>().Subscribe([this] { Search(); }).AddTo(_subscriptions);
}

bool EnergyOfferButtonViewModel::TryHold(const std::string& offerId) {
    const auto* offer = _configs->Get<OfferCommonConfig>(offerId);
    // An offer for another map can't be taken here.
    _current = offer && offer->OverridesEnergyButton() && offer->RunsOn(_mapLevels->GetLevelType()) ? offer : nullptr;
    return _current;
}

void EnergyOfferButtonViewModel::Search() {
    _current = nullptr;
    IsVisible = std::ranges::any_of(_section->Data->ActiveOffers, [this](const auto& record) {
        return (record->Status == OfferStatus::Active || record->Status == OfferStatus::Rewards) && TryHold(record->ID);
    });
}

void EnergyOfferButtonViewModel::OnButtonClicked() {
    if (_current) _ui->ShowOnTap(*_current, true);
}

}  // namespace game
