#include "ui/entity/collections/collection_windows.h"

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "map/i_entity_map.h"
#include "simulation/entities/game_entity.h"
#include "ui/sequence/i_game_action_creator.h"

namespace game {

using namespace engine;

namespace {

// Empty for what is no collection.
std::string_view CollectionWindowOf(EntityType type) {
    switch (type) {
        case EntityType::Collection:
        case EntityType::FixedCollection: return "CollectionViewModel";
        case EntityType::AnimalsCollection: return "AnimalsCollectionPopupViewModel";
        case EntityType::ChoiceCollection: return "CollectionChoicePopupViewModel";
        case EntityType::SelectionCollection: return "SelectionCollectionViewModel";
        case EntityType::TwistedHealingItemCollection: return "HealingItemItemCollectionViewModel";
        default: return {};
    }
}

}  // namespace

Task<> CollectionWindows::OpenCollectionWindow(int x, int y) {
    EntityPtr entity = _map.GetEntityOnCell({x, y});
    std::string_view window = entity ? CollectionWindowOf(entity->Type) : "";
    if (window.empty()) {
        LogError(Format("Trying to open collection at {0}:{1}, but no collection found", x, y));
    } else {
        SkipMissingWindow(window);
    }
    return DoneTask();
}

Task<> CollectionWindows::OpenRewardObjectWindow() {
    SkipMissingWindow("RewardObjectPopupViewModel");
    return DoneTask();
}

}  // namespace game
