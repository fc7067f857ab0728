#include "features/animals/inventory/inventory_disablers.h"

#include "board/entities/entity_lists.h"
#include "features/animals/inventory/inventory_commands.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/catalogue/ui_events.h"
#include "framework/events/i_event_router.h"
#include "map/levels/map_level_service.h"
#include "save/config/map_level_type.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/tutorial_data.h"
#include "save/sections/zoo_inventory_data.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "tutorial/assets/tutorial_settings.h"
#include "tutorial/running/tutorial_service.h"

namespace game {

using namespace engine;

namespace {

constexpr std::string_view kUnlockingAnimalId = "animal1_5";
constexpr int kUnlockingCount = 2;

}  // namespace

void AnimalCreateInventoryDisabler::Subscribe() {
    auto update = [this] { UpdateState(); };
    _events.Get<LevelLoadedEvent>().Subscribe(update).AddTo(_subscriptions);
    _events.Get<EntitiesCreatedEvent>().Subscribe(update).AddTo(_subscriptions);
    _events.Get<MergeEvent>().Subscribe(update).AddTo(_subscriptions);
}

bool AnimalCreateInventoryDisabler::IsLocked() const { return !_inventory.Data || !_inventory.Data->IsUnlocked; }

void AnimalCreateInventoryDisabler::UpdateState() {
    if (!_inventory.Data || !IsLocked() || _mapLevel.Data->LevelId != Constants::kZooMap) return;
    int count = CountOnBoard(_state, kUnlockingAnimalId);
    for (const EntityPtr& entity : _state.Entities) {
        const auto* aviary = entity->Find<AviaryComponent>();
        if (aviary && aviary->AnimalID == kUnlockingAnimalId) count += aviary->EntityCount;
    }
    if (count < kUnlockingCount) return;
    _commands.Execute(AnimalInventoryStatusChangedCommand{true}).Forget();
    StateChanged();
}

void TutorialInventoryDisabler::Subscribe() {
    auto update = [this] { UpdateState(); };
    _events.Get<TutorialFinishedEvent>().Subscribe(update).AddTo(_subscriptions);
    _events.Get<LevelLoadedEvent>().Subscribe(update).AddTo(_subscriptions);
}

void TutorialInventoryDisabler::UpdateState() {
    if (_mapLevels.GetLevelType() != MapLevelType::Zoo) return;
    const TutorialSettings* settings = _tutorials.CurrentTutorialSettings();
    auto isOpen = [this](const TutorialRef& tutorial) {
        return std::ranges::count(_progress.Data->FinishedTutorials, tutorial.Info->ID) == 0;
    };
    _isLocked = settings && settings->TutorialEnabled && std::ranges::any_of(settings->Tutorials, isOpen);
    StateChanged();
}

}  // namespace game
