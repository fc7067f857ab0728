/*
 * Gives the beginners' quests level by level and restores them from the save until the final
 * reward has been received. AddQuests finds the highest level among the active quests and fills in
 * the levels up to the player's.
 */
#include "features/progression/quests/processors/bootcamp_quest_processor.h"

#include <algorithm>

#include "engine/strings/format.h"
#include "features/progression/quests/kinds/final_quests.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/quest_configs.h"
#include "save/constants.h"

namespace game {

using namespace engine;

std::vector<std::shared_ptr<QuestData>>& BootcampQuestProcessor::SavedQuests() const {
    return Ledger.Saved().BootcampData.ActiveQuests;
}

void BootcampQuestProcessor::SetConfigs() { _configs = Ledger.Context.Configs.Get<BootcampQuestConfig>(); }

void BootcampQuestProcessor::RestoreQuest(std::shared_ptr<QuestData> data) {
    if (!Ledger.Saved().BootcampData.FinalRewardReceived) QuestProcessor::RestoreQuest(std::move(data));
}

void BootcampQuestProcessor::AddQuests() {
    int lastGiven = 0;
    for (const QuestPtr& quest : ActiveQuests) lastGiven = std::max(lastGiven, BootcampLevelOf(*quest));
    // If the highest level given is 3 and the player is at 5, levels 4 and 5 are added. With no
    // active quests it starts at 1.
    for (int level = lastGiven + 1; level <= Ledger.PlayerLevel(); ++level) AddQuestsOfLevel(level);
}

void BootcampQuestProcessor::AddQuestsOfLevel(int level) {
    // Works on a copy, since erasing from the member would lose the configs of other levels.
    auto configs = _configs;
    std::erase_if(configs, [level](const BootcampQuestConfig* config) { return config->Level != level; });
    if (configs.empty()) return;
    const std::string finalId = Format("{0}_{1}", Constants::kQuestBootcampIDKey, level);
    for (const BootcampQuestConfig* config : configs) {
        // The final quest is skipped here and given after the loop, wherever it stands in the
        // configs.
        if (config->Id != finalId) GiveQuest(config->Id);
    }
    GiveQuest(finalId);
}

}  // namespace game
