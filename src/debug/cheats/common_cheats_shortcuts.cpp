/*
 * Takes the player past the beginning of the game. GetToLevel runs the whole path: it merges the
 * opening pieces if they are still in place, completes the tutorial's quests, raises the level
 * step by step and finally starts SkipAutoQueue to close the windows that have piled up.
 * UnlockTutorialStuff and SkipAutoQueue can also be run alone. The merge passes its pieces through
 * the shared GameState, which must be cleared again afterwards.
 */
#include "board/entities/entity_lists.h"
#include "board/entities/timer_commands.h"
#include "controllers/i_entity_controller.h"
#include "debug/cheats/cheat_content_settings.h"
#include "debug/cheats/cheat_conventions.h"
#include "debug/cheats/common_cheats.h"
#include "debug/cheats/player_cheats.h"
#include "debug/i_cheat_service.h"
#include "engine/loop/frame_loop.h"
#include "engine/math/vector_text.h"
#include "engine/strings/format.h"
#include "engine/tasks/wait.h"
#include "features/progression/quests/i_quest_shortcuts.h"
#include "framework/commands/i_commands_processor.h"
#include "map/i_entity_map.h"
#include "save/sections/map_level_data_provider.h"
#include "save/wallet/i_wallet.h"
#include "services/analytics/analytics_service.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_calls.h"
#include "simulation/views/game_entity_view.h"
#include "tutorial/running/abort_main_tutorial.h"
#include "ui/dialogues/dialogue_popup_view_model.h"
#include "ui/hud/i_hud_panels.h"
#include "ui/layers/ui_layer_service.h"
#include "ui/sequence/actions/open_window_action.h"
#include "ui/sequence/game_sequence.h"
#include "ui/sequence/i_game_sequence_service.h"
#include "ui/sequence/sequence_queue.h"
#include "ui/windows/ui_window_base.h"

namespace game {

using namespace engine;

namespace {

// Both tests are needed, since a queue that is playing its last action may have nothing left
// waiting.
bool HasWork(const SequenceQueue& queue) { return queue.IsPlaying() || !queue.IsEmpty(); }

// Null between two actions.
GameActionPtr ShownAction(const IGameSequenceService& sequence) {
    // The additional queue takes precedence while it plays; otherwise the automatic one is looked
    // at.
    const SequenceQueue& queue =
        sequence.AdditionalQueue().IsPlaying() ? sequence.AdditionalQueue() : sequence.AutoQueue();
    // A GameSequence bundles several actions. Its inner action is returned, so that SkipAutoQueue
    // notices each step as a new one. A null action fails the cast and is returned as null.
    auto* several = dynamic_cast<GameSequence*>(queue.CurrentAction().get());
    return several ? several->CurrentAction() : queue.CurrentAction();
}

}  // namespace

void CommonCheats::UnlockTutorialStuff() {
    constexpr int kFirstIngredients = 8;
    const auto& content = Service<CheatContentSettings>();
    GameState& state = Service<GameState>();

    // Both checks on the character come before the first change, so a failed call leaves quests
    // and wallet alone.
    EntityPtr character = FirstWithId(state, content.FirstCharacterId);
    if (!character) return Note(Format("Character with id {0} not found", content.FirstCharacterId));
    if (character->Type != EntityType::Character) {
        return LogError(Format("Entity with id {0} is not character (Found {1}:{2})", content.FirstCharacterId,
                               character->Type, character->Position()));
    }

    for (const std::string& questId : content.OpeningQuestIds)
        Service<IQuestShortcuts>().CompleteProgressQuest(questId);
    Service<IWallet>().AddCurrency(content.FirstIngredientId, kFirstIngredients);
    // Reports the same id and amount as the wallet received, marked as coming from cheats.
    Service<AnalyticsService>().SendCurrency(content.FirstIngredientId, kFirstIngredients, CheatEventData(true));
    UnlockCooking(character);
}

// Shortens the character's rest to one second. Then he asks for his first order.
void CommonCheats::UnlockCooking(const EntityPtr& character) {
    auto& cook = character->Get<CharacterComponent>();
    cook.Product.clear();
    cook.IsOnCooldown = true;
    auto& timer = character->Get<IUpdatableEntity>();
    // Both values are set, so the timer counts as just started, with its full length of one second
    // ahead.
    timer.TotalTime = timer.TimeLeft = 1;
    timer.IsFinished = false;
    // A timer that is already active simply goes on with the new values. An inactive one has to be
    // assigned by the command first, and its result isn't awaited.
    if (!timer.IsActive) Service<ICommandsProcessor>().ExecuteWithoutSave(AssignUpdatableCommand{character}).Forget();
    RefreshVisual(*character);
}

Task<> CommonCheats::GetToLevel(int level) {
    // After the waits the object is reached through this reference and not through the bare this
    // pointer, because the coroutine may outlast it.
    Ref<CommonCheats> self = this;
    Note(Format("Get to level {0}", level));
    // Missing pieces are no error: the merge may have been done already, and the remaining steps
    // still run.
    if (Entities pieces = FindOpeningPieces(); !pieces.empty()) {
        co_await MergeOpeningPieces(pieces);
        // The character is looked up after the merge, then awaited until it has a visual, because
        // UnlockCooking refreshes that visual. If there is no character, the wait is skipped.
        EntityPtr character = FirstWithId(Service<GameState>(), Service<CheatContentSettings>().FirstCharacterId);
        while (character && !HasVisual(*character)) co_await NextFrame();
    }
    co_await NextFrame();
    self->UnlockTutorialStuff();

    // From level 3 to level 5 the body runs twice. The loop counts by itself and doesn't read the
    // level again, so it ends even if a step has no effect. A target at or below the current level
    // changes nothing.
    for (int reached = Service<MapLevelDataProvider>().Data->Level; reached < level; ++reached) {
        // Resolved anew on each pass, as a frame goes by in between. If the cheats are gone, the
        // loop stops, but the queues are still skipped.
        auto* player = ResolveCheats<PlayerCheats>();
        if (!player) break;
        player->GetNextLevel();
        co_await NextFrame();
    }
    co_await NextFrame();
    // Started and not awaited, so this task ends while the windows are still being closed.
    self->Start(self->SkipAutoQueue());
}

// Returns the pieces in the order of the configured cells. MergeOpeningPieces relies on it: the
// first piece is dragged, and the second marks the target.
Entities CommonCheats::FindOpeningPieces() {
    const auto& content = Service<CheatContentSettings>();
    Entities pieces;
    for (Vector2Int cell : content.OpeningCells) {
        EntityPtr piece = Service<IEntityMap>().GetEntityOnCell(cell);
        if (!piece || piece->Id() != content.OpeningPieceId) {
            Note(Format("Can't find entity {0} at {1}:{2}", content.OpeningPieceId, cell.X, cell.Y));
            return {};
        }
        pieces.push_back(piece);
    }
    return pieces;
}

Task<> CommonCheats::MergeOpeningPieces(Entities pieces) {
    GameState& state = Service<GameState>();
    // Throws if fewer than two pieces were passed, before any shared state has been touched.
    Vector2Int target = pieces.at(1)->Position();
    // PerformMerge receives just the target cell. The dragged piece and the group to merge are
    // therefore placed in GameState beforehand.
    state.MovingEntity = pieces.front();
    if (pieces.front()->View) pieces.front()->View->VisualPosition = target;
    state.EntitiesToMerge = pieces;

    // The failure is held back until the state below has been cleared. Otherwise a failed merge
    // would leave the pieces marked as being moved.
    std::exception_ptr failure;
    try {
        co_await Service<IEntityController>().PerformMerge(target.X, target.Y);
    } catch (const std::exception&) {
        failure = std::current_exception();
    }
    state.MovingEntity = nullptr;
    state.EntitiesToMerge.clear();
    state.MergeValid = false;
    if (failure) std::rethrow_exception(failure);
}

Task<> CommonCheats::SkipAutoQueue() {
    constexpr double kPatience = 15;  // how many seconds an action may take; the garden's awakening takes this long
    const FrameClock& clock = FrameLoop::Current().Clock();
    const IGameSequenceService& sequence = Service<IGameSequenceService>();
    const UILayerService& layers = Service<UILayerService>();

    // After each pass this holds the action found in it, or null if there was none.
    GameActionPtr seen;
    Ref<UiWindowBase> inTheWay;
    double nextTry = 0;
    // Uses unscaled time, so the time scale cheat doesn't stretch or shorten the wait.
    double deadline = clock.UnscaledTime + kPatience;
    while (HasWork(sequence.AutoQueue()) || HasWork(sequence.AdditionalQueue())) {
        // The limit applies to one action or window, not to the whole run. An action first seen at
        // second 10 has until second 25, and the next one starts a new span.
        if (clock.UnscaledTime >= deadline) {
            LogError("Auto q skip timeout");
            break;
        }
        GameActionPtr action = ShownAction(sequence);
        auto* opening = dynamic_cast<OpenWindowAction*>(action.get());
        Ref<UiWindowBase> window = opening ? opening->Window : nullptr;
        // Closing a dialogue only shows its next page, so it must be closed several times.
        if (window && window->Type() == WindowType::Of<DialoguePopupViewModel>()) seen = nullptr;
        // An action's window is closed once, when the action first appears. A dialogue has just
        // reset seen, so it counts as new on every frame and is closed again.
        if (action != seen) {
            deadline = clock.UnscaledTime + kPatience;
            seen = action;
            if (window) window->Close();
        }
        // The queues also wait for windows that they haven't opened. Some of these close only at the second attempt.
        if (UiWindowBase* other = action ? nullptr : layers.TopWindow()) {
            const double now = clock.UnscaledTime;
            // A different window gets its first attempt at once and a new time limit. If it is
            // first seen at second 10 and stays, Close is called about once a second from then on,
            // and the limit remains at second 25.
            if (inTheWay != other) {
                inTheWay = other;
                nextTry = now;
                deadline = now + kPatience;
            }
            if (now >= nextTry) {
                nextTry = now + 1;
                other->Close();
            }
        }
        // Gives the queues and windows a frame to react to the closing. Without it the loop would
        // keep the frame from ever ending.
        co_await NextFrame();
    }
    // Runs after a timeout as well. If the last pass found an action, the HUD panels are shown
    // again in case it left them hidden.
    if (seen) Service<IHudPanels>().ShowAll();
}

// The namespace is needed, because the plain name would find this member function instead of the
// free one.
void CommonCheats::AbortMainTutorial() { game::AbortMainTutorial(Service<Container>()); }

}  // namespace game
