/*
 * Runs the actions that make up a game sequence, such as camera moves, markers, windows and
 * dialogues, and checks which waits for which. The fixture builds GameActionCreator and UIService
 * on a container of its own, laid over the game's services, while the sequencer, camera and
 * windows are those of the running game. Tests build or schedule actions, let frames pass and look
 * at what is on the screen. An action works only once the sequencer reaches it, so the waits
 * between the checks are part of each test.
 */
#include "engine/strings/format.h"
#include "engine/tasks/wait.h"
#include "map/areas/area.h"
#include "map/camera/camera_root.h"
#include "map/i_map.h"
#include "map/view/areas/level_area_view.h"
#include "save/config/config_manager.h"
#include "save/config/world/dialogue_configs.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"
#include "support/config_records.h"
#include "support/game_fixture.h"
#include "tutorial/i_tutorial_helper.h"
#include "ui/dialogues/dialogue_popup_view_model.h"
#include "ui/dialogues/dialogues_service.h"
#include "ui/hud/i_hud_panels.h"
#include "ui/popups/info_popups.h"
#include "ui/sequence/game_action_creator.h"
#include "ui/sequence/i_game_sequence_service.h"
#include "ui/sequence/ui_service.h"
#include "ui/sequence/window_queue_processor.h"
#include "ui/windows/i_ui_manager.h"

using namespace engine;
using namespace game;

namespace {

// Replaces the HUD, and records the calls.
struct NotedPanels : IHudPanels {
    void HideAll() override { Story += "panels out; "; }
    void ShowAll() override {}

    std::string Story;
};

// The actions in the running game, with its camera and its sequencer.
class GameActionsTest : public GameTest {
protected:
    void SetUp() override {
        GameTest::SetUp();
        // The container falls back on the game's services, so only the bindings below differ: the
        // panels are replaced by the recorder, and configs and dialogues get instances that a test
        // can fill by itself. The creator receives this container, so the bindings come first.
        Services.emplace(&Game.Services());
        Services->BindInstance(Panels).As<IHudPanels>();
        Services->Bind<ConfigManager>().As<IConfigManager>();
        Services->Bind<DialoguesService>();
        Creator.emplace(*Services);
        Ui.emplace(*Creator, Sequencer(), Get<PlayerDataProvider>());
    }

    IGameSequenceService& Sequencer() { return Get<IGameSequenceService>(); }
    template <class Window>
    bool IsShown() {
        return Get<IUiManager>().InstanceOf<Window>().Owner().IsActive();
    }
    float CameraDistanceTo(const Object& target) {
        return Vector2::Distance(Get<CameraRoot>().Owner().Position().XY(), target.Position().XY());
    }
    // Gives up after 600 frames, so a condition that stays false fails the test instead of hanging
    // it. The assertion calls the condition once more, so it must not change anything.
    void WaitUntil(const std::function<bool()>& condition) {
        for (int frame = 0; frame < 600 && !condition(); ++frame) Game.Frames(1);
        ASSERT_TRUE(condition());
    }
    // The board is cleared first, so that the cell is free and the flower is the only entity put
    // there. The wait gives its view time to appear, as the tests use flower->View straight away.
    EntityPtr PutFlower() {
        ClearBoard(Game);
        EntityPtr flower = PutEntity(Game, {4, 9}, "flower_1");
        Game.Wait(0.5f);
        return flower;
    }

    // The order matters when the fixture is destroyed: fields go in reverse, so UIService goes
    // before the creator it was given, the creator before the container, and the container before
    // the panels bound in it.
    NotedPanels Panels;
    std::optional<Container> Services;
    std::optional<GameActionCreator> Creator;
    std::optional<UIService> Ui;
};

TEST_F(GameActionsTest, TheMarkerWaitsForTheCameraAndTheWindowForTheMarker) {
    EntityPtr flower = PutFlower();
    const Object& picture = *flower->View->VisualRoot;
    float distance = CameraDistanceTo(picture);
    Ui->CreateSequence(300)
        .MoveCameraTo(flower)
        .ShowWorldMarker(flower, {0, 2}, 1, 45)
        .ShowWindow<ComingSoonPopup>({})
        .BuildAndSchedule();

    const auto& markers = Get<ITutorialHelper>().SpawnedWorldMarkers;
    // The marker is the second step, so its appearance marks the end of the camera's move. By then
    // the camera must have covered more than three quarters of the way.
    WaitUntil([&] { return !markers.empty(); });
    EXPECT_LT(CameraDistanceTo(picture), distance / 4);
    // The angle of 45 that was asked for arrives as a rotation of -45 on the marker's picture.
    EXPECT_EQ(markers[0]->Owner().FindBelow("Visual")->LocalRotation(), -45);
    // The marker is shown for 1 second. It is still there after 0.9 and gone after 1.1, and only
    // then may the window open. The list keeps its entry; the reference in it turns empty.
    Game.Wait(0.9f);
    EXPECT_TRUE(markers[0]);
    EXPECT_FALSE(IsShown<ComingSoonPopup>());
    Game.Wait(0.2f);
    EXPECT_FALSE(markers[0]);
    EXPECT_TRUE(IsShown<ComingSoonPopup>());

    // The window is a step of the sequence too, so the queue goes on playing until it is closed.
    Get<IUiManager>().InstanceOf<ComingSoonPopup>().Close();
    WaitUntil([&] { return !Sequencer().AutoQueue().IsPlaying(); });
}

TEST_F(GameActionsTest, TheCameraFliesToAnArea) {
    std::shared_ptr<Area> area = Get<IMap>().GetArea(2);
    float distance = CameraDistanceTo(area->AreaView->Owner());
    // The action is scheduled without a sequence around it, and the test keeps the pointer to ask
    // when it has finished.
    GameActionPtr flight = Creator->MoveCameraTo(area);
    Sequencer().Schedule(flight);
    WaitUntil([&] { return flight->IsFinished(); });
    EXPECT_LT(CameraDistanceTo(area->AreaView->Owner()), distance / 2);
}

TEST_F(GameActionsTest, StepsForAnEntityThatHasGoneBlockNothing) {
    EntityPtr flower = PutFlower();
    auto sequence = std::make_shared<GameSequence>(300);
    // The steps are created while the flower is still there, but those after the first run only
    // when it has been removed. They have to finish by themselves then, or the sequence would
    // hang.
    sequence->Append({Creator->WaitForEntityDestroyAction(flower->View), Creator->MoveCameraTo(flower),
                      Creator->ShowWorldMarker(flower, 1, {}, 0), Creator->SpawnIslandBridgeAction("totem")});
    Sequencer().Schedule(sequence);
    Game.Wait(2);
    // Two seconds pass without an end because the first step still waits for the flower.
    EXPECT_FALSE(sequence->IsFinished());

    RemoveEntity(Game, {4, 9});
    WaitUntil([&] { return sequence->IsFinished(); });
}

TEST_F(GameActionsTest, ADialogueSendsThePanelsOutAndHoldsTheAutoQueueBack) {
    auto dialogue = MakeConfig<DialogueConfig>("welcome");
    // "lost" gets no config below, so the dialogue has to manage without it. The replicas are
    // loaded in another order than they are listed in, and the list decides: "second" is spoken
    // first.
    dialogue->Replicas = {"second", "lost", "first"};
    auto say = [](const char* id) {
        auto replica = MakeConfig<DialogueReplicaConfig>(id);
        replica->Text = {id};
        replica->LeftCharacter = "Tilda";
        replica->SpeakerSide = SpeakerSide::Left;
        replica->ActiveCharacter = DialogueActiveCharacterPosition::Left;
        return replica;
    };
    // The service builds its dialogues from what the manager holds at that moment, so the configs
    // are loaded before it.
    Services->Resolve<ConfigManager>().Load({dialogue, say("first"), say("second")});
    Services->Resolve<DialoguesService>().LoadConfigs();
    EXPECT_THROW(Creator->ShowDialogue("farewell", kAdditionalPriority), std::out_of_range);

    // The window is asked for first and still has to wait, as the dialogue is scheduled with
    // kAdditionalPriority. One frame after the dialogue closes, the window is there.
    Ui->ShowWindow<ComingSoonPopup>({}, 100);
    Sequencer().Schedule(Creator->ShowDialogue("welcome", kAdditionalPriority));
    Game.Wait(0.5f);
    EXPECT_EQ(Panels.Story, "panels out; ");
    auto& popup = Get<IUiManager>().InstanceOf<DialoguePopupViewModel>();
    EXPECT_EQ(*popup.LeftText, "second");
    EXPECT_FALSE(IsShown<ComingSoonPopup>());
    popup.Close();
    Game.Frames(1);
    EXPECT_TRUE(IsShown<ComingSoonPopup>());
}

TEST_F(GameActionsTest, ADelayCountsFromNowHoweverLongTheQueueWasIdle) {
    Game.Wait(3);
    // If the delay were counted from the queue's last activity, the 3 idle seconds would have used
    // it up. Counted from here, the window is hidden at 0.9 seconds and shown at 1.1.
    Get<WindowQueueProcessor>().AddDelay(1);
    Ui->ShowWindow<ComingSoonPopup>();
    Game.Wait(0.9f);
    EXPECT_FALSE(IsShown<ComingSoonPopup>());
    Game.Wait(0.2f);
    EXPECT_TRUE(IsShown<ComingSoonPopup>());
}

}  // namespace
