// Waits for something on the map or in the wallet.
#include <algorithm>

#include "board/merging/merge.h"
#include "controllers/i_area_click_limiter.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/map_events.h"
#include "map/areas/area.h"
#include "map/i_entity_map.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"
#include "tutorial/actions/define_action.h"
#include "tutorial/actions/waits/lifted_entity.h"

namespace game::tutorial {

using namespace engine;

struct WaitAreaUnlockAction : TutorialAction {
    int index = 0;
    bool unlockAreas = false;  // when the area is unlocked, all areas can be tapped again

    void OnStart() override {
        // The listener is added before the present state is checked below, so an unlocking can't
        // be missed between the two.
        On<AreaUnlockedEvent>([this](const std::shared_ptr<Area>& area) {
            if (area->Index != index) return;
            // Done before Finish, so that the areas can be tapped when the next step begins.
            if (unlockAreas) Get<IAreaClickLimiter>().UnlockAllAreas();
            Finish();
        });
        std::shared_ptr<Area> area = Get<IEntityMap>().GetArea(index);
        // The area may have been unlocked before the step. If the map gives no area for this
        // index, the listener simply goes on waiting.
        FinishIf(area && area->IsUnlocked());
    }
    WAITING_ACTION(WaitAreaUnlockAction, "Wait/Area unlocked", index, unlockAreas)
};

struct WaitLevelLoadedAction : TutorialAction {
    std::string levelID;

    void OnStart() override {
        // Only a level loaded after the start counts; the one already loaded isn't checked.
        On<LevelLoadedEvent>([this](const std::string& loaded) { FinishIf(loaded == levelID); });
    }
    WAITING_ACTION(WaitLevelLoadedAction, "Wait/Level loaded", levelID)
};

// Checks whether the player has all that the totem needs, in the wallet or on the board. Energy is ignored.
struct TotemReadyAction : ElementKeyTutorialAction {
    std::string key;
    SHARED_FIELDS(key)

    std::vector<RewardEntry> _required;

    // False if there is no such totem.
    bool FindRequired() {
        auto* element = GetElement<EntityIDTutorialElement>(key);
        EntityPtr totem = element ? FindEntityWithId(element->EntityID) : nullptr;
        if (!totem || !totem->Has<IHasResourcesCost>()) return false;
        // A copy of the costs as they are now; a later change of the totem's requirements isn't
        // noticed.
        _required = totem->Get<IHasResourcesCost>().RequiredResources;
        return true;
    }
    bool IsReady() const {
        // True for an empty list, so a totem that needs nothing is ready at once. It would be true
        // as well if FindRequired hadn't filled the list.
        return std::ranges::all_of(_required, [this](const RewardEntry& entry) {
            if (entry.ResourceID == Constants::kEnergyId) return true;
            const auto& wallet = Get<IWallet>();
            // An entry can also name an item that is no currency. The wallet isn't asked for its
            // amount then, and only the board counts.
            const int held = wallet.HasCurrency(entry.ResourceID) ? wallet.GetCurrencyAmount(entry.ResourceID) : 0;
            // Wallet and board are added up: for an amount of 5, 2 in the wallet and 3 on the
            // board are enough, while 2 and 2 are not.
            return held + std::ranges::count(State().Entities, entry.ResourceID, &GameEntity::Id) >= entry.Amount;
        });
    }
};

struct WaitForTotemReadyToFillAction : TotemReadyAction {
    void OnStart() override {
        if (!FindRequired()) return;
        auto check = [this](const Entities& added) {
            auto isRequired = [this](const EntityPtr& item) {
                return std::ranges::count(_required, item->Id(), &RewardEntry::ResourceID) > 0;
            };
            // The cheap test comes first: the whole board is counted only when one of the new
            // entities is something the totem needs.
            FinishIf(std::ranges::any_of(added, isRequired) && IsReady());
        };
        On<EntitiesCreatedEvent>(check);
        // The results of a merge go through the same check as created entities, so either way of
        // getting the last item ends the step.
        On<MergeEvent>([check](const Merge& merge) { check(merge.ForGood()); });
        // Everything may be there from the start, and then no new entity is needed.
        FinishIf(IsReady());
    }
    WAITING_ACTION(WaitForTotemReadyToFillAction, "Wait/Totem ready to fill")
};

// For a lesson that had to wait for its turn: meanwhile the player may have merged what the totem needs.
struct CheckTotemReadyToFillAction : TotemReadyAction {
    // The order matters: if there is no totem, the step fails before IsReady could take the empty
    // list for a fulfilled one.
    void OnStart() override { FinishOrFail(FindRequired() && IsReady()); }
    DECIDING_ACTION(CheckTotemReadyToFillAction, "Entities/Check totem ready to fill")
};

struct WaitForResourcesAmountAction : TutorialAction {
    std::string resourceID;
    int amount = 0;

    void Check() { FinishIf(Get<IWallet>().GetCurrencyAmount(resourceID) >= amount); }
    void OnInit() override {
        // Listens from the activation on, so an amount that is reached before the start and spent
        // again still counts. OnStart covers the amount that was there from the beginning.
        On(Get<IWallet>().OnCurrencyChanged, [this](const std::string& id) {
            if (id == resourceID) Check();
        });
    }
    void OnStart() override { Check(); }
    WAITING_ACTION(WaitForResourcesAmountAction, "Wait/Resources amount", resourceID, amount)
};

// Checks only when the amount changes, so it doesn't finish if there is too little energy from the start.
struct WaitForEnergyDropAction : TutorialAction {
    int threshold = 0;

    void OnStart() override {
        On(Get<IWallet>().OnCurrencyChanged, [this](const std::string& id) {
            // The threshold itself isn't low enough: with 10, an amount of 10 keeps the step
            // waiting and 9 ends it. The id is compared first, so changes of other currencies are
            // ignored.
            FinishIf(id == Constants::kEnergyId && Get<IWallet>().GetCurrencyAmount(id) < threshold);
        });
    }
    WAITING_ACTION(WaitForEnergyDropAction, "Wait/Energy below", threshold)
};

struct EnergyGeneratorWait : ExtendedTutorialAction {
    std::string _entityKey;
    bool _isPersistent = false, _fromIndex = false;
    SHARED_FIELDS(_entityKey, _isPersistent, _fromIndex)

    std::weak_ptr<GameEntity> _generator;

    void OnStart() override {
        EntityPtr entity = FindEntity(_entityKey, _isPersistent, _fromIndex);
        // An entity without the component is treated like a missing one. The derived steps rely on
        // this: whatever _generator holds had the component at the start.
        if (entity && entity->Has<EnergyGeneratorComponent>()) _generator = entity;
    }
    // Process may come once more after the end; with the pointer empty it then does nothing.
    void OnCleanup() override { _generator.reset(); }
};

struct WaitForEnergyGeneratorActivated : EnergyGeneratorWait {
    void Process(float) override {
        EntityPtr generator = _generator.lock();
        // There is no listener here: the bubbles are looked at in each pass, so a generator that
        // shows them from the start ends the step at the first one.
        FinishIf(generator && ShowsBubbles(*generator));
    }
    WAITING_ACTION(WaitForEnergyGeneratorActivated, "Wait/Energy generator activated")
};

struct WaitForEnergyGeneratorEmptied : EnergyGeneratorWait {
    LiftedEntity _lifted;

    void OnStart() override {
        // Must come first, as it sets _generator, which the next line reads. Without it nothing
        // would be lifted and Process would never finish.
        EnergyGeneratorWait::OnStart();
        if (EntityPtr generator = _generator.lock()) _lifted.Lift(*generator, Helper());
    }
    void Process(float) override {
        EntityPtr generator = _generator.lock();
        // Get is used without a test for the component, because the base's OnStart keeps only
        // entities that have it.
        FinishIf(generator && generator->Get<EnergyGeneratorComponent>().CurrentEnergy == 0);
    }
    void OnCleanup() override {
        // This override replaces the base's cleanup, so it has to be called here for _generator to
        // be cleared.
        EnergyGeneratorWait::OnCleanup();
        _lifted.PutBack();
    }
    WAITING_ACTION(WaitForEnergyGeneratorEmptied, "Wait/Energy generator emptied")
};

struct WaitForRewardObjectSpawn : ExtendedTutorialAction {
    std::string itemId;

    // Searched for in each pass, so an object that is already there counts as well.
    void Process(float) override { FinishIf(FindRewardObject(itemId) != nullptr); }
    WAITING_ACTION(WaitForRewardObjectSpawn, "Wait/Reward object", itemId)
};

struct WaitForEntityExistsAction : ExtendedTutorialAction {
    std::string entityID;

    void Process(float) override {
        // An entity can be in the state before it has a view. It counts only once it can be seen,
        // so that the next step can point at it.
        auto isShown = [this](const EntityPtr& entity) { return entity->Id() == entityID && entity->View; };
        FinishIf(std::ranges::any_of(State().Entities, isShown));
    }
    WAITING_ACTION(WaitForEntityExistsAction, "Wait/Entity exists", entityID)
};

struct WaitForUpdatableAction : ExtendedTutorialAction {
    std::string entityKey;
    bool isPersistent = false, fromIndex = false;
    std::weak_ptr<GameEntity> _entity;

    void OnStart() override {
        _entity = FindEntity(entityKey, isPersistent, fromIndex);
        // Without an entity Process could never finish, so this case is dealt with at the start.
        if (_entity.expired()) FinishWithoutEntity(entityKey);
    }
    void Process(float) override {
        EntityPtr entity = _entity.lock();
        // Looked up in each pass. While the entity has no such component, or if it has disappeared
        // since the start, the pointer is null and the step goes on waiting.
        const IUpdatableEntity* timer = entity ? entity->Find<IUpdatableEntity>() : nullptr;
        FinishIf(timer && timer->IsFinished);
    }
    WAITING_ACTION(WaitForUpdatableAction, "Wait/Timer of an entity", entityKey, isPersistent, fromIndex)
};

}  // namespace game::tutorial
