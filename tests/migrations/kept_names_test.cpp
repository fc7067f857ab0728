/*
 * Loads each stored save, saves it again and compares the names in the JSON before and after. The
 * names are collected once after loading has migrated the data and once after the game has written
 * its state back, so whatever is missing the second time was lost by the game's own types.
 */
#include <gtest/gtest.h>

#include <set>

#include "engine/json/json.h"
#include "engine/strings/format.h"
#include "save/store/i_data_saver.h"
#include "save/store/i_save_data_repository.h"
#include "save/store/save_text.h"
#include "simulation/game_state.h"
#include "support/game/game_run.h"
#include "support/temporary_folder.h"

namespace game {
namespace {

using namespace engine;

void CollectNames(const std::string& name, const Json& value, std::set<std::string>& names) {
    names.insert(name);
    if (value.IsList()) {
        for (const Json& each : value.AsList()) {
            const Json *key = each.Find("Key"), *held = each.Find("Value");
            const bool isPair = key && held;
            // The elements of a list share the list's name, so its length doesn't matter. Pairs of
            // Key and Value are a dictionary: a key "a" in "S.Map" gives "S.Map[a]", and the walk
            // goes on in the value.
            CollectNames(isPair ? Format("{0}[{1}]", name, key->ToText()) : name, isPair ? *held : each, names);
        }
    } else if (value.IsObject()) {
        const Json* type = value.Find("$type");
        // The type becomes part of the name, as in "S.Items<T>.Count", so that a member lost from
        // one type isn't hidden by the same member of another.
        const std::string owner = type ? Format("{0}<{1}>", name, type->ToText()) : name;
        for (const auto& [member, each] : value.AsObject()) CollectNames(Format("{0}.{1}", owner, member), each, names);
    }
}

// Of all sections, members and keys, such as "Settings.IsSoundOn".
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
        // The game works on a copy, as it writes to its data folder and the stored saves must stay
        // as they are.
        TemporaryFolder data;
        std::filesystem::copy(save.path(), data.Path(), std::filesystem::copy_options::recursive);
        GameRun run({.DataFolder = data.Path()});
        auto names = [&run] { return NamesIn(ReadSaveText(run.Get<ISaveDataRepository>().Data())); };
        run.Get<IDataSaver>().LoadAsync().Forget();
        const std::set<std::string> migrated = names();

        run.Load();
        auto& state = run.Get<GameState>();
        // Marks every entity as added so that all are written anew. Otherwise the names of
        // unchanged ones might just be left over from the old text.
        for (const EntityPtr& entity : state.Entities) state.DirtyStates.Add(entity, EntityDirtyState::Add);
        run.Get<IDataSaver>().SaveAsync().Forget();
        const std::set<std::string> kept = names();
        // Compares in one direction only: new names are welcome, lost ones are not.
        for (const std::string& name : migrated) EXPECT_TRUE(kept.contains(name)) << name << " of " << save.path();
        EXPECT_EQ(run.Errors, std::vector<std::string>());
    }
}

}  // namespace
}  // namespace game
