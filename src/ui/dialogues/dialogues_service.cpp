/*
 * Builds a table from dialogue id to replica configs, and hands out the lists by reference.
 * LoadConfigs must run before the first lookup, or the id isn't found.
 */
#include "ui/dialogues/dialogues_service.h"

#include <stdexcept>

#include "save/config/i_config_manager.h"
#include "save/config/world/dialogue_configs.h"

namespace game {

void DialoguesService::LoadConfigs() {
    for (const DialogueConfig* dialogue : _configs.Get<DialogueConfig>()) {
        Replicas replicas;
        // A missing replica leaves no gap: of the ids a, b, c without b, index 1 is c.
        for (const std::string& id : dialogue->Replicas) {
            // The config manager logs missing replicas.
            if (const auto* replica = _configs.Get<DialogueReplicaConfig>(id)) replicas.push_back(replica);
        }
        _dialogues[dialogue->Id] = std::move(replicas);
    }
}

const Replicas& DialoguesService::GetDialogueData(const std::string& dialogueId) const {
    auto found = _dialogues.find(dialogueId);
    if (found == _dialogues.end()) throw std::out_of_range("there is no dialogue \"" + dialogueId + "\"");
    return found->second;
}

}  // namespace game
