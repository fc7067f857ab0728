/*
 * Drives the energy window from Init until it closes. In between, each update first refreshes the
 * shop's handlers and then lets the options and the price timer read them. Closing cuts the
 * options off from the shop and triggers an event if energy had run out.
 */
#include "economy/energy_shop/ui/bonus_energy_view_model.h"

#include <utility>

#include "economy/energy_shop/energy_shop_processor.h"
#include "economy/energy_shop/ui/energy_options.h"
#include "economy/energy_shop/ui/offer_energy_generator_option_view_model.h"
#include "engine/scene/define_component.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/i_event_router.h"
#include "map/levels/map_level_service.h"
#include "simulation/time/i_time_service.h"
#include "ui/view_models/shown_time.h"

DEFINE_RECORD(game::BonusEnergyViewModel::SerializableOption)
DEFINE_COMPONENT(game::BonusEnergyViewModel)

namespace game {

using namespace engine;

void BonusEnergyViewModel::Construct(MapLevelService& mapLevels, ITimeService& time, IEventRouter& events) {
    _mapLevels = &mapLevels;
    _time = &time;
    _events = &events;
}

void BonusEnergyViewModel::Init(IEnergyShopProcessor& processor) {
    _bonusEnergyProcessor = &processor;
    // Map kinds may share a root, so all are hidden before the chosen one is shown. Doing both in
    // one pass could switch it off again.
    for (const SerializableOption& set : _options) set.Root->SetActive(false);
    auto set = std::ranges::find(_options, _mapLevels->GetLevelType(), &SerializableOption::MapLevelType);
    if (set != _options.end()) {
        set->Root->SetActive(true);
        _selectedOptions = set->Root->AllBelow<EnergyOptionViewModel>(true);
    }
    for (EnergyOptionViewModel* option : _selectedOptions) option->Init(*this, processor);
    _energyGeneratorOption->OnClicked.Set([this] { Close(); });
    _energyGeneratorOption->UpdateUI();
    ShowPrice();
}

void BonusEnergyViewModel::OnUpdate() {
    // Null before Init and again once closing has begun.
    if (!_bonusEnergyProcessor) return;
    _bonusEnergyProcessor->UpdateHandlersData(false);
    for (EnergyOptionViewModel* option : _selectedOptions) option->UpdateData();
    _energyGeneratorOption->UpdateUI();
    ShowPrice();
}

void BonusEnergyViewModel::ShowPrice() {
    const auto& soft = _bonusEnergyProcessor->EnergyShopSoftItemHandler();
    IsNormalPrice = soft.IsNormalPrice();
    // The timer keeps its last value while the price is normal.
    if (IsNormalPrice) return;
    TimeoutFinishTime =
        TimeInfo{soft.BundlePriceTimeout(), WholeSecondsLeft(soft.ExpensiveFinishTime() - _time->Current())};
}

void BonusEnergyViewModel::OnBeforeClose() {
    // The fields are emptied as they are read, so a second call finds nothing to do, and the flag
    // is reset before the event goes out.
    for (EnergyOptionViewModel* option : std::exchange(_selectedOptions, {})) option->Clear();
    IEnergyShopProcessor* processor = std::exchange(_bonusEnergyProcessor, nullptr);
    if (processor && std::exchange(processor->EnergyShopNoEnergyHandler().IsNotEnoughEnergy, false))
        _events->Trigger<EnergyShopClosedEvent>();
}

}  // namespace game
