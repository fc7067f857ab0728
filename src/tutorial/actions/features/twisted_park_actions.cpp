// The twisted park.
#include "framework/commands/i_commands_processor.h"
#include "liveops/twisted_park/healing/park_healing_commands.h"
#include "liveops/twisted_park/healing/park_healing_live_ops_service.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "save/config/entities/source_configs.h"
#include "save/sections/twisted_park_data.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "tutorial/actions/define_action.h"

namespace game::tutorial {

using namespace engine;

// Runs the steps of lessons in the twisted park: collecting rewards, locking and checking areas,
// saying farewell to events and finding a generator. Apart from locking, each step finishes or
// fails within OnStart. Locking hands over to a coroutine that ends the step later. The generator
// that is found is stored under a key with AddData.
struct CollectParkLiveOpsRewardsAction : TutorialAction {
    void OnStart() override {
        // The command isn't awaited, so the next step can't count on the rewards having been
        // collected.
        Get<ICommandsProcessor>().Execute(CollectLiveOpsRewardsCommand{}).Forget();
        Finish();
    }
    ACTION(CollectParkLiveOpsRewardsAction, "TwistedPark/CollectParkLiveOpsRewardsAction")
};

// If locking fails, the step goes on waiting, and is run again after the next start of the game.
struct LockUnhealedAreasAction : TutorialAction {
    void OnStart() override { Lock(Share(this), Get<ITwistedAreaServiceAdapter>()).Forget(); }
    // Static, with the action passed as a shared pointer by value, so the coroutine itself keeps
    // the action alive while it waits. A plain this pointer wouldn't do that.
    static Task<> Lock(std::shared_ptr<LockUnhealedAreasAction> self, ITwistedAreaServiceAdapter& park) {
        co_await park.LockUnhealedAreas();
        // Runs after the lock has completed, so the visuals are updated from the new state, even
        // if the step has ended meanwhile.
        park.UpdateAreaVisual();
        // The step may have been ended during the wait, and then it must not be finished again.
        if (self->IsRunning()) self->Finish();
    }
    WAITING_ACTION(LockUnhealedAreasAction, "TwistedPark/LockUnhealedAreasAction")
};

struct CanHealAreaAction : TutorialAction {
    void OnStart() override {
        const bool hasItem =
            std::ranges::count(Get<GameState>().Entities, EntityType::TwistedHealingItem, &GameEntity::Type) > 0;
        // Both are needed: a healing item among the entities and a next area to heal. Without an
        // item the service isn't asked.
        FinishOrFail(hasItem && Get<ITwistedAreaServiceAdapter>().TryGetNextAreaToHeal());
    }
    DECIDING_ACTION(CanHealAreaAction, "TwistedPark/Can heal area")
};

struct ShowTwistedAreaHealedPopupAction : TutorialAction {
    void OnStart() override {
        for (ParkHealingLiveOpsProcessor* event : Get<ParkHealingLiveOpsService>().Processors()) {
            // Events whose Untold status is anything but Cooldown are passed over; if several
            // match, each says farewell in this one step.
            if (event->Data().Untold == LiveOpsStatus::Cooldown) event->SayFarewell();
        }
        Finish();
    }
    ACTION(ShowTwistedAreaHealedPopupAction, "TwistedPark/Show healed popup")
};

// Looks in the area that was unlocked last. Fails if there is no generator.
struct TryGetJustUnlockedTwistedGeneratorAction : TutorialAction {
    std::string Key;

    void OnStart() override {
        const TwistedParkData* park = Get<TwistedParkDataProvider>().Data.Get();
        // The empty list has to be ruled out first, because back() on an empty vector is
        // undefined.
        if (!park || park->AreasData.UnlockedAreasIndices.empty()) return Fail();
        std::shared_ptr<Area> area = Get<IEntityMap>().GetArea(park->AreasData.UnlockedAreasIndices.back());
        if (!area) return Fail();
        for (const LevelCell* cell : area->Cells()) {
            GameEntity* entity = cell->Entity();
            // The generator is known by the type of its config. Cells without an entity are
            // skipped.
            if (!entity || !dynamic_cast<const TwistedGeneratorConfig*>(entity->Config)) continue;
            // The first generator in cell order wins: if the third and the seventh cell hold one,
            // the third cell's is stored and the loop ends there.
            AddData(Key, entity->Shared(), false);
            return Finish();
        }
        Fail();
    }
    DECIDING_ACTION(TryGetJustUnlockedTwistedGeneratorAction, "TwistedPark/Find just unlocked generator", Key)
};

// Does nothing: the park uses what is left by itself.
struct UseLeftHealingItemsAction : TutorialAction {
    void OnStart() override { Finish(); }
    ACTION(UseLeftHealingItemsAction, "TwistedPark/Use left healing items")
};

}  // namespace game::tutorial
