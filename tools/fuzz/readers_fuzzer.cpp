// Feeds the readers of files that come from outside. They may refuse an input; they must not crash, and what they have
// taken they must be able to write and take again.
//
// The first byte says what follows: 'C' a config blob, 'T' a texts file, 'S' a whole save text, 'K' the cache of
// downloaded records, 'R' one record as the server sends it, 'L' the older server's answer; any other is the version of
// a save whose sections stand one a line, so that a change reaches into a section: Player={"Level":1}
#include <cstdlib>

#include "engine/container/container.h"
#include "engine/json/record_json.h"
#include "engine/log/log.h"
#include "engine/strings/strings.h"
#include "framework/loggers/logger_installer.h"
#include "framework/loggers/named_simple_logger.h"
#include "migrations/migrations_installer.h"
#include "net/configs/local_config_source.h"
#include "save/config/config_format.h"
#include "save/config/config_manager.h"
#include "save/config/config_serializer.h"
#include "save/game_state/persistent_game_state_data.h"
#include "save/sections/bonus_energy_data.h"
#include "save/sections/harbor_data.h"
#include "save/sections/live_ops_data.h"
#include "save/sections/obsolete_data.h"
#include "save/sections/offers_data.h"
#include "save/sections/player_data.h"
#include "save/sections/quests_data.h"
#include "save/sections/tutorial_data.h"
#include "save/store/i_migration_strategy.h"
#include "save/store/save_text.h"
#include "support/legacy_server/config_patcher.h"
#include "ui/localization/localization_serializer.h"

using namespace engine;
using namespace game;

namespace {

// Tries an input. `rewrite` reads a text and writes it again.
void Try(std::string_view input, const std::function<std::string(std::string_view)>& rewrite) {
    std::string written;
    try {
        written = rewrite(input);
    } catch (const std::exception&) {
        return;
    }
    if (rewrite(written) != written) std::abort();
}

template <class... Providers>
void TrySections(const SaveSections& sections) {
    auto trySection = [&sections](auto provider) {
        const std::string* section = sections.Find(provider.Key());
        if (!section) return;
        Try(*section, [&provider](std::string_view json) {
            provider.SetData(json);
            return provider.GetData();
        });
    };
    (trySection(Providers()), ...);
}

Container& Migrations() {
    static Container container;
    [[maybe_unused]] static bool isReady = [] {
        SetLogToConsole(false);
        InstallLoggers(container, LogLevel::Error);
        InstallMigrations(container);
        return true;
    }();
    return container;
}

void TrySave(int version, std::string_view lines) {
    SaveSections sections;
    for (const std::string& line : Split(lines, '\n')) {
        if (size_t end = line.find('='); end != line.npos) sections[line.substr(0, end)] = line.substr(end + 1);
    }
    try {
        std::string save = WriteSaveText(sections);
        // Runs only a few steps before today's readers, since the whole chain would take too much time.
        for (IMigrationStrategy& step : Migrations().ResolveAll<IMigrationStrategy>()) {
            if (step.FromVersion() >= version && step.FromVersion() < version + 3) save = step.Migrate(save);
        }
        sections = ReadSaveText(save);
    } catch (const std::exception&) {
        return;
    }
    TrySections<PlayerDataProvider, BonusEnergyDataProvider, QuestsDataProvider, HarborDataProvider,
                TutorialDataProvider, LiveOpsDataProvider, OffersDataProvider, ObsoleteDataProvider>(sections);
    if (const std::string* levels = sections.Find("GameStates")) {
        Try(*levels, [](std::string_view json) { return ToJson(FromJson<PersistentGameStates>(json)); });
    }
}

ISimpleLogger& Quiet() {
    static NamedSimpleLogger logger("ConfigManager", LogLevel::Error, LogLevel::Error);
    return logger;
}

std::string RewriteCache(std::string_view text) {
    auto cache = FromJson<CachedData>(text);
    cache._json = ConfigFormat().WriteJson(cache.GetContent());
    return ToJson(cache, kConfigJson);
}

std::string RewriteRecord(std::string_view json) {
    auto record = ConfigFormat::ReadRecord(json);
    ConfigManager manager(Quiet());
    manager.Load(ConfigSerializer::Serialize({record}), "");
    return Json::Parse(ConfigFormat().WriteJson({record})).AsList().at(0).ToText();
}

std::string RewriteAnswer(std::string_view text) {
    auto delta = support::DownloadConfig::Read(Json::Parse(text), ConfigFormat());
    Json answer = Json::Object();
    answer["epoch"] = delta.epoch;
    answer["deletedEntitiesUuids"] = Json::List(delta.deletedEntitiesUuids.begin(), delta.deletedEntitiesUuids.end());
    answer["newEntities"] = Json::Parse(ConfigFormat().WriteJson(delta.newEntities));
    return answer.ToText();
}

}  // namespace

extern "C" int LLVMFuzzerTestOneInput(const char* bytes, size_t size) {
    if (size == 0) return 0;
    std::string_view input(bytes + 1, size - 1);
    switch (bytes[0]) {
        case 'C':
            Try(input, [](auto blob) { return ConfigSerializer::Serialize(ConfigSerializer::Deserialize(blob)); });
            break;
        case 'T':
            Try(input,
                [](auto file) { return LocalizationSerializer::Serialize(LocalizationSerializer::Deserialize(file)); });
            break;
        case 'S': Try(input, [](auto save) { return WriteSaveText(ReadSaveText(save)); }); break;
        case 'K': Try(input, RewriteCache); break;
        case 'R': Try(input, RewriteRecord); break;
        case 'L': Try(input, RewriteAnswer); break;
        default: TrySave(bytes[0], input);
    }
    return 0;
}
