#include "runner/milestones.h"

#include <algorithm>
#include <cmath>

#include "engine/scene/object.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "features/buildings/characters/order_phase.h"
#include "map/areas/area.h"
#include "save/config/entities/item_configs.h"
#include "save/config/i_config_manager.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/quests_data.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "support/game/game_run.h"
#include "ui/windows/ui_window_manager.h"

using namespace engine;
using namespace game;

void Milestones::Look(GameRun& run) {
    // Each is made when it is first shown.
    for (const Object* window : dynamic_cast<UiWindowManager&>(run.Get<IUiManager>()).Owner().Children())
        _windows.insert(window->Name);
    for (const std::string& quest : run.Get<QuestsDataProvider>().Data->ProgressData.FinishedQuestIDs) Note(quest);
    const MapLevelData& progress = *run.Get<MapLevelDataProvider>().Data;
    if (progress.LevelId != Constants::kMainMap) return;
    Note(Format("level {0}", progress.Level));
    for (const auto& area : run.Get<GameState>().Areas) {
        if (area->IsUnlocked()) Note(Format("area {0}", area->Index));
    }
    for (const EntityPtr& entity : run.Get<GameState>().Entities) {
        if (entity->Type == EntityType::House && entity->IsActive) Note(entity->Id());
    }
    for (const EntityPtr& neighbour : CharactersOf(run.Get<GameState>())) {
        Note(neighbour->Id());
        if (PhaseOf(*neighbour) >= OrderPhase::InProgress) Note(neighbour->Get<CharacterComponent>().Product);
    }
    for (const GoodsConfig* goods : run.Get<IConfigManager>().Get<GoodsConfig>()) {
        if (run.Get<IWallet>().HasEnough(goods->Id, 1)) Note(goods->Id);
    }
}

void Milestones::Note(std::string name) {
    if (!ReachedAfter(name)) _reached.emplace_back(std::move(name), UtcNow() - _start);
}

const TimeSpan* Milestones::ReachedAfter(std::string_view name) const {
    auto found = std::ranges::find(_reached, name, &std::pair<std::string, TimeSpan>::first);
    return found == _reached.end() ? nullptr : &found->second;
}

std::string Milestones::ToText() const {
    std::string text;
    for (const auto& [name, after] : _reached) {
        const bool isFirstSitting = after < TimeSpan::FromSeconds(7200);
        const double amount = isFirstSitting ? after.TotalSeconds() / 60 : after.TotalSeconds() / 86400 + 1;
        text += Format(isFirstSitting ? "{0}{1} {2:F0} min" : "{0}{1} day {2}", text.empty() ? "" : ", ", name,
                       isFirstSitting ? amount : std::floor(amount));
    }
    return Format("{0}; windows: {1}", text, Join(std::vector(_windows.begin(), _windows.end()), ", "));
}

std::string Milestones::News() {
    std::string text;
    for (; _told < _reached.size(); ++_told) text += (text.empty() ? "" : ", ") + _reached[_told].first;
    return text;
}
