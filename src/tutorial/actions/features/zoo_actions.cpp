/*
 * Tutorial steps about animals and their aviaries. Their work starts in OnStart: some change the
 * zoo or the player's resources and finish at once, some decide between finishing and failing, and
 * the waiting ones end on an event. Finders hand results on through the tutorial's data: an aviary
 * saved under a key can be picked up by the repair step through its aviaryKey. The list from
 * ActiveAnimals is shared with the zoo service, so a swap made here changes what a later search
 * for hungry animals saves.
 */
#include <algorithm>

#include "board/chains/entity_chain_service.h"
#include "board/entities/entity_lists.h"
#include "features/animals/i_zoo_lessons.h"
#include "features/animals/ui/aviary/aviary_view_model.h"
#include "framework/events/catalogue/animal_events.h"
#include "map/i_entity_map.h"
#include "save/config/entities/zoo_configs.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"
#include "tutorial/actions/board/grant_action.h"
#include "tutorial/actions/define_action.h"
#include "ui/windows/i_ui_manager.h"

namespace game::tutorial {

using namespace engine;

// Make this step the checkpoint of a feeding lesson: which animals are hungry is chosen anew when the map is loaded.
struct FindAnimalsToFeedAction : ExtendedTutorialAction {
    std::string animalKey, countKey;
    bool orderByDistance = false;
    Vector2Int orderPosition;

    void OnStart() override {
        const Entities& hungry = Get<IZooLessons>().ActiveAnimals();
        // Sorting yields a separate list, so the service's own order stays as it is.
        SaveIndices(animalKey, orderByDistance ? SortedByDistance(hungry, orderPosition) : hungry);
        // The count is saved even when nobody is hungry, so later steps then read 0 and the lesson
        // still goes on.
        AddData(countKey, static_cast<int>(hungry.size()), true);
        Finish();
    }
    ACTION(FindAnimalsToFeedAction, "Entities/Find animals to feed", animalKey, countKey, orderByDistance,
           orderPosition)
};

// Makes the animal on this cell hungry, and the one at this index of the hungry ones full.
struct SwapFeedAnimalAction : TutorialAction {
    Vector2Int position;
    int index = 0;

    void OnStart() override {
        auto& zoo = Get<IZooLessons>();
        // A reference, not a copy: the edits below change the service's own list.
        Entities& hungry = zoo.ActiveAnimals();
        // With three hungry animals, 0 to 2 pass; with none, even 0 is refused. The index must be
        // valid even if the animal on the cell turns out to be hungry already and the index goes
        // unused.
        if (index < 0 || index >= std::ssize(hungry))
            return FinishWithError(Format("Can't swap animal at index {0}. Total count: {1}", index, hungry.size()));
        EntityPtr animal = Get<IEntityMap>().GetEntityOnCell(position);
        if (!animal || animal->Type != EntityType::Animal) {
            // NONE stands for an empty cell and also for an entity that has no view.
            const std::string found = animal && animal->View ? animal->View->Owner().Name : "NONE";
            return LogError(Format("Not found animal at {0}. Found: {1}", CellText(position), found), Place);
        }
        // An animal that is hungry already only moves to the front, and nobody's feed state
        // changes: with A, B, C and B on the cell, the list becomes B, A, C.
        if (std::erase(hungry, animal) > 0) {
            hungry.insert(hungry.begin(), animal);
        } else {
            // The exchange puts the new animal into the slot and returns the old one, so the list
            // keeps its length. With A, B, C, index 1 and D on the cell, it becomes A, D, C; B is
            // then set full and D hungry.
            zoo.SetFeedState(*std::exchange(hungry[index], animal), false);
            zoo.SetFeedState(*animal, true);
        }
        Finish();
    }
    ACTION(SwapFeedAnimalAction, "Zoo/Swap hungry animal", position, index)
};

struct FindBrokenAviaryAction : ExtendedTutorialAction {
    std::string key;

    void OnStart() override {
        auto broken = std::ranges::find_if(State().Entities, [](const EntityPtr& entity) {
            // The type is tested first, so only aviaries are asked for the component.
            return entity->Type == EntityType::Aviary && entity->Get<AviaryComponent>().IsBroken();
        });
        // If nothing is broken, the key is left untouched and the step still finishes.
        if (broken != State().Entities.end()) AddData(key, *broken, false);
        Finish();
    }
    ACTION(FindBrokenAviaryAction, "Entities/Find broken aviary action", key)
};

// Finds a pen with room for an animal that stands on the meadow. Fails if there is none.
struct FindAviaryToSettleAction : TutorialAction {
    std::string key;

    void OnStart() override {
        EntityPtr aviary = Get<IZooLessons>().FindAviaryToSettle();
        if (aviary) AddData(key, aviary, false);
        FinishOrFail(aviary != nullptr);
    }
    DECIDING_ACTION(FindAviaryToSettleAction, "Zoo/Find aviary to settle", key)
};

// Any aviary will do, but an animal that moved in before this step began doesn't count.
struct WaitAnimalSettledAction : TutorialAction {
    void OnStart() override { FinishOn<AviaryAnimalAddedEvent>(); }
    WAITING_ACTION(WaitAnimalSettledAction, "Zoo/Wait for an animal to move in")
};

struct AddResourcesToAviaryRepairAction : GrantAction {
    std::string aviaryKey;

    void OnStart() override {
        EntityPtr aviary = FindEntity(aviaryKey, false, false);
        // The cast gives null for an entity of another kind, which then ends the same way as a
        // missing one.
        auto* config = aviary ? dynamic_cast<const AviaryConfig*>(aviary->Config) : nullptr;
        if (!config) return FinishWithoutEntity(aviaryKey);
        std::vector<RewardEntry> resources;
        // The two lists run in parallel: the ID at 0 gets the value at 0, and so on. There must be
        // at least as many values as IDs.
        for (size_t i = 0; i < config->RepairResourceIDs.size(); ++i)
            resources.emplace_back(config->RepairResourceIDs[i], config->RepairResourceValues.at(i));
        FlyToPlayerPanel(resources);
        Grant(resources);
        Finish();
    }
    ACTION(AddResourcesToAviaryRepairAction, "Misc/Add resources to repair aviary", aviaryKey)
};

struct UpdateAviaryUIAction : TutorialAction {
    void OnStart() override {
        Get<IZooLessons>().UpdateAviaryWindow();
        Finish();
    }
    ACTION(UpdateAviaryUIAction, "Zoo/Update aviary window")
};

struct CloseAviaryWindowPanelsAction : TutorialAction {
    void OnStart() override {
        Get<IUiManager>().InstanceOf<AviaryViewModel>().DisableAllPanels();
        Finish();
    }
    ACTION(CloseAviaryWindowPanelsAction, "UI/Aviary/Close aviary panels")
};

struct WaitForAnimalFeedAction : TutorialAction {
    void OnStart() override { FinishOn<AnimalFedEvent>(); }
    WAITING_ACTION(WaitForAnimalFeedAction, "Zoo/Wait for an animal to be fed")
};

struct WaitAviaryRepairedEventAction : TutorialAction {
    void OnStart() override { FinishOn<AviaryRepairedEvent>(); }
    WAITING_ACTION(WaitAviaryRepairedEventAction, "Zoo/Wait for an aviary's repair")
};

// Finishes at once if no upgrade is going on.
struct WaitAviaryUpgradeFinishedAction : ExtendedTutorialAction {
    std::string id;

    void OnStart() override {
        EntityPtr aviary = FindEntityWithId(id);
        // An upgrade that is already over would send no more events to wait for. An aviary that
        // isn't found doesn't count as done, so the step then waits.
        if (aviary && aviary->Type == EntityType::Aviary && !aviary->Get<AviaryComponent>().IsUpgrading)
            return Finish();
        On<AviaryUpgradedEvent>([this](const EntityPtr& upgraded) { FinishIf(upgraded->Id() == id); });
    }
    WAITING_ACTION(WaitAviaryUpgradeFinishedAction, "Zoo/Wait for an aviary's upgrade", id)
};

// Waits until there is a grown animal whose pen is full.
struct WaitExtraAnimalAction : ExtendedTutorialAction {
    // Grown means that the animal has the last config of its chain: in a chain of three, only the
    // third passes.
    bool IsGrownOnBoard(const std::string& id) const {
        EntityPtr animal = FindEntityWithId(id);
        const EntityChain* chain = Get<EntityChainService>().GetChainOfEntity(id);
        return animal && animal->Type == EntityType::Animal && chain && chain->EntityConfigs.back() == animal->Config;
    }
    void OnStart() override {
        const std::vector<std::string> stored = Get<IZooLessons>().GetInventoryItems();
        for (const EntityPtr& aviary : Get<IZooLessons>().GetOverflowAviaries()) {
            const std::string& id = aviary->Get<AviaryComponent>().AnimalID;
            // Stored animals are matched by ID alone, without a look at the chain.
            if (IsGrownOnBoard(id) || std::ranges::count(stored, id) > 0) return Finish();
        }
        // From here the first overflow of any aviary is enough, with no check for a grown animal.
        FinishOn<AviaryOverflowEvent>();
    }
    WAITING_ACTION(WaitExtraAnimalAction, "Zoo/Wait for an extra animal")
};

}  // namespace game::tutorial
