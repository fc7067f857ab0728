#pragma once

#include "board/merging/i_merge_service.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class MergeCancelSystem final : public FrameTimeSystem<> {
public:
    explicit MergeCancelSystem(IMergeService& merges) : _merges(merges) {}
    void DoUpdate(float) override { _merges.UpdateCancelState(); }

private:
    IMergeService& _merges;
};

}  // namespace game
