/*
 * Adds a small second level to a game's content and moves a running game to it. WriteSecondLevel
 * makes the config records, the layout, the view, the tutorial settings and the camera settings,
 * and must be called before the game loads them. SwitchLevel then saves the level being left,
 * changes the level id wherever it is held, and starts the application part again.
 */
#include "support/second_level.h"

#include "engine/strings/format.h"
#include "save/game_state/i_game_state_loader.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/player_data.h"
#include "save/store/i_data_saver.h"
#include "simulation/game_state.h"
#include "startup/application_entry.h"
#include "support/game/game_run.h"
#include "support/shipped_config.h"
#include "support/temporary_folder.h"

using namespace engine;
using namespace game;

namespace {

// The id MeadowLevel ties these records to the layout, view and camera below and to the file
// names, and it must equal kSecondLevel. Whoever renames the level has to change all of them.
constexpr char kSecondLevelRecords[] = R"([
{"$type": "MapLevelConfig", "Id": "MapLevel_Meadow", "LevelType": "Main", "LevelId": "MeadowLevel", "EnergyId": "MainEnergy",
 "WorkerCount": 2, "Title": "map_main", "IconPath": "icons/map_main", "InactiveIconPath": "icons/map_main"},
{"$type": "ResourcesLevelAreaConfig", "Id": "MeadowArea", "LevelId": "MeadowLevel", "Index": 1, "AreaUnlockType": "Resources"},
{"$type": "PlayerLevelConfig", "Id": "PlayerLevel_Meadow_1", "LevelId": "MeadowLevel", "Level": 1, "Experience": 999999,
 "MaxEnergy": 40}
])";

// Format puts the rows in place of {0}, so the text must not have other braces.
constexpr char kSecondLevelLayout[] = R"(<LevelLayout Id="MeadowLevel" Template="Levels/MeadowLevel">
    <Legend> <Ground key="1" AreaIndex="1"/> </Legend> <Rows>{0}</Rows>
    <Areas> <Area AreaIndex="1" StartingPositions="6 6"/> </Areas> <Items> <Item Id="berry_1" At="0 0"/> </Items>
    <CameraBorders BorderPoints="-9 -23; -9 23; 47 23; 47 -23" HardBorderPoints="-12 -26; -12 26; 50 26; 50 -26"/>
</LevelLayout>)";

constexpr char kSecondLevelView[] = R"(<Object name="MeadowLevel">
    <LevelView _grid="#Grid" _tilemap="#Grid" _cellsRoot="#Cells" _areasRoot="#Areas"/>
    <Object name="Grid"> <Grid/> <Tilemap/> </Object> <Object name="Cells"/> <Object name="Areas"/>
</Object>)";

constexpr char kSecondLevelCamera[] =
    R"(<Level Id="MeadowLevel"><Settings ZoomProgressType="Level" DefaultPosition="20 0">
    <ZoomParameters> <Zoom Value="1" DefaultZoom="16" MinZoom="9" MaxZoom="22"/> </ZoomParameters> </Settings></Level>)";

}  // namespace

void WriteSecondLevel(TemporaryFolder& content, std::string_view extraRecords) {
    // The extra records must be a JSON list. They join the level's own records, so both go through
    // the same conversion.
    Json records = Json::Parse(kSecondLevelRecords), extras = Json::Parse(extraRecords);
    for (const Json& record : extras.AsList()) records.AsList().push_back(record);
    content.Write(std::string(kConfigBlobPath) + ".bin",
                  ConfigSerializer::Serialize(ShippedConfigWith(records.ToText())));

    std::string rows;
    // Each 1 is the key from the legend, so all 196 cells are ground of area 1.
    for (int row = 0; row < 14; ++row) rows += "<Row>1 1 1 1 1 1 1 1 1 1 1 1 1 1</Row>";
    content.Write("settings/LevelLayout/MeadowLevel.xml", Format(kSecondLevelLayout, rows));
    content.Write("templates/Levels/MeadowLevel.xml", kSecondLevelView);
    content.Write("settings/TutorialSettings/MeadowLevel.xml", "<TutorialSettings MapID='MeadowLevel'/>");

    // The camera settings of all levels share one file. The shipped text is therefore kept, and
    // the new level goes in just before the closing tag. Without that tag, insert throws.
    std::string cameras = Resources::Current().Read("settings/CameraMapLevelSettings", ".xml").value();
    cameras.insert(cameras.find("</MapLevelSettings>"), kSecondLevelCamera);
    content.Write("settings/CameraMapLevelSettings.xml", cameras);
}

void SwitchLevel(GameRun& run, const std::string& levelId) {
    // Marks the state as changed so that the frames save the old level while the ids still point
    // to it.
    run.Get<GameState>().IsDirty = true;
    run.Frames(2);
    // The player's data, the map section and the loader each hold the level separately. All three
    // must agree before Init, or the game would mix two levels.
    run.Get<PlayerDataProvider>().Data->MapLevelId = levelId;
    run.Get<MapLevelDataProvider>().SetLevel(levelId);
    run.Get<IGameStateLoader>().SetLevel(levelId);
    // Releases the old level's parts before Init builds the new ones. Neither task is awaited; the
    // frames at the end carry them on.
    run.Get<ApplicationEntry>().Release().Forget();
    run.Get<ApplicationEntry>().Init().Forget();
    run.Get<GameState>().IsDirty = true;
    run.Frames(3);
}
