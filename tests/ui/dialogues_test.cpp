/*
 * Drives the small dialogue window through its view model and reads the result from the labels and
 * objects below it. The fixture supplies one character with one skin and two replicas, which each
 * test hands to SetData together with a dialogue id and a place. The tests then follow the
 * replicas to the closing event, interrupt the writing of a sentence, and compare the window's
 * place on screen with the tutorial hint.
 */
#include "engine/strings/strings.h"
#include "engine/text/text_block.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/label.h"
#include "features/buildings/i_decorating_skin_service.h"
#include "framework/events/catalogue/ui_events.h"
#include "save/config/world/dialogue_configs.h"
#include "support/ui_fixture.h"
#include "ui/dialogues/small_dialogue_view_model.h"
#include "ui/popups/info_popups.h"

using namespace engine;
using namespace game;

namespace {

// Answers with the same skin for every dialogue. The id must equal the SkinId written in SetUp, or
// the character's icon can't be matched.
struct DefaultSkins : IDecoratingSkinService {
    std::string GetSkinIdForDialogue(std::string_view) const override { return "default"; }
};

class SmallDialogueTest : public UiTest {
protected:
    void SetUp() override {
        UiTest::SetUp();
        // The settings and the skin service are put in place before a test shows its first window.
        Content.Write("settings/DialogueSettings.xml", R"(<DialogueSettings> <CharactersData>
            <Character Id="fox"> <Skins> <Skin SkinId="default" Icon="icons/avatar_1"/> </Skins> </Character> </CharactersData> </DialogueSettings>)");
        Services.Bind<DefaultSkins>().As<IDecoratingSkinService>();
        first.LeftCharacter = second.LeftCharacter = "fox";
        first.Text = {"btn_yes"};
        second.Text = {"btn_back"};
    }

    // SetData receives the addresses of these, so they are members that last for the whole test
    // body.
    DialogueReplicaConfig first, second;
};

TEST_F(SmallDialogueTest, ShowsOneReplicaAtOnePlaceAndTellsOfItsEnd) {
    auto& window = Show<SmallDialogueViewModel>();
    // The second SetData replaces the first, though it uses another place: one label is left, and
    // it belongs to "welcome".
    window.SetData("other", {&second}, TutorialDialoguePosition::Center, 0);
    window.SetData("welcome", {&first, &second}, TutorialDialoguePosition::Top, 0);
    std::vector<Label*> labels = window.Owner().AllBelow<Label>();
    ASSERT_EQ(labels.size(), 1u);
    EXPECT_EQ(labels[0]->Text, "Yes");
    EXPECT_EQ(window.CharacterIcon->Name(), "icons/avatar_1");
    // The first call moves on to replica 1, "Back". The second asks for replica 2, which doesn't
    // exist: the text stays and the log names the dialogue and the index.
    window.ShowNextReplica();
    window.ShowNextReplica();
    EXPECT_EQ(labels[0]->Text, "Back");
    EXPECT_TRUE(Contains(Log.Take(), "welcome has no text for replica 2"));

    std::string finished;
    // Declared after the string that the handler writes to, so it is destroyed before it.
    DisposableCollection subscriptions;
    Get<IEventRouter>()
        .Get<DialogueFinishedEvent>()
        .Subscribe([&](std::string id) { finished = id; })
        .AddTo(subscriptions);
    window.Close();
    EXPECT_EQ(finished, "welcome");
}

// A window may hide a sentence while it is being written. Afterwards, the sentence is complete and stays long enough
// for a slow reader.
TEST_F(SmallDialogueTest, CanBeReadToItsEnd) {
    auto& window = Show<SmallDialogueViewModel>();
    first.Text = {"dlg_T_remove_1"};
    window.SetData("welcome", {&first}, TutorialDialoguePosition::Top, 0);
    Loop.RunFrame(0.05f);
    Object& place = *window.Owner().FindByPath("Top");
    // Switching the place off and on after one short frame interrupts the writing midway.
    place.SetActive(false);
    place.SetActive(true);
    Loop.RunFrame(0.05f);
    Label& label = *place.GetBelow<Label>();
    // The last character is the last to be written, so its full opacity stands for the whole
    // sentence.
    EXPECT_EQ(label.Block().Characters().back().Colors[0].A, 1);
    EXPECT_GT(window.ReadingTime(), 10);
}

TEST_F(SmallDialogueTest, LeavesInSightThatATapGoesOn) {
    Object& hint = Show<TutorialClickWindowViewModel>().Owner().GetBelow<Label>()->Owner();
    auto& window = Show<SmallDialogueViewModel>();
    window.SetData("welcome", {&first}, TutorialDialoguePosition::LeftBottom, 0);
    for (const char* part : {"LeftBottom/Speaker", "LeftBottom/Balloon"}) {
        Object* piece = window.Owner().FindByPath(part);
        // Stops the test before a null piece is dereferenced below.
        ASSERT_TRUE(piece) << part;
        EXPECT_FALSE(Frame::Of(*piece).ScreenRect().Overlaps(Frame::Of(hint).ScreenRect())) << part;
    }
}

}  // namespace
