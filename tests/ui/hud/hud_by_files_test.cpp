/*
 * Adds HUD buttons by writing templates into a folder, and checks which of them appear, in what
 * order, and that they leave the screen with the panels.
 */
#include "engine/scene/scenes.h"
#include "engine/ui/layout/frame.h"
#include "support/game_fixture.h"
#include "ui/hud/i_hud_panels.h"

namespace game {

using HudByFiles = GameTest;

TEST_F(HudByFiles, AButtonIsATemplateInAFolder) {
    auto write = [this](const std::string& file, const std::string& name, const std::string& more = "") {
        Content.Write("templates/Hud/Right/" + file + ".xml",
                      "<Object name='" + name + "' template='ui/round_button'>" + more + "</Object>");
    };
    write("002_second", "Second");
    write("001_first", "First");
    write("003_locked", "Locked", "<PanelStateController panelObject='.'/>");
    write("parts/loose", "Loose");
    // The files are written into a running game, so it is restarted to build the HUD with them.
    Game.Restart();

    EXPECT_FALSE(Player.Sees("Locked") || Player.Sees("Loose"));
    float first = Player.Find("First").Y;
    // The files' names set the order, not the order of writing: 001 stands above 002.
    EXPECT_GT(first, Player.Find("Second").Y);
    Get<IHudPanels>().HideAll();
    Game.Wait(1);
    EXPECT_GT(Player.Find("First").Y, first);
}

}  // namespace game
