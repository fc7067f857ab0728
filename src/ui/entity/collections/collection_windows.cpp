/*
 * Opens the window that fits a chest or a gift. For a chest, the entity on the cell is looked up
 * and its type picks the window class; for a gift, the last entry of the state's list is used.
 * Neither call waits for the player to finish with the window.
 */
#include "ui/entity/collections/collection_windows.h"

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "map/i_entity_map.h"
#include "save/constants.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "ui/entity/collections/animals_collection_popup_view_model.h"
#include "ui/entity/collections/collection_choice_popup_view_model.h"
#include "ui/entity/collections/collection_view_model.h"
#include "ui/entity/collections/selection_collection_view_model.h"
#include "ui/rewards/reward_object_popup_view_model.h"
#include "ui/sequence/ui_service.h"

namespace game {

using namespace engine;

namespace {

// False when the entity isn't a collection.
bool ShowWindowOf(const EntityPtr& entity, UIService& ui) {
    // Both lambdas hold their own copy of the entity, so they don't depend on how long the
    // caller's reference lives. Which one is used depends on whether the window takes the entity
    // through SetData or Init.
    auto setData = [entity](auto& window) { window.SetData(entity); };
    auto init = [entity](auto& window) { window.Init(entity); };
    switch (entity->Type) {
        case EntityType::Collection:
        case EntityType::FixedCollection: ui.ShowWindow<CollectionViewModel>(setData); break;
        case EntityType::TwistedHealingItemCollection:
            ui.ShowWindow<HealingItemItemCollectionViewModel>(setData);
            break;
        case EntityType::AnimalsCollection: ui.ShowWindow<AnimalsCollectionPopupViewModel>(init); break;
        case EntityType::ChoiceCollection: ui.ShowWindow<CollectionChoicePopupViewModel>(init); break;
        case EntityType::SelectionCollection: ui.ShowWindow<SelectionCollectionViewModel>(init); break;
        default: return false;
    }
    return true;
}

}  // namespace

Task<> CollectionWindows::OpenCollectionWindow(int x, int y) {
    EntityPtr entity = _map.GetEntityOnCell({x, y});
    // The null test comes first, because ShowWindowOf reads the entity's type. An empty cell and
    // an entity that is no collection end in the same message.
    if (!entity || !ShowWindowOf(entity, _ui))
        LogError(Format("Trying to open collection at {0}:{1}, but no collection found", x, y));
    return DoneTask();
}

Task<> CollectionWindows::OpenRewardObjectWindow() {
    // The newest gift is picked when the window is filled, and back() needs at least one in the
    // list.
    auto fill = [this](RewardObjectPopupViewModel& window) { window.Init(_state.RewardObjects.back()); };
    _ui.ShowWindow<RewardObjectPopupViewModel>(fill, Constants::UI::kReward)->Subject = [this] {
        return _state.RewardObjects.empty() ? Presence::Gone : Presence::Here;
    };
    return DoneTask();
}

}  // namespace game
