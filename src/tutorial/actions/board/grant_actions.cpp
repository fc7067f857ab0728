// Gives the player things, or changes the board for a lesson. No step waits for its animation.
#include "economy/commands/add_rewards_command.h"
#include "economy/commands/currency_commands.h"
#include "features/progression/i_quest_service.h"
#include "framework/commands/i_commands_processor.h"
#include "save/sections/quests_data.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_processor.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"
#include "tutorial/actions/board/grant_action.h"
#include "tutorial/actions/define_action.h"
#include "ui/flights/ui_animations_manager.h"
#include "ui/hud/game_ui_view_model.h"

namespace game::tutorial {

using namespace engine;

// Payments travel as commands that the processor runs without a save of its own, and both kinds
// carry this constant as their action. Their results are dropped with Forget, so the steps finish
// in the same call. TryAddResourcesAction also leaves a mark in the tutorial's persistent data,
// which stops a second payment. The remaining steps start a quest, build an entity, or switch one
// off directly in the game state.
constexpr char kGrantReason[] = "tutorial_resources";

// A new value needs its name in ENUM_NAMES and a branch in TryAddResourcesAction::Fly, which
// throws on values it doesn't know.
enum class ResourceAnimation { None, Currency, Player };
ENUM_NAMES(ResourceAnimation, None, Currency, Player)

void GrantAction::Grant(std::vector<RewardEntry> resources, std::string source) const {
    AddRewardsCommand command(std::move(resources),
                              {.IsAdded = true, .Action = kGrantReason, .Source = std::move(source)});
    command.ForceInWallet = true;
    // The command is moved in, so it doesn't depend on the step, which may end first.
    Get<ICommandsProcessor>().ExecuteWithoutSave(std::move(command)).Forget();
}

// This is just the show. The caller still has to pay through Grant.
void GrantAction::FlyToPlayerPanel(const std::vector<RewardEntry>& resources) const {
    Get<UIAnimationsManager>().SendResourcesToPlayerPanel(Get<GameUIViewModel>().Owner(), resources);
}

// No key guards this step: each run sends the command again.
struct AddCurrencyAction : TutorialAction {
    std::string currencyId;
    int currencyAmount = 0;

    void OnStart() override {
        AddCurrencyCommand command{currencyAmount, currencyId, {.IsAdded = true, .Action = kGrantReason}};
        Get<ICommandsProcessor>().ExecuteWithoutSave(std::move(command)).Forget();
        Finish();
    }
    ACTION(AddCurrencyAction, "Misc/Add currency", currencyId, currencyAmount)
};

struct AddResourcesAction : GrantAction {
    std::vector<RewardEntry> resources;

    void OnStart() override {
        // Grant takes the list by value, so the field keeps its entries for another run.
        Grant(resources);
        Finish();
    }
    ACTION(AddResourcesAction, "Misc/Add resources", resources)
};

// Pays only once, even if a restart runs the step again.
struct TryAddResourcesAction : GrantAction {
    std::vector<RewardEntry> resources;
    ResourceAnimation animation = ResourceAnimation::None;
    std::string key;

    // Player sends the whole list in one call, while Currency starts a flight per entry: three
    // entries make three flights.
    void Fly() const {
        if (animation == ResourceAnimation::None) return;
        if (animation == ResourceAnimation::Player) return FlyToPlayerPanel(resources);
        if (animation != ResourceAnimation::Currency) throw std::out_of_range("animation");
        for (const RewardEntry& entry : resources)
            Get<UIAnimationsManager>()
                .SendCurrencyFromUI(Get<GameUIViewModel>().Owner(), entry.ResourceID, entry.Amount)
                .Forget();
    }
    void OnStart() override {
        // The presence of the key counts, not its value. Steps that share a key therefore share
        // one payment, and the later one neither pays nor animates.
        if (HasData(key, true)) return Finish();
        // If this throws on an unknown animation, nothing has been paid and the key isn't set.
        Fly();
        Grant(resources, "aviary_popup");
        // Written right after the payment, with nothing awaited in between, so that both can get
        // into the same save.
        AddData(key, Json(true), true);
        Finish();
    }
    ACTION(TryAddResourcesAction, "Misc/Add resources once", resources, animation, key)
};

struct AddQuestAction : TutorialAction {
    std::string questId;

    void OnStart() override {
        auto& quests = Get<IQuestService>();
        // The step ends when the quest has started, not when the player has completed it.
        quests.StartQuest(quests.CreateQuest(questId, QuestType::Progress));
        Finish();
    }
    ACTION(AddQuestAction, "Quests/Add prog quest", questId)
};

struct CreateEntityAction : TutorialAction {
    std::string id;
    Vector2Int position;

    void OnStart() override {
        // Create hands back a builder, and the chain has to end with Build. The view takes 0.5 to
        // emerge, which the step doesn't wait for.
        auto& builder = Get<IEntityProcessor>().Create(id, position.X, position.Y);
        builder.WithView(EmergeSpawnMethod{.Duration = 0.5f}).WithAnalytics("tutorial").Build();
        Finish();
    }
    ACTION(CreateEntityAction, "Entities/Create entity", id, position)
};

struct DeactivateEntityAction : ExtendedTutorialAction {
    Vector2Int position;

    void OnStart() override {
        for (const EntityPtr& entity : State().Entities) {
            // Compares the entity's own position, so other cells that a larger entity covers don't
            // match.
            if (entity->Position() != position) continue;
            // The flag changes before the refresh, so that the visual is drawn from the new state.
            // The dirty mark reports the change to the rest of the game.
            entity->IsActive = false;
            State().DirtyStates.Add(entity, EntityDirtyState::Update);
            RefreshVisual(*entity);
            return Finish();
        }
        FinishWithError(Format("Can't find entity at {0}", CellText(position)));
    }
    ACTION(DeactivateEntityAction, "Entities/Deactivate entity", position)
};

}  // namespace game::tutorial
