/*
 * Fills the panel that starts a producer from the list of what one run requires. Init splits that
 * list into one energy price and the item rows, then updates the header and the progress bar.
 * UpdateData adds what depends on workers and can be repeated alone. Both work on the view type
 * that Init stores, and a wallet handler recolors the price until the panel is destroyed.
 */
#include "ui/entity/panels/resource_source_bubble_idle_on_tap_view_model.h"

#include <algorithm>

#include "economy/energy/i_energy_service.h"
#include "engine/scene/define_component.h"
#include "map/levels/map_level_service.h"
#include "save/config/i_config_manager.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/game_state.h"
#include "simulation/settings/visual_system_settings.h"
#include "ui/entity/bubble_values.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::ResourceSourceBubbleIdleOnTapViewModel)

using namespace engine;

namespace game {

bool ResourceSourceBubbleIdleOnTapViewModel::IsEnergyPrice(const RewardEntry& entry) {
    return entry.ResourceID == Constants::kEnergyId || entry.ResourceID == Constants::kLiveOpsIslandEnergyId;
}

void ResourceSourceBubbleIdleOnTapViewModel::Construct(IWallet& wallet, IEnergyService& energy, IConfigManager& configs,
                                                       const VisualSystemSettings& settings, GameState& state,
                                                       MapLevelService& mapLevels) {
    _wallet = &wallet;
    _energy = &energy;
    _configs = &configs;
    _settings = &settings;
    _state = &state;
    _mapLevels = &mapLevels;
}

void ResourceSourceBubbleIdleOnTapViewModel::Init(int currentLevel, int maxLevel, const RewardEntries& required,
                                                  BubbleViewType viewType) {
    _viewType = viewType;
    UsageProgressCurrent = UsesLeft(currentLevel, maxLevel);
    UsageProgressNext = UsesSpentNext(currentLevel, maxLevel);
    // Only the first energy entry becomes the price; a list without one gives 0.
    auto price = std::ranges::find_if(required, IsEnergyPrice);
    CurrencyCount = price == required.end() ? 0 : price->Amount;
    UseIslandEnergy = std::ranges::count(required, Constants::kLiveOpsIslandEnergyId, &RewardEntry::ResourceID) > 0;
    // With maxLevel 1, no energy entry and WithResources false the run is free; with maxLevel 5
    // and the same list it is not.
    IsFree = maxLevel <= 1 && CurrencyCount == 0 && !WithResources;
    Header.UpdateState(viewType);
    // Reads IsGreen, which the header has just set, so this can't move above Header.UpdateState.
    ShowsUses = UsageProgressCurrent > 0 && !Header.IsGreen;
    Progress->UpdateState(maxLevel, IsFree, viewType);
    if (WithResources) ListItems(required);
    if (IsFree) return;
    _wallet->OnCurrencyChanged.RemoveAllOf(*this);
    _wallet->OnCurrencyChanged.Add(*this, [this](const std::string&) { ColorPrice(); });
    ColorPrice();
}

void ResourceSourceBubbleIdleOnTapViewModel::ListItems(const RewardEntries& required) {
    // Init may run again on the same panel, so the old rows have to go first. Energy entries are
    // skipped below because CurrencyCount already shows them.
    Items.Clear();
    for (const RewardEntry& entry : required) {
        if (IsEnergyPrice(entry)) continue;
        Items.Add().Init(IconPathOf(*_configs, entry.ResourceID), OwnedAmount(*_wallet, *_state, entry.ResourceID),
                         entry.Amount);
    }
}

void ResourceSourceBubbleIdleOnTapViewModel::UpdateData(int freeWorkers, int requiredWorkers, bool hasSuperWorker) {
    Workers.UpdateData(freeWorkers, requiredWorkers, hasSuperWorker);
    // Before Init the view type is None, for which this call throws std::out_of_range.
    Buttons.UpdateData(freeWorkers, requiredWorkers, _mapLevels->GetWorkerCount() != 0, _viewType);
    // A level whose worker count is 0 never lacks workers, whatever the run requires.
    LacksWorkers = _mapLevels->GetWorkerCount() != 0 && !Workers.EnoughWorkers;
    // Relies on the order of the enum: two required workers give true for a SourceGenerator, but
    // false for tools and the MainLiveOps types, which come after TwistedGenerator.
    IsWithWorkers = requiredWorkers > 1 && _viewType <= BubbleViewType::TwistedGenerator;
}

void ResourceSourceBubbleIdleOnTapViewModel::ColorPrice() {
    EnergyColor = EnergyPriceColor(*_energy, *_settings, CurrencyCount);
}

void ResourceSourceBubbleIdleOnTapViewModel::OnDestroyed() {
    if (_wallet) _wallet->OnCurrencyChanged.RemoveAllOf(*this);
}

}  // namespace game
