#pragma once

#include "board/undo/i_merge_undo_share.h"

namespace game {

class QuestService;

// An undone merge no longer counts for the quests that are still open.
class QuestUndoShare final : public IMergeUndoShare {
public:
    explicit QuestUndoShare(QuestService& quests) : _quests(quests) {}

    void Record(MergeData& merge) override;
    void TakeBack(const MergeData& merge) override;

private:
    const QuestService& _quests;
};

}  // namespace game
