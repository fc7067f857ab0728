#include <cstdio>
#include <stdexcept>

#include "features/progression/quests/quest_service.h"
#include "runner/scenario.h"
#include "support/game/habits/quest_habits.h"

using namespace game;

STEP("finish quests") {
    const std::string prefix = step.Word();
    auto& service = scenario.Run.Get<QuestService>();
    QuestList open;
    for (const QuestList* quests :
         {&service.ProgressQuests(), &service.DailyQuests(), &service.WeeklyQuests(), &service.BootcampQuests()}) {
        std::ranges::copy_if(*quests, std::back_inserter(open), [&](const QuestPtr& quest) {
            return !quest->IsFinished() && quest->Data->ID.starts_with(prefix);
        });
    }
    if (open.empty()) throw std::runtime_error("no open quest begins with " + prefix);
    for (const QuestPtr& quest : open) quest->AddProgress(quest->Target);
    scenario.Run.Frames(1);
}

STEP("weekly quest") {
    const std::string id = step.Word();
    auto& service = scenario.Run.Get<QuestService>();
    auto isIt = [&id](const QuestPtr& quest) { return quest->Data->ID == id; };
    if (std::ranges::none_of(service.WeeklyQuests(), isIt))
        service.StartQuest(service.CreateQuest(id, QuestType::Weekly));
}

STEP("quest leads") { std::fputs(scenario.Leads.ToText().c_str(), stdout); }

STEP("expect quests lead on") {
    Require(scenario.Leads.Lost().empty(), "\"Show me\" led nowhere from " + scenario.Leads.Lost());
}

STEP("claim quests") {
    CasualPlayer player(scenario.Run, scenario.Hands);
    TapAll(player, "Action/Claim");
}
