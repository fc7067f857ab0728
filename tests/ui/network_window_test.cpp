#include <gtest/gtest.h>

#include "engine/scene/object.h"
#include "engine/ui/widgets/label.h"
#include "startup/network/player_data_download_service.h"
#include "support/game/game_run.h"
#include "support/temporary_folder.h"
#include "ui/popups/error_network_popup_view_model.h"
#include "ui/windows/i_ui_manager.h"

using namespace engine;
using namespace game;

TEST(NetworkWindow, OpensOverTheLoadingScreenInTheDevicesLanguage) {
    TemporaryFolder data;
    GameRun run({.DataFolder = data.Path(), .Locale = "de_DE"});
    run.Get<PlayerDataDownloadService>().PlayerMustChoose();
    run.Frames(1);
    Object& window = run.Get<IUiManager>().InstanceOf<ErrorNetworkPopupViewModel>().Owner();
    EXPECT_TRUE(window.IsActive());
    EXPECT_EQ(window.FindBelow("Title")->Get<Label>()->Text, "Keine Verbindung");
}
