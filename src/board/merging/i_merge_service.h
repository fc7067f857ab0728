#pragma once

namespace game {

// Taking the last merge back.
class IMergeService {
public:
    virtual ~IMergeService() = default;
    virtual bool CanCancelMerge() const = 0;
};

class NoMergeUndo final : public IMergeService {
public:
    bool CanCancelMerge() const override { return false; }
};

}  // namespace game
