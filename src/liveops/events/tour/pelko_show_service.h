#pragma once

#include <string>

#include "liveops/events/tour/pelko_show_processor.h"
#include "liveops/framework/base_live_ops_service.h"
#include "save/config/liveops/live_ops_type.h"
#include "save/sections/live_ops_data.h"

namespace engine {
class Container;
}

namespace game {

class PelkoShowService final : public BaseLiveOpsService<PelkoShowProcessor, LiveOpsType::PelkoShow> {
public:
    explicit PelkoShowService(engine::Container& container) : BaseLiveOpsService(container) {}

    // The window only opens by its lesson or by a tap.
    void ShowPopup(const std::string&) override {}

private:
    bool CountsAsActive(const PelkoShowProcessor& show) const override {
        return show.IsPlayable() || show.Data().Status == LiveOpsStatus::LastShow;
    }
};

}  // namespace game
