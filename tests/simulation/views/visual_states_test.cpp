#include <cstdlib>

#include "engine/graphics/graphics.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/render/bitmap.h"
#include "simulation/views/visual_of.h"
#include "support/game_fixture.h"

using namespace engine;
using namespace game;

// With PICTURES=folder, the test also writes them side by side, in the order of the table.
TEST(VisualStatesTest, MaterialFollowsAvailabilityActivityAndVisualState) {
    using enum ObjectAvailability;
    struct Case {
        ObjectAvailability Availability;
        bool IsActive;
        VisualState State;
        std::string_view Material;
    };
    const Case cases[] = {
        {Available, true, VisualState::Normal, "Default"},    {Available, true, VisualState::Lighter, "Lighter"},
        {Available, true, VisualState::Grey, "Grey"},         {Available, true, VisualState::Locked, "Incorrect"},
        {Available, false, VisualState::Normal, "Disabled"},  {Available, false, VisualState::Lighter, "Lighter"},
        {Obstructed, true, VisualState::Normal, "Default"},   {Locked, true, VisualState::Lighter, "Blocked"},
        {Hidden, true, VisualState::Lighter, "Inaccessible"},
    };
    const char* folder = std::getenv("PICTURES");
    TemporaryFolder data;
    GameRun run({.DataFolder = data.Path(), .Output = folder ? Display::Hidden : Display::None});
    run.Load();
    ClearBoard(run);

    for (int i = 0; const Case& one : cases) {
        EntityPtr entity = PutEntity(run, {9 - i / 3 * 2, 4 + i % 3 * 2}, "berry_3");
        entity->SetAvailability(one.Availability);
        entity->IsActive = one.IsActive;
        EntityViewVisual& visual = *VisualOf(*entity);
        visual.ActiveVisualState = visual.DisabledVisualState = VisualState::Grey;
        (one.IsActive ? visual.ActiveVisualState : visual.DisabledVisualState) = one.State;
        visual.UpdateData();
        EXPECT_EQ(visual.MainRenderer->Material.Name(), one.Material) << i;
        ++i;
    }
    if (folder) Graphics::Current().Capture().WritePng(std::string(folder) + "/visual_states.png");
}
