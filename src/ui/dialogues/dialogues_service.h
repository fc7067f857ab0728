/*
 * Keeps each dialogue's replicas under its id, for the windows that show them. The lists hold
 * plain pointers and own nothing, so the configs must outlive them and their copies.
 */
#pragma once

#include <map>
#include <string>
#include <vector>

#include "save/config/i_config_requester.h"

namespace game {

class IConfigManager;
struct DialogueReplicaConfig;

// In speaking order.
using Replicas = std::vector<const DialogueReplicaConfig*>;

class DialoguesService : public IConfigRequester {
public:
    explicit DialoguesService(IConfigManager& configs) : _configs(configs) {}

    void LoadConfigs() override;
    // Throws std::out_of_range for an unknown id.
    const Replicas& GetDialogueData(const std::string& dialogueId) const;

private:
    IConfigManager& _configs;
    std::map<std::string, Replicas> _dialogues;
};

}  // namespace game
