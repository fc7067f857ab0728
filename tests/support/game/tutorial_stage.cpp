/*
 * Lets tests start tutorials, obey them and see what they impose. A quest event can be raised
 * without a real quest behind it, the demonstrated gesture can be carried out through the scripted
 * player, and the limiters, interface and overlays can be read as a list of names. FollowHand and
 * TutorialHolds share the rule for what counts as a lesson's marker. Following a hand acts on the
 * game, whereas listing the holds only queries it.
 */
#include "support/game/tutorial_stage.h"

#include "board/input/limiters.h"
#include "board/moving/move_limiter.h"
#include "controllers/i_area_click_limiter.h"
#include "economy/currencies/currency_service.h"
#include "engine/graphics/camera.h"
#include "engine/graphics/drawable.h"
#include "engine/scene/scenes.h"
#include "engine/ui/canvas.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/layout/frame.h"
#include "features/buildings/characters/character_product_service.h"
#include "features/floating/floating_limiter.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "framework/events/catalogue/quest_events.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "map/i_map.h"
#include "map/i_map_limiter.h"
#include "save/config/world/quest_configs.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "support/game/game_run.h"
#include "support/game/scripted_player.h"
#include "tutorial/helper/hand_demonstration.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/helper/tutorial_mask.h"
#include "tutorial/helper/tutorial_ui_mask.h"
#include "tutorial/running/tutorial_catalogue.h"
#include "tutorial/running/tutorial_service.h"
#include "ui/dialogues/small_dialogue_view_model.h"
#include "ui/hud/currencies/currencies_panel_view_model.h"
#include "ui/hud/energy/energy_panel_state_controller.h"
#include "ui/hud/energy/energy_panel_view_model.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/panels/game_ui_animation_controller.h"
#include "ui/windows/i_ui_manager.h"

using namespace engine;
using namespace game;

namespace {

// The marker that a tutorial has put there.
TutorialMarker* LessonMarkerAmong(const TutorialHelper::Markers& markers) {
    // The first match wins. References to destroyed markers, markers without a source and inactive
    // ones are passed over; null means that none is left.
    for (const Ref<TutorialMarker>& marker : markers) {
        if (marker && !marker->Source.empty() && marker->Owner().IsActive()) return marker.Get();
    }
    return nullptr;
}

// Whether something is drawn above the whole board, but not because of the mask.
bool IsAnythingLifted(GameRun& run) {
    return std::ranges::any_of(run.Get<GameState>().SpawnedViews, [&run](const Ref<GameEntityView>& view) {
        const SortingGroup* group = view && view->Visual ? view->Visual->MainSortingGroup.Get() : nullptr;
        // Views that the tutorial helper itself has brought to the front belong to "mask" and must
        // not be counted twice.
        if (!group || group->Layer != EntityLayer(true) || run.Get<TutorialHelper>().IsInFront(*view->Visual))
            return false;
        // Only a view that rests on its own cell counts, within 0.01 units. One that is being
        // dragged or is still moving can be on the upper layer for that reason alone.
        const auto place = run.Get<IMap>().GetWorldPositionByCellIndex(view->Entity->Position());
        return place && Vector3::Distance(*place, view->Owner().Position()) < 0.01f;
    });
}

}  // namespace

AT_LAUNCH("tutorials") {
    // Replaces the binding at launch, so the option must be set before the game starts.
    if (!run.Options().HasTutorials) run.Services().Bind<WithoutTutorials>();
}

void AnnounceQuest(GameRun& run, const QuestData& data) {
    // Static, because the quest keeps a pointer to it, which must stay valid for as long as
    // anybody holds the quest.
    static const QuestConfig kBlank{};
    QuestPtr quest = FindQuestKind("MergeQuest")->Create(run.Get<QuestContext>());
    quest->Config = &kBlank;
    // A copy, so that the change of status below doesn't reach the caller's data.
    quest->Data = std::make_shared<QuestData>(data);
    run.Get<IEventProvider>().Trigger<QuestStatusChangedEvent>(*quest);
    quest->Data->Status = QuestStatus::Idle;  // otherwise its window would open
}

// Sets nothing but the id, and then runs a frame, which AnnounceQuest leaves to its caller.
void GiveStoryQuest(GameRun& run, const std::string& questId) {
    AnnounceQuest(run, {.ID = questId});
    run.Frames(1);
}

// Tries the kinds of hands from the most specific to the most general: drags on the board, drags
// of icons, lesson markers in the interface, those on the board, and finally any other marker. The
// order matters, since the last query would also find markers that the earlier cases handle
// better. Only one gesture is made per call.
bool FollowHand(GameRun& run, ScriptedPlayer& hands) {
    const auto& helper = run.Get<TutorialHelper>();
    if (const auto drags = Scenes::Current().AllComponents<TutorialEntityView>(); !drags.empty()) {
        // The camera may be locked, so both places must be visible in its present position.
        const Camera& camera = *Camera::Main();
        // Both ends are shifted by the same grip, so the drag keeps its direction and length but
        // takes hold of the item where the hand does.
        const Vector3 grip = drags.front()->Grip();
        hands.Drag(camera.WorldToScreen(drags.front()->DefaultPosition() + grip),
                   camera.WorldToScreen(drags.front()->TargetPosition() + grip));
    } else if (const auto icons = Scenes::Current().AllComponents<TutorialUIView>(); !icons.empty()) {
        // Positions of icons are in the space of their root canvas and need its transform, not the
        // camera, to become screen points.
        const Affine toScreen = Canvas::RootOf(icons.front()->Owner())->WorldToScreen();
        hands.Drag(toScreen.Point(icons.front()->DefaultPosition().XY()),
                   toScreen.Point(icons.front()->TargetPosition().XY()));
    } else if (TutorialMarker* onButton = LessonMarkerAmong(helper.SpawnedUIMarkers)) {
        hands.Tap(Frame::Of(onButton->Owner()).ScreenRect().Center());
    } else if (TutorialMarker* onBoard = LessonMarkerAmong(helper.SpawnedWorldMarkers)) {
        // The fingertip is a separate child; the marker's own position may lie beside the thing it
        // shows.
        hands.Tap(hands.Reach(onBoard->Owner().FindBelow("Tip")->Position()));
    } else if (const auto forAMoment = Scenes::Current().AllComponents<TutorialMarker>(); !forAMoment.empty()) {
        // These markers may have no source. If there are several, the last one listed is followed.
        const Vector3 tip = forAMoment.back()->Tip();
        const Canvas* canvas = Canvas::RootOf(forAMoment.back()->Owner());
        // A canvas that covers the screen has its own coordinates, which are converted directly;
        // any other tip is a place in the world and goes through Reach, like those on the board.
        const bool isInWindow = canvas && canvas->CoversScreen();
        hands.Tap(isInWindow ? canvas->WorldToScreen().Point(tip.XY()) : hands.Reach(tip));
    } else {
        return false;
    }
    return true;
}

std::vector<std::string> TutorialHolds(GameRun& run) {
    const auto& helper = run.Get<TutorialHelper>();
    const auto& moves = run.Get<IMoveLimiter>();
    auto& hud = run.Get<GameUIViewModel>();
    // A cell outside the board. A limiter that refuses even this one is restricting cells in
    // general, so no particular cell of the present map has to be known.
    constexpr Vector2Int kNoCell{-1, -1};
    // Takes hours, while the service expects seconds: 1 hour is passed as 3600.
    auto skipPrice = [&run](double hours) {
        return run.Get<CurrencyService>().GetProcessCompletePrice(3600 * hours, false);
    };
    auto juicePrice = [&run](int apples) {
        return run.Get<CharacterProductService>().GetIngredientsPrice({{"Apple", apples}}).Amount;
    };
    // Each entry compares a part of the game with its unrestricted state, and the order here is
    // the order of the names in the result. Prices are recognised by their behaviour: if 1 hour
    // costs as much as 100, or 1 apple as much as 100, the amount no longer depends on the
    // quantity and is taken as fixed. "icon" also asks for inactive views, unlike FollowHand.
    const std::pair<const char*, bool> holds[] = {
        {"taps", !run.Get<IClickLimiter>().AllowedPositions().empty()},
        {"areas", !run.Get<IAreaClickLimiter>().CanClickArea(-1)},
        {"drags", !moves.InitialPositionAllowed(kNoCell) || !moves.TargetPositionAllowed(kNoCell)},
        {"camera", !run.Get<CameraRoot>().FocusController->IsActive},
        {"gifts", !run.Get<IRewardObjectLimiter>().AllowInteraction},
        {"floatings", run.Get<IFloatingLimiter>().IsLocked()},
        {"spawns", run.Get<IMapLimiter>().ArePositionsOverriden()},
        {"hud", !hud.Owner().Get<CanvasGroup>()->Interactable},
        {"panels", !hud.AnimationController().LeftPanelsActive() || !hud.AnimationController().RightPanelsActive()},
        {"energy", *hud.CurrenciesPanel().MainPanel().EnergyPanelViewModel()->StateController().HelpPanelActive},
        {"windows", run.Get<TutorialService>().HasMainTutorial()},
        {"mask", run.Get<TutorialMask>().IsActive() || !helper.HighlightedViews.empty()},
        {"lifted", IsAnythingLifted(run)},
        {"dimming", helper.UIForeground().IsActive()},
        {"hand", (helper.FakeView && helper.FakeView->Owner().IsActive()) ||
                     LessonMarkerAmong(helper.SpawnedUIMarkers) || LessonMarkerAmong(helper.SpawnedWorldMarkers)},
        {"icon", !Scenes::Current().AllComponents<TutorialUIView>(true).empty()},
        {"prices", skipPrice(1) == skipPrice(100) || juicePrice(1) == juicePrice(100)},
        {"speech", run.Get<IUiManager>().InstanceOf<SmallDialogueViewModel>().Owner().IsActive()},
    };
    std::vector<std::string> names;
    for (const auto& [name, isHeld] : holds) {
        if (isHeld) names.push_back(name);
    }
    return names;
}
