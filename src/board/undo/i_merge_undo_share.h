#pragma once

namespace game {

struct MergeData;

// A feature that counts merges binds one of these, or merging and undoing in turn would fill its count.
class IMergeUndoShare {
public:
    virtual ~IMergeUndoShare() = default;
    // While the merge's event is raised.
    virtual void Record(MergeData& merge) = 0;
    virtual void TakeBack(const MergeData& merge) = 0;
};

}  // namespace game
