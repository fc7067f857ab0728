/*
 * Ties the mode to a startup service: Init has nothing to do, and Release switches the mode off.
 */
#pragma once

#include "board/removing/i_removing_mode_controller.h"
#include "startup/base_init_service.h"

namespace game {

// Ends the mode before a travel.
class RemovingModeInitializer final : public BaseInitService {
public:
    RemovingModeInitializer(ApplicationEntry& entry, IRemovingModeController& mode)
        : BaseInitService(entry), _mode(mode) {}

    engine::Task<> Init() override { return engine::DoneTask(); }
    engine::Task<> Release() override {
        // RemovingModeSystem returns at once if the mode is off, so no check is needed here.
        _mode.DisableRemovingMode();
        return engine::DoneTask();
    }

private:
    IRemovingModeController& _mode;
};

}  // namespace game
