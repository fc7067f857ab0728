#pragma once

#include <string_view>

#include "framework/disposables/disposable_collection.h"

namespace game {

class ExpeditionsDataProvider;
class ICommandsProcessor;
class IConfigManager;
class IEventRouter;

// Keeps what the player has reached on each event island, through all its runs.
class ExpeditionsService final {
public:
    ExpeditionsService(ExpeditionsDataProvider& section, ICommandsProcessor& commands, IConfigManager& configs,
                       IEventRouter& events);

    // Creates a record for every island in the calendar that has none.
    void UpdateExpeditions();

private:
    void OnLiveOpsActivated(std::string_view liveOpsId);

    ExpeditionsDataProvider& _section;
    ICommandsProcessor& _commands;
    const IConfigManager& _configs;
    DisposableCollection _subscriptions;
};

}  // namespace game
