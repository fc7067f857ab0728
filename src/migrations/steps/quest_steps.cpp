/*
 * Renames quests in old saves and gathers scattered news into one section. RenameCharacterQuests
 * works on a typed copy that it must write back, while RenameFogQuests edits the Json in place.
 * GatherNews empties the old lists through TakeIds and files their ids through TakeNews.
 */
#include <algorithm>

#include "migrations/old_save.h"
#include "migrations/steps/steps.h"
#include "save/sections/news_data.h"
#include "save/sections/quests_data.h"

using namespace engine;

namespace game::migration {
namespace {

struct QuestRename {
    std::string_view OldId;
    std::string_view NewId;
};

// The old ids are matched literally, including the spelling "Qeust". Some numbers change places:
// Nessie's quest 1 becomes 2 and 2 becomes 1. No new id is also an old one here, so the order of
// the rows doesn't matter.
constexpr QuestRename kCharacterQuests[] = {
    {"PQ_GetBoyCharacter", "PQ_GetBoy"},
    {"PQ_ExtraBoyQeust1", "PQ_ExtraBoyCharacterQuest2"},
    {"PQ_ExtraBoyQuest1", "PQ_ExtraBoyCharacterQuest1"},
    {"PQ_ExtraNessieQuest1", "PQ_ExtraNessieCharacterQuest2"},
    {"PQ_ExtraNessieQuest2", "PQ_ExtraNessieCharacterQuest1"},
    {"PQ_ExtraBigfootQuest1", "PQ_ExtraBigfootCharacterQuest2"},
    {"PQ_ExtraBigfootQuest3", "PQ_ExtraBigfootCharacterQuest1"},
};

constexpr QuestRename kFogQuests[] = {
    {"PQ_ClearFog8-9", "PQ_ClearFog7-8"},     {"PQ_ClearFog10-11", "PQ_ClearFog9-10"},
    {"PQ_ClearFog13-14", "PQ_ClearFog11-12"}, {"PQ_ClearFog14-15", "PQ_ClearFog13-14"},
    {"PQ_ClearFog16-17", "PQ_ClearFog15-16"}, {"PQ_ClearFog18-19", "PQ_ClearFog17-18"},
};

// Must run only once, because one of the new ids is also an old one.
void RenameFogQuest(Json& id) {
    // One lookup per call: "PQ_ClearFog14-15" becomes "PQ_ClearFog13-14" and stops there, although
    // that id has a row of its own leading to "PQ_ClearFog11-12".
    auto rename = std::ranges::find_if(kFogQuests, [&](const QuestRename& r) { return id == r.OldId; });
    if (rename != std::end(kFogQuests)) id = rename->NewId;
}

std::string MapOfQuest(std::string_view id) {
    if (id.starts_with("q_cloud_")) return "StableLevel";
    return id.starts_with("q_reef_") ? "ArchivesLevel" : "MainLevel";
}

// Moves the ids out of the save: they are copied first, then the member is removed. If the member
// is absent or isn't a list, the result is empty and nothing is removed.
std::vector<std::string> TakeIds(Json& owner, std::string_view member) {
    std::vector<std::string> ids;
    const Json* list = owner.Find(member);
    if (!list || !list->IsList()) return ids;
    for (const Json& id : list->AsList()) ids.push_back(id.AsText());
    owner.AsObject().Remove(member);
    return ids;
}

// Only untold ids become news, and unheard merely sets their flag. With untold a, b and unheard b,
// c, a gets IsPrizeSeen false, b gets true, and c is not added. An empty levelId means that the
// map follows from each quest's id.
void TakeNews(NewsData& news, NewsKind kind, const std::string& levelId, std::span<const std::string> untold,
              std::span<const std::string> unheard) {
    for (const std::string& id : untold) {
        news.Add(kind, id, levelId.empty() ? MapOfQuest(id) : levelId);
        news.Find(kind, id)->IsPrizeSeen = std::ranges::count(unheard, id) > 0;
    }
}

}  // namespace

bool RenameCharacterQuests(OldSave& save) {
    QuestsDataProvider quests;
    if (!save.Read(quests)) return false;
    ProgressQuestData& progress = quests.Data->ProgressData;
    for (auto [oldId, newId] : kCharacterQuests) {
        for (const auto& quest : progress.ActiveQuests) {
            if (quest->ID == oldId) quest->ID = newId;
        }
        // Active and finished quests are both renamed, so that the two lists keep using the same
        // ids.
        auto finished = std::ranges::find(progress.FinishedQuestIDs, oldId);
        if (finished != progress.FinishedQuestIDs.end()) *finished = newId;
    }
    save.Write(quests);
    return true;
}

bool RenameFogQuests(OldSave& save) {
    Json* quests = save.Section("Quests");
    if (!quests) return false;
    Json& progress = quests->At("ProgressData");
    for (Json& quest : progress.At("ActiveQuests").AsList()) RenameFogQuest(quest.At("ID"));
    for (Json& id : progress.At("FinishedQuestIDs").AsList()) RenameFogQuest(id);
    return true;
}

// Quests and the finds on event islands had separate lists of news.
bool GatherNews(OldSave& save) {
    NewsDataProvider news;
    NewsData& data = news.Data.GetOrCreate();
    // Both sources are optional: an absent section is skipped and doesn't end the step.
    Json* quests = save.Find("Quests");
    if (Json* progress = quests ? quests->Find("ProgressData") : nullptr) {
        const auto untold = TakeIds(*progress, "UntoldQuestIDs"), unheard = TakeIds(*progress, "UnheardQuestIDs");
        TakeNews(data, NewsKind::Quest, "", untold, unheard);
    }
    Json* expeditions = save.Find("Expeditions");
    Json* islands = expeditions ? expeditions->Find("VisualData") : nullptr;
    if (islands && islands->IsList()) {
        for (Json& island : islands->AsList()) {
            const auto untold = TakeIds(island, "UntoldFinds"), unheard = TakeIds(island, "UnheardFinds");
            const char* levelId = island.At("ID") == "expedition_reef" ? "ArchivesLevel" : "StableLevel";
            TakeNews(data, NewsKind::Find, levelId, untold, unheard);
        }
    }
    // Without any untold news no section is written and the result is false.
    if (data.Untold.empty()) return false;
    save.Write(news);
    return true;
}

}  // namespace game::migration
