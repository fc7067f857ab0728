#pragma once

namespace game {

// The tutorial's hold on floating gifts: while it is locked they are neither tapped nor dragged.
class IFloatingLimiter {
public:
    virtual ~IFloatingLimiter() = default;

    virtual bool IsLocked() const = 0;
    virtual void SetLockState(bool isLocked) = 0;
};

class FloatingLimiter final : public IFloatingLimiter {
public:
    bool IsLocked() const override { return _isLocked; }
    void SetLockState(bool isLocked) override { _isLocked = isLocked; }

private:
    bool _isLocked = false;
};

}  // namespace game
