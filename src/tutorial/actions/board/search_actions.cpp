// Searches leave what they find under a key, and further results under key_1, key_2, … Finding nothing is no error.
#include <algorithm>
#include <ranges>

#include "board/entities/entity_lists.h"
#include "framework/utils/class_name.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/level_object_view.h"
#include "tutorial/actions/board/entity_key_pair.h"
#include "tutorial/actions/define_action.h"

namespace game::tutorial {

using namespace engine;

// A search copies the list of entities from the game state, filters the copy, sorts it by distance
// where nearness matters, and stores the rest under keys for later steps. What is stored comes in
// two forms: the entities themselves, which last for the session, or their indices, which are kept
// with the saved data. The records here tell a search what to look for and which key gets the
// result. Level objects take a separate path, which matches the class and id of their views.
struct EntityKeyPositionTuple : EntityKeyPair {
    Vector2Int Position;
    RECORD_FROM(EntityKeyPair, EntityKeyPositionTuple, Position)
};

// PositionKey leads to the element that holds the position. The results go under EntityBindKey.
struct EntityKeyLevelDataPair {
    std::string PositionKey, EntityBindKey;
    RECORD(EntityKeyLevelDataPair, PositionKey, EntityBindKey)
};

// Here the element holds the id to search for, so that the same step can serve different level
// data.
struct EntityIDLevelDataPair {
    std::string EntityElementKey, EntityBindKey;
    RECORD(EntityIDLevelDataPair, EntityElementKey, EntityBindKey)
};

struct EntityTypeKeyPair {
    // The type is qualified because the field has the same name and would hide it.
    game::EntityType EntityType{};
    std::string Key;
    RECORD(EntityTypeKeyPair, EntityType, Key)
};

struct LevelObjectData {
    std::string LevelObjectType;  // the class of its view
    std::string ID, Key;
    RECORD(LevelObjectData, LevelObjectType, ID, Key)
};

// Unless includeLocked is set, entities that aren't available are left out before any other
// filter.
struct EntitySearchAction : ElementKeyTutorialAction {
    bool includeLocked = false;
    SHARED_FIELDS(includeLocked)

    Entities Candidates() const {
        // A copy, so that erasing from it doesn't remove entities from the game.
        Entities found = State().Entities;
        std::erase_if(found, [this](const EntityPtr& entity) { return !includeLocked && !entity->IsAvailable(); });
        return found;
    }
    // onlyActive comes on top of the check for availability. It leaves out entities such as those
    // that DeactivateEntityAction has switched off.
    Entities WithId(std::string_view id, bool onlyActive = false) const {
        Entities found = Candidates();
        std::erase_if(found,
                      [&](const EntityPtr& entity) { return entity->Id() != id || (onlyActive && !entity->IsActive); });
        return found;
    }
    // The results are lost at a restart.
    void KeepEntities(std::string_view key, const Entities& found) const {
        // Three results under "tree" go to tree, tree_1 and tree_2. The loop removes nothing:
        // after a run with fewer results, keys from an earlier one can still be there.
        for (size_t i = 0; i < found.size(); ++i) AddData(NumberedKey(key, i), found[i], false);
    }
};

struct FindEntitiesAction : EntitySearchAction {
    std::vector<EntityKeyPair> entities;
    bool onlyActive = false;

    void OnStart() override {
        // The results keep the order of the game state, so the plain key gets the first match
        // there, not the nearest.
        for (const auto& pair : entities) KeepEntities(pair.Key, WithId(pair.EntityID, onlyActive));
        Finish();
    }
    ACTION(FindEntitiesAction, "Entities/Find entities action", entities, onlyActive)
};

struct FindClosestEntitiesAction : EntitySearchAction {
    std::vector<EntityKeyPair> entities;
    Vector2Int position;
    bool onlyActive = false;

    void OnStart() override {
        for (const auto& pair : entities)
            KeepEntities(pair.Key, SortedByDistance(WithId(pair.EntityID, onlyActive), position));
        Finish();
    }
    ACTION(FindClosestEntitiesAction, "Entities/Find closest entities action", entities, position, onlyActive)
};

// Saves indices instead of entities, so the results can be found again after a restart.
struct FindEntitiesIndicesAction : EntitySearchAction {
    std::vector<EntityKeyPair> entities;

    void OnStart() override {
        for (const auto& pair : entities) SaveIndices(pair.Key, WithId(pair.EntityID));
        Finish();
    }
    ACTION(FindEntitiesIndicesAction, "Entities/Find entity indices action", entities)
};

struct FindEntitiesAtPositionAction : EntitySearchAction {
    std::vector<EntityKeyPositionTuple> entities;

    void OnStart() override {
        // The position just sets the order. Entities far from it are saved, too, so a result
        // doesn't prove that something stands on that cell.
        for (const auto& wanted : entities)
            SaveIndices(wanted.Key, SortedByDistance(WithId(wanted.EntityID), wanted.Position));
        Finish();
    }
    ACTION(FindEntitiesAtPositionAction, "Entities/Find entity indices at position", entities)
};

// Finds entities of any id, the nearest first.
struct FindEntitiesFromLevelDataPositionAction : EntitySearchAction {
    std::vector<EntityKeyLevelDataPair> entities;

    void OnStart() override {
        for (const auto& pair : entities) {
            // A missing element skips this pair, and the others are still searched.
            if (auto* element = GetElement<EntityPositionTutorialElement>(pair.PositionKey))
                SaveIndices(pair.EntityBindKey, SortedByDistance(Candidates(), element->Position));
        }
        Finish();
    }
    ACTION(FindEntitiesFromLevelDataPositionAction, "Entities/Find entity indices from level data position", entities)
};

struct FindEntitiesIndicesFromKeyAction : EntitySearchAction {
    std::vector<EntityIDLevelDataPair> keys;

    void OnStart() override {
        for (const auto& pair : keys) {
            if (auto* element = GetElement<EntityIDTutorialElement>(pair.EntityElementKey))
                SaveIndices(pair.EntityBindKey, WithId(element->EntityID));
        }
        Finish();
    }
    ACTION(FindEntitiesIndicesFromKeyAction, "Entities/Find entity indices action (from keys)", keys)
};

struct FindLastEntityIndexAction : EntitySearchAction {
    EntityKeyPair keyPair;  // if the id is empty, any entity

    void OnStart() override {
        Entities found = keyPair.EntityID.empty() ? Candidates() : WithId(keyPair.EntityID);
        // The last in the order of the game state. The check is needed because back() on an empty
        // list is undefined.
        if (!found.empty()) AddData(keyPair.Key, found.back()->Index, true);
        Finish();
    }
    ACTION(FindLastEntityIndexAction, "Entities/Find last entity index action", keyPair)
};

struct FindLastEntityOfTypeAction : EntitySearchAction {
    EntityTypeKeyPair keyPair;

    void OnStart() override {
        Entities found = Candidates();
        // Searches from the end and stops at the first hit: among the types A, B, A, a search for
        // A gives the third entity.
        auto last = std::ranges::find(found.rbegin(), found.rend(), keyPair.EntityType, &GameEntity::Type);
        if (last != found.rend()) AddData(keyPair.Key, (*last)->Index, true);
        Finish();
    }
    ACTION(FindLastEntityOfTypeAction, "Entities/Find last entity of type action", keyPair)
};

struct FindLevelObjectsAction : ExtendedTutorialAction {
    std::vector<LevelObjectData> levelObjects;

    // Takes the first match and stops, so the key is never numbered.
    void Find(const LevelObjectData& wanted) {
        for (const Ref<LevelObjectView>& held : State().LevelObjectViews) {
            LevelObjectView* view = held.Get();
            // The check for null has to come first, as typeid of a null view throws. typeid gives
            // the actual class, so naming a base class doesn't find views of a derived one.
            if (view && view->Id() == wanted.ID && ShortClassName(typeid(*view)) == wanted.LevelObjectType)
                return AddData(wanted.Key, view, false);
        }
        // Unlike the searches for entities, this one reports a miss, but the step goes on with the
        // other objects.
        LogError(Format("Tutorial {0} can't find level object {1}", Name(), wanted.ID));
    }
    void OnStart() override {
        for (const auto& wanted : levelObjects) Find(wanted);
        Finish();
    }
    ACTION(FindLevelObjectsAction, "Level Objects/Find level objects action", levelObjects)
};

}  // namespace game::tutorial

// These stand outside the namespace, hence the full names. EntityKeyPair is declared in a header
// but defined here, so that including the header elsewhere doesn't define it twice.
DEFINE_RECORD(game::tutorial::EntityKeyPair)
DEFINE_RECORD(game::tutorial::EntityKeyPositionTuple)
DEFINE_RECORD(game::tutorial::EntityKeyLevelDataPair)
DEFINE_RECORD(game::tutorial::EntityIDLevelDataPair)
DEFINE_RECORD(game::tutorial::EntityTypeKeyPair)
DEFINE_RECORD(game::tutorial::LevelObjectData)
