/*
 * Declares a reward window that adds a record display and a decor to its base. Both references
 * must be set before UpdateVisual, which uses them without a check.
 */
#pragma once

#include "liveops/framework/ui/windows/base_reward_window_view_model.h"
#include "save/config/liveops/live_ops_type.h"

namespace game {

class LiveOpsWindowDecorViewModel;
class RecordViewModel;

// A broken record and its reward.
class RecordWindowViewModel final : public BaseRewardWindowViewModel {
public:
    void UpdateVisual(std::string recordKey, LiveOpsType visualType);

    RECORD_FROM(BaseRewardWindowViewModel, RecordWindowViewModel, _record, _decor)

private:
    engine::Ref<RecordViewModel> _record;
    engine::Ref<LiveOpsWindowDecorViewModel> _decor;
};

}  // namespace game
