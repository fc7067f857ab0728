#pragma once

#include <string>

#include "liveops/events/sweets/dovoredo_varu_processor.h"
#include "liveops/framework/base_live_ops_service.h"
#include "save/config/liveops/live_ops_type.h"
#include "save/sections/live_ops_data.h"

namespace engine {
class Container;
}

namespace game {

class DovoredoVaruService final : public BaseLiveOpsService<DovoredoVaruProcessor, LiveOpsType::DovoredoVaru> {
public:
    explicit DovoredoVaruService(engine::Container& container) : BaseLiveOpsService(container) {}

    // The window only opens by a tap on the event's button.
    void ShowPopup(const std::string&) override {}

private:
    bool CountsAsActive(const DovoredoVaruProcessor& luck) const override {
        return luck.IsPlayable() || luck.Data().Status == LiveOpsStatus::LastShow;
    }
};

}  // namespace game
