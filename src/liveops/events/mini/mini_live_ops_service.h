#pragma once

#include "liveops/events/mini/mini_live_ops_processor.h"
#include "liveops/framework/base_live_ops_service.h"

namespace game {

class MiniLiveOpsService final : public BaseLiveOpsService<MiniLiveOpsProcessor, LiveOpsType::MiniLiveOps> {
public:
    MiniLiveOpsService(engine::Container& container, engine::Lazy<IMiniLiveOpsPresenter> presenter)
        : BaseLiveOpsService(container), _presenter(presenter) {}

    void ShowPopup(const std::string& id) override;

private:
    bool CountsAsActive(const MiniLiveOpsProcessor& event) const override;

    engine::Lazy<IMiniLiveOpsPresenter> _presenter;
};

}  // namespace game
