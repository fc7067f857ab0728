#pragma once

namespace game {

// A section that refuses changes while it is locked.
class ILockableData {
public:
    virtual ~ILockableData() = default;
    virtual bool IsLocked() const = 0;
    virtual void SetLocked(bool isLocked) = 0;
};

class IDataLocker {
public:
    // Locks again when it ends. Scopes are not counted: the first to end locks for all.
    class [[nodiscard]] Scope {
    public:
        explicit Scope(IDataLocker& locker) : _locker(locker) { _locker.SetAllLocked(false); }
        ~Scope() { _locker.SetAllLocked(true); }
        Scope(const Scope&) = delete;
        Scope& operator=(const Scope&) = delete;

    private:
        IDataLocker& _locker;
    };

    virtual ~IDataLocker() = default;
    // Opens every lockable section.
    Scope Unlock() { return Scope(*this); }

private:
    virtual void SetAllLocked(bool isLocked) = 0;
};

}  // namespace game
