#pragma once

#include "ui/sequence/i_game_action_creator.h"

namespace game {

// The window that hires the extra worker comes with the offers.
class ExtraWorkerWindows final {
public:
    engine::Task<> OpenExtraWorkerWindow() {
        SkipMissingWindow("ExtraWorkerViewModel");
        return engine::DoneTask();
    }
};

}  // namespace game
