// Runs the migration steps over a save file and prints what each of them changes. It writes no file.
//
//     migrate_save tests/migrations/saves/version_31.json 31
#include <algorithm>
#include <iostream>

#include "engine/container/container.h"
#include "engine/files/files.h"
#include "engine/json/json.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "framework/loggers/logger_installer.h"
#include "migrations/migrations_installer.h"
#include "save/store/i_migration_strategy.h"
#include "save/store/save_text.h"

using namespace engine;
using namespace game;

namespace {

// Declared early because it and the two functions for objects and lists call each other.
void PrintChanges(const std::string& path, const Json& before, const Json& after);

void Print(char sign, const std::string& path, const std::string& what) {
    std::cout << "    " << sign << ' ' << path << ": " << what << '\n';
}

// Goes through both objects: the first pass finds names that are gone, the second finds new ones
// and descends into those that both have.
void PrintObjectChanges(const std::string& path, const Json& before, const Json& after) {
    // The root has an empty path, so its names get no leading dot: "Level", then "Level.Count".
    auto pathOf = [&](const std::string& name) { return path.empty() ? name : path + "." + name; };
    for (const auto& [name, value] : before.AsObject()) {
        if (!after.Find(name)) Print('-', pathOf(name), value.ToText());
    }
    for (const auto& [name, value] : after.AsObject()) {
        const Json* old = before.Find(name);
        old ? PrintChanges(pathOf(name), *old, value) : Print('+', pathOf(name), value.ToText());
    }
}

// Lists of equal length are compared place by place. Otherwise the places no longer match, so only
// membership counts: [1, 2, 3] against [1, 3] prints just that 2 is gone, and a changed element
// appears once as removed and once as added.
void PrintListChanges(const std::string& path, const Json::List& before, const Json::List& after) {
    if (before.size() == after.size()) {
        for (size_t i = 0; i < before.size(); ++i) PrintChanges(Format("{0}[{1}]", path, i), before[i], after[i]);
        return;
    }
    for (const Json& element : before) {
        if (!std::ranges::count(after, element)) Print('-', path, element.ToText());
    }
    for (const Json& element : after) {
        if (!std::ranges::count(before, element)) Print('+', path, element.ToText());
    }
}

// Equal parts end the descent at once. Two objects or two lists are taken apart further; all else,
// such as a number that became a text, is printed whole as old -> new.
void PrintChanges(const std::string& path, const Json& before, const Json& after) {
    if (before == after) return;
    if (before.IsObject() && after.IsObject()) return PrintObjectChanges(path, before, after);
    if (before.IsList() && after.IsList()) return PrintListChanges(path, before.AsList(), after.AsList());
    Print('~', path, before.ToText() + " -> " + after.ToText());
}

// Parses each section of the save, so that changes are found inside the sections and not just in
// their texts.
Json Unpacked(std::string_view save) {
    Json::Object sections;
    for (const auto& [key, section] : ReadSaveText(save)) sections[key] = Json::Parse(section);
    return sections;
}

// Takes the save by value, because each step's result replaces it as the input of the next.
void Migrate(std::string save, int version) {
    // The console log is switched off and the hook prints the entries instead, so that they appear
    // indented below the step that caused them.
    SetLogToConsole(false);
    LogHook printLog([](const LogEntry& entry) { std::cout << "    ! " << entry.Text << '\n'; });
    Container container;
    InstallLoggers(container, LogLevel::Error);
    InstallMigrations(container);
    for (IMigrationStrategy& step : container.ResolveAll<IMigrationStrategy>()) {
        // The steps are passed once, in the order the container gives them. From version 31, a
        // step from 30 is skipped, one from 31 to 32 runs, and then one from 32 must come later in
        // the list to be found.
        if (step.FromVersion() != version) continue;
        std::cout << version << " -> " << step.ToVersion() << '\n';
        std::string migrated = step.Migrate(save);
        // Compares before the next line overwrites the old save.
        PrintChanges("", Unpacked(save), Unpacked(migrated));
        save = std::move(migrated);
        version = step.ToVersion();
    }
    std::cout << "The save arrives at version " << version << ".\n";
}

}  // namespace

int main(int argc, char** argv) {
    // A wrong number of arguments and an unreadable version both end in the usage text and status
    // 2. Failures while reading or migrating give 1.
    std::optional<int> version = argc == 3 ? ParseNumber<int>(argv[2]) : std::nullopt;
    if (!version) {
        std::cerr << "usage: migrate_save SAVE_FILE VERSION\n";
        return 2;
    }
    try {
        std::optional<std::string> save = ReadFile(argv[1]);
        if (!save) throw std::runtime_error("there is no such file");
        Migrate(std::move(*save), *version);
    } catch (const std::exception& error) {
        std::cerr << argv[1] << ": " << error.what() << '\n';
        return 1;
    }
}
