// Puts a feature into the state that the next steps need. Timers and entities stay changed after a restart.
#include "board/entities/timer_commands.h"
#include "features/buildings/workers/ui/workers_panel_view_model.h"
#include "framework/commands/i_commands_processor.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/i_entity_processor.h"
#include "simulation/game_state.h"
#include "simulation/views/visual_of.h"
#include "tutorial/actions/define_action.h"
#include "ui/hud/currencies/currencies_panel_view_model.h"
#include "ui/hud/energy/energy_panel_state_controller.h"
#include "ui/hud/energy/energy_panel_view_model.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/i_ui_animations_manager.h"

namespace game::tutorial {

using namespace engine;

// ---- timers

struct TimerAction : ExtendedTutorialAction {
    int time = 0;  // seconds
    SHARED_FIELDS(time)

    // AssignUpdatableCommand starts the timer.
    void Wind(const EntityPtr& entity, bool startsAtZero) {
        auto& timer = entity->Get<IUpdatableEntity>();
        timer.SetTime(static_cast<float>(time));
        // A timer that had run out must count as unfinished again before it gets new time. With
        // time 0 the flag stays as it was.
        if (time > 0) timer.IsFinished = false;
        // A running timer only gets its new time and isn't started twice. For a stopped one, time
        // 30 starts it in either case, while time 0 starts it only if startsAtZero is true.
        if ((time > 0 || startsAtZero) && !timer.IsActive) {
            AssignUpdatableCommand start{.Entity = entity};
            // The command isn't awaited, so the calling step can finish before it has completed.
            Get<ICommandsProcessor>().ExecuteWithoutSave(std::move(start)).Forget();
        }
    }
    // Only builds the text. The caller chooses what follows: the character step ends with the
    // error, the aviary step logs it and stays open.
    std::string Mismatch(const GameEntity& entity, std::string_view kind) const {
        return Format("Entity with id {0} is not {1} (Found {2}:{3})", entity.Id(), kind, ToText(entity.Type),
                      CellText(entity.Position()));
    }
};

struct SetCharacterTimeAction : TimerAction {
    std::string characterID;
    bool resetProduct = false;

    void OnStart() override {
        EntityPtr character = FindEntityWithId(characterID);
        if (!character) return FinishWithError(Format("Character with id {0} not found", characterID));
        if (character->Type != EntityType::Character) return FinishWithError(Mismatch(*character, "character"));
        // Done before Wind, so the timer is started on a character who has no product and is
        // already on cooldown.
        if (resetProduct) {
            character->Get<CharacterComponent>().Product.clear();
            character->Get<CharacterComponent>().IsOnCooldown = true;
        }
        // With time 0 a stopped timer is set to zero but not started, unlike the aviary's below.
        Wind(character, false);
        // Comes last so that the view sees the new product, cooldown and time together. A
        // character without a view is still changed.
        if (EntityViewVisual* visual = VisualOf(*character)) visual->UpdateData();
        Finish();
    }
    ACTION(SetCharacterTimeAction, "Entities/Set character time", characterID, resetProduct)
};

// If there is no such aviary, the step never ends.
struct SetAviaryTimeAction : TimerAction {
    std::string aviaryID;

    void OnStart() override {
        EntityPtr aviary = FindEntityWithId(aviaryID);
        if (!aviary) return LogError(Format("Aviary with id {0} not found", aviaryID), Place);
        if (aviary->Type != EntityType::Aviary) return LogError(Mismatch(*aviary, "aviary"), Place);
        // Passing true starts a stopped timer even with time 0.
        Wind(aviary, true);
        Finish();
    }
    ACTION(SetAviaryTimeAction, "Entities/Set aviary time", aviaryID)
};

// ---- workers and the HUD

struct RemoveWorkerAction : ExtendedTutorialAction {
    std::string entityID;

    void OnStart() override {
        // The matches are copied to a list of their own first, so destroying them can't disturb a
        // loop over the state's entities. If several entities share the id, they are all removed.
        Entities workers;
        std::ranges::copy_if(State().Entities, std::back_inserter(workers),
                             [this](const EntityPtr& entity) { return entity->Id() == entityID; });
        // A worker who is already gone isn't an error, so the step can run again after a restart.
        if (workers.empty()) return Finish();
        // Must come before the loop below, while the workers still exist in the game.
        Get<IUIAnimationsManager>().SendWorkers(workers);
        for (const EntityPtr& worker : workers)
            Get<IEntityProcessor>().Destroy(worker).WithView(InstantDestroyMethod{}).Destroy();
        Finish();
    }
    ACTION(RemoveWorkerAction, "Entity/Remove worker", entityID)
};

struct SetWorkerPanelStateAction : TutorialAction {
    WorkerPanelState state{};

    void OnStart() override {
        // Without a workers panel the step changes nothing and still finishes, so the lesson isn't
        // held up.
        if (auto* panel = Get<GameUIViewModel>().CurrenciesPanel().MainPanel().WorkersPanelViewModel())
            panel->SetActiveState(state);
        Finish();
    }
    ACTION(SetWorkerPanelStateAction, "UI/Set worker panel state", state)
};

struct SetEnergyHelpStateAction : TutorialAction {
    bool isActive = false;

    void OnStart() override {
        // A missing energy panel is passed over in the same way; the state goes to the panel's
        // controller and outlasts this step.
        if (auto* panel = Get<GameUIViewModel>().CurrenciesPanel().MainPanel().EnergyPanelViewModel())
            panel->StateController().SetHelpPanelState(isActive);
        Finish();
    }
    ACTION(SetEnergyHelpStateAction, "UI/Set energy help panel state", isActive)
};

}  // namespace game::tutorial
