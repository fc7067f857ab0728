#include <gtest/gtest.h>

#include "content_checks.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "support/engine_fixture.h"

using namespace engine;
using namespace game;

namespace {

using TutorialRulesTest = EngineTest;

TEST_F(TutorialRulesTest, EachMistakeOfAnAuthorIsNamedWithItsPlace) {
    const std::string kOfQuest = "</Steps><Triggers><QuestLessonTrigger QuestID='q_01_bush'/></Triggers><Steps>";
    const std::pair<std::string, std::string> cases[] = {
        {"<EmptyAction stageID='s'/>", ""},
        {"<EmptyAction/>", "T.xml:1: EmptyAction is the first step"},
        {"<Nonsense/>", "T.xml:1: there is no action Nonsense"},
        {"<WaitTimeAction stageID='s' seconds='1'/>", "WaitTimeAction has no field seconds"},
        {"<WaitTimeAction stageID='s' duration='soon'/>", "\"soon\" does not fit duration"},
        {"<EmptyAction stageID='s' next='lost'/>", "leads to no step"},
        {"<EmptyAction stageID='s' next='end'/><EmptyAction/>", "is never reached"},
        {"<EmptyAction stageID='s'/><EmptyAction stageID='s'/>", "Stage s of"},
        {"<EmptyAction name='a' stageID='s'/><EmptyAction next='a'/>", "loop that never waits"},
        {"<EmptyAction stageID='s' next='a; b'/><EmptyAction name='a' stageID='a' next='end'/><EmptyAction name='b'/>",
         "a restart would lose"},
        {"<EmptyAction stageID='s'><Beside><WaitForMergeAction/></Beside></EmptyAction>", "may outlast the last step"},
        {"<EmptyAction stageID='s'><Beside><WaitForMergeAction/></Beside></EmptyAction><EndOtherStepsAction/>", ""},
        {"<LockInputAction stageID='s'/><HasEnoughLevelAction/><UnlockInputAction/>",
         "on a road without UnlockInputAction"},
        {"<LockInputAction stageID='s'/><HasEnoughLevelAction onFail='next'/><UnlockInputAction/>", ""},
        {"<EmptyAction stageID='s' next='a; b'/><LockInputAction name='a'/><WaitForMergeAction/>"
         "<UnlockInputAction next='end'/><WaitForMergeAction name='b'/><EndOtherStepsAction/>",
         "on a road without UnlockInputAction"},
        {"<SetInputStateAction stageID='s'/><SetInputStateAction/>", "SetInputStateAction outlives"},
        {"<AnalyticsEventAction stageID='s'/><EmptyAction/>", "always fails"},
        {"<HasCustomDataAction stageID='s'/>", "may wait for ever"},
        {"<WaitForTurnAction stageID='s'/><ShowDialogAction _dialogID='dlg_TBLS'/><WaitUntilIgnoredAction/>"
         "<HideDialogAction/>",
         ""},
        {"<WaitForTurnAction stageID='s'/><ShowDialogAction _dialogID='dlg_TBLS'/><WaitForMergeAction/>"
         "<HideDialogAction/>",
         "WaitForMergeAction holds whoever plays on"},
        {"<WaitForTurnAction stageID='s'/><WaitForMergeAction next='end'/>", "holds whoever plays on"},
        {"<WaitForTurnAction stageID='s'/><EndMainTutorialAction/><WaitForMergeAction next='end'/>", ""},
        {"<WaitForTurnAction stageID='s'/><WaitTimeAction name='again' duration='0.5'/><CheckGiftInSightAction "
         "onFail='again'/>",
         "holds whoever plays on"},
        {"<WaitForTurnAction stageID='s' next='a; b'/><WaitForMergeAction name='a' next='c'/>"
         "<WaitUntilIgnoredAction name='b' next='c'/><EndOtherStepsAction name='c'/><WaitForMergeAction next='end'/>",
         "holds whoever plays on"},
        {"<WaitForTurnAction stageID='s'/><ShowDialogAction name='again' "
         "_dialogID='dlg_TBLS'/><WaitUntilIgnoredAction/>"
         "<WaitTimeAction duration='1' next='again; done'/><HideDialogAction name='done'/>",
         "ShowDialogAction comes though he has passed the lesson over"},
        {"<WaitForTurnAction stageID='s'/><ShowDialogAction stageID='t' _dialogID='dlg_TBLS'/><HideDialogAction/>",
         "ShowDialogAction comes out of turn"},
        {"<WaitForTurnAction stageID='s'/><EndMainTutorialAction/><OpenWindowAction _windowName='HelpViewModel'/>",
         "OpenWindowAction comes out of turn"},
        {"<WaitForTurnAction stageID='s'/><ShowWorldMarkerAction/><HideMarkersFromSourceAction/>",
         "ShowWorldMarkerAction may point off the screen"},
        {"<EmptyAction stageID='s' next='a; b'/><WaitForMergeAction name='a' stageID='a' next='done'/>"
         "<WaitTimeAction name='b' stageID='b' duration='9'/><EndOtherStepsAction name='done'/>",
         "runs out while the player follows"},
        {"<WaitForTurnAction stageID='s'/><ShowDialogAction _dialogID='dlg_TBLS'/><WaitTimeAction duration='9'/>"
         "<HideDialogAction/>",
         "may cut short what is said"},
        {"<WaitForTurnAction stageID='s'/>" + kOfQuest, "its quest be done by then"},
        {"<WaitForTurnAction stageID='s'/><CheckQuestOpenAction/><HasCustomDataAction failOnMissingData='true'/>" +
             kOfQuest,
         "leaves him alone when it fails"},
        {"<WaitForEntityExistsAction stageID='s' entityID='SuperWorker'/>" + kOfQuest,
         "leaves him alone with the bubble"},
        {"<WaitForTurnAction stageID='s'/><CheckQuestOpenAction/><UnlockFreeEnergyAction/>" + kOfQuest,
         "gives again each time"},
        {"<WaitForEntityCreatedAction stageID='s' entityID='berry_99'/>", "no GameEntityConfig \"berry_99\""},
        {"<AddResourcesAction stageID='s'><resources><R ResourceID='Gold'/></resources></AddResourcesAction>",
         "\"Gold\""},
        {"<ShowQuestDialogAction stageID='s' dialogID='flower_1'/>", "no DialogueConfig"},
        {"<OpenWindowAction stageID='s' _windowName='Nobody'/>", "no class \"Nobody\""},
    };
    Faults unread;
    const ContentSources sources = ContentSources::Read("content", unread);
    auto expect = [&](const std::string& steps, const std::string& expected) {
        Content.Write("tutorials/T.xml", Format("<Tutorial><Steps>{0}</Steps></Tutorial>", steps));
        Faults faults;
        CheckTutorials(sources, faults);
        const std::string all = Join(faults, "\n");
        EXPECT_TRUE(expected.empty() ? all.empty() : Contains(all, expected)) << steps << "\n" << all;
    };
    Content.Write("settings/TutorialSettings/Test.xml", "<TutorialSettings MapID='Test' Tutorials='T'/>");
    for (const auto& [steps, expected] : cases) expect(steps, expected);

    Content.Write("settings/TutorialSettings/Test.xml", "<TutorialSettings MapID='FindTutorials' Tutorials='T'/>");
    expect("<WaitForAnotherTutorialCompletionAction/>", "keeps the main role");
    expect("<WaitForAnotherTutorialCompletionAction/><EndMainTutorialAction/>", "");
    const std::string kHand =
        "<ShowUIMarkerAction _windowType='GameUIViewModel' _elementName='Energy' next='{0}'/>"
        "<WaitWindowOpenedAction name='a' next='c'/><WaitUntilIgnoredAction name='b' next='c'/>"
        "<EndOtherStepsAction name='c'/><HideMarkersFromSourceAction/>";
    expect(Format(kHand, "a; b"), "");
    expect(Format(kHand, "a"), "WaitWindowOpenedAction holds whoever plays on");
}

}  // namespace
