#include "liveops/events/mini/mini_live_ops_service.h"

#include "engine/log/log.h"
#include "liveops/events/mini/i_mini_live_ops_presenter.h"

namespace game {

using namespace engine;

void MiniLiveOpsService::ShowPopup(const std::string& id) {
    if (!IsActive(id)) return LogError("[MiniLiveOps] Cannot show popup for MLLR with id " + id);
    _presenter->QueueWindow(*TryGetProcessor(id));
}

bool MiniLiveOpsService::CountsAsActive(const MiniLiveOpsProcessor& event) const {
    return event.IsPlayable() || event.Data().Status == LiveOpsStatus::LastShow;
}

}  // namespace game
