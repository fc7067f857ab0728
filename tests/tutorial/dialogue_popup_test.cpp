/*
 * Plays small dialogues in the dialogue popup and checks the taps that lead through them, the
 * fading of texts and figures, and the event at the end. A test describes its replicas with Add,
 * then Open listens for the end of a dialogue, shows the popup and hands it pointers to those
 * replicas. From there the test taps and waits, and reads the popup's texts and alpha values.
 */
#include <list>

#include "engine/scene/object.h"
#include "engine/ui/canvas_group.h"
#include "framework/events/catalogue/ui_events.h"
#include "framework/events/i_event_router.h"
#include "support/game_fixture.h"
#include "ui/dialogues/dialogue_popup_view_model.h"
#include "ui/effects/animated_text.h"
#include "ui/windows/i_ui_manager.h"

using namespace engine;
using namespace game;

namespace {

class DialoguePopupTest : public GameTest {
protected:
    using Place = DialogueActiveCharacterPosition;

    // The name follows from the place, and both AdditionalLeft and None give Otto. An empty right
    // leaves the place on the right without a figure.
    void Add(std::vector<std::string> lines, SpeakerSide side, Place speaker, std::string right = "Crumb") {
        DialogueReplicaConfig& replica = _replicas.emplace_back();
        replica.Text = std::move(lines);
        replica.SpeakerName = speaker == Place::Left    ? "name_Tilda"
                              : speaker == Place::Right ? "name_Crumb"
                                                        : "name_Otto";
        replica.SpeakerSide = side;
        replica.ActiveCharacter = speaker;
        replica.LeftCharacter = "Tilda";
        replica.AdditionalLeftCharacter = "Otto";
        replica.RightCharacter = std::move(right);
    }
    DialoguePopupViewModel& Open() {
        // The subscription comes before Init, so even a dialogue that ends at once is noticed. Ids
        // are appended, so a second end would show as "talktalk".
        Get<IEventRouter>()
            .Get<DialogueFinishedEvent>()
            .Subscribe([this](const std::string& id) { Finished += id; })
            .AddTo(_subscriptions);
        Replicas replicas;
        for (const DialogueReplicaConfig& replica : _replicas) replicas.push_back(&replica);
        auto& popup = *Get<IUiManager>().ShowInstanceAsync<DialoguePopupViewModel>().Result();
        popup.Init("talk", replicas);
        return popup;
    }
    static float AlphaOf(const Component& popup, std::string_view path) {
        return popup.Owner().FindByPath(path)->Get<CanvasGroup>()->Alpha;
    }

    std::string Finished;

private:
    // The popup gets pointers to these replicas. A list keeps its elements in place when more are
    // added.
    std::list<DialogueReplicaConfig> _replicas;
    DisposableCollection _subscriptions;
};

TEST_F(DialoguePopupTest, EveryLineIsSeenHoweverFastTheTapsCome) {
    Add({"btn_yes", "btn_back"}, SpeakerSide::Left, Place::Left);
    Add({"btn_cancel"}, SpeakerSide::Left, Place::AdditionalLeft);
    Add({"btn_ok"}, SpeakerSide::Right, Place::Right);
    auto& popup = Open();
    for (const char* line : {"btn_yes", "btn_back", "btn_cancel", "btn_ok"}) {
        // The first tap completes the running text instead of skipping it, and the second moves
        // on. So each line is seen in full even when no time passes between taps.
        popup.NextReplicaButtonClick();
        EXPECT_TRUE(popup.ActiveAnimatedText()->IsFinished());
        EXPECT_EQ(popup.IsLeftCharacterSpeaking ? *popup.LeftText : *popup.RightText, line);
        EXPECT_EQ(Finished, "");
        popup.NextReplicaButtonClick();
    }
    popup.NextReplicaButtonClick();
    EXPECT_EQ(Finished, "talk");
    EXPECT_FALSE(popup.Owner().IsActive());
}

TEST_F(DialoguePopupTest, OnOneSideLineAndNameFadeOverAndAnEmptiedPlaceCanBeFilledAgain) {
    Add({"btn_yes"}, SpeakerSide::Left, Place::Left);
    Add({"btn_back"}, SpeakerSide::Left, Place::AdditionalLeft, "");
    Add({"btn_ok"}, SpeakerSide::Right, Place::Right);
    auto& popup = Open();
    Game.Wait(1);
    popup.NextReplicaButtonClick();
    // Right after the tap the old line and the old name still stand, since both fade out before
    // they are replaced.
    EXPECT_EQ(*popup.LeftText + " " + *popup.LeftCharacterName, "btn_yes name_Tilda");
    Game.Wait(1);
    EXPECT_EQ(*popup.LeftText + " " + *popup.LeftCharacterName, "btn_back name_Otto");
    // Alpha runs from 0 to 1, so the product is 1 only if both are fully shown.
    EXPECT_EQ(AlphaOf(popup, "LeftPanel/Text") * AlphaOf(popup, "LeftPanel/Name"), 1);
    // The second replica has no figure on the right, so Crumb has faded out; the third brings the
    // figure back.
    EXPECT_EQ(AlphaOf(popup, "Cast/Right/Rise"), 0);
    popup.NextReplicaButtonClick();
    Game.Wait(1);
    EXPECT_EQ(AlphaOf(popup, "Cast/Right/Rise") * AlphaOf(popup, "RightPanel"), 1);
    EXPECT_EQ(AlphaOf(popup, "LeftPanel"), 0);
}

TEST_F(DialoguePopupTest, ReplicasWithoutLinesOrASideNeverKeepItOpen) {
    Add({"btn_yes"}, SpeakerSide::None, Place::None);
    Add({}, SpeakerSide::Left, Place::Left);
    auto& popup = Open();
    for (int tap = 0; tap < 2; ++tap) {
        Game.Wait(0.5f);
        popup.NextReplicaButtonClick();
    }
    EXPECT_EQ(Finished, "talk");
    // The list must match exactly: the replica without a place reports once, the one without lines
    // reports nothing. Taking the errors out also leaves none behind.
    EXPECT_EQ(std::exchange(Game.Errors, {}),
              std::vector<std::string>{"Missing ActiveCharacter position for dialogue: talk; "});
}

}  // namespace
