// Each action checks one thing. It finishes if that is true, and fails if not.
#include <algorithm>

#include "engine/scene/component_classes.h"
#include "map/i_entity_map.h"
#include "save/sections/map_level_data_provider.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/game_entity.h"
#include "tutorial/actions/define_action.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game::tutorial {

using namespace engine;

struct HasEnoughLevelAction : TutorialAction {
    int targetLevel = 0;

    void OnStart() override { FinishOrFail(Get<MapLevelDataProvider>().Data->Level >= targetLevel); }
    DECIDING_ACTION(HasEnoughLevelAction, "Player/Check player level", targetLevel)
};

struct HasResourcesAction : TutorialAction {
    std::vector<RewardEntry> resources;

    void OnStart() override {
        FinishOrFail(std::ranges::all_of(resources, [this](const RewardEntry& needed) {
            return Get<IWallet>().HasEnough(needed.ResourceID, needed.Amount);
        }));
    }
    DECIDING_ACTION(HasResourcesAction, "Player/Check the wallet", resources)
};

// For use before a lesson allows the player nothing but these cells.
struct CheckEntitiesAtAction : TutorialAction {
    std::string entityID;
    std::vector<Vector2Int> positions;

    void OnStart() override {
        FinishOrFail(std::ranges::all_of(positions, [this](Vector2Int cell) {
            EntityPtr entity = Get<IEntityMap>().GetEntityOnCell(cell);
            return entity && entity->Id() == entityID && entity->Availability() == ObjectAvailability::Available;
        }));
    }
    DECIDING_ACTION(CheckEntitiesAtAction, "Entities/Check entities at positions", entityID, positions)
};

// For use where a search is repeated: if it finds nothing, the key still holds what it found before.
struct CheckEntityAction : ExtendedTutorialAction {
    std::string entityKey;  // of an index

    void OnStart() override { FinishOrFail(HasData(entityKey, true) && FindEntity(entityKey, true, true)); }
    DECIDING_ACTION(CheckEntityAction, "Entities/Check that an entity is still there", entityKey)
};

// Works for panels over the board, too, which exist only while they are open.
struct CheckWindowOpenedAction : ExtendedTutorialAction {
    std::string _windowName, _windowID;

    void OnStart() override {
        const ViewModelBehaviour* window = FindWindow(_windowName, _windowID);
        if (window || (_windowID.empty() && FindComponentClass(_windowName)))
            return FinishOrFail(window && window->Owner().IsSwitchedOn());
        LogError(Format("Can't find window of type {0} and id {1}", _windowName, _windowID), Place);
    }
    DECIDING_ACTION(CheckWindowOpenedAction, "Common/UI/Check window opened", _windowName, _windowID)
};

// For use before a lesson points at an element that a window shows only on one of its pages, or only with that part.
struct CheckElementShownAction : ExtendedTutorialAction {
    std::string _windowType, _windowID, _elementName, _partName;

    void OnStart() override {
        const ViewModelBehaviour* window = FindWindow(_windowType, _windowID);
        const Object* element = window ? window->Owner().FindBelow(_elementName) : nullptr;
        if (element && !_partName.empty()) element = element->FindBelow(_partName);
        FinishOrFail(element && element->IsActive());
    }
    DECIDING_ACTION(CheckElementShownAction, "Common/UI/Check element shown", _windowType, _windowID, _elementName,
                    _partName)
};

}  // namespace game::tutorial
