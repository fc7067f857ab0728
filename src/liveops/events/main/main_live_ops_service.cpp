#include "liveops/events/main/main_live_ops_service.h"

#include <stdexcept>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "liveops/events/main/base_main_live_ops_processor.h"
#include "liveops/framework/i_live_opses_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/constants.h"
#include "save/sections/live_ops_data.h"

namespace game {

using namespace engine;

void MainLiveOpsService::LoadConfigs() {
    _metaConfigs.clear();
    for (const MainLiveOpsMetaConfig* meta : _configs.Get<MainLiveOpsMetaConfig>()) {
        if (!_metaConfigs.emplace(meta->LiveOpsType, meta).second)
            throw std::invalid_argument(Format("{0} is a second meta config of {1}", meta->Id, meta->LiveOpsType));
    }
    for (const MainLiveOpsConfig* event : _configs.Get<MainLiveOpsConfig>()) {
        if (!IsMainLiveOps(event->Type))
            LogError(Format("Not found Main live ops meta data of type {0}. ID: {1}", event->Type, event->Id));
    }
}

BaseMainLiveOpsProcessor* MainLiveOpsService::Current() const {
    if (_current && _current->IsRunning()) return _current;
    _current = nullptr;
    if (!_save.Data.Get()) return nullptr;
    for (const auto& record : _save.Data->LiveOpsesData) {
        auto* event = _liveOpses->TryGetProcessor<BaseMainLiveOpsProcessor>(record->ID);
        if (!event || !IsMainLiveOps(event->Config().Type)) continue;
        bool isClosing = record->Status == LiveOpsStatus::LastShow || record->Status == LiveOpsStatus::WaitingLastShow;
        if (event->IsRunning() || isClosing) return _current = event;
    }
    return nullptr;
}

IMainLiveOpsProcessor* MainLiveOpsService::TryGetMainLiveOpsProcessor() { return Current(); }

std::string MainLiveOpsService::GetMainLiveOpsPrefix() const {
    const BaseMainLiveOpsProcessor* event = Current();
    return event ? _metaConfigs.at(event->Config().Type)->EntityPrefix : std::string();
}

std::string MainLiveOpsService::GetMainLiveOpsAnalytics() const {
    const BaseMainLiveOpsProcessor* event = Current();
    return event ? _metaConfigs.at(event->Config().Type)->AnalyticsKey : "UNKNOWN_LIVEOPS";
}

std::string MainLiveOpsService::GetMainLiveOpsCurrencyID() {
    if (const BaseMainLiveOpsProcessor* event = Current()) return _lastCurrencyID = event->EventCurrencyID();
    if (_lastCurrencyID.empty()) {
        LogError("Not found active Main LiveOps to give LO Currency. Using soft as temp fix");
        return Constants::kSoftCurrencyId;
    }
    LogError(Format("Not found active Main LiveOps to give LO Currency. Using last LO currency ({0}) as fix",
                    _lastCurrencyID));
    return _lastCurrencyID;
}

}  // namespace game
