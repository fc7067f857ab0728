#pragma once

namespace game {

// Taking the last merge back.
class IMergeService {
public:
    virtual ~IMergeService() = default;
    virtual bool CanCancelMerge() const = 0;
    virtual void CancelMerge() = 0;
};

class NoMergeUndo final : public IMergeService {
public:
    bool CanCancelMerge() const override { return false; }
    void CancelMerge() override {}
};

}  // namespace game
