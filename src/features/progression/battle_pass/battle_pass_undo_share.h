#pragma once

#include "board/undo/i_merge_undo_share.h"
#include "engine/container/injected.h"

namespace game {

class BattlePassService;

// An undone merge gives back the points that it brought.
class BattlePassUndoShare final : public IMergeUndoShare {
public:
    explicit BattlePassUndoShare(engine::Lazy<BattlePassService> passes) : _passes(passes) {}
    void Record(MergeData& merge) override;
    void TakeBack(const MergeData& merge) override;

private:
    engine::Lazy<BattlePassService> _passes;
};

}  // namespace game
