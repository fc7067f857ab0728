#pragma once

namespace game {

enum class AreaUnlockType;

// What it takes to unlock an area.
class IUnlockScheme {
public:
    virtual ~IUnlockScheme() = default;

    virtual AreaUnlockType UnlockType() const = 0;
    virtual bool CanUnlock() const = 0;
    // Spends what the unlock costs; the area itself is unlocked by its command.
    virtual void Unlock() = 0;
};

}  // namespace game
