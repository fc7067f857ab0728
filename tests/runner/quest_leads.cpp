#include "runner/quest_leads.h"

#include <algorithm>
#include <functional>
#include <utility>
#include <vector>

#include "engine/strings/format.h"
#include "features/progression/quests/quest_service.h"
#include "save/config/world/quest_configs.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"
#include "support/game/game_run.h"
#include "support/leads.h"

using namespace engine;
using namespace game;

namespace {

constexpr char kNowhere[] = "NOWHERE";

}  // namespace

void QuestLeads::Look(GameRun& run) {
    if (UtcNow() < _next) return;
    _next = UtcNow() + TimeSpan::FromSeconds(20);
    const auto& quests = run.Get<QuestService>();
    std::vector<const QuestList*> lists = {&quests.ProgressQuests()};
    // The others can be opened at home only.
    if (run.Get<MapLevelDataProvider>().Data->LevelId == Constants::kMainMap)
        lists.insert(lists.end(), {&quests.DailyQuests(), &quests.WeeklyQuests(), &quests.BootcampQuests()});
    for (const QuestList* list : lists) {
        for (const QuestPtr& quest : *list) {
            if (quest->IsFinished()) continue;
            const std::string lead = NameOf(LeadOf(*quest));
            ++_answers[Format("{0} ({1})", quest->Config->Id, quest->Config->Class)][lead.empty() ? kNowhere : lead];
        }
    }
}

std::string QuestLeads::ToText() const {
    std::string text;
    for (const auto& [quest, answers] : _answers) {
        std::vector<std::pair<int, std::string>> byCount;
        for (const auto& [lead, count] : answers) byCount.emplace_back(count, lead);
        std::ranges::sort(byCount, std::greater());
        std::string line;
        for (const auto& [count, lead] : byCount) line += Format("{0}{1} {2}", line.empty() ? "" : ", ", lead, count);
        text += Format("   {0}: {1}\n", quest, line);
    }
    return text;
}

std::string QuestLeads::Lost() const {
    std::string lost;
    for (const auto& [quest, answers] : _answers) {
        if (answers.contains(kNowhere)) lost += (lost.empty() ? "" : ", ") + quest;
    }
    return lost;
}
