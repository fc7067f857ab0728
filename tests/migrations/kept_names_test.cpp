#include <gtest/gtest.h>

#include <set>

#include "engine/json/json.h"
#include "engine/json/record_json.h"
#include "engine/strings/format.h"
#include "save/game_state/game_state_loader.h"
#include "save/game_state/persistent_game_state_data.h"
#include "save/store/i_data_saver.h"
#include "save/store/i_save_data_repository.h"
#include "save/store/save_text.h"
#include "support/game/game_run.h"
#include "support/temporary_folder.h"

namespace game {
namespace {

using namespace engine;

void CollectNames(const std::string& name, const Json& value, std::set<std::string>& names) {
    names.insert(name);
    if (value.IsList()) {
        for (const Json& each : value.AsList()) CollectNames(name, each, names);
    } else if (value.IsObject()) {
        for (const auto& [member, each] : value.AsObject()) CollectNames(Format("{0}.{1}", name, member), each, names);
    }
}

// Of all sections and members, such as "Settings.IsSoundOn".
std::set<std::string> NamesIn(const SaveSections& sections) {
    std::set<std::string> names;
    for (const auto& [key, section] : sections) CollectNames(key, Json::Parse(section), names);
    return names;
}

// Reading skips names that it doesn't know. So one that is gone was changed without a migration step, and players lose
// what it held.
TEST(StoredSave, KeepsAllNames) {
    for (const auto& save : std::filesystem::directory_iterator("tests/saves")) {
        if (!save.is_directory()) continue;
        TemporaryFolder data;
        std::filesystem::copy(save.path(), data.Path(), std::filesystem::copy_options::recursive);
        GameRun run({.DataFolder = data.Path()});
        auto& saver = run.Get<IDataSaver>();
        auto sections = [&run] { return ReadSaveText(run.Get<ISaveDataRepository>().Data()); };
        saver.LoadAsync().Forget();
        const SaveSections before = sections();
        // The levels can't be saved without the game scene.
        saver.RemoveProvider(run.Get<GameStateLoader>());
        saver.SaveAsync().Forget();
        SaveSections after = sections();
        after[GameStateLoader::kKey] = ToJson(FromJson<PersistentGameStates>(before.At(GameStateLoader::kKey)));

        EXPECT_EQ(run.Errors, std::vector<std::string>());
        const std::set<std::string> kept = NamesIn(after);
        for (const std::string& name : NamesIn(before)) EXPECT_TRUE(kept.contains(name)) << name << " of " << save.path();
    }
}

}  // namespace
}  // namespace game
