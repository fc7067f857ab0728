#include "liveops/islands/expeditions/expeditions_service.h"

#include <string>

#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/islands/expeditions/expedition_commands.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/island_configs.h"

namespace game {

using namespace engine;

ExpeditionsService::ExpeditionsService(ExpeditionsDataProvider& section, ICommandsProcessor& commands,
                                       IConfigManager& configs, IEventRouter& events)
    : _section(section), _commands(commands), _configs(configs) {
    events.Get<LiveOpsActivatedEvent>()
        .Subscribe([this](const std::string& id) { OnLiveOpsActivated(id); })
        .AddTo(_subscriptions);
}

void ExpeditionsService::UpdateExpeditions() {
    for (const LiveOpsIslandConfig* island : _configs.Get<LiveOpsIslandConfig>()) {
        if (!_section.Data->Find(island->ExpeditionID))
            _commands.Execute(AddExpeditionCommand{island->ExpeditionID}).Forget();
    }
}

void ExpeditionsService::OnLiveOpsActivated(std::string_view liveOpsId) {
    const auto* island = dynamic_cast<const LiveOpsIslandConfig*>(_configs.Get(liveOpsId));
    const ExpeditionData* record = island ? _section.Data->Find(island->ExpeditionID) : nullptr;
    if (!record) return;
    if (!record->WasPlayed) _commands.Execute(SetIslandWasPlayedCommand{record->ID}).Forget();
    if (record->IsCompleted) _commands.Execute(SetIslandUseAlternativeMainRewardCommand{record->ID}).Forget();
}

}  // namespace game
