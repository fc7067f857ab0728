// Waits until something happens to an entity.
#include <algorithm>

#include "features/progression/items_book/item_book_service.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/catalogue/production_events.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"
#include "tutorial/actions/board/entity_key_pair.h"
#include "tutorial/actions/define_action.h"
#include "tutorial/actions/waits/lifted_entity.h"
#include "tutorial/running/lesson_history.h"

namespace game::tutorial {

using namespace engine;

// The projection is applied through the pointer, so the ids are compared and not the entities.
static bool HasId(const Entities& entities, std::string_view id) {
    return std::ranges::count(entities, id, &GameEntity::Id) > 0;
}

// ---- by id

struct WaitForEntityCreatedAction : TutorialAction {
    std::string entityID;

    // Only entities created after the start count. One that is already on the board doesn't end
    // this step; WaitForEntityExistsAction is the one that looks at those.
    void OnStart() override {
        On<EntitiesCreatedEvent>([this](const Entities& created) { FinishIf(HasId(created, entityID)); });
    }
    WAITING_ACTION(WaitForEntityCreatedAction, "Wait/Entity created", entityID)
};

struct WaitAndMarkCreatedEntityAction : ExtendedTutorialAction {
    std::string entityID, key;

    void OnStart() override {
        // Takes the list by value, because the entities with other ids are erased from it. If "a",
        // "b" and "a" are created and entityID is "a", two entities remain.
        On<EntitiesCreatedEvent>([this](Entities created) {
            std::erase_if(created, [this](const EntityPtr& entity) { return entity->Id() != entityID; });
            // Saved before the step finishes, so that the next step can already find the entities
            // under the key.
            SaveIndices(key, created);
            FinishIf(!created.empty());
        });
    }
    WAITING_ACTION(WaitAndMarkCreatedEntityAction, "Wait/Entity created, and keep it", entityID, key)
};

struct WaitForEntitiesCollectionAction : TutorialAction {
    std::string entityID;  // if empty, any entity counts

    void OnStart() override {
        On<EntitiesCollectedEvent>(
            [this](const Entities& taken) { FinishIf(entityID.empty() || HasId(taken, entityID)); });
    }
    WAITING_ACTION(WaitForEntitiesCollectionAction, "Wait/Entities collected", entityID)
};

struct WaitForCollectionOpenedAction : TutorialAction {
    std::string id;

    void OnStart() override {
        // Compares ids, so any entity of this id will do. WaitForCollectionOpenedFromKeyAction
        // waits for one particular entity instead.
        On<CollectionOpenedEvent>([this](const EntityPtr& opened) { FinishIf(opened->Id() == id); });
    }
    WAITING_ACTION(WaitForCollectionOpenedAction, "Wait/Collection opened", id)
};

struct WaitForEntityExploredFromKeyAction : ElementKeyTutorialAction {
    std::string key;

    void OnStart() override {
        auto* element = GetElement<EntityIDTutorialElement>(key);
        if (!element) return;
        On<NewExploredEntityEvent>([this, element](const std::string& id) { FinishIf(id == element->EntityID); });
        // The entity may have been explored before the step began, and then there is no need to
        // wait for the event.
        FinishIf(Get<ItemBookService>().IsEntityExplored(element->EntityID));
    }
    WAITING_ACTION(WaitForEntityExploredFromKeyAction, "Wait/Entity explored from key", key)
};

// ---- by key

// If there is no such entity, the step never ends.
struct WaitForCollectionOpenedFromKeyAction : ExtendedTutorialAction {
    std::string key;
    bool isPersistent = false, fromIndex = false;

    void OnStart() override {
        // Looked up once, at the start. The weak pointer doesn't keep the entity alive while the
        // step waits.
        std::weak_ptr<GameEntity> wanted = FindEntity(key, isPersistent, fromIndex);
        On<CollectionOpenedEvent>([this, wanted](const EntityPtr& opened) { FinishIf(opened == wanted.lock()); });
    }
    WAITING_ACTION(WaitForCollectionOpenedFromKeyAction, "Wait/Collection opened from key", key, isPersistent,
                   fromIndex)
};

// Base of the steps that wait for an event about one particular entity. A derived kind only names
// the event in OnStart and, if the event alone isn't enough, gives a test.
struct KeyedEventWait : ExtendedTutorialAction {
    std::string entityKey;
    bool isPersistent = false, fromIndex = false;
    SHARED_FIELDS(entityKey, isPersistent, fromIndex)

    // Finishes at the first event about the entity under the key for which the test is true.
    template <class E>
    void WaitFor(bool (*holds)(const GameEntity&) = nullptr) {
        // The entity is fixed here: if another one is stored under the key later, the step still
        // waits for the first.
        std::weak_ptr<GameEntity> wanted = FindEntity(entityKey, isPersistent, fromIndex);
        if (wanted.expired()) return FinishWithoutEntity(entityKey);
        // The test is a plain function pointer, so a lambda passed to WaitFor can't capture
        // anything; it gets all it needs from the entity. Without a test the event itself is
        // enough.
        On<E>([this, wanted, holds](const EntityPtr& entity) {
            // The entities are compared first, so the test is run only on the wanted one.
            FinishIf(entity == wanted.lock() && (!holds || holds(*entity)));
        });
    }
};

struct WaitForFactoryCooldownAction : KeyedEventWait {
    void OnStart() override {
        WaitFor<SourceGeneratorFinished>([](const GameEntity& entity) {
            auto* generator = entity.Find<SourceGeneratorComponent>();
            // With a MaxLevel of 4, the event counts only while CurrentLevel is 3; at 2 the step
            // goes on waiting.
            return generator && generator->CurrentLevel == generator->MaxLevel - 1;
        });
    }
    WAITING_ACTION(WaitForFactoryCooldownAction, "Wait/Generator worn out")
};

struct WaitForFactoryRepairAction : KeyedEventWait {
    void OnStart() override {
        // The same event as in WaitForSourceUseByKeyAction, but a use after which the generator
        // isn't on timeout is passed over.
        WaitFor<SourceUsedEvent>([](const GameEntity& entity) {
            auto* generator = entity.Find<SourceGeneratorComponent>();
            return generator && generator->IsOnTimeout;
        });
    }
    WAITING_ACTION(WaitForFactoryRepairAction, "Wait/Generator sent to rest")
};

struct WaitForHousePartAddedAction : KeyedEventWait {
    void OnStart() override { WaitFor<HousePartBuiltEvent>(); }
    WAITING_ACTION(WaitForHousePartAddedAction, "Wait/House part added")
};

struct WaitForSourceFinishedByKeyAction : KeyedEventWait {
    // WaitForHarvestAction listens to the same event, but takes it from any entity.
    void OnStart() override { WaitFor<AfterProductionFinishedEvent>(); }
    WAITING_ACTION(WaitForSourceFinishedByKeyAction, "Wait/Source harvested")
};

struct WaitForSourceUseByKeyAction : KeyedEventWait {
    void OnStart() override { WaitFor<SourceUsedEvent>(); }
    WAITING_ACTION(WaitForSourceUseByKeyAction, "Wait/Source used")
};

// Listens from the activation on, because the delivery may end before the step starts.
struct WaitForDeliveryAction : ExtendedTutorialAction {
    EntityKeyPair _entity;
    bool _isPersistent = false, _fromIndex = false;

    // Looked up anew at each call and not kept, because the listener is there from the activation
    // on and the key may get its entity only later.
    EntityPtr Wanted() const { return FindEntity(_entity.Key, _isPersistent, _fromIndex); }
    void OnInit() override {
        On<DeliveryFinishedEvent>([this](const EntityPtr& delivered) { FinishIf(delivered == Wanted()); });
    }
    void OnStart() override {
        EntityPtr entity = Wanted();
        // If the entity is gone there is nothing to wait for. If it shows its bubbles, the step is
        // done as well, without an event.
        FinishIf(!entity || ShowsBubbles(*entity));
    }
    WAITING_ACTION(WaitForDeliveryAction, "Wait/Delivery", _entity, _isPersistent, _fromIndex)
};

// ---- any entity

struct WaitForHarvestAction : TutorialAction {
    // FinishOn ignores what the event carries, so the first one after the start ends the step,
    // whichever entity it is about. The next three kinds work the same way.
    void OnStart() override { FinishOn<AfterProductionFinishedEvent>(); }
    WAITING_ACTION(WaitForHarvestAction, "Wait/Any source harvested")
};

struct WaitForManufacturingStartAction : TutorialAction {
    void OnStart() override { FinishOn<ManufacturingStartedEvent>(); }
    WAITING_ACTION(WaitForManufacturingStartAction, "Wait/Manufacturing started")
};

struct WaitForManufacturingFinishAction : TutorialAction {
    void OnStart() override { FinishOn<ManufacturingCompletedEvent>(); }
    WAITING_ACTION(WaitForManufacturingFinishAction, "Wait/Manufacturing finished")
};

struct WaitForSuperWorkerFinishedAction : TutorialAction {
    void OnStart() override { FinishOn<SuperWorkerFinishedEvent>(); }
    WAITING_ACTION(WaitForSuperWorkerFinishedAction, "Wait/Super worker finished")
};

// Waits until the player has collected so many items with these ids. In a loop each round can have another number.
struct ControlEntitiesCollectionAction : TutorialAction {
    std::vector<std::string> entityIDs;
    std::vector<int> targetCounts;  // one for each round; the last one is used for all further rounds
    std::string loopAction;         // the name of the loop's CycleTutorialAction
    // The key under which the progress is saved. Actions of the same tutorial that use the same
    // key share one count.
    std::string currentCountKey;
    int _targetCount = 0, _currentCount = 0;

    // Reads persistent data. A missing value, or one that isn't a number, counts as 0, so the
    // first round needs no preparation.
    int Saved(std::string_view key) const { return HasData(key, true) ? GetData(key, true).Number().value_or(0) : 0; }
    // Changes the field and the persistent data together, so that a restart of the tutorial goes
    // on from the same count.
    void SetCount(int count) {
        _currentCount = count;
        AddData(currentCountKey, count, true);
        LogInfo(Format("Count of {0}: {1} [{2}]", currentCountKey, count, ID()));
    }
    void OnStart() override {
        // Has to come before the clamp below, which needs at least one entry: with none, its upper
        // bound would be -1 and lie under the lower one.
        if (targetCounts.empty()) return FinishWithError(Format("Tutorial {0}: targetCounts is empty", Name()));
        // The loop's name is itself the key of its saved round. Without a loop the first count is
        // used.
        const int round = loopAction.empty() ? 0 : Saved(loopAction);
        const int count = static_cast<int>(targetCounts.size());
        if (round >= count) LogInfo(Format("More loops ({0}) than counts ({1}) [{2}]", round, count, ID()));
        // With the counts 2, 3 and 5, round 1 gives 3, and round 7 is clamped to index 2 and gives
        // 5.
        const int entry = std::clamp(round, 0, count - 1);
        // Goes on from what was collected before a restart. OnStart doesn't save anything itself.
        _currentCount = Saved(currentCountKey);
        _targetCount = targetCounts[entry];
        LogInfo(Format("Set target count {0} with loop index {1} [{2}]", _targetCount, entry, ID()));
        On<EntitiesCollectedEvent>([this](const Entities& collected) {
            auto counts = [this](const EntityPtr& entity) { return std::ranges::count(entityIDs, entity->Id()) > 0; };
            // Adds one for each event, however many of its entities match: three matching items
            // collected together raise the count from 1 to 2.
            if (std::ranges::any_of(collected, counts)) SetCount(_currentCount + 1);
            if (_currentCount < _targetCount) return;
            // The saved count is reset before the end, or the next round would start with a full
            // count. With a target of 3 and a saved 2, the next match saves 3, then 0, and
            // finishes.
            SetCount(0);
            Finish();
        });
    }
    WAITING_ACTION(ControlEntitiesCollectionAction, "Entities/Control collectables", entityIDs, targetCounts,
                   loopAction, currentCountKey)
};

// Waits until the player has used a wishing star. If he cancels that, the star is still drawn in front of the mask.
struct ControlMergeItemAction : TutorialAction {
    LiftedEntity _star;

    void OnStart() override {
        FinishOn<MergeItemUsedEvent>();
        // Cancelling doesn't end the step. The refusal is noted for this tutorial and the wait
        // goes on; after another cancel, Lift first puts back the star it held before.
        On<MergeItemCanceledEvent>([this](const EntityPtr& star) {
            _star.Lift(*star, Helper());
            Get<LessonHistory>().Refuse(*ParentInfo);
        });
    }
    // May run twice, which does no harm: after the first PutBack nothing is held any more.
    void OnCleanup() override { _star.PutBack(); }
    WAITING_ACTION(ControlMergeItemAction, "Entities/Control merge item visual")
};

}  // namespace game::tutorial
