/*
 * Checks that tutorial speeches leave the buttons of the HUD free at several screen sizes. The
 * lines come from the tutorial files under content/tutorials, a path relative to the working
 * folder, and the test shows them one after another at the positions of the enum, in two locales.
 * After each line it compares the screen rectangles of the speech's buttons with those of the
 * HUD's.
 */
#include <filesystem>

#include "controllers/ui/dialogue_windows.h"
#include "engine/files/files.h"
#include "engine/graphics/graphics.h"
#include "engine/math/vector_text.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/button.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/game_state.h"
#include "support/game_fixture.h"
#include "ui/dialogues/small_dialogue_view_model.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/localization/i_localization_manager.h"
#include "ui/windows/i_ui_manager.h"

using namespace engine;
using namespace game;

namespace {

// All texts of the lessons.
std::vector<std::string> LinesOfLessons() {
    std::vector<std::string> lines;
    for (const auto& file : std::filesystem::directory_iterator("content/tutorials")) {
        // Cutting at the quotes leaves markup at even indices and attribute values at odd ones, so
        // the text before a value tells which attribute it belongs to. A file that can't be read
        // becomes empty text and adds no line.
        const std::vector<std::string> pieces = Split(ReadFile(file.path()).value_or(""), '"');
        for (size_t i = 1; i < pieces.size(); ++i) {
            // The space in front keeps out longer attribute names with the same ending.
            if (pieces[i - 1].ends_with(" _dialogID=")) lines.push_back(pieces[i]);
        }
    }
    return lines;
}

class SpeechPlacesTest : public GameTest {
protected:
    // With all buttons of the HUD.
    void SetUp() override {
        GameTest::SetUp();
        Get<MapLevelDataProvider>().Data->Level = 14;
        Get<GameState>().IsDirty = true;
        Game.Frames(1);
        Game.Restart();
        for (Game.Wait(2); Player.Sees("Close"); Game.Wait(2)) Player.Tap(Player.Find("Close"));
        // Longer frames keep the run short: with at least 40 lines, five screens and two locales,
        // Say runs 400 times or more for each position.
        Game.FrameOfWaits = 0.25f;
    }
    SmallDialogueViewModel& Speech() { return Get<IUiManager>().InstanceOf<SmallDialogueViewModel>(); }
    void Say(const std::string& line, TutorialDialoguePosition position) {
        Get<DialogueWindows>().ShowSmallDialogue(line, position, 0, TutorialDialogueHiddenPanels::None).Forget();
        Game.Wait(0.5f);  // until the speaker stands
    }
    // The buttons of the HUD that are below the speech.
    std::string Covered() {
        // A HUD button is named once for each speech button it touches, so an empty text means no
        // overlap.
        std::string covered;
        for (const Button* part : Speech().Owner().AllBelow<Button>()) {
            const Rect area = Frame::Of(part->Owner()).ScreenRect();
            for (const Button* button : Get<GameUIViewModel>().Owner().AllBelow<Button>()) {
                if (Frame::Of(button->Owner()).ScreenRect().Overlaps(area)) covered += button->Owner().Path() + " ";
            }
        }
        return covered;
    }
};

TEST_F(SpeechPlacesTest, NoLessonCoversAButtonOfTheHudOnAnyScreenAndATapSendsItAway) {
    const std::vector<std::string> lines = LinesOfLessons();
    EXPECT_GE(lines.size(), 40u);
    for (const Vector2Int screen : {Vector2Int{540, 960}, {1080, 2340}, {1200, 1600}, {1600, 1200}, {1600, 900}}) {
        Graphics::Current().SetScreenSize(screen);
        for (const EnumName& place : DescribeEnum(TutorialDialoguePosition())) {
            const auto position = static_cast<TutorialDialoguePosition>(place.Value);
            for (const char* locale : {"English", "DE"}) {
                Get<ILocalizationManager>().SetLocale(locale);
                for (const std::string& line : lines) {
                    Say(line, position);
                    EXPECT_EQ(Covered(), "") << Format("{0} in {1} at {2}, {3}", line, locale, place.Name, screen);
                }
            }
            // The speech of the last line is still up here, so closing by a tap is tested once per
            // position and screen.
            Player.Tap(Player.Find("Balloon"));
            EXPECT_FALSE(Speech().Owner().IsActive()) << place.Name;
        }
    }
}

}  // namespace
