/*
 * Keeps the parameters that backtracers record in the quest save, in one entry created on first
 * use.
 */
#include "features/progression/quests/quest_backtrace.h"

#include <algorithm>

namespace game {

using namespace engine;

// Removes only the first match, since the same parameter may be recorded several times; an unknown
// one is ignored.
void QuestBacktrace::RemoveData(const std::string& parameter) {
    auto& parameters = GetOrCreateData().Parameters;
    if (auto found = std::ranges::find(parameters, parameter); found != parameters.end()) parameters.erase(found);
}

BacktraceData& QuestBacktrace::GetOrCreateData() {
    constexpr char kKey[] = "TQuest";  // saves contain this text for every kind
    auto& records = _quests.Data->ProgressData.BacktraceData;
    auto found = std::ranges::find(records, std::string_view(kKey), &BacktraceData::QuestType);
    return found != records.end() ? *found : records.emplace_back(BacktraceData{kKey, {}});
}

}  // namespace game
