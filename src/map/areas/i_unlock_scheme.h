#pragma once

#include <optional>

#include "engine/ui/reason.h"

namespace game {

enum class AreaUnlockType;

// What it takes to unlock an area.
class IUnlockScheme {
public:
    virtual ~IUnlockScheme() = default;

    virtual AreaUnlockType UnlockType() const = 0;
    // What is still missing; empty when the area can be unlocked.
    virtual std::optional<engine::Reason> WhyLocked() const = 0;
    bool CanUnlock() const { return !WhyLocked(); }
    // Pays the price. The area itself is unlocked by its command.
    virtual void Unlock() = 0;
};

}  // namespace game
